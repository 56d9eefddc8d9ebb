#include "boosters/BoosterPanelHeaderLayout.h"
#include "core/AnimateTextValue.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/User.h"

void BoosterPanelHeaderLayout::SetData(int gemCount, int coinCount)
{
    mGems = gemCount;
    mCoins = coinCount;
    for (const auto& [label, count] : {std::pair(txtGemCount, mGems), std::pair(txtCoinCount, mCoins)}) {
        Tween::CancelAll(label.Item());         // the label may still be counting
        label.SetScale(1);
        label.SetColor(Qt::white);
        label.SetText(Extension::GetCurrencyFormattedValue(count));
    }
}

void BoosterPanelHeaderLayout::UpdateWithoutAnim(const User& newUser)
{
    SetData(newUser.gemCount, newUser.coinCount);
}

void BoosterPanelHeaderLayout::UpdateWithAnim(const User& newUser)
{
    const auto count = [](const Label& label, int& shown, int now, const Audio& sound) {
        const int before = std::exchange(shown, now);
        if (before == now)
            return;
        PlaySound(sound);
        Extension::AnimateTextValue(label, before, now, true, Qt::white);
    };
    count(txtGemCount, mGems, newUser.gemCount, Audio::CLAIM_GEM);
    count(txtCoinCount, mCoins, newUser.coinCount, Audio::CLAIM_COIN);
}

QML_CLASS(BoosterPanelHeaderLayout)
#include "moc_BoosterPanelHeaderLayout.cpp"
