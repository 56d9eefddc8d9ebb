/*
 * Names status as the field that TestResponse adds to its record.
 */
#include "TestRequest.h"

FIELDS(TestResponse, status)
