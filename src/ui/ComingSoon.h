#pragma once

// Where a screen belongs that does not exist yet. Searching for the calls lists what is missing.
namespace ComingSoon {
void Show(const char* screen);          // behind a button: a banner says so
inline void Hook(const char*) {}        // what nobody presses: nothing shows
}
