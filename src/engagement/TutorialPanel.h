#pragma once
#include "core/BaseController.h"
#include "core/Event.h"
#include "engagement/TutorialData.h"
#include "engine/Tween.h"

class PaintLayer;
class TutorialHand;

// Shows the player what to do next: a dark layer has holes for the controls of the current step, a sentence explains them, and only
// they get touches. One panel can show one step after another. The TutorialState of a step decides which controls it has and what
// ends it.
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
    inline static const Event<TutorialState> ON_TUTORIAL_STATE_FINISHED_EVENT;     // sent when CloseAndTell() closes a step, not when Close() does

    // Every hint waits with this function: it calls `show` once, after the delay, as soon as `isBusy` gives false and no finger is down.
    // Tween::Cancel with the returned id stops the waiting, and so does the end of the owner.
    static TweenId WhenFree(QObject* owner, double delay, std::function<bool()> isBusy, std::function<void()> show);

    static TutorialPanel* Create(const View& parent = GetSafeArea()) { return FromTemplate<TutorialPanel>("Prefabs/Panels/TutorialPanel", parent); }
    TutorialPanel* SetData(const TutorialData& tutorialData);      // shows this step instead of the one before
    void Hide(bool willItBeDestroyed = true) override;             // a panel that isn't destroyed can show another step
    void CancelHide();                                             // stops the fading of Hide() where it is

    bool contains(const QPointF&) const override { return true; }  // also takes touches beside the safe area

protected:
    void OnAwake() override;
    void OnUpdate() override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void touchEvent(QTouchEvent* event) override;

private:
    struct Rule;

    // ---- How it looks
    void DrawMask(const Sprite& shape);
    void PlaceMessage(const TutorialData& tutorialData);
    void ShowHand(const TutorialData& tutorialData);
    void ShowArrow(const TutorialData& tutorialData);

    // ---- What ends a step
    void RunOnComplete();
    void Close();
    void CloseAndTell();
    void OnTimeOver(TutorialState state);
    void Skip();
    void OnControlUsed();
    void CloseWithoutControl();

    // ---- Touches
    bool KeepsPress();
    void OnPointerMove(QPointF scenePosition);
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
    QList<QRectF> mHoles;                       // the holes in the dark layer, in the coordinates of View::WorldRect
    QPointF mHandPlace;                         // where the template has the hand
    QMetaObject::Connection mUse;               // the connection to the control that the player is touching
    int mStep = 0;                              // the number of the current step
    TweenId mHideTweenAction = 0, mHandDelay = 0, mArrowDelay = 0, mWatch = 0;
    bool mCanSkip = false, isClosing = true, mIsLettingThrough = false, mHadControl = true;
};
