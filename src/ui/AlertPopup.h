#pragma once
#include "core/Popup.h"
#include "protocol/SharedEnums.h"
#include <optional>

// The dialog for a short message or question. ShowMessage and Ask are enough for most; for anything else call Create, the setters
// and Show. The dialog is destroyed when it closes.
class AlertPopup : public Popup<AlertPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static AlertPopup* ShowMessage(const QString& message, std::optional<CurrencyType> currencyType = {});     // with an OK button
    static AlertPopup* Ask(const QString& question, std::function<void()> onYes);                              // with a yes and a no button

    // With a currency the dialog is larger and shows the currency's picture, as when a balance is too small.
    AlertPopup* SetMessage(const QString& message, std::optional<CurrencyType> currencyType = {});
    // A button without an action closes the dialog. A button with an action leaves it open, except the positive one with
    // `hideAfterAction`.
    AlertPopup* SetPositiveButton(const QString& label, std::function<void()> action = {}, bool hideAfterAction = false);
    AlertPopup* SetNegativeButton(const QString& label, std::function<void()> action = {});
    AlertPopup* SetCantCloseWithoutAnswer();

protected:
    void OnAwake() override;
    void OnPressOutside() override;

private:
    Button btnPositive{this, "btnPositive"};
    Button btnNegative{this, "btnNegative"};
    Label txtMessage{this, "txtMessage"};
    Label txtPositiveButton{this, "txtPositiveButton"};
    Label txtNegativeButton{this, "txtNegativeButton"};
    View shapesContainer{this, "shapesContainer"};
    View headerContainer{this, "headerContainer"};
    Label txtHeader{this, "txtHeader"};
    View currencyBg{this, "currencyBg"};
    View currencyCoin{this, "currencyCoin"};
    View currencyGem{this, "currencyGem"};
    View currencyTicket{this, "currencyTicket"};
    View currencyEnergy{this, "currencyEnergy"};
    bool mIsCanClose = true;
};
