#pragma once
#include "core/BaseManager.h"
#include "core/Event.h"
#include <QString>

// Keeps the keys from the links that have opened the game, until the game has followed them. An empty key means no link.
class ProcessDeepLinkManager : public BaseManager<ProcessDeepLinkManager>
{
public:
    inline static const Event<> LINK_OPENED_EVENT;          // a link was opened while the game was already running

    void OnDeepLinkActivated(const QString& url);           // "…?lobby=KEY" or "…?friend=KEY"
    QString GetLobbyKey() const { return mLobbyKey; }
    QString GetShareKey() const { return mShareKey.isEmpty() ? "" : '#' + mShareKey; }
    void ClearLobbyKey() { mLobbyKey.clear(); }
    void ClearShareKey() { mShareKey.clear(); }

private:
    QString mLobbyKey;
    QString mShareKey;
};
