#pragma once
#include <QString>
#include <functional>

// By which a phone's ad services know the player. A desktop has none.
namespace AdvertisingId {
inline std::function<QString()> sSource;        // the phone's service
inline QString Get() { return sSource ? sSource() : QString(); }
}
