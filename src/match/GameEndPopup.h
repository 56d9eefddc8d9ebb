#pragma once
#include "core/Popup.h"

class AvatarView;
class TutorialPanel;
class UnseenGain;
struct MyGameEndData;

class IGameEndPopupHandler
{
public:
    virtual ~IGameEndPopupHandler() = default;
    virtual void OnGameEndPopupClosed() = 0;        // called when the popup has closed and the claimed gains have flown into the header
};

// What the player has won in a match. Coins roll onto a bar that shows the points made; watching a video multiplies them.
class GameEndPopup : public Popup<GameEndPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    GameEndPopup* SetData(const MyGameEndData& result, IGameEndPopupHandler* handler);
    void ShowRewardMultiplier(bool show);
    void ShowYouAreReadyTutorial();                 // in the first matches: a hint at btnClaimRewards in place of the multiplier

protected:
    void SetListeners() override;
    void OnStart() override;
    void OnPressOutside() override {}               // stays open: the offer to multiply the coins comes only once
    void OnHide() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void RollCoins();
    void FillBar();
    void PointAtClaim();
    void WatchVideo();
    void OnMultiplied(int amount);
    void ClaimRewards();

    Label txtTitle{this, "txtTitle"};
    Label txtRankTitle{this, "txtRankTitle"};
    Label txtRank{this, "txtRank"};
    View imgCrown{this, "imgCrown"};
    View rankBadge{this, "rankBadge"};
    Widget<AvatarView> avatar{this, "avatar"};
    View imgRays{this, "imgRays"};
    Label txtScore{this, "txtScore"};
    Label txtAnimScore{this, "txtAnimScore"};
    Label txtTrophy{this, "txtTrophy"};
    Label txtCoin{this, "txtCoin"};
    View coinRewardContainer{this, "coinRewardContainer"};
    ViewList<> coinPath{this, "coinPath"};          // the way of the coins; its last points lie on the bar, one for each coin
    ViewList<Image> coinObjects{this, "coinObjects"};
    ViewList<Label> coinTexts{this, "coinTexts"};
    Slider scoreSlider{this, "scoreSlider"};
    View confettiObject{this, "confettiObject"};
    Label txtRewardMultiplier{this, "txtRewardMultiplier"};
    Button btnRewardMultiplier{this, "btnRewardMultiplier"};
    Button btnClaimRewards{this, "btnClaimRewards"};

    int score = 0;
    int deltaTrophy = 0, deltaCoin = 0;
    bool isClaimingRewardAnimation = false;
    bool mIsBeginner = false;
    QPointer<TutorialPanel> mTutorialPanel;
    std::shared_ptr<UnseenGain> mUnseenCoins;       // coins from the video, kept out of the header until they are claimed
    IGameEndPopupHandler* mGameEndPopupHandler = nullptr;
    QPointer<QObject> mHandlerGuard;
};
