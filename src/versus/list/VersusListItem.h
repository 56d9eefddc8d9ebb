#pragma once
#include "core/BaseLayout.h"
#include "protocol/VersusListItemData.h"

class AvatarView;
class VersusListItem;

enum class VersusListItemButton { ButtonAccept, ButtonDecline, ButtonPlayNow, ButtonSendInvite, ButtonNudge, ButtonRematch };

class IVersusListItemHandler
{
public:
    virtual ~IVersusListItemHandler() = default;
    virtual void OnVersusListItemClick(VersusListItem* item) = 0;
    virtual void OnVersusListItemButtonClick(VersusListItem* item, VersusListItemButton button) = 0;
};

// A row of the versus lists: an invitation, a match that runs or is over, or a suggestion. It shows the opponent, the score, the last
// message and buttons. After SetData it follows by itself whether the opponent is online and what was written last.
class VersusListItem : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static VersusListItem* Create(const View& parent);
    void SetData(const VersusListItemData& data, IVersusListItemHandler* handler);
    const VersusListItemData& GetData() const { return mVersusListItemData; }
    void ShowPlayButtonTutorial() { fingerTapTutorialAnimator.SetActive(true); }

protected:
    void SetListeners() override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    void PlaceContents();
    void ShowOpponent();
    void ShowSession();
    void PrepareLastMessage();
    void ShowMessage(const VersusChatData& message);
    void SetInfo(const QString& text);
    void ShowActiveMatch();
    void ShowNews();
    void ShowResult();

    Button btnListItem{this, "btnListItem"};
    View fingerTapTutorialAnimator{this, "fingerTapTutorialAnimator"};

    Button btnOppAvatar{this, "btnOppAvatar"};
    Widget<AvatarView> imgAvatar{this, "imgAvatar"};
    View imgQuestionMarkAvatar{this, "imgQuestionMarkAvatar"};
    View goOnlineBadge{this, "goOnlineBadge"};
    View goUnseenMsgBadge{this, "goUnseenMsgBadge"};
    Label txtUnseenMsgBadge{this, "txtUnseenMsgBadge"};
    Label txtNickname{this, "txtNickname"};
    View timeLeftContainer{this, "timeLeftContainer"};
    Label txtTimeLeft{this, "txtTimeLeft"};
    View goNewBadge{this, "goNewBadge"};            // while it is shown, the template highlights the line below
    View goSuperLikeBadge{this, "goSuperLikeBadge"};

    View goInfoContainer{this, "goInfoContainer"};
    View goYouText{this, "goYouText"};
    Label txtInfo{this, "txtInfo"};
    Image imgChatMessage{this, "imgChatMessage"};
    Label txtInfoTime{this, "txtInfoTime"};

    View roundDataMyTurnContainer{this, "roundDataMyTurnContainer"};
    Label txtRoundMyTurn{this, "txtRoundMyTurn"};
    Label txtScoreMyTurn{this, "txtScoreMyTurn"};
    View roundDataTheirTurnContainer{this, "roundDataTheirTurnContainer"};
    Label txtRoundTheirTurn{this, "txtRoundTheirTurn"};
    Label txtScoreTheirTurn{this, "txtScoreTheirTurn"};
    Button btnPlayNow{this, "btnPlayNow"};
    Button btnSendInvite{this, "btnSendInvite"};
    Button btnNudge{this, "btnNudge"};
    Button btnRoundAccept{this, "btnRoundAccept"};
    Button btnRoundDecline{this, "btnRoundDecline"};
    Button btnRematch{this, "btnRematch"};
    View goRequestSentLabel{this, "goRequestSentLabel"};

    IVersusListItemHandler* mHandler = nullptr;
    VersusListItemData mVersusListItemData;
};
