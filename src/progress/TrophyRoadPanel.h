#pragma once
#include "core/Panel.h"
#include "engine/Tween.h"
#include "progress/ITrophyRoadItemEvent.h"
#include "progress/NewTrophyRoadListAdapter.h"

class NewRecyclerView;

// The ladder of rewards for trophies. App gives what was claimed to the player; the panel shows it.
class TrophyRoadPanel : public Panel<TrophyRoadPanel>, public ITrophyRoadItemEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> TROPHY_ROAD_ITEM_COLLECTED_EVENT;

    static bool IsThereAnyClaimablesLeft();

    // Both close a road that is open already.
    static void Open(int focusedStep = 0);                          // 0: the next step that the player can reach
    static void OpenForClaiming(std::function<void()> onClose);     // closes by itself when the player has claimed everything

protected:
    void PrepareUi() override;
    void OnStart() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketDisconnect() override { mIsClaiming = false; }         // the answer is lost
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    static TrophyRoadPanel* Make(bool isCancelable);
    void FocusStep(int id, double seconds);
    void FocusNextStep(double seconds);
    void MakeLeavable();
    void LeaveSoon();
    void ShowClaimRewardTutorial();
    bool OnTrophyRoadItemClaimClicked(int uid, ItemType itemType) override;
    void OnClaimed(const TrophyRoadItemData& step);
    void OnClaimFailed();

    Widget<NewRecyclerView> mRecyclerView{this, "mRecyclerView"};
    Label txtTrophy{this, "txtTrophy"};
    View mEmptyRoad{this, "mEmptyRoad"};
    NewTrophyRoadListAdapter mTrophyRoadListAdapter{this};
    int mFocusedStep = 0;
    bool mIsClaiming = false;
    TweenId mPatience = 0;
    bool mCouldUpload = false;                  // before this claim, the player was already allowed an own photo
};
