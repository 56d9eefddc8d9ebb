#pragma once
#include "core/BaseController.h"

class RoundQuestionResultLayout;
class VersusAvatarView;
struct VersusMatchData;

// A question of the open duel. In the middle stands its number, or its category once the player has answered it; at each side a
// player's result, or his avatar while this is his current question.
class RoundQuestionItemLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    static constexpr QColor DEFAULT_ROUND_TEXT_COLOR{117, 213, 255};

    void SetData(int questionCount, bool isMyCurrentQuestion, bool isOppCurrentQuestion);

protected:
    void SetListeners() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void ShowResults(const VersusMatchData& match, const struct VersusQuestion& question);
    void OpenQuestion();
    void StopPulse();

    Button btnRoundCenter{this, "btnRoundCenter"};
    Widget<RoundQuestionResultLayout> mMyRoundQuestionResultLayout{this, "mMyRoundQuestionResultLayout"};
    Widget<RoundQuestionResultLayout> mOppRoundQuestionResultLayout{this, "mOppRoundQuestionResultLayout"};
    Widget<VersusAvatarView> mMyAvatarView{this, "mMyAvatarView"};
    Widget<VersusAvatarView> mOppAvatarView{this, "mOppAvatarView"};
    Label txtQuestionCount{this, "txtQuestionCount"};
    Image imgCategoryIcon{this, "imgCategoryIcon"};
    View imgCategoryBg{this, "imgCategoryBg"};
    View goDefaultRoundCenter{this, "goDefaultRoundCenter"};
    View goPastRoundCenter{this, "goPastRoundCenter"};
    int mQuestionCount = 0;
};
