/*
 * Lists no fields for the base message, so `raw` isn't among them.
 */
#include "protocol/BaseWebSocketData.h"

FIELDS(BaseWebSocketData)
