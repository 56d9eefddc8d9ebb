#pragma once

// Where a hint belongs that does not exist yet. Searching for the calls lists what is missing.
namespace ComingSoon {
inline void Hook(const char*) {}
}
