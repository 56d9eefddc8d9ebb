#include "economy/TicketRefillPopup.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/ScreenServices.h"
#include "core/Strings.h"
#include "economy/TicketVideoPopup.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
// A video brings one of the cards: "1–3" tickets.
QString GetTicketsOfAVideo()
{
    const QList<Reward>& cards = App::Instance()->GetParams().video_ticket_rewards;
    if (cards.isEmpty())
        return {};
    const auto [least, most] = std::minmax_element(cards.begin(), cards.end(), [](const Reward& a, const Reward& b) { return a.amount < b.amount; });
    return QString::number(least->amount) + (most->amount > least->amount ? "–" + QString::number(most->amount) : QString());
}
}

void TicketRefillPopup::SetListeners()
{
    Popup::SetListeners();
    mMainHeaderLayout->AddListener(this);
    WhenClicked(btnWatch, [] { TicketVideoPopup::Open(); });
    WhenClicked(btnBuy, [this] { OnBuyButtonClicked(CurrencyType::TICKET); });
}

void TicketRefillPopup::PrepareUi()
{
    Popup::PrepareUi();
    mMainHeaderLayout->SetLeftContainer(true);
    txtTitle.SetText(GetString(Strings::TICKET_REFILL_POPUP_TITLE));
    txtWatchDesc.SetText(GetString(Strings::TICKET_REFILL_POPUP_WATCH_DESC, GetTicketsOfAVideo()));
    txtWatchButton.SetText(Extension::ToVXUpper(GetString(Strings::WATCH)));
    txtBuyDesc.SetText(GetString(Strings::TICKET_REFILL_POPUP_BUY_DESC));
    txtBuyButton.SetText(Extension::ToVXUpper(GetString(Strings::BUY_NOW)));
    mMainHeaderLayout->ShowMine();
    RefreshUI();
}

void TicketRefillPopup::OnStart()
{
    Popup::OnStart();
    Tween::Rotate(imgLight, -360, 30).Loop();
}

void TicketRefillPopup::OnEventReceive(int e, const QVariantList& datas)
{
    Popup::OnEventReceive(e, datas);
    if (e == App::USER_DATA_CHANGED_EVENT)
        RefreshUI();
}

void TicketRefillPopup::RefreshUI()
{
    mWatchVideoContainer.SetActive(TicketVideoPopup::CountLeft() > 0);
}

void TicketRefillPopup::OnBuyButtonClicked(CurrencyType currencyType)
{
    ScreenServices::OpenShop(currencyType);
    Hide();
}

QML_CLASS(TicketRefillPopup)
#include "moc_TicketRefillPopup.cpp"
