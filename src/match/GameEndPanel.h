#pragma once
#include "core/BaseController.h"
#include "economy/MainHeaderLayout.h"
#include "engine/Tween.h"
#include "match/GameEndMiniProfilePanel.h"
#include "match/GameEndPopup.h"
#include "protocol/MatchData.h"

class TutorialPanel;
class UnseenGain;

// The results of a real-time match, from which the player goes home, back into the lobby, or into the next match. The scene
// keeps one panel and fills it again after every match.
class GameEndPanel : public BaseController, public IGameEndPlayerLayoutEvent, public IMainHeaderEvent, public IGameEndPopupHandler
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> NEW_GAME_SEARCHING;                                 // the search for the next match opens, in this scene
    inline static const Event<> GAME_END_PANEL_BACK_TO_LOBBY;
    inline static const Event<> GAME_END_PANEL_FRIENDLY_GAME_ENDED;                 // after any match: the results give way to the next match or the lobby
    inline static const Event<> GAME_END_PANEL_GO_HOME_PAGE;

    static GameEndPanel* Create(const View& parent);
    void SetGameEndData(const GameEndData& gameEndData, const std::shared_ptr<MatchData>& matchData);
    void SetTutorialGameEndData(const std::shared_ptr<MatchData>& matchData);       // of the scripted match, which brings neither trophies nor coins
    void UpdateUI();                            // shows the buttons that fit the match, and the balances
    void Show(double time = 0.5) override;      // a popup with the player's gains follows

    void OnGameEndPopupClosed() override;
    void OnPlayerLayoutClicked(const QString& playerUid) override;
    void OnBuyButtonClicked(CurrencyType currencyType) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void OnUpdate() override;
    void OnWebSocketConnect() override { Unlock(); }
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void SetRanking(const QList<DeltaTrophyData>& results, const std::shared_ptr<MatchData>& matchData);
    void FillNextRow();
    void SetMyResult(const Player& player, const DeltaTrophyData& delta, int rank);
    void SetLoser(const Player& player);
    void ShowBanner(const Friend& other, bool isRequest);
    void GoHome();
    void SearchNewGame();
    void StopAsking();
    void Unlock();
    void GoBackToLobby();

    // ---- After a player's first match (GameEndHints.cpp)
    void ShowAddFriendTutorial(bool show);
    void PointAtRival();
    void CloseAddFriendTutorial();
    View FindRival() const;
    void CheckBtnNewMatchSoftTutorial();

    ViewList<Widget<GameEndMiniProfilePanel>> mGameEndPanelPlayerLayouts{this, "mGameEndPanelPlayerLayouts"};
    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    ScrollView rtContent{this, "rtContent"};
    Button btnGoHomePage{this, "btnGoHomePage"};
    Button btnGoNewGame{this, "btnGoNewGame"};
    Button btnBackToLobby{this, "btnBackToLobby"};
    View playBtnTutorialAnim{this, "playBtnTutorialAnim"};

    View titleContainer{this, "titleContainer"};
    View imgTitleBackground{this, "imgTitleBackground"};
    Label txtRank{this, "txtRank"};
    Label txtDeltaTrophy{this, "txtDeltaTrophy"};
    View friendlyTitleContainer{this, "friendlyTitleContainer"};
    Label txtLoser{this, "txtLoser"};
    ViewList<Image> betSprites{this, "betSprites"};

    struct Row
    {
        Player player;
        DeltaTrophyData delta;
    };
    std::shared_ptr<MatchData> mMatchData;      // null until the first results
    QList<Row> mRows;                           // by rank
    int mFilledRows = 0;
    std::optional<MyGameEndData> mMyResult;
    std::shared_ptr<UnseenGain> mUnseenGain;    // keeps the gain out of the header until the popup plays it
    QPointer<TutorialPanel> mTutorialPanel;
    TweenId mHints = 0;                         // waits to show the hints
    TweenId mPopup = 0;                         // waits to open the popup with the gains
    TweenId mSearch = 0;                        // shows the cost in energy, then asks for a match
    TweenId mWaiting = 0;                       // time limit for the answer
    bool mIsSearching = false;                  // from the tap on btnGoNewGame to the next results, unless the search fails
};
