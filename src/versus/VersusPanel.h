#pragma once
#include "core/BaseController.h"
#include "economy/MainHeaderLayout.h"
#include "engine/Tween.h"

class VersusListPopup;
class VersusTransitionPopup;
class VersusUseBoostersPopup;
enum class TutorialState;
enum class VersusTransitionPopupType;

// The board of a duel: what is on the screen between its questions. It asks for the next question, leads through turns and rounds
// to the attack, and opens the chat and the list of other duels. The players, rounds and questions on it follow the duel by themselves.
class VersusPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnEventReceive(int e, const QVariantList& datas) override;
    void GoHome();

protected:
    void SetListeners() override;
    void OnStart() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void OnVersusMatchDataChanged();
    void RefreshLayout();
    void RefreshUnread();
    void CheckAndGetQuestion(bool isOpponentSearchPanelActive);
    void GoOn();
    void OnQuestionPanelHidden();
    void ShowRoundResult();
    void OpenAttack();
    void OpenMoreGames();
    void CreateTransitionPopup(VersusTransitionPopupType type, std::function<void()> onComplete);
    void CloseTransition();
    bool IsTutorialMatch() const;
    void CheckAndShowTutorialPopup();
    void CheckForPlayButtonTutorial();
    void CheckForPlayButtonHardTutorial();
    bool CheckForMoreGamesOrChatTutorial();
    void ShowTutorial(TutorialState state, Strings message, const Button& button);

    Button btnBack{this, "btnBack"};
    Button btnChat{this, "btnChat"};
    Button btnPlay{this, "btnPlay"};
    Button btnMoreGames{this, "btnMoreGames"};
    View unreadBadge{this, "unreadBadge"};
    Label txtUnread{this, "txtUnread"};
    View animBtnStartHandTutorial{this, "animBtnStartHandTutorial"};
    View animBtnMoreGamesHandTutorial{this, "animBtnMoreGamesHandTutorial"};
    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    Widget<VersusTransitionPopup> mVersusTransitionPopup{this, "mVersusTransitionPopup"};
    QPointer<VersusUseBoostersPopup> mVersusUseBoostersPopup;
    QPointer<VersusListPopup> mVersusListPopup;

    int mMatchId = 0;
    VersusTransitionPopupType mActiveTransitionPopupType{};
    bool mIsAsking = false;             // a question was asked for, or an extra life declined: btnPlay hides until the answer comes
    TweenId mAnswerTimer = 0;
    TweenId mAttackDelay = 0;
};
