#pragma once
#include "protocol/WireEnum.h"

// Enumerations that belong to no single record.

// The soft currencies of prices, rewards and balances.
enum class CurrencyType { COIN = 0, GEM = 1, TICKET = 3, ENERGY = 4 };
WIRE_STRINGS(CurrencyType,
    {COIN, "coin"},
    {GEM, "gem"},
    {TICKET, "ticket"},
    {ENERGY, "energy"})

// The stake of a friendly match in a private lobby.
enum class FriendlyBetType { ICE_CREAM, PIZZA, COFFEE };
WIRE_STRINGS(FriendlyBetType,
    {ICE_CREAM, "ice_cream"},
    {PIZZA, "pizza"},
    {COFFEE, "coffee"})

enum class PlatformType { ANDROID, IOS, EDITOR };
WIRE_STRINGS(PlatformType,
    {ANDROID, "android"},
    {IOS, "ios"},
    {EDITOR, "editor"})

// A switch of the settings; OPEN is on.
enum class SwitchButtonStatus { OPEN, CLOSE };

// The game modes between which the home page chooses.
enum class ModeType { NONE = -1, TRIVIA_BATTLE = 0, ZINDLE_MODE = 1, LOBBY = 2 };
WIRE_STRINGS(ModeType,
    {NONE, "none"},
    {TRIVIA_BATTLE, "battle"},
    {ZINDLE_MODE, "zindle"},
    {LOBBY, "lobby"})

// The kinds of matches against strangers, each with its price in energy.
enum class GameMode { CLASSIC, ZINDLE };

// The kinds of banners and in-app notifications.
enum class NotificationType
{
    DEFAULT, FRIEND_REQUEST, FRIEND_ONLINE, LOBBY_INVITE, NEW_MESSAGE, FRIEND_REQUEST_SENT, QUESTION_RATE,
    VERSUS_INVITE, VERSUS_INVITE_ACCEPTED, VERSUS_SWIPE_MATCH, VERSUS_GAME_OVER, VERSUS_NEW_MESSAGE, VERSUS_YOUR_TURN
};

// The server's named error codes. It also sends others, which their handlers compare as text.
enum class SuccessResponseErrorType
{
    NONE,
    ALREADY_HAVE_ACCOUNT,
    BAD_CREDENTIALS,
    LOBBY_NOT_FOUND,
    INSUFFICIENT_GEM,
    INSUFFICIENT_GOLD,
    ID_ALREADY_LINKED,
    ALREADY_VALIDATED,
    WAITING_FOR_OPPONENT_RESPONSE,
    MAX_USERS,
    RESIGN_MATCH_NOT_FOUND,
    RESIGN_CANNOT_RESIGN,
    RESIGN_NOT_A_MEMBER,
    RESIGN_MATCH_NOT_ACTIVE,
    COUNTRY_NOT_SAME,
    HAS_ACTIVE_MATCH
};
WIRE_STRINGS(SuccessResponseErrorType,
    {NONE, ""},
    {ALREADY_HAVE_ACCOUNT, "already_have_account"},
    {BAD_CREDENTIALS, "bad_credentials"},
    {LOBBY_NOT_FOUND, "lobby_not_found"},
    {INSUFFICIENT_GEM, "insufficient_gem"},
    {INSUFFICIENT_GOLD, "insufficient_gold"},
    {ID_ALREADY_LINKED, "id_already_linked"},
    {ALREADY_VALIDATED, "already_validated"},
    {WAITING_FOR_OPPONENT_RESPONSE, "waiting_opponent_response"},
    {MAX_USERS, "max_users"},
    {RESIGN_MATCH_NOT_FOUND, "match_not_found"},
    {RESIGN_CANNOT_RESIGN, "cannot_resign"},
    {RESIGN_NOT_A_MEMBER, "not_a_member"},
    {RESIGN_MATCH_NOT_ACTIVE, "match_not_active"},
    {COUNTRY_NOT_SAME, "country_not_same"},
    {HAS_ACTIVE_MATCH, "has_active_match"})

// Acknowledgements. Any text reads as OK.
enum class SocketDataStatus { OK };
WIRE_STRINGS(SocketDataStatus,
    {OK, "ok"})
