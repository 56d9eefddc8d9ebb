#pragma once
#include "protocol/Player.h"
#include "protocol/VersusChatData.h"

// What ties the matches of the signed-in player with one opponent together: their chat and their score against each other.
struct VersusSessionData
{
    int id = 0;
    int match_id = 0;
    std::optional<Player> opponent;
    qint64 updated_at = 0;
    QList<int> h2h{0, 0};                               // for each side: matches won
    QList<int> last_score{0, 0};                        // for each side: in the last finished match
    std::optional<VersusChatData> last_msg;
    int side = 0;                                       // the signed-in player's, 0 or 1
    QList<bool> mutes{false, false};                    // for each side: has muted the chat

    int& MyH2hScore() { return h2h[side]; }
    int& OpponentH2hScore() { return h2h[1 - side]; }
    int& MyLastScore() { return last_score[side]; }
    int& OpponentLastScore() { return last_score[1 - side]; }
    bool& DidIMutedChat() { return mutes[side]; }
    int GetActiveOrLastMatchId() const;                 // −1: the versus list has no match of this session
    void Check();
    static const RecordFields& Fields();
};
