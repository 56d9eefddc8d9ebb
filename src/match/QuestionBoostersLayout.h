#pragma once
#include "boosters/obstacles/AnswerObstacles.h"
#include "core/BaseController.h"
#include "protocol/MatchData.h"

class AnswersLayout;
class InstantBoosterLayout;
class PlayerStripLayout;
struct PlayerUsedBoosterResponse;

// The boosters of the question screen: what rivals have thrown over the answers, and the row of those that the player may use
// meanwhile. Everybody sees on the cards who has used what.
class QuestionBoostersLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetParts(PlayerStripLayout* players, AnswersLayout* answers);
    void SetData(const std::shared_ptr<MatchData>& matchData, const QList<UsedBoosterData>& usedBoosterDatas);
    void PrepareForReconnection();                              // what was bought before keeps its price, also for the next question
    void PrepareForNextQuestion();                              // its answers are there already
    void AddUsedBoostersToPlayerLayouts(const QList<UsedBoosterData>& usedBoosters);
    void DisableInteractions();                                 // the player has chosen an answer, or the time is over
    void EnableInteractions();                                  // his answer didn't count
    void OnChatOpenChanged(bool isOpen);
    bool IsSeeAnsweredBoosterUsed() const { return IsUsed(BoosterType::SEE_ANSWERS); }     // then the answers of others show at once

protected:
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void PrepareBoosters();
    void RefreshUsedBooster();
    void CheckCanInstantBoostersBeUsed(bool canReopen);
    bool CanBeUsed(const BoosterType& boosterType) const;
    bool IsUsed(const BoosterType& boosterType) const;
    QList<UsedBoosterData> GetUsedOnMe() const;

    void HandleMyUsedBoosterResponse(const PlayerUsedBoosterResponse& response);
    void HandlePlayerUsedBoosterResponse(const PlayerUsedBoosterResponse& response);
    void CheckUsedInstantBoosters(const PlayerUsedBoosterResponse& response);
    void SendInstantBoosterAnimation(const BoosterType& boosterType);

    ViewList<Widget<InstantBoosterLayout>> mBoosterLayouts{this, "mBoosterLayout"};
    View mInstantBoostersContainer{this, "mInstantBoostersContainer"};

    PlayerStripLayout* mPlayers = nullptr;
    AnswersLayout* mAnswers = nullptr;
    std::unique_ptr<AnswerObstacles> mObstacles;
    std::shared_ptr<MatchData> mMatchData;
    QList<UsedBoosterData> mUsedBoosterDatas;   // what acts on this question
    bool mIsOver = true;                        // no booster helps any more
};
