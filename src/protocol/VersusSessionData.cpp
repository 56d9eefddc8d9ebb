/*
 * Finds the match that stands for a session in the versus list, and forces side and lists into the
 * shape that the accessors index.
 */
#include "protocol/VersusSessionData.h"
#include "protocol/ClientState.h"
#include "protocol/VersusListItemData.h"

FIELDS(VersusSessionData, id, match_id, opponent, updated_at, h2h, last_score, last_msg, side, mutes)

int VersusSessionData::GetActiveOrLastMatchId() const
{
    // Pairs compare their first member first, so an active match beats a newer row of another
    // type.
    const auto rank = [](const VersusListItemData& row) { return std::pair(row.type == VersusListItemType::ACTIVE_MATCH, row.created_time); };
    const VersusListItemData* found = nullptr;
    for (const VersusListItemData& row : ClientState::Current().GetVersusListData()) {
        if (row.session_id == id && (!found || rank(row) > rank(*found)))
            found = &row;
    }
    return found ? found->match_id : -1;
}

void VersusSessionData::Check()
{
    side = side == 1;
    h2h.resize(2);
    last_score.resize(2);
    mutes.resize(2);
}
