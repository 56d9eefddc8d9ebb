#pragma once
#include <QString>
#include <optional>

// The push service of a phone, which knows this device by a token and a number. A desktop has none and never subscribes.
namespace PushService {
struct Subscription
{
    QString token;
    QString userId;
};
inline std::optional<Subscription> sSubscription;
inline QString sExternalUserId;         // the uid of the player who gets the messages
}
