/*
 * Gives records one place to find the client's data, and empty data while no state is set. The
 * getters here are defaults for a derived state to override. They return references, so the empty
 * objects must outlive the call.
 */
#include "protocol/ClientState.h"
#include "protocol/BoosterData.h"
#include "protocol/Catalogues.h"
#include "protocol/Params.h"
#include "protocol/User.h"
#include "protocol/VersusListItemData.h"

namespace {
ClientState* sCurrent = nullptr;

template <class T>
const T& Nothing()
{
    // Static, because a reference to a plain local object would dangle.
    static const T nothing;
    return nothing;
}
}

ClientState::~ClientState()
{
    // If another state was set meanwhile, that one stays current.
    if (sCurrent == this)
        sCurrent = nullptr;
}

ClientState& ClientState::Current()
{
    static ClientState nothing;
    return sCurrent ? *sCurrent : nothing;
}

// Only the pointer is kept, so the caller still owns the state.
void ClientState::SetCurrent(ClientState* state) { sCurrent = state; }

const User& ClientState::GetMyUser() const { return Nothing<User>(); }
const ParamsData& ClientState::GetParamsData() const { return Nothing<ParamsData>(); }
const CategoriesData& ClientState::GetCategoriesData() const { return Nothing<CategoriesData>(); }
const QuickMessageData& ClientState::GetQuickMessageData() const { return Nothing<QuickMessageData>(); }
const BoostersData& ClientState::GetBoostersData() const { return Nothing<BoostersData>(); }
const TrophyRoadData& ClientState::GetTrophyRoadData() const { return Nothing<TrophyRoadData>(); }
const FriendsData& ClientState::GetFriendsData() const { return Nothing<FriendsData>(); }
const QList<VersusListItemData>& ClientState::GetVersusListData() const { return Nothing<QList<VersusListItemData>>(); }
