/*
 * Lists the JSON keys of the session messages, each the same as its member's name.
 */
#include "protocol/SessionMessages.h"

FIELDS(LoginRequest, uid, token, platform, version, dev_id, idfa)
FIELDS(LoginInfoResponse, uid, timestamp, sk)
FIELDS(MaintenanceResponse, maintenance, ends_at)
