#include "progress/LeagueListRewardItemLayout.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "progress/LeagueList.h"

void LeagueListRewardItemLayout::SetData(const LeagueListRewardData& data)
{
    txtUserRange.SetText(QString("%1-%2").arg(data.userRange.first).arg(data.userRange.second));
    txtCoinCount.SetText(Extension::GetCurrencyFormattedValue(data.coinCount));
    imgCoin.SetActive(data.currencyType == CurrencyType::COIN);
    imgGem.SetActive(data.currencyType == CurrencyType::GEM);
}

QML_CLASS(LeagueListRewardItemLayout)
#include "moc_LeagueListRewardItemLayout.cpp"
