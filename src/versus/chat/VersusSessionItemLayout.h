#pragma once
#include "core/BaseLayout.h"
#include "protocol/VersusSessionData.h"

class AvatarView;

class IVersusSessionItemEvent
{
public:
    virtual ~IVersusSessionItemEvent() = default;
    virtual void OnSessionClicked(int sessionId) = 0;
    virtual void OnSessionAvatarClicked(const QString& uid) = 0;
};

// A rival in the list of those with whom the player has duelled: their score against each other, and what was said last.
class VersusSessionItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const VersusSessionData& session);
    void AddListener(IVersusSessionItemEvent* listener) { mListener = listener; }

protected:
    void SetListeners() override;

private:
    void ShowLastMessage();

    Button btnThis{this, "btnThis"};
    Button btnAvatar{this, "btnAvatar"};
    Widget<AvatarView> imgAvatar{this, "imgAvatar"};
    Label txtNickname{this, "txtNickname"};
    Label txtAllGamesScoreText{this, "txtAllGamesScoreText"};
    Label txtLastGameScoreText{this, "txtLastGameScoreText"};
    View goInfoContainer{this, "goInfoContainer"};          // the last message; while it is hidden, the name takes its place
    View goYouText{this, "goYouText"};
    Label txtInfo{this, "txtInfo"};
    Image imgChatMessage{this, "imgChatMessage"};
    Label txtInfoTime{this, "txtInfoTime"};
    VersusSessionData mVersusSessionData;
    IVersusSessionItemEvent* mListener = nullptr;
};
