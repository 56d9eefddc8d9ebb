/*
 * Copies the text and the link, on two lines, shows a notice and reports SHARED before Open()
 * returns, whether or not anything gets pasted.
 */
#include "platform/ShareSheet.h"
#include "core/Strings.h"
#include "ui/NotificationPopup.h"
#include <QClipboard>
#include <QGuiApplication>

void ShareSheet::Open(const QString& text, const QString& link, const std::function<void(ShareResult)>& onClosed)
{
    QGuiApplication::clipboard()->setText(text + '\n' + link);
    NotificationPopup::Create(BaseLayout::GetSafeArea())
        ->SetData(NotificationType::DEFAULT, LocalizationManager::GetString(Strings::COPIED_TO_CLIPBOARD));
    onClosed(ShareResult::SHARED);
}
