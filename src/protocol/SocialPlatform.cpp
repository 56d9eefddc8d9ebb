/*
 * Lists the JSON keys for linked sign-ins and the community pages.
 */
#include "protocol/SocialPlatform.h"

FIELDS(SocialPlatform, platform, pid, ptoken)
FIELDS(SocialLinksData, discord, facebook, instagram, twitter)
