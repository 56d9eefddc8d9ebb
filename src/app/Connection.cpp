#include "app/Connection.h"
#include "app/App.h"
#include "app/SocialLoginManagers.h"
#include "core/Strings.h"
#include "economy/AdManager.h"
#include "engine/Clock.h"
#include "protocol/ApiManager.h"
#include "protocol/ApiMessages.h"
#include "protocol/ProjectSettings.h"
#include "protocol/SessionMessages.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double RECONNECT_AFTER = 5, OPENING_LIMIT = 10;
constexpr qint64 SHORT_ABSENCE = 10, LONG_ABSENCE = 300;

Scenes Scene()
{
    return ScenesManager::Instance()->GetActiveScene();
}
}

Connection::Connection()
{
    WebSocketManager::Instance()->AddListener(this);
    ApiManager::Instance()->AddListener(this);
}

Connection::~Connection()
{
    if (auto* api = ApiManager::Instance())
        api->RemoveListener(this);
    if (auto* socket = WebSocketManager::Instance()) {
        socket->RemoveListener(this);
        socket->Disconnect();
    }
}

// ---- The states

void Connection::Change(State state, bool isAnswered)
{
    Tween::Cancel(mTimer);
    mCalls.Drop();
    const State before = std::exchange(mState, state);
    if (state < OPENING) {
        // The record may be old: an answer was awaited, or a match was about to begin.
        mIsRecordOld |= WebSocketManager::Instance()->IsAnswerAwaited() || IndicatorLayout::IsThere() || Scene() == Scenes::GAME;
        WebSocketManager::Instance()->Disconnect();
        if (before >= OPENING && mSignedInUntil.isNull())
            mSignedInUntil = Clock::Utc();
    }

    switch (state) {
    case CLOSED:
        HideAlert();
        break;
    case IN_BACKGROUND:
        ShowBusy();             // the first thing that the player sees when coming back
        break;
    case AT_PROVIDER:
        break;
    case LOST:
        mIsRecordOld = true;
        ShowAlert(isAnswered);
        if (!mIsElsewhere)          // if another device has the session, the two would take it from each other for ever
            ChangeAfter(RECONNECT_AFTER, OPENING);
        break;
    case OPENING:
        mIsElsewhere = false;
        ShowBusy();
        WebSocketManager::Instance()->Connect();
        ChangeAfter(OPENING_LIMIT, LOST);
        break;
    case OPEN:
        HideAlert();
        if (mCover == NOTHING)
            IndicatorLayout::HideIndicator();
        break;
    case SIGNING_IN:
        Ask([] { WebSocketManager::Instance()->Send(App::GetLoginRequest()); });
        break;
    case REFRESHING:
        ShowBusy();
        break;
    case SIGNED_IN:
        mSignedInUntil = {};
        mIsRecordOld = false;
        HideAlert();
        if (Scene() != Scenes::LOGIN)       // the login scene is busy with the first data
            IndicatorLayout::HideIndicator();
        break;
    }
}

void Connection::ChangeAfter(double seconds, State state)
{
    mTimer = Tween::Delay(this, seconds, [this, state] {
        if (Scene() != Scenes::SPLASH)
            Change(state);
    });
}

void Connection::Ask(std::function<void()> question)
{
    mQuestion = mCalls.Try(std::move(question));
}

// ---- What happens to the connection

void Connection::Open()
{
    if (mState == CLOSED || mState == LOST)
        Change(OPENING);
}

void Connection::Close()
{
    mCover = NOTHING;
    Change(CLOSED);
}

void Connection::OnWebSocketConnect()
{
    if (Scene() == Scenes::SPLASH) {
        Change(OPEN);
    } else if (!PreferenceHelper::GetUId().isEmpty() && !PreferenceHelper::GetAuthToken().isEmpty()) {
        Change(SIGNING_IN);
    } else {
        Change(OPEN);
        ContinueCovered();
    }
    App::ON_WEB_SOCKET_CONNECTED_EVENT.Send();
}

void Connection::OnWebSocketError()
{
    App::ON_WEB_SOCKET_ERRORED_EVENT.Send();
}

void Connection::OnWebSocketDisconnect()
{
    // The end of an old socket may be reported after a new one was opened.
    const bool isExpected = mState < OPENING || !WebSocketManager::Instance()->IsClosed();
    if (!isExpected)
        Change(LOST);
    if (isExpected || mCover == AD || Scene() == Scenes::SPLASH)
        App::ON_WEB_SOCKET_DISCONNECTED_EVENT.Send();
}

// ---- The player goes and comes back

void Connection::OnPause()
{
    if (Scene() != Scenes::SPLASH && mCover != AD && mState != CLOSED && mState != AT_PROVIDER)
        Change(IN_BACKGROUND);
}

void Connection::OnResume()
{
    if (Scene() != Scenes::SPLASH && (mState == IN_BACKGROUND || mState == LOST))
        Change(OPENING);
}

void Connection::SetPausedForLogin(Cover provider)
{
    mCover = provider;
    Change(AT_PROVIDER);
}

void Connection::OnProviderClosed()
{
    if (mState == AT_PROVIDER)
        Change(OPENING);
}

void Connection::SetPauseForAd(bool isPauseForAd)
{
    if (!isPauseForAd && mCover != AD)
        return;
    mCover = isPauseForAd ? AD : NOTHING;
    if (mState == LOST)
        ShowAlert();
}

void Connection::ContinueCovered()
{
    switch (std::exchange(mCover, NOTHING)) {
    case FACEBOOK:
        FacebookLoginManager::Instance()->ContinueFacebookProcess();
        break;
    case APPLE:
        AppleLoginManager::Instance()->ContinueLoginProcess();
        break;
    case GOOGLE:
        GoogleLoginManager::Instance()->ContinueLoginProcess();
        break;
    case AD:
        AdManager::Instance()->ContinueAdProcess();
        break;
    case NOTHING:
        break;
    }
}

// ---- The session

bool Connection::OnLoginInfo()
{
    const Scenes scene = Scene();
    if (scene == Scenes::SPLASH || scene == Scenes::LOGIN) {        // these scenes read everything themselves
        Change(SIGNED_IN);
        return true;
    }
    const qint64 away = mSignedInUntil.isNull() ? 0 : mSignedInUntil.secsTo(Clock::Utc());
    if (away > LONG_ABSENCE) {
        Close();
        return false;
    }
    const auto* app = App::Instance();
    // A match goes on without the player. A duel may be open while its scene has yet to start.
    const bool isInMatch = scene == Scenes::GAME || scene == Scenes::VERSUS || app->GetVersusMatchData() || !app->GetMyUser().currentMatchId.isEmpty();
    if (mIsRecordOld || !app->owedClaims.IsEmpty() || away > SHORT_ABSENCE || isInMatch)
        Refresh([] { App::Instance()->AskForMyProfile(); });
    else
        Change(SIGNED_IN);
    return true;
}

void Connection::Refresh(std::function<void()> question)
{
    Change(REFRESHING);
    Ask(std::move(question));
}

void Connection::OnRefreshed()
{
    if (mState == REFRESHING)
        Change(SIGNED_IN);
}

void Connection::OnRefreshRefused()
{
    if (mState == REFRESHING)
        mCalls.Fail(mQuestion, true);
}

void Connection::OnSignedOut()
{
    if (mState < REFRESHING || Scene() == Scenes::SPLASH)       // the splash scene tells the player itself
        return;
    mIsElsewhere = true;
    Change(LOST);
}

// ---- What the player sees

bool Connection::IsAlertUp() const
{
    return mAlert && !mAlert->IsDestroyed();
}

// Not over the alert, whose buttons must answer.
void Connection::ShowBusy()
{
    if (!IsAlertUp() && Scene() != Scenes::SPLASH && !IndicatorLayout::IsThere())
        IndicatorLayout::ShowUntilHidden();
}

// The alert stays until the player is signed in again.
void Connection::ShowAlert(bool isAnswered)
{
    if (Scene() == Scenes::SPLASH || mCover == AD)
        return;
    IndicatorLayout::HideIndicator();
    if (IsAlertUp())
        return;
    mAlert = AlertPopup::Create(BaseLayout::GetSafeArea());
    mAlert->SetMessage(mIsElsewhere ? App::GetString(Strings::API_ERROR_MESSAGE_AUTH_FAILURE) : GuardedCalls::Explain(isAnswered))
        ->SetCantCloseWithoutAnswer()
        ->SetPositiveButton(App::GetString(Strings::INTERNET_CONNECTION_FAILED_POSITIVE_BUTTON), [this] { TryAgain(); })
        ->SetNegativeButton(App::GetString(Strings::INTERNET_CONNECTION_FAILED_NEGATIVE_BUTTON), [] { App::KillApp(); })
        ->SetCancelable(false)
        ->Show();
}

void Connection::HideAlert()
{
    if (AlertPopup* alert = std::exchange(mAlert, nullptr); alert && !alert->IsDestroyed())
        alert->Hide();
}

// Asks the balancer first: the server may have moved, or be under maintenance.
void Connection::TryAgain()
{
    if (!mBalancer.IsEveryAnswerIn())
        return;
    mBalancer.Fetch<GetServerConfigResponse>(App::GetBalancerRequest(), [this](const GetServerConfigResponse& config) {
        if (config.maintenance) {
            Close();
            App::StartScene(Scenes::SPLASH, true);      // that scene tells how long the maintenance takes
            return;
        }
        ProjectSettings::SetApiUrlAndPort(config.ip, config.port);
        if (mState == LOST)
            Change(OPENING);
    });
}

void Connection::OnApiResponseReceive(ApiMethod, const std::shared_ptr<BaseResponse>& baseResponse, bool isSuccess)
{
    mBalancer.OnResponse(baseResponse, isSuccess);
}
