#pragma once
#include "core/BaseController.h"
#include "core/Event.h"
#include "engagement/TutorialData.h"
#include "engine/Tween.h"

class PaintLayer;
class TutorialHand;

// Leads the player by the hand: all is dark but what he needs now, a sentence says why, and touches reach only the controls of
// the step. One panel shows one step after the other; which controls, and what ends a step, hangs on its TutorialState.
//
//     TutorialData step;
//     step.tutorialState = TutorialState::VERSUS_PANEL_PLAY_BUTTON;
//     step.message = GetString(Strings::TUTORIAL_VERSUS_PANEL_PLAY_BUTTON);
//     step.Light(btnPlay);
//     step.PointAt(btnPlay, TutorialHandAnimation::TAP);
//     TutorialPanel::Create(View(this))->SetData(step);
class TutorialPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<TutorialState> ON_TUTORIAL_STATE_FINISHED_EVENT;     // of those that end by themselves

    // How every hint waits for its moment: it comes after the delay, as soon as nothing is in its way and no finger is down. It ends
    // with its owner, or with Tween::Cancel.
    static int WhenFree(QObject* owner, double delay, std::function<bool()> isBusy, std::function<void()> show);

    static TutorialPanel* Create(const View& parent = GetSafeArea()) { return FromTemplate<TutorialPanel>("Prefabs/Panels/TutorialPanel", parent); }
    TutorialPanel* SetData(const TutorialData& tutorialData);      // in place of the step before
    void Hide(bool willItBeDestroyed = true) override;             // one that stays can show the next step
    void CancelHide();                                             // it stays as faded as it is

    bool contains(const QPointF&) const override { return true; }  // also beside the safe area

protected:
    void OnAwake() override;
    void OnUpdate() override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;

private:
    struct Rule;

    // ---- How it looks
    void DrawMask(const Sprite& shape);
    void PlaceMessage(const TutorialData& tutorialData);
    void ShowHand(const TutorialData& tutorialData);
    void ShowArrow(const TutorialData& tutorialData);

    // ---- What ends it
    void RunOnComplete();
    void Close();
    void CloseAndTell();
    void OnTimeOver(TutorialState state);
    void Skip();
    void OnControlUsed();
    void CloseWithoutControl();

    // ---- Touches
    bool IsLit(QPointF place) const;
    QQuickItem* GetControlAt(QPointF place) const;
    bool MayHaveControl();
    void LetThrough(QQuickItem* control);

    View imgReverseMask{this, "imgReverseMask"};
    Widget<PaintLayer> mPaintedMask{this, "mPaintedMask"};
    View messageRect{this, "messageRect"};
    Label txtMessage{this, "txtMessage"};
    Widget<TutorialHand> handObj{this, "handObj"};
    View arrowObj{this, "arrowObj"};

    TutorialState mCurrentState = TutorialState::NONE;
    std::function<void()> mOnComplete;
    QList<QRectF> mHoles;                       // as View::WorldRect counts
    QPointF mHandPlace;                         // that of the template
    QMetaObject::Connection mUse;
    int mStep = 0;                              // counts them
    TweenId mHideTweenAction = 0, mHandDelay = 0, mArrowDelay = 0, mWatch = 0;
    bool mCanSkip = false, isClosing = true, mIsLettingThrough = false, mHadControl = true;
};
