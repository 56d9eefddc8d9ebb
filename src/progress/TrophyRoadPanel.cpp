#include "progress/TrophyRoadPanel.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/BaseSceneController.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engagement/TutorialPanel.h"
#include "engine/QmlClass.h"
#include "mainscene/GoToEvents.h"
#include "profile/ProfilePanelNew.h"
#include "progress/BaseTrophyRoadItem.h"
#include "progress/BoosterUnlockPopup.h"
#include "protocol/EconomyMessages.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"
#include "ui/NewRecyclerView.h"

namespace {
constexpr int ROWS_ABOVE_FOCUS = 4;
constexpr double FOCUS_ROOM = 1900;         // height for those rows and the step's box
constexpr double FOCUS_TIME = 0.3, CLOSES_IN = 3.5, PATIENCE = 8, SLIDES_IN = 0.5;

QPointer<TrophyRoadPanel> sOpenPanel;
}

bool TrophyRoadPanel::IsThereAnyClaimablesLeft()
{
    const QList<TrophyRoadItemData>& road = App::Instance()->GetTrophyRoadData().trophy_road;
    return std::any_of(road.begin(), road.end(), [](const TrophyRoadItemData& step) { return step.Active(); });
}

// ---- Opening and closing

TrophyRoadPanel* TrophyRoadPanel::Make(bool isCancelable)
{
    if (sOpenPanel)
        sOpenPanel->HideImmediately();
    return sOpenPanel = Create()->SetCancelable(isCancelable);
}

void TrophyRoadPanel::Open(int focusedStep)
{
    TrophyRoadPanel* panel = Make(true);
    panel->mFocusedStep = focusedStep;
    panel->Show();
}

void TrophyRoadPanel::OpenForClaiming(std::function<void()> onClose)
{
    TrophyRoadPanel* panel = Make(false);
    panel->SetActionOnHide(std::move(onClose));
    panel->btnBack.SetActive(false);
    panel->Show();
    Tween::Delay(panel, SLIDES_IN, [panel] { panel->ShowClaimRewardTutorial(); });
}

void TrophyRoadPanel::MakeLeavable()
{
    btnBack.SetActive(true);
    if (!IsCancelable())
        SetCancelable(true);
}

// Closes the road in a while, but not while another screen shows what the player has won.
void TrophyRoadPanel::LeaveSoon()
{
    Tween::Delay(this, CLOSES_IN, [this] { BaseSceneController::GetTopCover() == this ? Hide() : LeaveSoon(); });
}

// Shown once, to a player who has claimed hardly anything yet.
void TrophyRoadPanel::ShowClaimRewardTutorial()
{
    if (mIsClaiming || App::Instance()->GetMyUser().trophyRoadId > 1 || PreferenceHelper::GetBool(PreferenceKey::TROPHY_ROAD_TUTORIAL_SHOWN, false))
        return;
    for (const View& row : mRecyclerView.Children()) {
        const auto* step = qobject_cast<BaseTrophyRoadItem*>(row.Item());
        if (!step || !row.IsActive() || !step->GetItemData().Active())
            continue;
        PreferenceHelper::SetBool(PreferenceKey::TROPHY_ROAD_TUTORIAL_SHOWN, true);
        const View reward = row.Find("imgContentBg");
        TutorialData data;
        data.tutorialState = TutorialState::TROPHY_ROAD_CLAIM;
        data.message = GetString(Strings::TUTORIAL_PANEL_TROPHY_ROAD_CLAIM_REWARD);
        data.Light(reward);
        data.PointAt(reward, TutorialHandAnimation::TAP);
        TutorialPanel::Create(View(this))->SetData(data);
        return;
    }
}

// ---- What it shows

void TrophyRoadPanel::PrepareUi()
{
    Panel::PrepareUi();
    const QList<TrophyRoadItemData>& road = App::Instance()->GetTrophyRoadData().trophy_road;
    txtTrophy.SetText(QString::number(App::Instance()->GetMyUser().bestTrophyCount));
    mEmptyRoad.SetActive(road.isEmpty());
    mTrophyRoadListAdapter.SetSteps(road);
    mRecyclerView->SetAdapter(&mTrophyRoadListAdapter);
}

void TrophyRoadPanel::OnStart()
{
    Panel::OnStart();
    AnalyticsManager::Instance()->PanelOpen("trophy_road_panel_open");
    mFocusedStep > 0 ? FocusStep(mFocusedStep, 0) : FocusNextStep(0);
}

// Shows the step in the lower part of the screen, with the next steps above it: fewer on a short screen, so that the step's
// button can be seen. After the last step it shows the end of the road.
void TrophyRoadPanel::FocusStep(int id, double seconds)
{
    const int topRow = mTrophyRoadListAdapter.GetIndexOf(id) - ROWS_ABOVE_FOCUS;
    const double missing = qMax(0.0, FOCUS_ROOM / View(this).GetHeight() - 1);
    mRecyclerView->JumpToDataIndex(qMax(0, topRow), topRow >= 0 ? -missing : 1, 0, seconds, QEasingCurve::OutQuart);
}

void TrophyRoadPanel::FocusNextStep(double seconds)
{
    FocusStep(App::Instance()->GetMyUser().trophyRoadId + 1, seconds);
}

void TrophyRoadPanel::OnEventReceive(int e, const QVariantList& datas)
{
    Panel::OnEventReceive(e, datas);
    if (e == GoToEvents::GO_TO_SHOP_EVENT) {          // the player leaves the home page: what would follow there is dropped
        SetActionOnHide({});
        return HideImmediately();
    }
    if (e != App::USER_DATA_CHANGED_EVENT)
        return;
    txtTrophy.SetText(QString::number(App::Instance()->GetMyUser().bestTrophyCount));
    mRecyclerView->NotifyDataSetChanged();
    if (!IsThereAnyClaimablesLeft())
        MakeLeavable();         // also when the answer was lost and the new sign-in tells that the last claim was granted
}

// ---- Claiming, one step after the other

bool TrophyRoadPanel::OnTrophyRoadItemClaimClicked(int uid, ItemType)
{
    if (mIsClaiming || !App::Instance()->IsLoggedIn())
        return false;
    mIsClaiming = true;
    mCouldUpload = App::Instance()->GetMyUser().customization.profile_upload_state != ProfileUploadState::NOT_AVAILABLE;
    PlaySound(Audio::CLAIM_TROPHY);
    ClaimTrophyRoadRewardRequest request;
    request.id = uid;
    SendWebSocketData(request);
    Tween::Cancel(mPatience);
    mPatience = Tween::Delay(this, PATIENCE, [this] {
        if (mIsClaiming)
            OnClaimFailed();    // without an answer, the player must be able to leave
    });
    return true;
}

// The server may have granted the claim even so: the profile tells.
void TrophyRoadPanel::OnClaimFailed()
{
    mIsClaiming = false;
    MakeLeavable();
    App::Instance()->ReadProfileAgain();
}

void TrophyRoadPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Panel::OnWebSocketDataReceive(dataType, data);
    if (const auto reply = As<ClaimTrophyRoadRewardResponse>(data))
        OnClaimed(reply->road_item);
}

void TrophyRoadPanel::OnClaimed(const TrophyRoadItemData& step)
{
    mIsClaiming = false;
    SendEvent(TROPHY_ROAD_ITEM_COLLECTED_EVENT);
    if (!IsThereAnyClaimablesLeft())
        LeaveSoon();
    FocusNextStep(FOCUS_TIME);
    View(mRecyclerView).SetBlockRaycast(false);         // the rows glide: a second tap must not claim what has come under the finger
    Tween::Delay(this, FOCUS_TIME, [this] { View(mRecyclerView).SetBlockRaycast(true); });
    if (step.item_type == ItemType::BOOSTER)
        BoosterUnlockPopup::Create()->SetData(step.item_id);
    else if (step.item_type == ItemType::PROFILE_UPLOAD && !mCouldUpload)
        ProfilePanelNew::OpenPictureUpload();
}

void TrophyRoadPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Panel::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::CLAIM_TROPHY_ROAD_REWARD_RESPONSE)
        return;
    OnClaimFailed();
    AlertPopup::ShowMessage(GetString(Strings::TROPHY_ROAD_CANNOT_CLAIM_ALERT_MESSAGE));
}

QML_CLASS(TrophyRoadPanel)
#include "moc_TrophyRoadPanel.cpp"
