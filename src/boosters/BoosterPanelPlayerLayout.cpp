#include "boosters/BoosterPanelPlayerLayout.h"
#include "engine/QmlClass.h"

void BoosterPanelPlayerLayout::SetListeners()
{
    PlayerCardLayout::SetListeners();
    WhenClicked(btnPlayer, [this] {
        if (GetPlayer())
            mListener->OnPlayerLayoutClicked(GetPlayer()->uid);
    });
}

void BoosterPanelPlayerLayout::ResetUI()
{
    ResetBoosterUI();
    ChangeDevilUI(false);
    RefreshSelectedBoosters();
}

void BoosterPanelPlayerLayout::RefreshSelectedBoosters()
{
    const qsizetype count = GetPlayer() ? GetPlayer()->selected_boosters.size() : 0;
    txtSelectedBoostersLength.SetText(count > 0 ? QString::number(count) : QString());
}

QML_CLASS(BoosterPanelPlayerLayout)
#include "moc_BoosterPanelPlayerLayout.cpp"
