#include "engagement/ProcessDeepLinkManager.h"
#include <QStringList>

void ProcessDeepLinkManager::OnDeepLinkActivated(const QString& url)
{
    const QStringList parts = url.section('?', 1, 1).split('=');
    if (parts.size() < 2)
        return;
    if (parts[0].trimmed() == "lobby")
        mLobbyKey = parts[1].trimmed();
    else if (parts[0].trimmed() == "friend")
        mShareKey = parts[1].trimmed();
}
