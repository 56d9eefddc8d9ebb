#pragma once
#include "engine/Sprite.h"
#include <QList>
#include <memory>

struct BoostersData;
struct CategoriesData;
struct FriendsData;
struct LobbyData;
struct ParamsData;
struct QuickMessageData;
struct TrophyRoadData;
struct User;
struct VersusListItemData;
struct VersusMatchData;
struct VersusSessionData;

// Lets records find the client's other data: the signed-in player, the catalogues, the open match … The application object implements
// it. As long as there is none, everything is empty.
class ClientState
{
public:
    virtual ~ClientState();
    static ClientState& Current();
    static void SetCurrent(ClientState* state);

    virtual const User& GetMyUser() const;
    virtual const ParamsData& GetParamsData() const;
    virtual const CategoriesData& GetCategoriesData() const;
    virtual const QuickMessageData& GetQuickMessageData() const;
    virtual const BoostersData& GetBoostersData() const;
    virtual const TrophyRoadData& GetTrophyRoadData() const;
    virtual const FriendsData& GetFriendsData() const;
    virtual const LobbyData* GetLobbyData() const { return nullptr; }

    virtual std::shared_ptr<VersusMatchData> GetVersusMatchData() const { return {}; }
    virtual const QList<VersusListItemData>& GetVersusListData() const;
    virtual VersusSessionData* GetVersusSessionData(int /*sessionId*/) { return nullptr; }

    virtual QList<Sprite> GetEmoteSprites(int /*emotePackId*/) const { return {}; }
    // `number` is that of a message, from 1. Returns an empty sprite if there is no such emote.
    Sprite GetEmoteSprite(int emotePackId, int number) const { return GetEmoteSprites(emotePackId).value(qsizetype(number) - 1); }
    virtual Sprite GetReactionSprite(int /*reactionId*/) const { return {}; }
};
