#include "startup/AccountChange.h"
#include "app/App.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double PATIENCE = 10;
}

// Without an answer nobody knows what the server has done: the game starts anew, and its sign-in shows it.
void AccountChange::Wait()
{
    IndicatorLayout::ShowUntilHidden();
    mWaiting = Tween::Delay(this, PATIENCE, [] { StartAnew(); });
}

void AccountChange::EndWaiting()
{
    Tween::Cancel(mWaiting);
    IndicatorLayout::HideIndicator();
}

void AccountChange::Replace(const QString& uid, const QString& token)
{
    PreferenceHelper::SetUId(uid);
    PreferenceHelper::SetAuthToken(token);
    App::Instance()->DeleteAllData();
}

void AccountChange::StartAnew()
{
    App::Instance()->DisconnectFromWebSocket();
    BaseUtilityController::StartScene(Scenes::SPLASH, true);
}
