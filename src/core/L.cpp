#include "core/L.h"
#include "core/DateUtils.h"
#include <QLoggingCategory>

namespace {
Q_LOGGING_CATEGORY(sGame, "game", QtInfoMsg)
}

void L::E(const QString& tag, const QString& message, LogEnvType logEnvType, bool isWriteDateTime)
{
    const bool hasDate = isWriteDateTime && logEnvType != LogEnvType::DEV;
    qCDebug(sGame).noquote().nospace() << (hasDate ? DateUtils::GetUtcNowDateString() + " : " : "")
                                       << (tag.isNull() ? "" : tag + " : ") << message;
}
