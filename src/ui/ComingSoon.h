#pragma once

// What a button does whose screen does not exist yet: a banner says so. Searching for the calls lists the missing screens.
namespace ComingSoon {
void Show(const char* screen);
}
