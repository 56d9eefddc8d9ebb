#pragma once
#include "app/TutorialState.h"
#include "core/Strings.h"
#include "engagement/TutorialData.h"
#include "engine/Tween.h"
#include "engine/Views.h"
#include <QSet>

// Shows the tutorial steps of a match by the keys 1 to 7, and hides them by 0. Q and B change between the question and the booster
// screen.
// The test scene gives it the two screens, their overlays and the views that the steps point at.
class TestController : public QQuickItem
{
    Q_OBJECT

public:
    struct Overlay
    {
        std::function<void(const TutorialData&)> SetData;
        std::function<void()> Hide;
    };

    explicit TestController(QQuickItem* parent);

    View questionpanel, boosterpanel;
    Overlay questiontutorialpanel, boostertutorialpanel;
    View questiontutorialmessageTarget, mudtutorialmasktarget;
    View mAnswerButtonsContainer, imgTimerTutorialBg, imgSelectOpponentPanel;
    QList<View> mAnswerButtons, mBoosterPanelPlayerLayouts, mBoosterLayouts;

private:
    void OnUpdate();
    void ShowOnce(TutorialState state, double delay, const std::function<void()>& show);
    void ShowTimer();
    void ShowMud();
    void ShowIce();
    void ShowBoosterUsedOnYou();
    void ShowBoosterSelection();
    void ShowPositiveBooster();
    void ShowThrowingBooster();
    void HideAll();
    static TutorialData MakeStep(TutorialState state, Strings message, const View& target, QSizeF size);

    QList<TweenId> tutorialDelayRefs;
    QSet<TutorialState> tutorialStates;
};
