#pragma once
#include "protocol/Record.h"

// The image that stands for a player. Messages carry its number; if that is missing, the avatar is shown.
enum class ProfileImageType { AVATAR = 1, PROFILE_PICTURE = 2 };
WIRE_STRINGS(ProfileImageType,
    {AVATAR, "avatar"},
    {PROFILE_PICTURE, "profile_picture"})

// The review of an uploaded profile picture.
enum class ProfileUploadState { NOT_AVAILABLE = 1, PENDING, AVAILABLE, REJECTED, APPROVED };
WIRE_STRINGS(ProfileUploadState,
    {NOT_AVAILABLE, "not_available"},
    {PENDING, "pending"},
    {AVAILABLE, "available"},
    {REJECTED, "rejected"},
    {APPROVED, "approved"})

// A player's names on social networks.
struct Socials
{
    QString instagram;
    static const RecordFields& Fields();
};

// A player's look.
struct CustomizationData
{
    int emote_pack = 0;
    QList<int> reactions;               // one for each of the three slots
    int cover_image = 0;
    int avatar_type = 0;
    int avatar_id = 0;
    QString profile_url;                // the uploaded picture
    ProfileImageType profile_img_type{};
    WireEnum<ProfileUploadState> profile_upload_state;
    Socials socials;

    void Check();
    static const RecordFields& Fields();
};
