#include "economy/EnergyRefillPopup.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/ScreenServices.h"
#include "core/Strings.h"
#include "economy/AdManager.h"
#include "economy/MissingGems.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

void EnergyRefillPopup::Open()
{
    static QPointer<EnergyRefillPopup> sPopup;
    View(sPopup).Destroy();
    sPopup = CreatePopup<EnergyRefillPopup>(true);
    sPopup->Show();
}

void EnergyRefillPopup::SetListeners()
{
    Popup::SetListeners();
    mMainHeaderLayout->AddListener(this);
    btnWatch.OnClick([] { Watch(); });
    btnBuy.OnClick([this] {
        if (IsRead())
            Buy();
    });
}

void EnergyRefillPopup::PrepareUi()
{
    Popup::PrepareUi();
    txtWatchDesc.SetText(GetString(Strings::ENERGY_REFILL_POPUP_WATCH_DESC, QString::number(App::Instance()->GetParams().video_energy_reward)));
    txtWatchButton.SetText(Extension::ToVXUpper(GetString(Strings::WATCH)));
    txtBuyDesc.SetText(GetString(Strings::ENERGY_REFILL_POPUP_BUY_DESC));
    RefreshUI();
}

void EnergyRefillPopup::OnStart()
{
    Popup::OnStart();
    Tween::Rotate(imgLight, -360, 30).Loop();
}

// ---- What is offered

// Energy is sold in pairs, so an odd number is rounded up.
void EnergyRefillPopup::CalculateNewPrice()
{
    const Params& params = App::Instance()->GetParams();
    const int missing = params.energy_capacity - App::Instance()->GetMyUser().energyCount;
    currentRefillCost = (missing + missing % 2) / qMax(1, params.gem_energy_conversion_rate);
}

void EnergyRefillPopup::RefreshUI()
{
    CalculateNewPrice();
    const User& user = App::Instance()->GetMyUser();
    const Params& params = App::Instance()->GetParams();
    const bool isMissing = user.energyCount < params.energy_capacity;
    const bool canWatch = isMissing && user.video_energy_reward_count < params.video_energy_reward_limit;
    const bool canBuy = isMissing && params.gem_energy_conversion_rate > 0;
    mMainHeaderLayout->ShowMine();
    watchContainer.SetActive(canWatch);
    buyContainer.SetActive(canBuy);
    txtInfo.SetActive(!canWatch && !canBuy);
    txtTitle.SetText(GetString(txtInfo.IsActive() ? Strings::ENERGY : Strings::ENERGY_REFILL_POPUP_TITLE));
    txtBuyAmount.SetText(QString::number(currentRefillCost));
    txtInfo.SetText(GetRules());
}

// Puts each sentence on a line of its own.
QString EnergyRefillPopup::GetRules() const
{
    const Params& params = App::Instance()->GetParams();
    QStringList rules = GetString(Strings::ENERGY_INFO_TEXT, QString::number(params.energy_match_cost), QString::number(params.energy_renew_min))
        .split('.', Qt::SkipEmptyParts);
    for (QString& rule : rules)
        rule = rule.trimmed() + '.';
    return rules.join('\n');
}

void EnergyRefillPopup::OnEventReceive(int e, const QVariantList& datas)
{
    Popup::OnEventReceive(e, datas);
    if (e == App::USER_DATA_CHANGED_EVENT)
        RefreshUI();
}

// ---- The two ways

void EnergyRefillPopup::Watch()
{
    AdManager::Instance()->ShowVideo("energy", [](AdResult result) {
        if (result == AdResult::WATCHED)
            App::Instance()->owedClaims.Owe(WebSocketDataType::CLAIM_VIDEO_ENERGY_REWARD_REQUEST);
    });
}

void EnergyRefillPopup::Buy()
{
    if (App::Instance()->GetMyUser().gemCount < currentRefillCost) {
        TellOfMissingGems();
        return;
    }
    if (App::Instance()->IsLoggedIn())
        IndicatorLayout::Create()->Show();              // covers the button: nobody pays twice
    SendWebSocketData(WebSocketDataType::BUY_ENERGY_REQUEST);
}

void EnergyRefillPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::BUY_ENERGY_RESPONSE)
        IndicatorLayout::HideIndicator();
    if (dataType == WebSocketDataType::BUY_ENERGY_RESPONSE || dataType == WebSocketDataType::CLAIM_VIDEO_ENERGY_REWARD_RESPONSE)
        Hide();
}

void EnergyRefillPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::BUY_ENERGY_RESPONSE && dataType != WebSocketDataType::CLAIM_VIDEO_ENERGY_REWARD_RESPONSE)
        return;
    if (dataType == WebSocketDataType::BUY_ENERGY_RESPONSE)
        IndicatorLayout::HideIndicator();
    if (error == "insufficient_gem") {
        TellOfMissingGems();
    } else if (error == "energy_already_full") {
        AlertPopup::ShowMessage(GetString(Strings::ENERGY_ALREADY_FULL), CurrencyType::ENERGY);
        Hide();
    }
}

// ---- The shop

void EnergyRefillPopup::TellOfMissingGems()
{
    MissingGems::Tell([popup = QPointer(this)] { if (popup) popup->Hide(); });
}

void EnergyRefillPopup::OnBuyButtonClicked(CurrencyType currencyType)
{
    if (currencyType != CurrencyType::ENERGY)
        GoToShop(currencyType);
}

void EnergyRefillPopup::GoToShop(CurrencyType currency)
{
    ScreenServices::OpenShop(currency);
    Hide();
}

QML_CLASS(EnergyRefillPopup)
#include "moc_EnergyRefillPopup.cpp"
