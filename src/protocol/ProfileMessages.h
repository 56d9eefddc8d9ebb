#pragma once
#include "protocol/BaseWebSocketData.h"
#include "protocol/LeaderboardData.h"
#include "protocol/MatchHistory.h"
#include "protocol/User.h"

// Messages about profiles: reading them, and changing the signed-in player's look and names. Requests without content have no struct.

// ---- Reading

// The profile of the signed-in player, or of another player that the client has asked for.
struct GetProfileResponse : WebSocketData<GetProfileResponse>
{
    User user;                                          // as the server has sent it: see GetUser()
    QList<Head2Head> head2head;
    User GetUser() const;
    static const RecordFields& Fields();
};

struct GetPlayerProfileRequest : WebSocketData<GetPlayerProfileRequest>
{
    QString uid;
    QString share_id;                                   // from a shared link
    static const RecordFields& Fields();
};

struct MatchHistoryResponse : WebSocketData<MatchHistoryResponse>
{
    QList<MatchHistory> history;
    static const RecordFields& Fields();
};

struct GetLeaderboardDataResponse : WebSocketData<GetLeaderboardDataResponse>
{
    LeaderboardData data;
    const LeaderboardData& GetLeaderboardData() const { return data; }
    static const RecordFields& Fields();
};

// ---- Look. `id` is that of the selected item in its catalogue.

struct ChangeAvatarRequest : WebSocketData<ChangeAvatarRequest>
{
    int id = 0;
    static const RecordFields& Fields();
};

struct ChangeAvatarResponse : WebSocketData<ChangeAvatarResponse>
{
    int avatar_id = 0;
    static const RecordFields& Fields();
};

// Shows the uploaded picture in place of the avatar.
struct SelectProfileRequest : WebSocketData<SelectProfileRequest>
{
    int id = 0;
    static const RecordFields& Fields();
};

struct ChangeProfilePictureSecondTimeRequest : WebSocketData<ChangeProfilePictureSecondTimeRequest>
{
    int id = 0;
    static const RecordFields& Fields();
};

struct ProfileChangedResponse : WebSocketData<ProfileChangedResponse>
{
    ProfileUploadState profile_upload_state{};
    static const RecordFields& Fields();
};

struct ChangeCoverImageRequest : WebSocketData<ChangeCoverImageRequest>
{
    int id = 0;
    static const RecordFields& Fields();
};

struct ChangeCoverImageResponse : WebSocketData<ChangeCoverImageResponse>
{
    CustomizationData customization;
    static const RecordFields& Fields();
};

struct ChangeEmotePackRequest : WebSocketData<ChangeEmotePackRequest>
{
    int id = 0;
    static const RecordFields& Fields();
};

struct ChangeEmotePackResponse : WebSocketData<ChangeEmotePackResponse>
{
    CustomizationData customization;
    static const RecordFields& Fields();
};

// Puts the reaction `to_id` into the slot in which `from_id` is.
struct ChangeReactionRequest : WebSocketData<ChangeReactionRequest>
{
    int from_id = 0;
    int to_id = 0;
    static const RecordFields& Fields();
};

struct ChangeReactionResponse : WebSocketData<ChangeReactionResponse>
{
    CustomizationData customization;
    static const RecordFields& Fields();
};

// ---- Names

struct ChangeNicknameRequest : WebSocketData<ChangeNicknameRequest>
{
    QString value;
    static const RecordFields& Fields();
};

struct ChangeNicknameResponse : WebSocketData<ChangeNicknameResponse>
{
    QString nickname;
    static const RecordFields& Fields();
};

struct ChangeSocialsRequest : WebSocketData<ChangeSocialsRequest>
{
    Socials value;
    static const RecordFields& Fields();
};

struct ChangeSocialsResponse : WebSocketData<ChangeSocialsResponse>
{
    static const RecordFields& Fields();
};
