#pragma once
#include "boosters/BaseQuestionBoostersLayout.h"

struct VersusQuestion;

// The boosters over a duel's question. It follows the events of VersusQuestionPanel by itself.
class VersusQuestionBoosterEffectLayout : public BaseQuestionBoostersLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetParts(AnswersLayout* answers) { SetAnswers(answers); }
    void SetData(const VersusQuestion& versusQuestion);                 // each question, when its answers are there

protected:
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

    bool CanBeUsed(const BoosterType& boosterType) const override;
    void ShowAnswers() override;

private:
    void ShowCosts();

    std::pair<int, int> mQuestion;              // its match, and when it was shown
    int mOpponentAnswer = NO_OPTION;
};
