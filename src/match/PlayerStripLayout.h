#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"
#include "protocol/MatchData.h"

class QuestionPanelPlayerLayout;
class QuestionPanelTimerPlayerLayout;

// The players of a match along the upper edge of the question screen, the best at the left, and the small avatars that fly from
// there to the countdown. Places stay where they are; the cards move between them. Five cards fill the width; with more players
// the strip scrolls.
class PlayerStripLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void PrepareForNewGame(const std::shared_ptr<MatchData>& matchData);       // call it before another match: the cards get its players
    void SetData(const std::shared_ptr<MatchData>& matchData);
    void PrepareForNextQuestion();                      // shows that nobody has answered yet
    void SortPlayerLayouts(double time);                // by the present scores, the best at the left

    const ViewList<Widget<QuestionPanelPlayerLayout>>& GetPlayerLayouts() const { return mQuestionPanelPlayerLayouts; }
    QuestionPanelPlayerLayout* GetPlayerLayout(const QString& uid);     // null for somebody who is not in the match

    void AddAnsweredPlayerAvatarToTimer(const QString& playerUid, QPointF timerPosition);
    void MoveTimerPlayerLayoutBack(const QString& playerUid, const QList<UsedBoosterData>& usedBoosters);

protected:
    void OnAwake() override;
    void OnUpdate() override;

private:
    void FillNextCard();
    void FillCards();
    void LayOut();
    void ShowPlace(int place, double time);

    ScrollView mPlayersScrollView{this, "mPlayersScrollView"};
    ViewList<Widget<QuestionPanelPlayerLayout>> mQuestionPanelPlayerLayouts{this, "mQuestionPanelPlayerLayout"};       // in the order of MatchData::players
    ViewList<> mPlayerCardBgs{this, "mPlayerCardBg"};                           // by place, like mRankTexts
    ViewList<Label> mRankTexts{this, "mRankText"};
    ViewList<Widget<QuestionPanelTimerPlayerLayout>> mQuestionPanelTimerPlayerLayouts{this, "mQuestionPanelTimerPlayerLayout"};

    std::shared_ptr<MatchData> mMatchData;
    int mFilledCards = 0;
    QList<double> mPlayerLayoutXPositions;              // of the places, from left to right
    QList<TweenId> mSlides;
};
