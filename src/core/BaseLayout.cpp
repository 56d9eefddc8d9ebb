#include "core/BaseLayout.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"

namespace {
// A scene destroys its layouts without hiding them, so both lists may hold dead ones: call DropDead first.
QList<QPointer<BaseLayout>> sCancelableActiveLayout;    // the back key closes the last one
QList<QPointer<BaseLayout>> sActiveLayout;              // shown panels; only the last one is drawn

void DropDead(QList<QPointer<BaseLayout>>& layouts)
{
    layouts.removeIf([](const auto& layout) { return !layout || layout->IsDestroyed(); });
}
}

BaseLayout* BaseLayout::GetTopActivePopup()
{
    DropDead(sCancelableActiveLayout);
    return sCancelableActiveLayout.isEmpty() ? nullptr : sCancelableActiveLayout.last().data();
}

View BaseLayout::GetSafeArea()
{
    static View sSafeArea;
    if (sSafeArea.IsNull() || !sSafeArea.Item()->window())
        sSafeArea = View(Stage::SceneLayer()).Find("SafeArea");
    return sSafeArea;
}

void BaseLayout::SetKind(bool isCancelable, bool isPanel, bool canVisible)
{
    mIsCancelable = isCancelable;
    mIsPanel = isPanel;
    mCanVisible = canVisible;
    if (isPanel)
        KeepTouches();
    if (isCancelable)
        sCancelableActiveLayout.append(this);
}

// Buttons listen to the mouse, which only one finger at a time can be. A finger that rests here stays a touch, and leaves the mouse to the
// other hand.
void BaseLayout::KeepTouches()
{
    setAcceptedMouseButtons(Qt::AllButtons);
    setAcceptTouchEvents(true);
}

void BaseLayout::mousePressEvent(QMouseEvent* event)
{
    event->accept();
    OnPointerDown(Input::PointerPosition());
}

void BaseLayout::touchEvent(QTouchEvent* event)
{
    event->accept();
    if (event->isBeginEvent())
        OnPointerDown(Input::PointerPosition());
}

bool BaseLayout::childMouseEventFilter(QQuickItem*, QEvent* event)
{
    if (event->type() == QEvent::UngrabMouse)       // a pressed button must learn that it has lost the finger: the panel may be shown again
        return false;
    event->accept();
    return true;
}

void BaseLayout::SetListeners()
{
    EventManager::Instance()->AddListener(this);
}

void BaseLayout::OnDestroyed()
{
    if (auto* events = EventManager::Instance())
        events->RemoveListener(this);
}

void BaseLayout::Show(double time)
{
    if (!mIsPanel)
        return;
    PlaySound(Audio::PANEL_OPEN);
    setFiltersChildMouseEvents(false);
    CanvasVisibility(true);
    Tween::Cancel(mAnimation);
    View(this).SetLocalPositionX(time == 0 ? 0 : width());
    mAnimation = Tween::MoveX(View(this), 0, time).Ease(QEasingCurve::OutQuint).OnComplete([this] { Cover(); });
}

void BaseLayout::Cover()
{
    DropDead(sActiveLayout);
    if (!mCanVisible || (!sActiveLayout.isEmpty() && sActiveLayout.last() == this))
        return;
    if (!sActiveLayout.isEmpty() && !Tween::IsTweening(sActiveLayout.last()->mAnimation))      // a panel that is sliding in again will lie over this one
        sActiveLayout.last()->CanvasVisibility(false);
    sActiveLayout.append(this);
    CanvasVisibility(true);     // a panel that slid in at the same time may have hidden this one
}

void BaseLayout::Uncover()
{
    DropDead(sActiveLayout);
    const bool isTop = !sActiveLayout.isEmpty() && sActiveLayout.last() == this;
    sActiveLayout.removeAll(this);
    if (isTop && !sActiveLayout.isEmpty())
        sActiveLayout.last()->CanvasVisibility(true);
}

void BaseLayout::Hide(bool willItBeDestroyed)
{
    if (mIsCancelable)
        Input::SpendTouch();
    LeaveBackKeyList();
    if (mIsPanel)
        SlideOut(willItBeDestroyed, 0.5);
    else if (willItBeDestroyed)
        View(this).Destroy();
}

void BaseLayout::HideImmediately(bool willItBeDestroyed)
{
    LeaveBackKeyList();
    if (mIsPanel)
        SlideOut(willItBeDestroyed, 0);
    else if (willItBeDestroyed)
        View(this).Destroy();
}

void BaseLayout::LeaveBackKeyList()
{
    if (mIsCancelable)
        sCancelableActiveLayout.removeOne(this);
}

void BaseLayout::SlideOut(bool willItBeDestroyed, double time)
{
    Tween::Cancel(mAnimation);      // if it was still sliding in, its end would call Cover() and hide the panel beneath
    Uncover();
    setFiltersChildMouseEvents(true);
    mAnimation = Tween::MoveX(View(this), width(), time).Ease(QEasingCurve::OutQuint).OnComplete([this, willItBeDestroyed] {
        if (mOnHideComplete)
            mOnHideComplete();
        if (mCanVisible)
            CanvasVisibility(false);
        if (willItBeDestroyed)
            View(this).Destroy();
    });
}

QML_CLASS(BaseLayout)
#include "moc_BaseLayout.cpp"
