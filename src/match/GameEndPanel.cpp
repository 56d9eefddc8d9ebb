#include "match/GameEndPanel.h"
#include "engine/QmlClass.h"

GameEndPanel* GameEndPanel::Create(const View& parent)
{
    return FromTemplate<GameEndPanel>("Prefabs/Panels/GameEndPanel", parent);
}

void GameEndPanel::SetGameEndData(const GameEndData& /*gameEndData*/, const std::shared_ptr<MatchData>& /*matchData*/) {}
void GameEndPanel::UpdateUI() {}

QML_CLASS(GameEndPanel)
#include "moc_GameEndPanel.cpp"
