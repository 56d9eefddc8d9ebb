#pragma once
#include "core/BaseController.h"
#include "economy/EnergyEvents.h"
#include "engine/Tween.h"
#include "mainscene/OptionsPopup.h"
#include "platform/ShareSheet.h"
#include "protocol/DeltaCurrencyData.h"
#include "protocol/SharedEnums.h"

class CategorySelectionPopup;
class MainHeaderLayout;
class MainPageModes;
class MainPageProfile;
class MainPageSideButtons;
class MainPageTrophyRoad;
class ScoreAnim;
struct FindMatchResponse;

// The home page, the middle one of the main scene. Its parts are classes of their own: MainPageProfile, MainPageTrophyRoad,
// MainPageSideButtons and MainPageModes. This class connects them with the server and the other screens; its methods that play back
// the gains of the last match are in MainPageGains.cpp.
class MainPageController : public BaseController, public OptionsPopupEvent, public EnergyEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> FIND_MATCH_RESPONSE_OK_EVENT;                       // the server has begun to search for a match
    inline static const Event<ShareResult> SHARE_POPUP_ON_SHARED_EVENT;

    static bool IsSharingPaid();
    void OnEnergyHeaderClicked();

    void OnNotificationsButtonClicked() override;
    void OnAchievementsButtonClicked() override;
    void OnFriendsButtonClicked() override;
    void OnSettingsButtonClicked() override;
    void OnBoostersInfoButtonClicked() override;
    void OnShareEarnButtonClicked() override;

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnStart() override;
    void OnUpdate() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;
    void OnRewardedAdLoaded() override;

private:
    static bool IsHere();                       // the home page is the selected one
    void OnUserDataChanged();
    void RefreshHeader();
    void RefreshPanels();
    void OpenOptions();

    // ---- Play
    void OnStartButtonClicked();
    static void FindMatch(CategorySelectionPopup* sheet);
    static void SendFindMatchRequest(int categoryId);
    void OnFindMatchResponse(const FindMatchResponse& reply);

    // ---- Rewards
    void OpenShareAndEarn();
    void OnShared(ShareResult result);

    // ---- Gains of the last match
    void CheckDeltasForPanels();
    void EndGains();
    void ShowWhatTrophiesBring();
    void StopGains();
    void LeaveGains();
    void LowerTrophyRoad();
    void TrophyRoadAnim(const DeltaCurrencyData& dcd, std::function<void()> onComplete);
    void CheckScoreDeltaForDailyChest(int deltaScore, std::function<void()> onComplete);

    View imgAnimBack{this, "imgAnimBack"};
    View rtAnimPanel{this, "rtAnimPanel"};
    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    Widget<MainPageModes> mModes{this, "mModes"};
    Widget<MainPageProfile> mProfile{this, "mProfile"};
    Widget<MainPageSideButtons> mSideButtons{this, "mSideButtons"};
    Widget<MainPageTrophyRoad> mTrophyRoad{this, "mTrophyRoad"};
    bool mAreGainsDue = false;                  // the gains are to be played as soon as the last season's result has been seen
    bool mIsPlayingGains = false;
    int mTrophyRoadPlace = -1;                  // the trophy road's sibling index before it was raised above the dark layer; -1: it isn't raised
    TweenId mChestTween = 0;
    int mClimb = 0;                             // trophies already counted in, whose rewards or climb in the league are still to be shown
    bool mIsClimbDue = false;
    QPointer<ScoreAnim> mScoreAnim;
};
