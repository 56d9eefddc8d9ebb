#include "ui/AlertPopup.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void AlertPopup::OnAwake()
{
    Popup::OnAwake();
    btnNegative.SetActive(false);
}

AlertPopup* AlertPopup::ShowMessage(const QString& message, std::optional<CurrencyType> currencyType)
{
    AlertPopup* alert = Create()->SetMessage(message, currencyType)->SetPositiveButton(GetString(Strings::OK_BUTTON_TEXT))->SetCancelable(true);
    alert->Show();
    return alert;
}

AlertPopup* AlertPopup::Ask(const QString& question, std::function<void()> onYes)
{
    AlertPopup* alert = Create()->SetMessage(question)->SetCancelable(true);
    alert->SetPositiveButton(GetString(Strings::YES_TEXT), std::move(onYes), true)->SetNegativeButton(GetString(Strings::NO_TEXT))->Show();
    return alert;
}

AlertPopup* AlertPopup::SetMessage(const QString& message, std::optional<CurrencyType> currencyType)
{
    currencyCoin.SetActive(currencyType == CurrencyType::COIN);
    currencyGem.SetActive(currencyType == CurrencyType::GEM);
    currencyTicket.SetActive(currencyType == CurrencyType::TICKET);
    currencyEnergy.SetActive(currencyType == CurrencyType::ENERGY);
    if (!currencyType) {
        txtMessage.SetText(message);
        return this;
    }
    currencyBg.SetActive(true);
    shapesContainer.SetActive(true);
    shapesContainer.SetScale(0.1);
    Tween::Scale(shapesContainer, 1, 0.7).Ease(QEasingCurve::OutBack);
    btnPositive.SetColor("#FFE32A");
    rtBasePopupContainer.SetHeight(rtBasePopupContainer.GetHeight() * 1.4);
    headerContainer.SetActive(true);
    txtMessage.SetActive(false);
    txtHeader.SetText(Extension::ToVXUpper(message));
    return this;
}

AlertPopup* AlertPopup::SetPositiveButton(const QString& label, std::function<void()> action, bool hideAfterAction)
{
    txtPositiveButton.SetText(Extension::ToVXUpper(label));
    WhenClicked(btnPositive, [this, action, hideAfterAction] {
        if (action)
            action();
        if (hideAfterAction || !action)
            Hide();
    });
    return this;
}

AlertPopup* AlertPopup::SetNegativeButton(const QString& label, std::function<void()> action)
{
    btnNegative.SetActive(true);
    txtNegativeButton.SetText(label);
    WhenClicked(btnNegative, [this, action] { action ? action() : Hide(); });
    return this;
}

AlertPopup* AlertPopup::SetCantCloseWithoutAnswer()
{
    mIsCanClose = false;
    btnBaseClose.SetActive(false);
    return this;
}

void AlertPopup::OnPressOutside()
{
    if (mIsCanClose)
        Popup::OnPressOutside();
}

QML_CLASS(AlertPopup)
#include "moc_AlertPopup.cpp"
