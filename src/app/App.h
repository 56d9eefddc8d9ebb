#pragma once
#include "app/AppContent.h"
#include "app/AppEvents.h"
#include "app/OwedClaims.h"
#include "app/TutorialState.h"
#include "core/BaseUtilityController.h"
#include "core/PreferenceHelper.h"
#include "engine/Clock.h"
#include "protocol/BoosterData.h"
#include "protocol/Catalogues.h"
#include "protocol/Friend.h"
#include "protocol/LeaderboardData.h"
#include "protocol/LobbyData.h"
#include "protocol/MatchData.h"
#include "protocol/MatchHistory.h"
#include "protocol/Params.h"
#include "protocol/PrivateChat.h"
#include "protocol/QodMessages.h"
#include "protocol/SwipeRecords.h"
#include "protocol/User.h"
#include "protocol/VXProduct.h"
#include "protocol/VersusListItemData.h"
#include "protocol/VersusMatchData.h"
#include "protocol/VersusSessionData.h"
#include "ui/DeltaCurrencyData.h"
#include "ui/NotificationType.h"

class AlertPopup;
struct PushNotificationData;

// An in-app notification, kept for this run.
struct Notification
{
    NotificationType type = NotificationType::DEFAULT;
    QString title;
    QString message;
    QString from;               // who sent it; for an invitation the lobby
};

// Runs once, however often it is called: adds what a purchase changed to the balances.
using PurchaseCompletion = std::function<void()>;

// The application object: who is signed in, all that the game knows of the player and the server, and the first to hear
// every message. It keeps the state current and tells the screens by its events. It outlives all scenes.
//
// The code lies in one file for each concern: App.cpp (the state), AppSession.cpp (connection, pause, sign-in),
// AppReplies.cpp (which message goes where), AppMatch.cpp, AppFriends.cpp, AppPrivateChat.cpp, AppEconomy.cpp, AppVersus.cpp. The pictures have a class of their own, AppContent.
class App final : public BaseUtilityController, public BaseManager<App>, public AppEvents, public AppContent
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    // ---- Connection and session
    void ConnectToWebSocket();
    void DisconnectFromWebSocket();             // wanted by the client, so nobody is alarmed
    bool IsLoggedIn() const { return mIsUserLoggedIn; }
    const QString& GetSessionKey() const { return sessionKey; }
    void SetServerConfigReceived(bool isReceived) { mServerConfigReceived = isReceived; }
    double GetServerDeltaTime() const { return Clock::GetServerDelta(); }       // add it to a server time to get client time
    void SetServerDeltaTime(double seconds) { Clock::SetServerDelta(seconds); }
    double GetServerTime() const { return Clock::ToServer(Clock::GetEpochTimeSec()); }
    // The screen of a sign-in provider or an advertisement is about to cover the game.
    void SetPausedForFacebookLogin() { AnnouncePause(FACEBOOK); }
    void SetPausedForAppleLogin() { AnnouncePause(APPLE); }
    void SetPausedForGoogleLogin() { AnnouncePause(GOOGLE); }
    void OnProviderClosed();                    // and has answered: the connection opens, and with it the sign-in goes on
    void ClearLoginPause();                     // it never opened
    void SetPauseForAd(bool isPauseForAd);
    bool IsResumeProfileResponse() const { return mIsResumeProfileResponse; }
    double OnLoginRefused();                    // credentials go, and the start scene begins again after so many seconds: more and more if that goes on
    static struct LoginRequest GetLoginRequest();       // with the stored credentials
    OwedClaims owedClaims;

    // ---- Stored state
    void LoadData();
    void ClearMemoryCaches();
    void DeleteVersionedData();
    void DeleteAllData();                       // of the player who leaves this device

    // ---- The player. Change the held record and say so; don't keep a copy to write it back.
    const User& GetMyUser() const override { return mMyUser ? *mMyUser : GetNobody(); }
    User& GetMyUser();
    void SetMyUser(const User& user, bool setHeaderInstant = false);
    void ChangeBalances(const DeltaCurrencyData& delta);

    // ---- The game's configuration
    const CategoriesData& GetCategoriesData() const override { return mCategoriesData; }
    const ProductsData& GetProductsData() const { return mProductsData; }
    const ParamsData& GetParamsData() const override { return mParamsData; }
    const Params& GetParams() const { return mParamsData.GetParams(); }
    const QuickMessageData& GetQuickMessageData() const override { return mQuickMessageData; }
    const LeaguesConfigData& GetLeaguesConfigData() const { return mLeaguesConfigData; }
    const BoostersData& GetBoostersData() const { return mBoostersData; }
    const EmotePacksData& GetEmotePacksData() const { return mEmotePacksData; }
    const TrophyRoadData& GetTrophyRoadData() const { return mTrophyRoadData; }
    const ReactionsData& GetReactionsData() const { return mReactionsData; }
    const CoverImagesData& GetCoverImagesData() const { return mCoverImagesData; }
    const AvatarsData& GetAvatarsData() const { return mAvatarsData; }
    void SetCategoriesData(const CategoriesData& data) { mCategoriesData = data; }
    void SetProductsData(const ProductsData& data) { mProductsData = data; }
    void SetParamsData(const ParamsData& data) { mParamsData = data; }
    void SetQuickMessageData(const QuickMessageData& data) { mQuickMessageData = data; }
    void SetLeaguesConfigData(const LeaguesConfigData& data) { mLeaguesConfigData = data; }
    void SetBoostersData(const BoostersData& data) { mBoostersData = data; }
    void SetEmotePacksData(const EmotePacksData& data) { mEmotePacksData = data; }
    void SetTrophyRoadData(const TrophyRoadData& data) { mTrophyRoadData = data; }
    void SetReactionsData(const ReactionsData& data) { mReactionsData = data; }
    void SetCoverImagesData(const CoverImagesData& data) { mCoverImagesData = data; }
    void SetAvatarsData(const AvatarsData& data) { mAvatarsData = data; }
    const Category* GetCategoryById(int id) const;
    const Avatar* GetAvatarData(int id) const;
    const CoverImageData* GetCoverData(int id) const;
    QList<ReactionData> GetMyReactionsDatas() const;        // free ones and those in the inventory

    // ---- Matches and lobbies
    MatchData* GetMatchData() { return mMatchData ? &*mMatchData : nullptr; }
    void SetMatchData(const std::optional<MatchData>& data) { mMatchData = data; }
    const GameStateData* GetGameStateData() const { return mGameStateData ? &*mGameStateData : nullptr; }
    void SetGameStateData(const std::optional<GameStateData>& data);
    LobbyData* GetLobbyData() { return mLobbyData ? &*mLobbyData : nullptr; }
    const LobbyData* GetLobbyData() const override { return mLobbyData ? &*mLobbyData : nullptr; }
    void SetLobbyData(const std::optional<LobbyData>& data);
    std::optional<User> LobbyInvitedFriend;                 // to invite as soon as the lobby is open
    int GetPlayerCount() const { return mPlayerCount ? mPlayerCount : 5; }
    void SetPlayerCount(int count) { mPlayerCount = count; }
    int GetLastSelectedCategoryType();
    void SetCategoryType(int categoryId);
    FriendlyBetType GetFriendlyBetType() const { return mLastFriendlyBetType; }
    void SetFriendlyBetType(FriendlyBetType type) { mLastFriendlyBetType = type; }
    bool IsReconnectingToGame() const { return mIsReconnectingToGame; }
    void SetIsReconnecting(bool isReconnecting) { mIsReconnectingToGame = isReconnecting; }
    bool LastGameWon() const { return mLastGameWon; }
    int GetTotalMatchCountAtSession() const { return totalMatchCountAtSession; }
    void CountMatch();
    int GetDeltaScore() const { return mDeltaScore; }
    void AddToDeltaScore(int score) { mDeltaScore += score; }
    void ResetDeltaScore() { mDeltaScore = 0; }
    // Balance changes of a match, to be played back at home.
    DeltaCurrencyData& GetDeltaCurrencyData() { return mDeltaCurrencyData; }
    void SetDeltaCurrencyData(const DeltaCurrencyData& data) { mDeltaCurrencyData = data; }
    void ResetDeltaCurrencyData();
    const QList<MatchHistory>& GetClassicMatchHistoryData() const { return mMatchHistoryData; }
    void SetMatchHistoryData(QList<MatchHistory> history);  // kept newest first
    QodData& GetQodData() { return mQodData; }
    void SetQodData(const QodData& data) { mQodData = data; }
    const std::optional<LeaderboardData>& GetLeaderboardData() const { return mLeaderboardData; }
    void SetLeaderboardData(LeaderboardData data);
    void SortMyLeagueData(int deltaTrophy);                 // after a match

    // ---- Friends, notifications, private chat
    const FriendsData& GetFriendsData() const override { return mFriendsData; }
    void SetFriendsData(const FriendsData& data) { mFriendsData = data; }
    void SaveFriendsData(FriendsData data);                 // marks new requests, and stores
    void SetAllFriendRequestsRead();
    int GetFriendRequestCount() const;                      // received ones
    const QList<Notification>& GetNotifications() const { return mNotifications; }
    QList<ChatSession>& GetChatSessions() { return mChatSessions; }
    void SetChatSessions(const QList<ChatSession>& sessions);
    qint64 GetLastChatSessionsUpdateTime() const { return mLastChatSessionUpdate; }
    const QList<PrivateMessage>* GetPrivateChatMessages(const QString& uid) const;      // oldest first; null when none were loaded
    void SetPrivateChatMessages(const QString& uid, const QList<PrivateMessage>& messages) { mPrivateChatMessagesMap[uid] = messages; }

    // ---- One-to-one matches
    VersusMatchData* GetVersusMatchData() override { return mVersusMatchData ? &*mVersusMatchData : nullptr; }
    const QList<VersusListItemData>& GetVersusListItems() const override { return mVersusListItems; }
    void SetVersusListItems(const QList<VersusListItemData>& items) { mVersusListItems = items; }
    void AddToVersusListData(const QList<VersusListItemData>& rows);        // a match that is there already is replaced
    const QList<VersusSessionData>& GetVersusSessionDatas() const { return mVersusSessionDatas; }
    void SetVersusSessionDatas(const QList<VersusSessionData>& sessions) { mVersusSessionDatas = sessions; }
    VersusSessionData* GetVersusSessionData(int sessionId) override;
    VersusSessionData* GetVersusSessionData(const QString& opponentUid);
    void ClearVersusMatchData() { mVersusMatchData.reset(); }
    bool isVersusListItemClicked = false;

    // ---- Settings and counters of this device
    bool IsMusicSoundOn() const { return mIsMusicSoundOn; }
    bool IsSFXSoundOn() const { return mIsSFXSoundOn; }
    bool IsVibrationOn() const { return mIsVibrationOn; }
    bool IsChatOn() const { return mIsChatOn; }
    void SetMusicSound(SwitchButtonStatus status) { SetSwitch(mIsMusicSoundOn, PreferenceKey::IS_MUSIC_SOUND_ON, status); }
    void SetSFXSound(SwitchButtonStatus status) { SetSwitch(mIsSFXSoundOn, PreferenceKey::IS_SFX_SOUND_ON, status); }
    void SetVibration(SwitchButtonStatus status) { SetSwitch(mIsVibrationOn, PreferenceKey::IS_VIBRATION_ON, status); }
    void SetChat(SwitchButtonStatus status) { SetSwitch(mIsChatOn, PreferenceKey::IS_CHAT_ON, status); }
    int GetRateUsShowCount() const { return PreferenceHelper::GetInt(PreferenceKey::RATE_US_SHOW_COUNT, 0); }
    void IncreaseRateUsShowCount() { PreferenceHelper::SetInt(PreferenceKey::RATE_US_SHOW_COUNT, GetRateUsShowCount() + 1); }
    int GetWatchAndEarnShownAt() const { return PreferenceHelper::GetInt(PreferenceKey::LAST_WATCH_AND_EARN_SHOWN_AT, 0); }
    void SetWatchAndEarnShownAt(int time) { PreferenceHelper::SetInt(PreferenceKey::LAST_WATCH_AND_EARN_SHOWN_AT, time); }
    int GetTicketVideoShownAt() const { return PreferenceHelper::GetInt(PreferenceKey::LAST_TICKET_VIDEO_SHOWN_AT, 0); }
    void SetTicketVideoShownAt(int time) { PreferenceHelper::SetInt(PreferenceKey::LAST_TICKET_VIDEO_SHOWN_AT, time); }
    int GetNotUsedBoosterCount() const { return PreferenceHelper::GetInt(PreferenceKey::NOT_USED_BOOSTER_COUNT, 0); }
    void SetNotUsedBoosterCount(int count) { PreferenceHelper::SetInt(PreferenceKey::NOT_USED_BOOSTER_COUNT, count); }
    QString GetLastSavedAssetBundleUrl() const { return PreferenceHelper::GetString(PreferenceKey::LAST_SAVED_ASSET_BUNDLE_URL); }
    void SetLastSavedAssetBundleUrl(const QString& url) { PreferenceHelper::SetString(PreferenceKey::LAST_SAVED_ASSET_BUNDLE_URL, url); }
    // Ids of items that carry a mark because they are new: the DOT_ACTIVE_... keys.
    QList<int> GetDots(PreferenceKey key) const;
    void SetDots(PreferenceKey key, const QList<int>& ids);
    void AddDot(PreferenceKey key, int id) { SetDots(key, GetDots(key) << id); }
    bool IsDotActiveProfile() const;
    int GetClaimableRewardCount() const { return mClaimableRewardCount; }
    void SetClaimableRewardCount(int count) { mClaimableRewardCount = count; }
    bool IsUserConsentQuestionAvailable() const { return mIsUserConsentQuestionAvailable; }
    void SetUserConsentQuestionAvailable(bool isAvailable) { mIsUserConsentQuestionAvailable = isAvailable; }
    double resolutionFactor = 1;
    bool hideInstantBoosters = false;
    SwipeActionType lastSwipeActionType = SwipeActionType::LIKE;

    // ---- Tutorials
    bool IsTutorialAvailable() const { return false; }      // of the scripted first match, which nothing turns on
    void SetFreeTutorialState(TutorialState state);
    bool IsTutorialStateAvailable(TutorialState state) const;
    void SetFreeTutorialShown();
    void DeleteTutorialData();

    // ---- Push notifications
    const std::shared_ptr<PushNotificationData>& GetPushNotificationData() const { return mPushNotificationData; }
    void SetPushNotificationData(const std::shared_ptr<PushNotificationData>& data);

protected:
    void OnPause() override;
    void OnResume() override;
    void OnWebSocketConnect() override;
    void OnWebSocketDisconnect() override;
    void OnWebSocketError() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    friend class BaseManager<App>;
    friend class AppReplies;        // the table of messages
    App();
    ~App() override;
    static const User& GetNobody();
    void SetSwitch(bool& isOn, PreferenceKey key, SwitchButtonStatus status);

    // ---- Session
    enum Pause { NONE, FACEBOOK, APPLE, GOOGLE };
    void AnnouncePause(Pause pause);
    void ContinueLogin();
    void ShowConnectionLost();
    void ReconnectLater();
    void OnLoginInfo(const struct LoginInfoResponse& reply);
    void OnProfile(const struct GetProfileResponse& reply);
    void OnLobbyData(const struct LobbyDataResponse& reply);
    void OnMatchData(const struct MatchDataResponse& reply);

    // ---- Matches and lobbies
    void OnMatchCreated(const struct MatchCreatedResponse& reply);
    void OnGameOver(const struct GameEndResponse& reply);
    void OnOwnerChanged(const struct OwnerChangedResponse& reply);
    void OnInvitedLobby(const struct InvitedLobbyResponse& reply);

    // ---- Friends
    void SaveChangedFriends();
    void OnFriendRequestSent(const struct AddFriendResponse& reply);
    void OnFriendDeleted(const struct FriendDeletedResponse& reply);
    void OnFriendRequestReceived(const struct FriendRequestReceivedResponse& reply);
    void OnFriendRequestAccepted(const struct FriendRequestAcceptedResponse& reply);
    void OnFriendRequestRejected(const struct FriendRequestRejectedResponse& reply);
    void OnFriendStatusChanged(const struct FriendStatusChangedResponse& reply);
    void OnFriendsData(const struct GetFriendsResponse& reply);
    void OnUserBlocked(const struct BlockUserResponse& reply);
    void OnUserUnblocked(const struct UnBlockUserResponse& reply);

    // ---- Private chat
    ChatSession* FindChatSession(const QString& pid);
    void OnSessionMessages(const std::shared_ptr<struct ChatSessionMessagesResponse>& reply);
    void OnChatMessage(const struct PrivateChatMessageReceivedResponse& reply, bool isMine);
    void OnLastReadMessageSet(const struct SetLastReadMessageIdReponse& reply);
    void OnChatSessionDeleted(const struct ChatSessionDeletedResponse& reply);
    void OnChatSessionAccepted(const struct ChatSessionAcceptedResponse& reply);

    // ---- One-to-one matches
    void HandleVersusReply(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data);
    void HandleVersusMatchUpRequestErrorResponse(const std::shared_ptr<BaseWebSocketData>& data, const QString& error);

    // ---- Purchases, rewards, energy, look
    void ShowProfileImage(ProfileImageType type);
    int ClampEnergy(int energy) const;
    void Earn(const Reward& reward, const QString& itemName);
    void AnimateHeader(const DeltaCurrencyData& delta);
    void AddBoughtItem(const Reward& item);
    void OnPurchased(const struct PurchaseResponse& reply);
    void OnPurchaseRefused(const QString& error);
    void OnWatchEarnClaimed(const struct ClaimedVideoPromoResponse& reply);
    void OnVideoTicketClaimed(const struct ClaimVideoTicketRewardResponse& reply);
    void OnVideoEnergyClaimed(const struct ClaimVideoEnergyRewardResponse& reply);
    void OnChestClaimed(const struct ClaimDailyChestResponse& reply);
    void OnEnergyBought(const struct BuyEnergyResponse& reply);
    void OnEnergyConsumed(const struct ConsumeEnergyResponse& reply);
    void SetGems(int gems, const QString& itemName);
    void OnSwipeMore(const struct CurrentGemResponse& reply);
    void OnSwipeAction(const struct SwipeActionResponse& reply);

    std::optional<User> mMyUser;
    CategoriesData mCategoriesData;
    ProductsData mProductsData;
    ParamsData mParamsData;
    QuickMessageData mQuickMessageData;
    LeaguesConfigData mLeaguesConfigData;
    BoostersData mBoostersData;
    EmotePacksData mEmotePacksData;
    TrophyRoadData mTrophyRoadData;
    ReactionsData mReactionsData;
    CoverImagesData mCoverImagesData;
    AvatarsData mAvatarsData;

    std::optional<MatchData> mMatchData;
    std::optional<GameStateData> mGameStateData;
    std::optional<LobbyData> mLobbyData;
    std::optional<VersusMatchData> mVersusMatchData;
    QList<VersusListItemData> mVersusListItems;
    QList<VersusSessionData> mVersusSessionDatas;
    QodData mQodData;
    std::optional<LeaderboardData> mLeaderboardData;
    QList<MatchHistory> mMatchHistoryData;
    DeltaCurrencyData mDeltaCurrencyData;
    int mPlayerCount = 0, mDeltaScore = 0, totalMatchCountAtSession = 0, mLastSelectedCategoryId = 1, mClaimableRewardCount = 0;
    FriendlyBetType mLastFriendlyBetType = FriendlyBetType::ICE_CREAM;
    bool mLastGameWon = false, mIsReconnectingToGame = false, mIsUserConsentQuestionAvailable = false;

    FriendsData mFriendsData;
    QList<Notification> mNotifications;
    QList<ChatSession> mChatSessions;
    QHash<QString, QList<PrivateMessage>> mPrivateChatMessagesMap;
    qint64 mLastChatSessionUpdate = 0;

    bool mIsMusicSoundOn = false, mIsSFXSoundOn = true, mIsVibrationOn = true, mIsChatOn = true;
    QMap<QString, int> mFreeTutorialStates;

    QString loggedInUid, sessionKey, mShareId, mLobbyId;
    double mPauseTime = 0;
    Pause mAnnouncedPause = NONE;
    bool mIsProviderOpen = false, mIsPausedForAd = false, mIsCloseExpected = false, mIsConnectionTried = false;
    bool mIsUserLoggedIn = true, mServerConfigReceived = false, mIsResumeProfileResponse = false;
    int mRefusedLogins = 0;
    QPointer<AlertPopup> mAlertPopup;
    std::shared_ptr<PushNotificationData> mPushNotificationData;
};
