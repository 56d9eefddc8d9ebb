#pragma once
#include "match/PlayerCardLayout.h"

struct CustomizationData;

// A player's card on the question screen, which also tells whether the answer was right.
class QuestionPanelPlayerLayout : public PlayerCardLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetPlusScore(int value, QPointF from);                   // the points fly from there to the card
    void SetCorrectAnswer(double time);
    void SetWrongAnswer(double time);
    void ResetUI();                                                         // call it before each question

    void ShowInstantBooster(const Sprite& boosterSprite, double scale);
    void StartJokerBoosterAnimation(const CustomizationData& customization);    // of the player whose points this one shares

protected:
    void OnAwake() override;

private:
    View mCorrectAnswerBadge{this, "mCorrectAnswerBadge"};
    View mWrongAnswerBadge{this, "mWrongAnswerBadge"};
    Bubble mInstantBoosterBubble{{this, "mInstantBoosterBubble"}};
    Image imgInstantBubble{this, "imgInstantBubble"};
    Label txtPlusScoreAnimation{this, "txtPlusScoreAnimation"};
    View mJokerBoosterAnimationContainer{this, "mJokerBoosterAnimationContainer"};
    Widget<AvatarView> imgJokerBoosterProfile{this, "imgJokerBoosterProfile"};

    QPointF mScoreTextFirstPos;
};
