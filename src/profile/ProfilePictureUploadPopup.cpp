#include "profile/ProfilePictureUploadPopup.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/MissingGems.h"
#include "engine/QmlClass.h"
#include "mainscene/GoToEvents.h"
#include "profile/ProfilePanelAvatarsPage.h"
#include "progress/TrophyRoadPanel.h"
#include "shop/PurchaseAlert.h"

namespace {
const char* const PRODUCT = "com.vorbex.trivia.profile_upload";

const TrophyRoadItemData* FindStep()
{
    return Extension::Find(App::Instance()->GetTrophyRoadData().trophy_road, &TrophyRoadItemData::item_type, ItemType::PROFILE_UPLOAD);
}

QString WithPrice(Strings text, int gems)
{
    return Extension::ToVXUpper(LocalizationManager::GetString(text)) + "  " + QString::number(gems);
}

Strings Describe(ProfileUploadState state)
{
    switch (state) {
    case ProfileUploadState::PENDING: return Strings::PROFILE_UPLOAD_PANEL_PENDING;
    case ProfileUploadState::AVAILABLE: return Strings::PROFILE_UPLOAD_PANEL_AVAILABLE;
    case ProfileUploadState::REJECTED:
    case ProfileUploadState::APPROVED: return Strings::PROFILE_UPLOAD_PANEL_BUY_SECOND_TIME;
    default: return Strings::PROFILE_UPLOAD_PANEL_BUY;
    }
}
}

// Some languages have a product of their own.
const VXProduct* ProfilePictureUploadPopup::GetProduct()
{
    const QList<VXProduct>& products = App::Instance()->GetProductsData().products;
    for (const QString& id : {QString(PRODUCT), QString("%1_%2").arg(PRODUCT, LocalizationManager::GetLanguageCode())}) {
        if (const VXProduct* product = Extension::Find(products, &VXProduct::product_id, id))
            return product;
    }
    return nullptr;
}

void ProfilePictureUploadPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnBuy, [this] { BuyRight(); });
    WhenClicked(btnOrTrophy, [this] { GoToTrophyRoad(); });
    WhenClicked(btnUploadProfile, [this] {
        if (mAvatarsPage)
            mAvatarsPage->UploadScreen();
    });
    WhenClicked(btnBuySecondTime, [this] { UploadAgain(); });
    WhenClicked(btnCloseBig, [this] { Hide(); });
}

void ProfilePictureUploadPopup::OnStart()
{
    Popup::OnStart();
    AnalyticsManager::Instance()->PanelOpen("profile_upload_popup_open");
}

void ProfilePictureUploadPopup::SetData(ProfileUploadState state, ProfilePanelAvatarsPage* avatarsPage)
{
    const bool isJudged = state == ProfileUploadState::REJECTED || state == ProfileUploadState::APPROVED;
    mAvatarsPage = avatarsPage;
    txtDescription.SetText(Extension::ToVXUpper(GetString(Describe(state))));
    btnBuy.SetActive(false);
    btnOrTrophy.SetActive(false);
    if (state == ProfileUploadState::NOT_AVAILABLE)
        ShowWaysToEarn();
    btnUploadProfile.SetActive(state == ProfileUploadState::AVAILABLE);
    btnBuySecondTime.SetActive(isJudged);
    txtBuySecondTime.SetText(WithPrice(Strings::PROFILE_POPUP_CHANGE, App::Instance()->GetParams().profile_change_cost));
    btnCloseBig.SetActive(isJudged || state == ProfileUploadState::PENDING);
}

// A player with enough trophies only has to claim the right on the trophy road.
void ProfilePictureUploadPopup::ShowWaysToEarn()
{
    const TrophyRoadItemData* step = FindStep();
    const bool isEarned = step && App::Instance()->GetMyUser().bestTrophyCount >= step->trophy;
    const VXProduct* product = GetProduct();
    btnBuy.SetActive(product && !isEarned);
    if (product)
        txtBuyButton.SetText(WithPrice(Strings::PROFILE_UPLOAD_PANEL_BUY_BUTTON, product->cost));
    btnOrTrophy.SetActive(isEarned || (product && step));
}

void ProfilePictureUploadPopup::GoToTrophyRoad()
{
    if (const TrophyRoadItemData* step = FindStep())
        TrophyRoadPanel::Open(step->id);
    SendEvent(GoToEvents::GO_TO_TROPHY_ROAD_EVENT);
    Hide();
}

void ProfilePictureUploadPopup::BuyRight()
{
    const VXProduct* product = GetProduct();
    if (!product)
        return;
    if (product->currency == CurrencyType::GEM && App::Instance()->GetMyUser().gemCount < product->cost)
        return TellOfMissingGems("insufficient_gem_profile_upload");
    PurchaseAlert::Ask(*product, this, [this, product = *product] { BuyProduct(product); });
}

void ProfilePictureUploadPopup::UploadAgain()
{
    if (App::Instance()->GetMyUser().gemCount < App::Instance()->GetParams().profile_change_cost)
        TellOfMissingGems("insufficient_gem_profile_upload_second");
    else if (mAvatarsPage)
        mAvatarsPage->UploadScreen();
}

void ProfilePictureUploadPopup::TellOfMissingGems(const char* event)
{
    AnalyticsManager::Instance()->LogEvent(event);
    MissingGems::Tell([] {});
    Hide();
}

QML_CLASS(ProfilePictureUploadPopup)
#include "moc_ProfilePictureUploadPopup.cpp"
