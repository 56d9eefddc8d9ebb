#include "protocol/VersusSessionData.h"
#include "protocol/ClientState.h"
#include "protocol/VersusListItemData.h"

FIELDS(VersusSessionData, id, match_id, opponent, updated_at, h2h, last_score, last_msg, side, mutes)

int VersusSessionData::GetActiveOrLastMatchId() const
{
    for (const VersusListItemData& row : ClientState::Current().GetVersusListData()) {
        if (row.session_id == id)
            return row.match_id;
    }
    return -1;
}

void VersusSessionData::Check()
{
    side = side == 1;
    h2h.resize(2);
    last_score.resize(2);
    mutes.resize(2);
}
