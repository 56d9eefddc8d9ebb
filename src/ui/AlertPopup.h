#pragma once
#include "core/Popup.h"
#include "protocol/SharedEnums.h"
#include <optional>

// The one modal message of the game: show a message, ask a question, or create it, set it up in a chain and show it. It is
// destroyed when it closes.
class AlertPopup : public Popup<AlertPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static AlertPopup* ShowMessage(const QString& message, std::optional<CurrencyType> currencyType = {});     // with an OK
    static AlertPopup* Ask(const QString& question, std::function<void()> onYes);                              // yes or no

    // With a currency it is the large alert with that currency's picture, as for a balance that is too small.
    AlertPopup* SetMessage(const QString& message, std::optional<CurrencyType> currencyType = {});
    // Without an action the button only closes the dialog. With one, the positive button closes it when `hideAfterAction`
    // says so, and the negative button leaves that to the action.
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
