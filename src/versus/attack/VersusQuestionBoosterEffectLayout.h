#pragma once
#include "boosters/BaseQuestionBoostersLayout.h"

struct VersusQuestion;

// The boosters of a duel's question: the obstacles over its answers, and the row of instant boosters that the player can use.
class VersusQuestionBoosterEffectLayout : public BaseQuestionBoostersLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetParts(AnswersLayout* answers) { SetAnswers(answers); }
    void SetData(const VersusQuestion& versusQuestion);                 // call it for each question, after its answers have been filled in

protected:
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

    bool CanBeUsed(const BoosterType& boosterType) const override;
    void ShowAnswers() override;

private:
    void ShowCosts();

    std::pair<int, int> mQuestion;              // match id, and the time at which the question was shown
    int mOpponentAnswer = NO_OPTION;
};
