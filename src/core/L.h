#pragma once
#include <QString>

enum class LogEnvType { PROD, DEV, ALL };       // whom a line is meant for

// The log of the game. It is silent; QT_LOGGING_RULES="game.debug=true" lets a developer read it.
namespace L {
void E(const QString& tag, const QString& message, LogEnvType logEnvType, bool isWriteDateTime = true);
inline void E(const QString& message, LogEnvType logEnvType) { E({}, message, logEnvType); }
}
