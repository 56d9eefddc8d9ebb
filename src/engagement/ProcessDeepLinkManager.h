#pragma once
#include "core/BaseManager.h"
#include "core/Event.h"
#include <QString>

// Keeps what the last link that opened the game carried, until somebody acts on it. An empty key means no link.
class ProcessDeepLinkManager : public BaseManager<ProcessDeepLinkManager>
{
public:
    inline static const Event<> LINK_OPENED_EVENT;          // while the game runs

    void OnDeepLinkActivated(const QString& url);           // "…?lobby=KEY" or "…?friend=KEY"
    QString GetLobbyKey() const { return mLobbyKey; }
    QString GetShareKey() const { return mShareKey.isEmpty() ? "" : '#' + mShareKey; }
    void ClearLobbyKey() { mLobbyKey.clear(); }
    void ClearShareKey() { mShareKey.clear(); }

private:
    QString mLobbyKey;
    QString mShareKey;
};
