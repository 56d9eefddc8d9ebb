#include "match/GameSceneController.h"
#include "app/AnalyticsManager.h"
#include "app/AppEvents.h"
#include "app/AppMatches.h"
#include "app/AppPlayer.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AvatarView.h"

namespace {
constexpr double SEARCH_TIME = 2.5;
}

void GameSceneController::SetListeners()
{
    BaseSceneController::SetListeners();
    btnCancel.OnClick([this] { CancelSearch(); });
}

void GameSceneController::PrepareUi()
{
    BaseSceneController::PrepareUi();
    PlaySound(Audio::OPPONENT_SEARCH_LOOP);
    txtTitle.SetText(GetString(Strings::GAME_SCENE_OPPONENT_SEARCH_TITLE));
    myAvatar->SetData(AppPlayer::Instance()->GetMyUser().customization);
    const QList<View> players = seats.Children();
    for (int i = 0; i < players.size(); ++i)
        players[i].SetActive(i < AppMatches::Instance()->GetPlayerCount());
    if (AppMatches::Instance()->GetMatchData())        // back in a match that was running
        EndSearch();
}

void GameSceneController::OnStart()
{
    BaseSceneController::OnStart();
    Tween::Delay(this, SEARCH_TIME, [this] { EndSearch(); });
}

void GameSceneController::OnBackPressed()
{
    CancelSearch();
}

void GameSceneController::CancelSearch()
{
    if (std::exchange(mIsOver, true))
        return;
    AnalyticsManager::Instance()->LogEvent("cancel_match_button_click");
    PlaySound(Audio::BUTTON_CLICK);
    SendWebSocketData(WebSocketDataType::CANCEL_FIND_MATCH_REQUEST);
    GoHome();
}

void GameSceneController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseSceneController::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::MATCH_CREATED_RESPONSE)
        EndSearch();
}

// After a lost connection the search or the match is another one, or gone.
void GameSceneController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseSceneController::OnEventReceive(e, datas);
    if (e == AppEvents::GAME_SCENE_MATCH_GONE_EVENT || e == AppEvents::GAME_SCENE_ON_RESUME_EVENT)
        EndSearch();
}

void GameSceneController::EndSearch()
{
    if (std::exchange(mIsOver, true))
        return;
    SendWebSocketData(WebSocketDataType::CANCEL_FIND_MATCH_REQUEST);
    btnCancel.SetActive(false);
    txtResult.SetText(GetString(Strings::MAIN_PAGE_COMING_SOON));
    Tween::Delay(this, 2, GoHome);
}

void GameSceneController::GoHome()
{
    AppMatches::Instance()->SetMatchData({});
    StartScene(Scenes::MAIN, true);
}

QML_CLASS(GameSceneController)
#include "moc_GameSceneController.cpp"
