#include "protocol/AccountMessages.h"

FIELDS(SocialLinkRequest, platform, pid, ptoken, email)
FIELDS(SocialLinkResponse, data)
FIELDS(SocialAlreadyLinkedResponse, data, platform)
FIELDS(SelectSocialAccountRequest, uid, pid, ptoken, platform)
FIELDS(SelectedSocialAccountResponse, data)
FIELDS(SocialUnlinkRequest, platform)
FIELDS(SocialUnlinkResponse, platform)
FIELDS(ChangeCountryRequest, country, locale)
FIELDS(ChangeCountryResponse, name, token, uid)
FIELDS(DeleteAccountResponse, status)
FIELDS(SetPushNotificationConfigRequest, onesignal_id, push_token)
FIELDS(PushNotificationIdResponse, onesignal_id, push_token)
