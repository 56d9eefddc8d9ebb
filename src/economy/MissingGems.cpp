#include "economy/MissingGems.h"
#include "core/ScreenServices.h"
#include "core/Strings.h"
#include "ui/AlertPopup.h"

void MissingGems::Tell(std::function<void()> close)
{
    const auto goToShop = [close = std::move(close)] {
        ScreenServices::OpenShop(CurrencyType::GEM);
        close();
    };
    AlertPopup::Create()
        ->SetMessage(BaseLayout::GetString(Strings::INSUFFICIENT_GEM), CurrencyType::GEM)
        ->SetPositiveButton(BaseLayout::GetString(Strings::BUY_NOW), goToShop, true)
        ->SetCancelable(true)
        ->Show();
}
