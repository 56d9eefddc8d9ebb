#pragma once
#include "protocol/VersusMatchData.h"

enum class VersusListItemType { INVITATION, ACTIVE_MATCH, SUGGESTION_PLAY, SUGGESTION_INVITE, FINISHED_MATCH, EXPIRED_MATCH };

// One row of the versus list: a match or an invitation. Made by the client only.
struct VersusListItemData
{
    VersusListItemType type = VersusListItemType::INVITATION;
    int match_id = 0;                                   // 0 for an invitation
    int req_id = 0;                                     // the invitation's id; 0 for a match
    int session_id = 0;
    std::optional<Friend> opponent;
    QStringList players;                                // uids in the order of sides
    int my_score = 0;
    int opponent_score = 0;
    bool is_my_turn = false;
    int round = 0;                                      // from 1
    qint64 exp_at = 0;                                  // server time at which the turn expires; 0: never
    qint64 created_time = 0;
    bool can_nudge = false;
    int myPlayerIndex = 0;                              // the signed-in player's side, 0 or 1
    qint64 updated_time = 0;
    VersusPlayerSide winner_side = VersusPlayerSide::PLAYER_1;
    VersusMatchupType matchup_type = VersusMatchupType::LIKE;
    int unseen_msg = 0;
    bool is_request_sent = false;                       // a match-up was asked for from this row
    QList<bool> mutes{false, false};                    // for each side: has muted the chat

    bool& DidIMutedChat() { return mutes[myPlayerIndex]; }
    bool IsNewMatch() const;
    int GetMyPlayerSide() const { return myPlayerIndex; }
    int GetOpponentPlayerSide() const { return 1 - myPlayerIndex; }
    int GetRemainingHours() const;                      // at least 1

    // The row shows the last message of its session and keeps none itself.
    std::optional<VersusChatData> GetLastChatData() const;
    void SetLastChatData(const VersusChatData* message) const;
};

// A match as the list replies describe it.
struct VsMatches
{
    int id = 0;
    int session_id = 0;
    QStringList players;                                // uids in the order of sides
    std::optional<Friend> opponent;
    QList<int> score{0, 0};                             // for each side
    qint64 created_at = 0;
    int turn = 0;
    qint64 turn_exp_at = 0;
    int current_round = 0;
    int question_index = 0;
    WireEnum<VersusRoundState> vs_state;
    VersusPlayerSide winner_side = VersusPlayerSide::PLAYER_1;
    qint64 updated_time = 0;
    WireEnum<VersusMatchupType> matchup_type;
    int unseen_msg = 0;
    QList<bool> mutes{false, false};

    VersusListItemData ToVersusListItemData(VersusListItemType type) const;
    void Check();
    static const RecordFields& Fields();
};

// An invitation to a match.
struct VsRequests
{
    int id = 0;
    WireEnum<VersusMatchType> vs_type;
    qint64 created_at = 0;
    std::optional<Friend> opponent;                     // who invites

    VersusListItemData ToVersusListItemData() const;
    static const RecordFields& Fields();
};
