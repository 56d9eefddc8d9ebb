#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"

class RoundQuestionItemLayout;

// The questions of the open duel, one above the other; one round is in sight. A swipe or a tap on a round's number shows another one.
class QuestionItemsContainerLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<int> ROUNDS_SCROLLED_EVENT;       // the round that is shown after a swipe, from 0

protected:
    void OnAwake() override;
    void SetListeners() override;
    void PrepareUi() override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    void Refresh();
    void CreateItem();
    void FitContent();
    void OnEndDrag();
    void Select(int roundIndex, bool isAnimated);

    ScrollView srQuestions{this, "srQuestions"};
    View goRoundQuestionItemRef{this, "goRoundQuestionItemRef"};
    QList<Widget<RoundQuestionItemLayout>> mRoundQuestionItemLayouts;
    int mSelectedRoundIndex = 0;
    int mRoundCount = 0;
    int mMatchId = 0;
    TweenId mScrolling = 0;
    double mContentHeight = 0;
};
