#include "engagement/TutorialPanel.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "engine/CanvasController.h"
#include "engine/Input.h"
#include "engine/PaintLayer.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include "engine/Touchable.h"
#include "ui/TutorialHand.h"
#include <QPainter>
#include <QQuickWindow>
#include <QSGRendererInterface>

namespace {
constexpr double FADE = 0.5, SKIP_DELAY = 0.5, GROWING = 0.3, HAND_SCALE = 0.55, WATCH_INTERVAL = 0.5;
constexpr double RADIUS = 56, FRAME = 8, GAP = 40, FLAME = 50, HAND_ROOM = 230, WIPING = 30;

enum Effect { STAYS, CLOSES, COMPLETES, ENDS };        // COMPLETES calls onComplete and closes; ENDS also destroys the panel
}

// What a step lets the player do. `control` is the name or the class of the view to touch, or of a view around it. An empty text allows
// any button; with null the player can only watch.
struct TutorialPanel::Rule
{
    TutorialState state;
    const char* control = nullptr;
    Effect effect = STAYS;
    double seconds = 0;                 // the step ends by itself after this time; 0: it doesn't
    bool canSkip = false;               // a tap beside the holes ends the step
    bool isAnyTapEnough = false;        // any tap in a hole counts as the use of the control

    static const Rule& Of(TutorialState state)
    {
        using enum TutorialState;
        static const QList<Rule> RULES{
            {NONE},
            {WAIT_FOR_OPPONENTS, nullptr, STAYS, 3},
            {WATCH_OUT_TO_USED_BOOSTERS_ON_YOU, nullptr, STAYS, 4},
            {TIMER_POINT, nullptr, STAYS, 4, true},
            {GIVE_AN_ANSWER, "AnswerButtonLayout", CLOSES, 0, true},
            {SELECT_BOOSTER, ""},
            {SELECT_POSITIVE_BOOSTER, ""},
            {USE_BOOSTER_ON_SOMEONE, "BoosterPanelPlayerLayout"},
            {AUTO_BOOSTER, "AutoBoosterLayout", CLOSES},
            {REMOVE_MUD, "MugBooster", CLOSES},
            {REMOVE_ICE, "IceBooster", CLOSES},
            {INSTANT_BOOSTER_REMOVE_OPTION, "", COMPLETES, 8, true, true},
            {INSTANT_BOOSTER_REMOVE_OBSTACLES, "", COMPLETES, 8, true, true},
            {INSTANT_BOOSTER_SEE_ANSWERS, "", COMPLETES, 8, true, true},
            {WELL_PLAYED, nullptr, STAYS, 4, true},
            {GAME_END, "GameEndPopup", CLOSES},
            {GAME_END_ADD_FRIEND, "GameEndMiniProfilePanel", CLOSES, 30, true, true},
            {TROPHY_ROAD_CLAIM, "btnClaim", CLOSES, 0, false, true},
            {VERSUS_PANEL_PLAY_BUTTON, "btnPlay", ENDS},
            {VERSUS_PANEL_CHAT_BUTTON, "", ENDS, 8, true},
            {VERSUS_PANEL_MORE_GAMES_BUTTON, "btnMoreGames", ENDS, 8, true},
            {VERSUS_BOOSTER_BUTTONS, "VersusBoosterLayout", ENDS, 8, true},       // ends by itself: the player may go on without a booster
            {VERSUS_AUTO_BOOSTER, "VersusAutoBoosterLayout", ENDS, 8, true},
            {VERSUS_BOOSTER_SKIP, "btnSkipBooster", ENDS, 8, true},
            {VERSUS_BOOSTER_ATTACK_BUTTON, "btnApply", ENDS},
        };
        const Rule* rule = Extension::Find(RULES, &Rule::state, state);
        return rule ? *rule : RULES.first();
    }
};

void TutorialPanel::OnAwake()
{
    BaseController::OnAwake();
    KeepTouches();
    mHandPlace = handObj.LocalPosition();
    View(this).SetVisibility(false);
}

TweenId TutorialPanel::WhenFree(QObject* owner, double delay, std::function<bool()> isBusy, std::function<void()> show)
{
    const auto waiting = std::make_shared<int>();
    return *waiting = Tween::Repeat(owner, 0, [=] {
        if (Input::IsPointerDown() || isBusy())
            return;
        Tween::Cancel(*waiting);
        show();
    }).After(delay);
}

TutorialPanel* TutorialPanel::SetData(const TutorialData& tutorialData)
{
    const Rule& rule = Rule::Of(tutorialData.tutorialState);
    for (const TweenId former : {mHideTweenAction, mHandDelay, mArrowDelay, mWatch})
        Tween::Cancel(former);
    disconnect(mUse);
    ++mStep;
    isClosing = mIsLettingThrough = false;
    mCurrentState = tutorialData.tutorialState;
    mOnComplete = tutorialData.onComplete;
    mCanSkip = rule.canSkip;
    View(this).SetVisibility(true);
    if (mCurrentState == TutorialState::WAIT_FOR_OPPONENTS)
        mHideTweenAction = Tween::Value(this, 0, 1, FADE).OnUpdate([this](double alpha) { View(this).SetAlpha(alpha); });

    mHoles.clear();
    for (qsizetype i = 0; i < qMin(tutorialData.ObjectSize.size(), tutorialData.MaskPosition.size()); ++i) {
        const QSizeF size = tutorialData.ObjectSize[i];
        mHoles.append({tutorialData.MaskPosition[i] - QPointF(size.width(), size.height()) / 2, size});
    }
    DrawMask(tutorialData.objectSprite);
    messageRect.SetActive(!tutorialData.disableMessageBox);
    txtMessage.SetText(tutorialData.message);
    PlaceMessage(tutorialData);
    handObj.SetActive(false);
    arrowObj.SetActive(false);
    mHandDelay = Tween::Delay(this, tutorialData.handOpeningDelay, [this, tutorialData] { ShowHand(tutorialData); });
    mArrowDelay = Tween::Delay(this, tutorialData.arrowOpeningDelay, [this, tutorialData] { ShowArrow(tutorialData); });

    if (rule.seconds > 0)           // the next step doesn't cancel this call, which may then end that step
        Tween::Delay(this, rule.seconds, [this, state = mCurrentState] { OnTimeOver(state); });
    mHadControl = true;
    if (rule.control)
        mWatch = Tween::Repeat(this, WATCH_INTERVAL, [this] { CloseWithoutControl(); });
    if (tutorialData.firstAction)
        tutorialData.firstAction();
    return this;
}

// ---- How it looks

void TutorialPanel::DrawMask(const Sprite& shape)
{
    // Makes a hole as wide as the screen a little smaller, so that its frame can be seen.
    const QRectF screen = View(this).WorldRect().adjusted(2 * FRAME, 2 * FRAME, -2 * FRAME, -2 * FRAME);
    for (QRectF& hole : mHoles)
        hole &= screen;
    const bool isPainted = mHoles.size() != 1 || !shape.IsNull() || window()->rendererInterface()->graphicsApi() == QSGRendererInterface::Software;
    imgReverseMask.SetActive(!isPainted);
    mPaintedMask.SetActive(isPainted);
    if (mHoles.size() == 1) {
        imgReverseMask.SetWidth(mHoles.first().width());
        imgReverseMask.SetHeight(mHoles.first().height());
        imgReverseMask.SetWorldPosition(mHoles.first().bottomLeft());       // the upper left corner, since y grows upwards
    }
    if (!isPainted)
        return;
    mPaintedMask->Paint(mPaintedMask->boundingRect(), [&](QPainter& painter) {
        painter.setCompositionMode(QPainter::CompositionMode_Source);
        painter.fillRect(mPaintedMask->boundingRect(), QColor(0, 0, 0, 0xC7));
        for (const QRectF& hole : std::as_const(mHoles)) {
            const QRectF place(mPaintedMask->PointAt(hole.bottomLeft()), hole.size());
            if (!shape.IsNull()) {
                painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
                painter.drawImage(place, shape.Draw(place.size().toSize()));
                continue;
            }
            painter.setPen(QPen(Constants::BASE_YELLOW_COLOR, FRAME));
            painter.setBrush(Qt::transparent);
            painter.drawRoundedRect(place.adjusted(-FRAME / 2, -FRAME / 2, FRAME / 2, FRAME / 2), RADIUS + FRAME / 2, RADIUS + FRAME / 2);
        }
    });
}

// Keeps the message from covering the holes or the hand: it moves above the holes or, without room there, below them.
void TutorialPanel::PlaceMessage(const TutorialData& tutorialData)
{
    const double half = messageRect.GetHeight() / 2;
    const QRectF screen = View(this).WorldRect();
    QRectF lit;
    for (const QRectF& hole : std::as_const(mHoles))
        lit |= hole;
    const bool isHandAbove = tutorialData.isHandActive && tutorialData.handUpsideDown, isHandBelow = tutorialData.isHandActive && !isHandAbove;
    const double above = lit.bottom() + (isHandAbove ? HAND_ROOM : GAP) + half, below = lit.top() - (isHandBelow ? HAND_ROOM : GAP + FLAME) - half;
    double y = tutorialData.messagePositionY;
    if (!lit.isEmpty() && y < above && y > below) {
        if (above + half + FLAME <= screen.bottom())
            y = above;
        else if (below - half >= screen.top())
            y = below;
    }
    messageRect.SetWorldPosition({messageRect.WorldPosition().x(), y});
}

void TutorialPanel::ShowHand(const TutorialData& tutorialData)
{
    handObj.SetActive(tutorialData.isHandActive);
    if (tutorialData.dontUseHandPosition)
        handObj.SetLocalPosition(mHandPlace);
    else
        handObj.SetWorldPosition(tutorialData.useRectForHandPos ? tutorialData.handPositionRect.WorldPosition() : tutorialData.handPosition);
    handObj.SetRotation(tutorialData.handUpsideDown ? 180 : 0);
    handObj->Play(Extension::GetDescription(tutorialData.handAnimation));
    handObj.SetScale(0.0001);
    Tween::Scale(handObj, HAND_SCALE, GROWING);
}

void TutorialPanel::ShowArrow(const TutorialData& tutorialData)
{
    arrowObj.SetActive(tutorialData.arrowEnabled);
    arrowObj.SetWorldPosition(tutorialData.arrowPosition);
    arrowObj.SetRotation(tutorialData.arrowUpsideDown ? 180 : 0);
    arrowObj.SetScale(0.0001);
    Tween::Scale(arrowObj, HAND_SCALE, GROWING);
}

// ---- What ends a step

void TutorialPanel::RunOnComplete()
{
    if (const auto onComplete = mOnComplete)       // a copy: the function may show the next step, which replaces mOnComplete
        onComplete();
}

void TutorialPanel::Close()
{
    if (!isClosing)
        Hide(Rule::Of(mCurrentState).effect == ENDS);
}

void TutorialPanel::Hide(bool willItBeDestroyed)
{
    isClosing = true;
    Tween::Cancel(mWatch);
    Tween::Cancel(mHideTweenAction);
    View(this).SetBlockRaycast(false);
    mHideTweenAction = Tween::Value(this, View(this).Alpha(), 0, FADE)
        .OnUpdate([this](double alpha) { View(this).SetAlpha(alpha); })
        .OnComplete([this, willItBeDestroyed] {
            mCurrentState = TutorialState::NONE;
            handObj.SetActive(false);
            BaseController::Hide(willItBeDestroyed);
        });
}

void TutorialPanel::CancelHide()
{
    Tween::Cancel(mHideTweenAction);
}

void TutorialPanel::CloseAndTell()
{
    if (isClosing)
        return;
    Tween::Delay(this, FADE, [state = mCurrentState] { ON_TUTORIAL_STATE_FINISHED_EVENT.Send(state); });
    Close();
}

void TutorialPanel::OnTimeOver(TutorialState state)
{
    const Rule& rule = Rule::Of(state);
    if (rule.effect == ENDS && !isClosing && !Input::IsTouchable(View(this), mHoles.value(0).center())) {       // a dialog covers the hint: the player can't have read it
        Tween::Delay(this, rule.seconds, [this, state] { OnTimeOver(state); });
        return;
    }
    const int step = mStep;
    RunOnComplete();
    if (step == mStep)
        state == TutorialState::WAIT_FOR_OPPONENTS ? CloseAndTell() : Close();
}

void TutorialPanel::Skip()
{
    const int step = mStep;
    RunOnComplete();
    if (step == mStep)
        mCurrentState == TutorialState::WATCH_OUT_TO_USED_BOOSTERS_ON_YOU || mCurrentState == TutorialState::REMOVE_ICE ? CloseAndTell() : Close();
}

void TutorialPanel::OnControlUsed()
{
    const Effect effect = Rule::Of(mCurrentState).effect;
    if (isClosing || effect == STAYS)
        return;
    const int step = mStep;
    if (effect != CLOSES)
        RunOnComplete();
    if (step == mStep)
        Close();
}

// Skips a step whose control has gone, since the player can't use it any more. The control must be missing twice in a row: it may only
// move or be disabled for a moment. Below a dialog the step waits.
void TutorialPanel::CloseWithoutControl()
{
    const bool hadControl = std::exchange(mHadControl, mIsLettingThrough || MayHaveControl());
    if (!hadControl && !mHadControl)
        Skip();
}

// ---- Touches

bool TutorialPanel::IsLit(QPointF place) const
{
    return std::any_of(mHoles.begin(), mHoles.end(), [place](const QRectF& hole) { return hole.contains(place); });
}

// The item that a touch at `place` would reach; null if the step doesn't allow it.
QQuickItem* TutorialPanel::GetControlAt(QPointF place) const
{
    const char* control = Rule::Of(mCurrentState).control;
    if (!control)
        return nullptr;
    const QList<View> views = Input::ViewsUnder(place);
    const View* touched = Extension::Find(views, [this](const View& view) { return view.Item() != this && view.Item()->acceptedMouseButtons() != Qt::NoButton; });
    if (!touched)
        return nullptr;
    const auto* button = qobject_cast<Touchable*>(touched->Item());
    if (button ? !button->IsInteractable() : !*control)
        return nullptr;
    for (const QQuickItem* item = touched->Item(); item && *control; item = item->parentItem()) {
        if (item->objectName() == QLatin1String(control) || item->inherits(control))
            return touched->Item();
    }
    return *control ? nullptr : touched->Item();
}

bool TutorialPanel::MayHaveControl()
{
    for (const QRectF& hole : mHoles) {
        for (const double y : {0.5, 0.3, 0.7, 0.1, 0.9}) {
            for (const double x : {0.5, 0.4, 0.6, 0.3, 0.7, 0.2, 0.8, 0.1, 0.9}) {
                const QPointF place(hole.left() + x * hole.width(), hole.top() + y * hole.height());
                if (!Input::IsTouchable(View(this), place) || GetControlAt(place))
                    return true;
            }
        }
    }
    return false;
}

void TutorialPanel::mousePressEvent(QMouseEvent* event)
{
    event->setAccepted(KeepsPress());
}

void TutorialPanel::mouseMoveEvent(QMouseEvent* event)
{
    OnPointerMove(event->scenePosition());
}

void TutorialPanel::touchEvent(QTouchEvent* event)
{
    event->setAccepted(!event->isBeginEvent() || KeepsPress());
    for (const QEventPoint& finger : event->points()) {
        if (finger.state() == QEventPoint::Updated)
            OnPointerMove(finger.scenePosition());
    }
}

// Acts on a press. Returns false if it is left to the control beneath.
bool TutorialPanel::KeepsPress()
{
    const QPointF finger = Input::PressPosition();
    if (!IsLit(finger)) {
        if (std::exchange(mCanSkip, false))
            Tween::Delay(this, SKIP_DELAY, [this, step = mStep] {
                if (step == mStep && !isClosing)
                    Skip();
            });
    } else if (QQuickItem* control = GetControlAt(finger)) {
        LetThrough(control);
        return false;
    } else if (Rule::Of(mCurrentState).isAnyTapEnough) {
        OnControlUsed();
    }
    return true;
}

void TutorialPanel::OnPointerMove(QPointF scenePosition)
{
    mCanSkip |= IsLit(Stage::Canvas()->FromScene(scenePosition));        // the player tries something that does nothing: a tap beside the holes may now skip the step
}

// Lets the control have the whole touch, from the press to the release.
void TutorialPanel::LetThrough(QQuickItem* control)
{
    mIsLettingThrough = true;
    View(this).SetBlockRaycast(false);
    const auto use = [this, step = mStep] {
        if (step == mStep)
            OnControlUsed();
    };
    disconnect(mUse);
    if (auto* button = qobject_cast<Touchable*>(control))       // ice cracks at the press, other controls act at the click
        mUse = connect(button, mCurrentState == TutorialState::REMOVE_ICE ? &Touchable::pressedDown : &Touchable::clicked, this, use);
}

void TutorialPanel::OnUpdate()
{
    BaseController::OnUpdate();
    if (!mIsLettingThrough)
        return;
    if (mCurrentState == TutorialState::REMOVE_MUD && Input::FarthestWay() > WIPING)
        OnControlUsed();
    if (Input::IsPointerDown())
        return;
    mIsLettingThrough = false;
    disconnect(mUse);
    View(this).SetBlockRaycast(!isClosing);
}

QML_CLASS(TutorialPanel)
#include "moc_TutorialPanel.cpp"
