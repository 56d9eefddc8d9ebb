#pragma once
#include <QString>

// Where the servers are, and what else is set from outside. A setting is looked for in the environment as
// BRAINWISP_<its name>, then under its name in settings.ini in the data folder:
//
//     ENV_TYPE                        PROD, DEV or LOCAL
//     BALANCER_BASE_URL_PROD, …_DEV, …_LOCAL, BALANCER_PORT_PROD, …_DEV, …_LOCAL
//     ENCRYPTION_TOKEN_KEY            16 characters that the server knows too
//     FACEBOOK_GRAPH_HOST             the host from which the photos of Facebook accounts come
//     INSTAGRAM_URL                   the address of a player's Instagram page up to his name there
//     AD_APPLICATION_ID_ANDROID, AD_REWARDED_ZONE_ID_ANDROID, AD_INTERSTITIAL_ZONE_ID_ANDROID, and …_IOS: the ad service's names for the game
//     IS_TESTING_ENABLED and the other switches: 1 is on
namespace ProjectSettings {
enum class EnvType { PROD, DEV, LOCAL };

constexpr int BUILD_NUMBER = 197;
EnvType ENV_TYPE();
QString ENCRYPTION_TOKEN_KEY();
QString FACEBOOK_GRAPH_HOST();
QString GetAdId(const QString& kind);                       // "APPLICATION", "REWARDED_ZONE" or "INTERSTITIAL_ZONE", of this platform

bool IsOn(const char* name);
inline bool IS_PROD_LOG_ENABLED() { return IsOn("IS_PROD_LOG_ENABLED"); }
inline bool IS_DEV_LOG_ENABLED() { return IsOn("IS_DEV_LOG_ENABLED"); }
inline bool IS_API_LOG_ENABLE() { return IsOn("IS_API_LOG_ENABLE"); }
inline bool IS_SOCKET_LOG_ENABLE() { return IsOn("IS_SOCKET_LOG_ENABLE"); }
inline bool IS_DEBUG_CONSOLE_ENABLE() { return IsOn("IS_DEBUG_CONSOLE_ENABLE"); }
inline bool IS_TESTING_ENABLED() { return IsOn("IS_TESTING_ENABLED"); }
inline bool IS_TUTORIAL_ENABLED() { return IsOn("IS_TUTORIAL_ENABLED"); }      // a new player's first match is scripted

// The balancer tells where the game server is.
QString GetBalancerBaseUrl();
QString GetBalancerPort();
void SetApiUrlAndPort(const QString& url, const QString& port);
QString GetApiBaseUrl();
QString GetPort();
QString GetWebSocketUrl();                                  // empty while no server is known

// Links that players share.
QString GetShareLinkUrl();
QString GetLobbyDeepLinkUrl(const QString& lobbyKey);
QString GetFriendDeepLinkUrl(const QString& shareId);       // `shareId` begins with "#"

// The Instagram page of a player; empty if his handle can't be part of an address.
QString GetInstagramUrl(const QString& handle);

// A player's token as the server expects it from a device: the first 16 characters, encrypted, as "12,255,0,…". Null when the
// token or the key does not have 16 plain characters.
QString EncryptToken(const QString& key, const QString& authToken);
}
