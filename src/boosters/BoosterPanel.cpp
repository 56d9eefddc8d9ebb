#include "boosters/BoosterPanel.h"
#include "app/AppMatches.h"
#include "engine/QmlClass.h"
#include "ui/question/TimerLayout.h"

void BoosterPanel::PrepareForReconnection()
{
    if (AppMatches::Instance()->GetGameStateData()->gameState == GameState::BOOSTER)
        StartTimer();
}

void BoosterPanel::StartTimer()
{
    const GameStateData& phase = *AppMatches::Instance()->GetGameStateData();
    const int boostTime = AppMatches::Instance()->GetMatchData()->boostTime;
    mTimerLayout->SetStartRemainingTime(TimerLayout::GetRemainingTime(phase.updatedTime, boostTime), boostTime)
        ->SetStage(phase.questionCount + 1)
        ->StartTimer(boostTime);
}

QML_CLASS(BoosterPanel)
#include "moc_BoosterPanel.cpp"
