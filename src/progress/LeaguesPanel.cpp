#include "progress/LeaguesPanel.h"
#include "app/AppConfig.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "progress/LeagueSelectionButtonLayout.h"

LeaguesPanel* LeaguesPanel::SetData(LeagueType league)
{
    const QList<League>& leagues = AppConfig::Instance()->GetLeaguesConfigData().leagues;
    for (int i = 0; i < mLeaguesSelectionButtonLayouts.size(); ++i) {
        const auto& button = mLeaguesSelectionButtonLayouts[i];
        button->SetLeague(LeagueType(i + 1));
        if (i + 1 == int(league))
            button->SetSelected();
        if (const League* known = Extension::Find(leagues, &League::id, i + 1); known && !known->rewards.isEmpty())
            button->SetData(known->rewards.first().content_type, known->rewards.first().amount);
    }
    return this;
}

void LeaguesPanel::SetListeners()
{
    Panel::SetListeners();
    WhenClicked(btnClose, [this] { Hide(); });
}

void LeaguesPanel::PrepareUi()
{
    Panel::PrepareUi();
    mMainHeaderLayout->ShowMine();
}

QML_CLASS(LeaguesPanel)
#include "moc_LeaguesPanel.cpp"
