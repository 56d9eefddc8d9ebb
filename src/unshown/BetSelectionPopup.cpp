#include "unshown/BetSelectionPopup.h"
#include "app/AppConfig.h"
#include "core/Constants.h"
#include "engine/QmlClass.h"

void BetSelectionPopup::PrepareUi()
{
    Popup::PrepareUi();
    QList<int> bets = AppConfig::Instance()->GetParams().bets;
    std::sort(bets.begin(), bets.end());
    for (const int bet : std::as_const(bets)) {
        const Button button(mBetItemReference.Clone());
        const BetType type = Extension::GetEnum<BetType>(QString::number(bet));
        Label(button.Find("txtBetButton")).SetText(GetCultureInfo().toString(bet));
        button.SetColor(Extension::GetDescription(mLastSelectedBet) == QString::number(bet) ? Constants::BASE_YELLOW_COLOR : Constants::BASE_BLUE_COLOR);
        WhenClicked(button, [this, type] {
            if (type != mLastSelectedBet && mListener)
                mListener->OnBetChange(type);
            Hide();
        });
    }
}

QML_CLASS(BetSelectionPopup)
#include "moc_BetSelectionPopup.cpp"
