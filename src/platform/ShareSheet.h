#pragma once
#include <QString>
#include <functional>

enum class ShareResult { SHARED, NOT_SHARED, UNKNOWN };

// The phone's way to send a text and a link to somebody. On a desktop they go to the clipboard, ready to be pasted.
namespace ShareSheet {
void Open(const QString& text, const QString& link, const std::function<void(ShareResult)>& onClosed);
}
