#pragma once
#include "boosters/BaseQuestionBoostersLayout.h"
#include "protocol/MatchData.h"

class PlayerStripLayout;
struct PlayerUsedBoosterResponse;

// The boosters over a match's question. Everybody sees on the cards who has used what.
class QuestionBoostersLayout : public BaseQuestionBoostersLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetParts(PlayerStripLayout* players, AnswersLayout* answers);
    void SetData(const std::shared_ptr<MatchData>& matchData, const QList<UsedBoosterData>& usedBoosterDatas);
    void PrepareForNewGame();                                   // forgets what was bought in the match before
    void PrepareForReconnection();                              // prices go on from what the player has bought in this match
    void PrepareForNextQuestion();                              // call it when the answers have their texts
    void AddUsedBoostersToPlayerLayouts(const QList<UsedBoosterData>& usedBoosters);
    void OnChatOpenChanged(bool isOpen);
    bool IsSeeAnsweredBoosterUsed() const { return IsUsed(BoosterType::SEE_ANSWERS); }     // true: what the others have answered shows at once

protected:
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

    bool CanBeUsed(const BoosterType& boosterType) const override;
    void ShowAnswers() override;

private:
    void PrepareBoosters();
    void RefreshUsedBooster();

    void HandleMyUsedBoosterResponse(const PlayerUsedBoosterResponse& response);
    void HandlePlayerUsedBoosterResponse(const PlayerUsedBoosterResponse& response);

    View mInstantBoostersContainer{this, "mInstantBoostersContainer"};

    PlayerStripLayout* mPlayers = nullptr;
    std::shared_ptr<MatchData> mMatchData;
};
