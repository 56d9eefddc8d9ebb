#pragma once
#include <QString>
#include <functional>

// The id by which the ad services of a phone know the player. A desktop has none.
namespace AdvertisingId {
inline std::function<QString()> sSource;        // asks the phone for the id
inline QString Get() { return sSource ? sSource() : QString(); }
}
