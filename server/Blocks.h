/*
 * Lets other code ask whether one player has blocked another.
 */
#pragma once
#include <string>

namespace server {
struct Account;

bool HasBlocked(const Account& who, const std::string& uid);
}
