#pragma once
#include "core/BaseLayout.h"
#include "protocol/MatchData.h"

class QuestionPanelPlayerLayout;
class QuestionPanelTimerPlayerLayout;

// The players of a match along the upper edge of the question screen, the best at the left, and the small avatars that fly from
// there to the countdown. Places stay where they are; the cards move between them. Five fill the width, more of them scroll.
class PlayerStripLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void PrepareForNewGame(const std::shared_ptr<MatchData>& matchData);       // other players, each in his first place
    void SetData(const std::shared_ptr<MatchData>& matchData);
    void PrepareForNextQuestion();                      // nobody has answered
    void SortPlayerLayouts(double time);                // into the ranking of the present scores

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
    ViewList<Widget<QuestionPanelPlayerLayout>> mQuestionPanelPlayerLayouts{this, "mQuestionPanelPlayerLayout"};       // by the order of the match
    ViewList<> mPlayerCardBgs{this, "mPlayerCardBg"};                           // by place, as the labels
    ViewList<Label> mRankTexts{this, "mRankText"};
    ViewList<Widget<QuestionPanelTimerPlayerLayout>> mQuestionPanelTimerPlayerLayouts{this, "mQuestionPanelTimerPlayerLayout"};

    std::shared_ptr<MatchData> mMatchData;
    int mFilledCards = 0;
    QList<double> mPlayerLayoutXPositions;              // of the places
    QList<int> mSlides;
};
