#include "app/App.h"
#include "core/L.h"
#include "core/PreferenceHelper.h"
#include "economy/EnergyTimerManager.h"
#include "engagement/PushNotificationData.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/QmlClass.h"
#include "mainscene/PageViewLayout.h"
#include "protocol/WebSocketManager.h"
#include <QFile>

namespace {
template <class Record>
const Record* FindById(const QList<Record>& records, int id)
{
    const auto found = std::find_if(records.cbegin(), records.cend(), [id](const Record& record) { return record.id == id; });
    return found == records.cend() ? nullptr : &*found;
}

template <class Record>
Record Stored(PreferenceKey key)
{
    return PreferenceHelper::GetData<Record>(key).value_or(Record());
}

template <class Rows>
TopListUser* FindRow(Rows& rows, const QString& uid)
{
    const auto found = std::find_if(rows.begin(), rows.end(), [&uid](const TopListUser& row) { return row.uid == uid; });
    return found == rows.end() ? nullptr : &*found;
}
}

App::App()
{
    Awake();
    ClientState::SetCurrent(this);
    LoadData();
    WebSocketManager::Instance()->AddListener(this);        // before every screen
    if (QFile::exists(Device::GetDataFolder() + "/Brainwisp.vxl"))
        L::E("App", "An old save file is there. Nothing in it is needed.", LogEnvType::DEV);
}

App::~App()
{
    ClientState::SetCurrent(nullptr);
    if (auto* socket = WebSocketManager::Instance()) {
        socket->RemoveListener(this);
        socket->Disconnect();
    }
}

// ---- Stored state

void App::LoadData()
{
    mCategoriesData = Stored<CategoriesData>(PreferenceKey::CATEGORY_DATA);
    mProductsData = Stored<ProductsData>(PreferenceKey::PRODUCTS_DATA);
    mParamsData = Stored<ParamsData>(PreferenceKey::PARAMS_DATA);
    mQuickMessageData = Stored<QuickMessageData>(PreferenceKey::QUICK_MESSAGE_DATA);
    mBoostersData = Stored<BoostersData>(PreferenceKey::BOOSTERS_DATA);
    mEmotePacksData = Stored<EmotePacksData>(PreferenceKey::EMOTE_PACKS_DATA);
    mTrophyRoadData = Stored<TrophyRoadData>(PreferenceKey::TROPHY_ROAD_DATA);
    mCoverImagesData = Stored<CoverImagesData>(PreferenceKey::COVER_IMAGES_DATA);
    mReactionsData = Stored<ReactionsData>(PreferenceKey::REACTIONS_DATA);
    mAvatarsData = Stored<AvatarsData>(PreferenceKey::AVATARS_DATA);
    mFriendsData = Stored<FriendsData>(PreferenceKey::FRIENDS_DATA);
    mLeaguesConfigData = Stored<LeaguesConfigData>(PreferenceKey::LEAGUES_DATA);
    mFreeTutorialStates = PreferenceHelper::GetData<QMap<QString, int>>(PreferenceKey::FREE_TUTORIAL_STATE).value_or(QMap<QString, int>());
    mIsMusicSoundOn = PreferenceHelper::GetBool(PreferenceKey::IS_MUSIC_SOUND_ON, false);
    mIsSFXSoundOn = PreferenceHelper::GetBool(PreferenceKey::IS_SFX_SOUND_ON, true);
    mIsVibrationOn = PreferenceHelper::GetBool(PreferenceKey::IS_VIBRATION_ON, true);
    mIsChatOn = PreferenceHelper::GetBool(PreferenceKey::IS_CHAT_ON, true);
    mLastSelectedCategoryId = PreferenceHelper::GetInt(PreferenceKey::LAST_SELECTED_CATEGORY_TYPE, 1);
    mDeltaCurrencyData = {};
}

void App::ClearMemoryCaches()
{
    mChatSessions.clear();
    mPrivateChatMessagesMap.clear();
    mFriendsData = {};
    mNotifications.clear();
    mMatchHistoryData.clear();
    ClearVersusMatchData();
    mVersusListItems.clear();
    mVersusSessionDatas.clear();
}

void App::DeleteAllData()
{
    PreferenceHelper::SetString(PreferenceKey::PENDING_PROFILE_TEXTURE, "");
    owedClaims.Clear();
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

// ---- The player

const User& App::GetNobody()
{
    static const User sNobody;
    return sNobody;
}

User& App::GetMyUser()
{
    static User sScratch;       // changes to nobody go nowhere
    return mMyUser ? *mMyUser : sScratch = {};
}

void App::SetMyUser(const User& user, bool setHeaderInstant)
{
    UserDataChanged change;
    change.setValuesInstantly = setHeaderInstant;
    if (mMyUser) {
        change.oldUser.trophyCount = mMyUser->trophyCount;
        change.oldUser.gemCount = mMyUser->gemCount;
        change.oldUser.coinCount = mMyUser->coinCount;
        change.oldUser.ticketCount = mMyUser->ticketCount;
        change.oldUser.energyCount = mMyUser->energyCount;
    }
    mMyUser = user;
    loggedInUid = mMyUser->uid;
    change.newUser = *mMyUser;
    SendEvent(USER_DATA_CHANGED_EVENT, change);

    if (mLeaderboardData) {
        for (auto* rows : {&mLeaderboardData->topList, &mLeaderboardData->leagueData.data}) {
            if (TopListUser* row = FindRow(*rows, loggedInUid); row && row->profile)
                row->profile->customization = mMyUser->customization;
        }
    }
    EnergyTimerManager::Instance()->CheckEnergy();
}

void App::ChangeBalances(const DeltaCurrencyData& delta)
{
    User& user = GetMyUser();
    user.trophyCount += delta.deltaTrophy;
    user.gemCount = qMax(0, user.gemCount + delta.deltaGem);
    user.coinCount = qMax(0, user.coinCount + delta.deltaCoin);
    user.ticketCount = qMax(0, user.ticketCount + delta.deltaTicket);
    user.energyCount = qMax(0, user.energyCount + delta.deltaEnergy);
    SetMyUser(user);
}

// ---- The game's configuration

const Category* App::GetCategoryById(int id) const
{
    return FindById(mCategoriesData.categories, id);
}

const Avatar* App::GetAvatarData(int id) const
{
    return FindById(mAvatarsData.avatars, id);
}

const CoverImageData* App::GetCoverData(int id) const
{
    return FindById(mCoverImagesData.cover_images, id);
}

QList<ReactionData> App::GetMyReactionsDatas() const
{
    QList<ReactionData> mine;
    for (const ReactionData& reaction : mReactionsData.reactions) {
        const auto isOwned = [&reaction](const InventoryItemData& item) { return item.item_type == ItemType::REACTION && item.item_id == reaction.id; };
        if (reaction.is_free || std::any_of(GetMyUser().inventory.cbegin(), GetMyUser().inventory.cend(), isOwned))
            mine.append(reaction);
    }
    return mine;
}

// ---- Matches and lobbies

void App::SetGameStateData(const std::optional<GameStateData>& data)
{
    mGameStateData = data;
    if (data)
        SendEvent(GAME_STATE_DATA_CHANGED_EVENT);
}

void App::SetLobbyData(const std::optional<LobbyData>& data)
{
    mLobbyData = data;
    if (data)
        SendEvent(LOBBY_DATA_CHANGED_EVENT);
}

int App::GetLastSelectedCategoryType()
{
    if (!GetCategoryById(mLastSelectedCategoryId))
        mLastSelectedCategoryId = 1;
    return mLastSelectedCategoryId;
}

void App::SetCategoryType(int categoryId)
{
    mLastSelectedCategoryId = categoryId;
    PreferenceHelper::SetInt(PreferenceKey::LAST_SELECTED_CATEGORY_TYPE, categoryId);
}

void App::ResetDeltaCurrencyData()
{
    mDeltaCurrencyData.deltaTrophy = mDeltaCurrencyData.deltaCoin = mDeltaCurrencyData.deltaGem = 0;
}

void App::SetMatchHistoryData(QList<MatchHistory> history)
{
    std::stable_sort(history.begin(), history.end(), [](const MatchHistory& a, const MatchHistory& b) { return a.created_at > b.created_at; });
    mMatchHistoryData = history;
}

void App::SetLeaderboardData(LeaderboardData data)
{
    data.Clean();
    mLeaderboardData = data;
}

void App::SortMyLeagueData(int deltaTrophy)
{
    if (!mLeaderboardData || (mMatchData && mMatchData->isFriendly))
        return;
    const QString& uid = GetMyUser().uid;
    if (TopListUser* row = FindRow(mLeaderboardData->leagueData.data, uid); row && mLeaderboardData->leagueData.active)
        row->delta_trophy = qMax(0, row->delta_trophy + deltaTrophy);
    if (TopListUser* row = FindRow(mLeaderboardData->topList, uid))
        row->trophy += deltaTrophy;
    mLeaderboardData->Sort();
}

// ---- Settings and counters of this device

void App::SetSwitch(bool& isOn, PreferenceKey key, SwitchButtonStatus status)
{
    isOn = status == SwitchButtonStatus::OPEN;
    PreferenceHelper::SetBool(key, isOn);
}

QList<int> App::GetDots(PreferenceKey key) const
{
    return PreferenceHelper::GetData<QList<int>>(key).value_or(QList<int>());
}

void App::SetDots(PreferenceKey key, const QList<int>& ids)
{
    Extension::SaveData(ids, key);
}

bool App::IsDotActiveProfile() const
{
    using enum PreferenceKey;
    const auto keys = {DOT_ACTIVE_AVATARS, DOT_ACTIVE_COVERS, DOT_ACTIVE_EMOTES, DOT_ACTIVE_REACTIONS};
    return std::any_of(keys.begin(), keys.end(), [this](PreferenceKey key) { return !GetDots(key).isEmpty(); });
}

// ---- Tutorials

void App::SetFreeTutorialState(TutorialState state)
{
    ++mFreeTutorialStates[Extension::GetDescription(state)];
    Extension::SaveData(mFreeTutorialStates, PreferenceKey::FREE_TUTORIAL_STATE);
}

bool App::IsTutorialStateAvailable(TutorialState state) const
{
    return mFreeTutorialStates.value(Extension::GetDescription(state)) <= 2 && GetMyUser().totalMatchCount < 10;
}

void App::SetFreeTutorialShown()
{
    for (const TutorialState state : {TutorialState::SELECT_BOOSTER, TutorialState::USE_BOOSTER_ON_SOMEONE})
        mFreeTutorialStates[Extension::GetDescription(state)] = 3;
    Extension::SaveData(mFreeTutorialStates, PreferenceKey::FREE_TUTORIAL_STATE);
}

void App::DeleteTutorialData()
{
    using enum PreferenceKey;
    for (const PreferenceKey key : {INSTANT_BOOSTER_SEE_ANSWERS_TUTORIAL_SHOWN, INSTANT_BOOSTER_REMOVE_OPTION_TUTORIAL_SHOWN,
                                    INSTANT_BOOSTER_REMOVE_OBSTACLES_TUTORIAL_SHOWN, AUTO_BOOSTER_TUTORIAL_SHOWN})
        PreferenceHelper::SetBool(key, false);
}

// ---- Push notifications

void App::SetPushNotificationData(const std::shared_ptr<PushNotificationData>& data)
{
    mPushNotificationData = data;
    if (!data || !mIsUserLoggedIn)
        return;
    SendEvent(PUSH_NOTIFICATION_DATA_AVAILABLE_EVENT);
    if (data->type == LinkDirectionValueType::VS_INVITE && ScenesManager::Instance()->GetActiveScene() != Scenes::MAIN)     // which goes there at once
        PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = MainPageMenuType::VERSUS;
}

QML_CLASS(App)
#include "moc_App.cpp"
