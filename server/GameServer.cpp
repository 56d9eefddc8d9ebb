#include "GameServer.h"
