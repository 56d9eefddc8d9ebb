#include "ui/ComingSoon.h"
#include "core/L.h"
#include "ui/NotificationPopup.h"

void ComingSoon::Show(const char* screen)
{
    static QPointer<NotificationPopup> sBanner;
    L::E("ComingSoon", screen, LogEnvType::DEV);
    if (sBanner)
        return;
    sBanner = NotificationPopup::Create(BaseLayout::GetSafeArea());
    sBanner->SetData(NotificationType::DEFAULT, LocalizationManager::GetString(Strings::MAIN_PAGE_COMING_SOON));
}
