#pragma once
#include "core/BaseController.h"
#include "protocol/MatchData.h"

// The question screen of the real-time match. The game scene's controller drives it with the match's messages.
class QuestionPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    // ---- For the controller, in this order
    void SetData(const QList<UsedBoosterData>& usedBoosterDatas);      // before every question, with what was thrown in the phase before it
    void ResetForNewGame();
    void PrepareForNewGame();
    void PrepareForNextQuestion(bool isReconnection);
    void AddUsedBoostersToPlayerLayouts();
    void PrepareForReconnection();
    // Reveals every answer, lowest score first, and then calls back. Another question ends it early, with all scores booked.
    void StartPlayersAnsweredAnimation(const QList<PlayerAnswer>& summary, std::function<void()> onComplete);

    QList<UsedBoosterData> usedBoosters;        // in the last booster phase, by anybody
};
