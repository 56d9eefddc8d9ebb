#include "app/App.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "protocol/AccountMessages.h"
#include "protocol/ApiMessages.h"
#include "protocol/EconomyMessages.h"
#include "protocol/FriendMessages.h"
#include "protocol/LobbyMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/PrivateChatMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/QodMessages.h"
#include "protocol/SessionMessages.h"
#include "protocol/SwipeMessages.h"
#include "protocol/VersusChatMessages.h"
#include "protocol/VersusMessages.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

// Which message goes to which function. Messages that are not here concern the screens alone.
class AppReplies
{
public:
    using Handler = std::function<void(App&, const std::shared_ptr<BaseWebSocketData>&)>;

    static const QHash<WebSocketDataType, Handler>& Table()
    {
        using enum WebSocketDataType;
        static const QHash<WebSocketDataType, Handler> sTable{
            {LOGIN_INFO_RESPONSE, To(&App::OnLoginInfo)},
            {PROFILE_RESPONSE, To(&App::OnProfile)},
            {JOIN_LOBBY_RESPONSE, To(&App::OnLobbyData)},
            {MATCH_DATA_RESPONSE, To(&App::OnMatchData)},

            {MATCH_CREATED_RESPONSE, To(&AppMatches::OnMatchCreated)},
            {GAME_STARTED_RESPONSE, To<GameStartedResponse>([](App& app, const auto& reply) { app.OnPhase(reply.GetGameStateData()); })},
            {NEXT_STATE_RESPONSE, To<NextStateResponse>([](App& app, const auto& reply) { app.OnPhase(reply.GetGameStateData()); })},
            {GAME_END_RESPONSE, To(&AppMatches::OnGameOver)},
            {PLAYER_USED_BOOSTER_RESPONSE, To(&AppPlayer::OnBoosterUsed)},
            {USER_JOINED_LOBBY_RESPONSE, To(&AppMatches::OnUserJoinedLobby)},
            {USER_LEFT_LOBBY_RESPONSE, To(&AppMatches::OnUserLeftLobby)},
            {OWNER_CHANGED_RESPONSE, To(&AppMatches::OnOwnerChanged)},
            {CATEGORY_CHANGED_RESPONSE, To(&AppMatches::OnLobbyCategoryChanged)},
            {LOBBY_BET_CHANGED_RESPONSE, To(&AppMatches::OnLobbyBetChanged)},
            {LEAVE_LOBBY_RESPONSE, [](App& app, const auto&) {
                app.SetLobbyData({});
                app.SetMatchData({});           // a match that was about to begin goes on without the player
            }},
            {RECEIVED_LOBBY_MESSAGE_RESPONSE, To<ReceivedLobbyMessageResponse>([](App& app, const auto& said) {
                if (LobbyData* lobby = app.GetLobbyData())
                    lobby->lastMessages.append(said);       // kept here, since the lobby's panel may still be loading
            })},
            {INVITED_LOBBY_RESPONSE, To(&AppFriends::OnInvitedLobby)},
            {GET_LEADERBOARD_DATA_RESPONSE, To<GetLeaderboardDataResponse>(OnLeaderboard)},
            {GET_QOD_DATA_RESPONSE, To<GetQodDataResponse>([](App& app, const auto& reply) { app.SetQodData(reply.data); })},
            {MATCH_HISTORY_RESPONSE, To<MatchHistoryResponse>([](App& app, const auto& reply) { app.SetMatchHistoryData(reply.history); })},

            {ADD_FRIEND_RESPONSE, To(&AppFriends::OnFriendRequestSent)},
            {FRIEND_DELETED_RESPONSE, To(&AppFriends::OnFriendDeleted)},
            {FRIEND_REQUEST_RECEIVED_RESPONSE, To(&AppFriends::OnFriendRequestReceived)},
            {FRIEND_REQUEST_ACCEPTED_RESPONSE, To(&AppFriends::OnFriendRequestAccepted)},
            {FRIEND_REQUEST_REJECTED_RESPONSE, To(&AppFriends::OnFriendRequestRejected)},
            {FRIEND_STATUS_CHANGED_RESPONSE, To(&AppFriends::OnFriendStatusChanged)},
            {GET_FRIENDS_RESPONSE, To(&AppFriends::OnFriendsData)},
            {BLOCK_USER_RESPONSE, To(&AppFriends::OnUserBlocked)},
            {UNBLOCK_USER_RESPONSE, To(&AppFriends::OnUserUnblocked)},
            {REPORT_USER_RESPONSE, To<ReportUserResponse>([](App&, const auto& reply) { App::SendEvent(App::USER_REPORTED_EVENT, reply.uid); })},
            {PUSH_NOTIFICATION_ID_RESPONSE, To<PushNotificationIdResponse>([](App&, const auto& reply) {
                PreferenceHelper::SetString(PreferenceKey::PUSH_TOKEN, reply.push_token);
                PreferenceHelper::SetString(PreferenceKey::PUSH_USER_ID, reply.onesignal_id);
            })},

            {CHAT_SESSIONS_RESPONSE, To(&AppFriends::OnChatSessions)},
            {CHAT_SESSION_MESSAGES_RESPONSE, [](App& app, const auto& data) { if (const auto reply = As<ChatSessionMessagesResponse>(data)) app.OnSessionMessages(reply); }},
            {PRIVATE_CHAT_MESSAGE_RECEIVED_RESPONSE, To<PrivateChatMessageReceivedResponse>([](App& app, const auto& reply) { app.OnChatMessage(reply, false); })},
            {PRIVATE_CHAT_MESSAGE_SENT_RESPONSE, To<PrivateChatMessageReceivedResponse>([](App& app, const auto& reply) { app.OnChatMessage(reply, true); })},
            {VERSUS_MATCH_INVITE_REJECTED_RESPONSE, [](App& app, const auto&) { app.EndChallenges(); }},

            {START_1V1_MATCH_RESPONSE, To(&AppVersus::HandleStart1V1MatchResponse)},
            {VERSUS_GET_MATCH_RESPONSE, To(&AppVersus::HandleGetVersusMatchResponse)},
            {VERSUS_GET_ACTIVE_MATCHES_RESPONSE, To(&AppVersus::HandleVersusMatchesResponse)},
            {VERSUS_GET_MATCH_REQUESTS_RESPONSE, To(&AppVersus::HandleVersusMatchRequestsResponse)},
            {VERSUS_MATCH_UP_RESPONSE, To(&AppVersus::HandleVersusMatchUpResponse)},
            {VERSUS_OPPONENT_FOUND_GAME_RESPONSE, To(&AppVersus::HandleVersusOpponentFoundGameResponse)},
            {VERSUS_PLAYER_INVITED_RESPONSE, To(&AppVersus::HandleVersusPlayerInvitedResponse)},
            {VERSUS_INVITE_MATCH_STARTED_RESPONSE, To(&AppVersus::HandleVersusInviteMatchStartedResponse)},
            {VERSUS_SWIPE_MATCH_STARTED_RESPONSE, To(&AppVersus::HandleVersusInviteMatchStartedResponse)},
            {VERSUS_GET_NEXT_QUESTION_RESPONSE, To(&AppVersus::HandleVersusGetNextQuestionResponse)},
            {VERSUS_USE_EXTRA_LIFE_RESPONSE, To(&AppVersus::HandleVersusUseExtraLifeResponse)},
            {VERSUS_USE_INSTANT_BOOSTER_RESPONSE, To<VersusUseInstantBoosterResponse>([](App& app, const auto& reply) {
                app.GetMyUser().freeUsageData.joker_used |= reply.GetBoosterType() == BoosterType::JOKER;
                app.SetBalances(reply.coin, reply.gem);
            })},
            {VERSUS_ANSWER_NEXT_QUESTION_RESPONSE, To(&AppVersus::HandleVersusAnswerNextQuestionResponse)},
            {VERSUS_ANSWER_NEXT_TURN_RESPONSE, To(&AppVersus::HandleVersusAnswerNextTurnResponse)},
            {VERSUS_ANSWER_NEXT_STATE_RESPONSE, To(&AppVersus::HandleVersusAnswerNextStateResponse)},
            {VERSUS_ANSWER_NEXT_ROUND_RESPONSE, To(&AppVersus::HandleVersusAnswerNextRoundResponse)},
            {VERSUS_ANSWER_QUESTION_EXPIRED_RESPONSE, To(&AppVersus::HandleAnswerQuestionExpiredResponse)},
            {VERSUS_ANSWER_GAME_OVER_RESPONSE, To(&AppVersus::HandleVersusAnswerGameOverResponse)},
            {VERSUS_RESIGN_GAME_RESPONSE, [](App& app, const auto&) { app.mResigned = app.mResigning; }},
            {VERSUS_PLAYER_UNSUBSCRIBE_RESPONSE, To<VersusOpponentLeftResponse>([](App& app, const auto& reply) { app.SetOpponentActive(reply.match_id, false); })},
            {VERSUS_PLAYER_JOINED_RESPONSE, To<VersusPlayerJoinedResponse>([](App& app, const auto& reply) { app.SetOpponentActive(reply.match_id, true); })},
            {VERSUS_CHAT_MESSAGE_RECEIVED_RESPONSE, To(&AppVersus::HandleVersusMessageReceivedResponse)},
            {VERSUS_MY_CHAT_MESSAGE_SENT_RESPONSE, To(&AppVersus::HandleVersusMyChatMessageSentResponse)},
            {VERSUS_SWITCH_MUTE_CHAT_RESPONSE, [](App& app, const auto&) { app.HandleVersusSwitchMuteChatResponse(); }},
            {GET_VS_SESSION_RESPONSE, To<GetVsSessionResponse>([](App& app, const auto& reply) { app.AddToVersusSessionsData(reply.session); })},

            {SET_LAST_READ_MESSAGE_ID_RESPONSE, To(&AppFriends::OnLastReadMessageSet)},
            {CHAT_SESSION_DELETED_RESPONSE, To(&AppFriends::OnChatSessionDeleted)},
            {CHAT_SESSION_ACCEPTED_RESPONSE, To<ChatSessionAcceptedResponse>([](App& app, const auto& reply) { app.OnChatSessionAccepted(reply.pid); })},
            {CHAT_REQUEST_ACCEPTED_RESPONSE, To<ChatRequestAcceptedResponse>([](App& app, const auto& reply) { app.OnChatSessionAccepted(reply.uid); })},

            {PURCHASE_RESPONSE, To(&AppPlayer::OnPurchased)},
            {CLAIM_VIDEO_PROMO_RESPONSE, To(&AppPlayer::OnWatchEarnClaimed)},
            {CLAIM_VIDEO_TICKET_REWARD_RESPONSE, To(&AppPlayer::OnVideoTicketClaimed)},
            {CLAIM_VIDEO_ENERGY_REWARD_RESPONSE, To(&AppPlayer::OnVideoEnergyClaimed)},
            {CLAIM_DAILY_CHEST_RESPONSE, To(&AppPlayer::OnChestClaimed)},
            {BUY_ENERGY_RESPONSE, To(&AppPlayer::OnEnergyBought)},
            {CONSUME_ENERGY_RESPONSE, To<ConsumeEnergyResponse>([](App& app, const auto& reply) {
                app.SetEnergy(reply.energy, reply.last_energy_at);
                app.TellMyUser();
            })},
            {SWIPE_MORE_RESPONSE, To(&AppPlayer::OnSwipeMore)},
            {SWIPE_ACTION_RESPONSE, To(&AppPlayer::OnSwipeAction)},
            {CLAIM_SHARE_REWARD_RESPONSE, To(&AppPlayer::OnShareRewardClaimed)},
            {CLAIM_RATE_REWARD_RESPONSE, To(&AppPlayer::OnRateRewardClaimed)},
            {CLAIM_MULTIPLIED_REWARD_RESPONSE, To(&AppPlayer::OnMultiplierClaimed)},
            {SPIN_WHEEL_RESPONSE, To(&AppPlayer::OnWheelRewardClaimed)},
            {QUESTION_OF_THE_DAY_RESPONSE, To<QuestionOfTheDayResponse>([](App& app, const auto& reply) {
                app.ChangeMyUser([&reply](User& user) { user.ticketCount = reply.ticket; });
            })},
            {QUESTION_OF_THE_DAY_CLAIM_REWARD_RESPONSE, To(&AppPlayer::OnQodRewardClaimed)},
            {LEVEL_UP_RESPONSE, To(&AppPlayer::OnLevelUp)},
            {CLAIM_TROPHY_ROAD_REWARD_RESPONSE, To(&AppPlayer::OnTrophyRoadClaimed)},

            {SOCIAL_LINK_RESPONSE, To<SocialLinkResponse>([](App& app, const auto& reply) { app.GetMyUser().socialLoginsData.append(reply.data); })},
            {SOCIAL_UNLINK_RESPONSE, To<SocialUnlinkResponse>([](App& app, const auto& reply) {
                app.GetMyUser().socialLoginsData.removeIf([&reply](const SocialPlatform& login) { return login.platform == reply.platform; });
            })},
            {CHANGE_AVATAR_RESPONSE, To<ChangeAvatarResponse>([](App& app, const auto& reply) {
                app.GetMyUser().customization.avatar_id = reply.avatar_id;
                app.ShowProfileImage(ProfileImageType::AVATAR);
            })},
            {CHANGE_PROFILE_PICTURE_RESPONSE, [](App& app, const auto&) { app.ShowProfileImage(ProfileImageType::PROFILE_PICTURE); }},
            {CHANGE_COVER_RESPONSE, To(&AppPlayer::OnCoverChanged)},
            {CHANGE_EMOTE_PACK_RESPONSE, To<ChangeEmotePackResponse>([](App& app, const auto& reply) {
                app.ChangeMyUser([&reply](User& user) { user.customization.emote_pack = reply.customization.emote_pack; });
            })},
            {CHANGE_REACTION_RESPONSE, To<ChangeReactionResponse>([](App& app, const auto& reply) {
                app.ChangeMyUser([&reply](User& user) { user.customization.reactions = reply.customization.reactions; });
            })},
            {CHANGE_NICKNAME_RESPONSE, To(&AppPlayer::OnNicknameChanged)},
            {CHANGE_SOCIALS_RESPONSE, [](App& app, const auto&) { app.OnSocialsChanged(); }},
        };
        return sTable;
    }

private:
    // When a season has ended, its result and reward come with the profile.
    static void OnLeaderboard(App& app, const GetLeaderboardDataResponse& reply)
    {
        const LeaderboardData read = reply.GetLeaderboardData();
        const auto& held = app.GetLeaderboardData();
        const bool isNewSeason = held && held->leagueData.active && held->leagueData.time < read.leagueData.time;
        app.SetLeaderboardData(read);
        if (isNewSeason)
            app.ReadProfileAgain();
    }

    template <class Part, class Message>
    static Handler To(void (Part::*handle)(const Message&))
    {
        return To<Message>([handle](App& app, const Message& message) { (app.*handle)(message); });
    }

    template <class Message, class Handle>
    static Handler To(Handle handle)
    {
        return [handle](App& app, const std::shared_ptr<BaseWebSocketData>& data) {
            if (const auto message = As<Message>(data))
                handle(app, *message);
        };
    }
};

// Requests over the connection before are never answered.
void App::OnWebSocketConnect()
{
    mAwaitedProfiles = 0;
    mIsAnswerMissed = false;
}

void App::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    owedClaims.OnAnswer(dataType);
    if (const auto handler = AppReplies::Table().constFind(dataType); handler != AppReplies::Table().cend())
        (*handler)(*this, data);
}

void App::OnApiResponseReceive(ApiMethod method, const std::shared_ptr<BaseResponse>& baseResponse, bool isSuccess)
{
    if (method != ApiMethod::UPLOAD_PROFILE_PICTURE)
        return;
    mIsUploadingPicture = false;
    if (isSuccess)
        OnPictureUploaded(*std::static_pointer_cast<UplooadProfileResponse>(baseResponse));
    else
        AlertPopup::ShowMessage(GetString(Strings::PROFILE_UPLOAD_ERROR));
    if (!isSuccess || mIsUploadOvertaken)
        ReadProfileAgain();                     // the picture may have arrived even so, or a profile may already hold its price
}

void App::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    if (error == Connection::NOT_SIGNED_IN)
        mConnection.OnSignedOut();          // the claims in owedClaims stay there and are sent again
    else
        owedClaims.OnAnswer(dataType);
    switch (dataType) {
    case WebSocketDataType::FIND_MATCH_RESPONSE:
        if (const auto reply = RawAs<FindMatchResponse>(data); reply && error == "not_enough_energy")     // the refusal tells the energy that is left
            SetEnergy(reply->energy, reply->last_energy_at);
        TellMyUser(true);           // nothing was paid: the header shows the old energy again
        break;
    case WebSocketDataType::BUY_ENERGY_RESPONSE:
        if (const auto reply = RawAs<BuyEnergyResponse>(data)) {
            GetMyUser().gemCount = reply->gem;
            SetEnergy(reply->energy, reply->last_energy_at);
            TellMyUser(true);
        }
        break;
    case WebSocketDataType::CLAIM_DAILY_CHEST_RESPONSE:
        if (const auto reply = RawAs<ClaimDailyChestResponse>(data); reply && reply->daily_chest) {
            ChangeMyUser([&reply](User& user) {
                user.daily_chest.claims = reply->daily_chest->claims;
                user.daily_chest.total_score = reply->daily_chest->total_score;
            });
        }
        break;
    case WebSocketDataType::PLAYER_USED_BOOSTER_RESPONSE:
        if (const auto reply = RawAs<PlayerUsedBoosterResponse>(data); reply && error.startsWith("insufficient"))      // the refusal tells what is left
            OnBoosterUsed(*reply);
        break;
    case WebSocketDataType::VERSUS_USE_INSTANT_BOOSTER_RESPONSE:
        if (const auto reply = RawAs<VersusUseInstantBoosterResponse>(data))
            SetBalances(reply->coin, reply->gem);
        break;
    case WebSocketDataType::SWIPE_ACTION_RESPONSE:
    case WebSocketDataType::SWIPE_MORE_RESPONSE:
        if (const auto reply = RawAs<CurrentGemResponse>(data); reply && error == "not_enough_gems")
            ChangeMyUser([&reply](User& user) { user.gemCount = reply->gem; });
        break;
    case WebSocketDataType::PURCHASE_RESPONSE:
        OnPurchaseRefused(error);
        if (error != Connection::NOT_SIGNED_IN)
            ReadProfileAgain();             // the offer may be over, or the balance in memory wrong
        break;
    case WebSocketDataType::LOGIN_INFO_RESPONSE:
        if (error != Connection::NOT_SIGNED_IN && ScenesManager::Instance()->GetActiveScene() != Scenes::SPLASH)
            OnLoginRefused();
        break;
    case WebSocketDataType::JOIN_LOBBY_RESPONSE:
        OnLobbyRefused();
        break;
    case WebSocketDataType::GET_MATCH_DATA_REQUEST:
        OnMatchDataRefused();
        break;
    case WebSocketDataType::PROFILE_RESPONSE:
        mAwaitedProfiles = qMax(0, mAwaitedProfiles - 1);
        mConnection.OnRefreshRefused();
        break;
    case WebSocketDataType::VERSUS_MATCH_UP_REQUEST_ERROR_RESPONSE:
        IndicatorLayout::HideIndicator();
        EndChallenges();
        TellMyUser(true);           // nothing was paid: the header shows the old energy again
        HandleVersusMatchUpRequestErrorResponse(RawAs<VersusMatchUpRequestErrorResponse>(data).value_or(VersusMatchUpRequestErrorResponse()), error);
        break;
    case WebSocketDataType::GET_CHAT_SESSIONS_REQUEST:
    case WebSocketDataType::GET_FRIENDS_REQUEST:
    case WebSocketDataType::VERSUS_GET_MATCH_REQUESTS_RESPONSE:
    case WebSocketDataType::VERSUS_GET_ACTIVE_MATCHES_RESPONSE:
        OnListRefused();
        break;
    case WebSocketDataType::GET_PLAYER_PROFILE_REQUEST:
        IndicatorLayout::HideIndicator();
        AlertPopup::ShowMessage(GetString(Strings::API_ERROR_MESSAGE_UNKNOWN));
        break;
    case WebSocketDataType::VERSUS_GET_MATCH_RESPONSE:
    case WebSocketDataType::READ_CHAT_MESSAGES_REQUEST:
        IndicatorLayout::HideIndicator();
        break;
    case WebSocketDataType::SPIN_WHEEL_RESPONSE:
    case WebSocketDataType::VERSUS_ATTACK_ERROR_RESPONSE:
        ReadProfileAgain();                 // an earlier try may have been paid, and its answer lost
        break;
    case WebSocketDataType::VERSUS_USE_EXTRA_LIFE_RESPONSE:
        if (error == "insufficient_gem") {          // the free extra life is used already
            ChangeMyUser([](User& user) { user.freeUsageData.extra_life_used = true; });
            ReadProfileAgain();                     // the balance in memory was wrong
        }
        break;
    default:
        break;
    }
}
