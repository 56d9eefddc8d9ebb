#pragma once
#include "core/Popup.h"
#include "economy/DailyChestProgress.h"
#include "engine/Tween.h"

class RewardCardLayout;
struct Reward;

// The chests that the day's score opens, one after the other.
class DailyChestPopup : public Popup<DailyChestPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnStart() override;
    void OnWebSocketConnect() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void RefreshUI();
    void CreateChestLayouts();
    void StartingAnimation();
    void ShowState();
    void SetClaimable(bool isClaimable);
    void ClaimClicked();
    void ClaimAnim(const Reward& reward);
    void SetOpen(bool isOpen);

    Label txtScore{this, "txtScore"};
    Label txtRemTime{this, "txtRemTime"};
    Label txtDescription{this, "txtDescription"};
    Button btnClaim{this, "btnClaim"};
    Image imgCurrentProgress{this, "imgCurrentProgress"};
    Slider rtDailyProgress{this, "rtDailyProgress"};
    View miniChestParent{this, "miniChestParent"};
    View goCurrentChest{this, "goCurrentChest"};
    View imgChest{this, "imgChest"};
    View goOpenChest{this, "goOpenChest"};
    View imgLight{this, "imgLight"};
    Widget<RewardCardLayout> rewardCardLayout{this, "rewardCardLayout"};

    enum { IDLE, ASKING, OPENING } mState = IDLE;
    DailyChestProgress mProgress;               // what the popup shows at present
    TweenId mAnimation = 0;
};
