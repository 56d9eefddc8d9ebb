#pragma once
#include "engine/Device.h"

namespace SystemUtils {
inline bool IS_ANDROID() { return Device::GetPlatform() == Device::Platform::ANDROID; }
inline bool IS_IOS() { return Device::GetPlatform() == Device::Platform::IOS; }
inline bool IS_MOBILE() { return IS_ANDROID() || IS_IOS(); }
inline bool IS_EDITOR() { return Device::GetPlatform() == Device::Platform::EDITOR; }
inline bool IS_STANDALONE() { return Device::GetPlatform() == Device::Platform::STANDALONE; }
inline bool IS_WEB() { return Device::GetPlatform() == Device::Platform::WEB; }
inline bool IS_PC() { return !IS_MOBILE(); }
constexpr bool IS_PLAYING = true;
inline void OpenURL(const QString& url) { Device::OpenAddress(url); }
}
