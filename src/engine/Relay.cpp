#include "engine/Relay.h"
#include <QHash>
#include <QMetaMethod>

namespace {
QMultiHash<QObject*, Relay*> sRelays;

int IndexOf(QObject* sender, const char* signal)
{
    const int index = sender->metaObject()->indexOfSignal(QMetaObject::normalizedSignature(signal));
    if (index < 0)
        qFatal("%s has no signal %s", sender->metaObject()->className(), signal);
    return index;
}
}

void Relay::Connect(QObject* sender, const char* signal, QObject* context, std::function<void()> action)
{
    auto* relay = new Relay(context);
    relay->mSignal = IndexOf(sender, signal);
    relay->mAction = std::move(action);
    sRelays.insert(sender, relay);
    QObject::connect(sender, sender->metaObject()->method(relay->mSignal), relay, staticMetaObject.method(staticMetaObject.indexOfSlot("Run()")));
    QObject::connect(sender, &QObject::destroyed, relay, &QObject::deleteLater);
    QObject::connect(relay, &QObject::destroyed, [sender, relay] { sRelays.remove(sender, relay); });
}

void Relay::Disconnect(QObject* sender, const char* signal)
{
    const int index = IndexOf(sender, signal);
    for (Relay* relay : sRelays.values(sender)) {
        if (relay->mSignal == index) {
            QObject::disconnect(sender, nullptr, relay, nullptr);
            relay->deleteLater();
        }
    }
}

void Relay::Run()
{
    const auto action = mAction;    // a copy: the action may delete this relay
    action();
}

#include "moc_Relay.cpp"
