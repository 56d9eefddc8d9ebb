#include "match/OpponentSearchPanel.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engagement/TutorialManager.h"
#include "engine/QmlClass.h"
#include "match/GameSceneController.h"
#include "match/OpponentProfileLayout.h"

namespace {
constexpr double BETWEEN_OPPONENTS = 0.5, LAST_LOOK = 2;
constexpr int ONE_COLUMN = 4;
}

void OpponentSearchPanel::SetListeners()
{
    BaseController::SetListeners();
    btnCancel.OnClick([this] { Cancel(); });
}

void OpponentSearchPanel::OnStart()
{
    BaseController::OnStart();
    AnalyticsManager::Instance()->PanelOpen("opponent_search_panel_open");
    ResetMyUserData();
}

void OpponentSearchPanel::ResetMyUserData()
{
    myProfileLayout->SetPlayer(App::Instance()->GetMyUser().ToPlayer());
}

void OpponentSearchPanel::ResetUI()
{
    Tween::Cancel(mReveal);
    txtTitle.SetText(GetString(Strings::GAME_SCENE_OPPONENT_SEARCH_TITLE));
    btnCancel.SetActive(true);
    const int opponents = App::Instance()->GetPlayerCount() - 1;
    SetCrowded(opponents);
    for (int i = 0; i < mPlayerProfileLayouts.size(); ++i) {
        mPlayerProfileLayouts[i].SetActive(i < opponents);
        if (i < opponents)
            mPlayerProfileLayouts[i]->StartSearchAnimation();
    }
    TutorialManager::Instance()->OnSearchOpened();
}

void OpponentSearchPanel::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == GameSceneController::GAME_SCENE_MATCH_CREATED_EVENT)
        StartMatchCreatedAnimation();
}

void OpponentSearchPanel::StartMatchCreatedAnimation()
{
    btnCancel.SetActive(false);
    mOpponents.clear();
    for (const Player& player : App::Instance()->GetMatchData()->players) {
        if (!player.IsMyPlayer())
            mOpponents.append(player);
    }
    SetCrowded(int(mOpponents.size()));
    Tween::Cancel(mReveal);
    mReveal = Tween::Delay(this, BETWEEN_OPPONENTS, [this] { ShowNextOpponent(); });
}

void OpponentSearchPanel::SetCrowded(int opponents)
{
    View(this).SetProperty("isCrowded", opponents > ONE_COLUMN);
}

void OpponentSearchPanel::ShowNextOpponent()
{
    auto* free = Extension::Find(mPlayerProfileLayouts, [](const auto& card) { return !card.IsActive() || !card->IsFound(); });
    if (mOpponents.isEmpty() || !free) {
        txtTitle.SetText(GetString(Strings::GAME_SCENE_OPPONENT_SEARCH_LOADING_CONTENTS_TITLE));
        mReveal = Tween::Delay(this, LAST_LOOK, [] { SendEvent(MATCH_CREATED_ANIMATION_ENDED_EVENT); });
        return;
    }
    free->SetActive(true);
    (*free)->SetPlayer(mOpponents.takeFirst());
    mReveal = Tween::Delay(this, BETWEEN_OPPONENTS, [this] { ShowNextOpponent(); });
}

void OpponentSearchPanel::Cancel()
{
    AnalyticsManager::Instance()->LogEvent("cancel_match_button_click");
    PlaySound(Audio::BUTTON_CLICK);
    SendWebSocketData(WebSocketDataType::CANCEL_FIND_MATCH_REQUEST);
}

QML_CLASS(OpponentSearchPanel)
#include "moc_OpponentSearchPanel.cpp"
