#include "app/App.h"
#include "core/L.h"
#include "core/PreferenceHelper.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/ApiManager.h"
#include "protocol/PushNotificationData.h"
#include "protocol/WebSocketManager.h"
#include <QFile>

template <class Part>
Part* AppPart<Part>::Instance()
{
    return App::Instance();
}
template class AppPart<AppConfig>;
template class AppPart<AppContent>;
template class AppPart<AppFriends>;
template class AppPart<AppMatches>;
template class AppPart<AppPlayer>;
template class AppPart<AppSettings>;
template class AppPart<AppVersus>;

namespace {
// The local date and the UTC date: some daily rewards follow one, some the other. 10 seconds late, as the server's clock may be behind.
std::pair<QDate, QDate> GetDay()
{
    const QDateTime time = Clock::Utc().addSecs(-10);
    return {time.toLocalTime().date(), time.date()};
}
}

App::App()
{
    Awake();
    ClientState::SetCurrent(this);
    LoadData();
    WebSocketManager::Instance()->AddListener(this);        // App hears each message before every screen
    ApiManager::Instance()->AddListener(this);
    // Reads the profile again when a new day has begun. This waits for the connection, and during a match for the main scene.
    Tween::Repeat(this, 1, [this, day = std::pair<QDate, QDate>()]() mutable {
        const auto today = GetDay();
        const Scenes scene = ScenesManager::Instance()->GetActiveScene();
        if (day.first.isNull() || scene == Scenes::SPLASH || scene == Scenes::LOGIN) {
            day = today;            // these scenes read the profile themselves
        } else if (day != today && scene == Scenes::MAIN && mConnection.GetState() == Connection::SIGNED_IN) {
            day = today;
            mConnection.Refresh([this] { AskForMyProfile(); });
        }
    });
    if (QFile::exists(Device::GetDataFolder() + "/Brainwisp.vxl"))
        L::E("App", "An old save file is there. Nothing in it is needed.", LogEnvType::DEV);
}

App::~App()
{
    ClientState::SetCurrent(nullptr);
    if (auto* api = ApiManager::Instance())
        api->RemoveListener(this);
    if (auto* socket = WebSocketManager::Instance())
        socket->RemoveListener(this);
}

// ---- Stored state

void App::LoadData()
{
    LoadConfig();
    LoadSettings();
    mFriendsData = PreferenceHelper::GetData<FriendsData>(PreferenceKey::FRIENDS_DATA).value_or(FriendsData());
    for (Friend& other : mFriendsData.friends)
        other.isInvitationSent = false;         // the friend may have declined since then
    mLastSelectedCategoryId = PreferenceHelper::GetInt(PreferenceKey::LAST_SELECTED_CATEGORY_TYPE, 1);
    mDeltaCurrencyData = {};
}

void App::ClearMemoryCaches()
{
    mChatSessions.clear();
    mPrivateChatMessagesMap.clear();
    mInterruptedChats.clear();
    mFriendsData = {};
    mNotifications.clear();
    mMatchHistoryData.clear();
    SetMatchData({});           // the next search must open neither the old match nor the old lobby
    SetLobbyData({});
    ClearVersusMatchData();
    mVersusListItems.clear();
    mVersusSessionDatas.clear();
}

void App::DeleteAllData()
{
    using enum PreferenceKey;
    PreferenceHelper::SetString(PENDING_PROFILE_TEXTURE, "");
    for (const PreferenceKey key : {DOT_ACTIVE_AVATARS, DOT_ACTIVE_COVERS, DOT_ACTIVE_EMOTES, DOT_ACTIVE_REACTIONS, DOT_ACTIVE_BOOSTERS})
        PreferenceHelper::DeleteKey(key);
    owedClaims.Clear();
    SetDeltaCurrencyData({});
    ResetDeltaScore();
    ClearMemoryCaches();
}

void App::DeleteVersionedData()
{
    using enum PreferenceKey;
    for (const PreferenceKey key : {CATEGORY_DATA, PRODUCTS_DATA, PARAMS_DATA, QUICK_MESSAGE_DATA, BOOSTERS_DATA, EMOTE_PACKS_DATA,
                                    TROPHY_ROAD_DATA, COVER_IMAGES_DATA, REACTIONS_DATA, AVATARS_DATA, LEAGUES_DATA, FRIENDS_DATA})
        PreferenceHelper::DeleteKey(key);
    LoadData();
}

// ---- Push notifications

void App::SetPushNotificationData(const std::shared_ptr<PushNotificationData>& data)
{
    mPushNotificationData = data;
    if (data && IsLoggedIn())
        SendEvent(PUSH_NOTIFICATION_DATA_AVAILABLE_EVENT);
}

QML_CLASS(App)
#include "moc_App.cpp"
