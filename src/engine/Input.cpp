#include "engine/Input.h"
#include "engine/CanvasController.h"
#include "engine/Frame.h"
#include "engine/Stage.h"
#include "engine/View.h"
#include <QGuiApplication>
#include <QInputMethod>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QQuickWindow>

namespace {
struct
{
    bool wentDown = false, isDown = false, wentUp = false;
    bool isTakenAway = false, isSpent = false;      // whether the system took the last touch away, and whether that touch closed something
    int keyThatWentDown = 0;
    int finger = 0;                                 // the one that came down last; the others don't count
    QPointF scenePosition, pressPosition;
    double farthestWay = 0;                         // the last touch's greatest distance from pressPosition
} sState;

class Watcher : public QObject
{
public:
    explicit Watcher(QObject* window) : QObject(window)
    {
        window->installEventFilter(this);
        Frame::EachFrame(this, Frame::LATE, [] {
            sState.wentDown = sState.wentUp = false;
            sState.keyThatWentDown = 0;
        });
    }

    bool eventFilter(QObject*, QEvent* event) override
    {
        switch (event->type()) {
        case QEvent::MouseButtonPress:
        case QEvent::MouseButtonDblClick:
            BeginTouch(static_cast<QMouseEvent*>(event)->scenePosition());
            break;
        case QEvent::MouseMove:
            MoveTo(static_cast<QMouseEvent*>(event)->scenePosition());
            break;
        case QEvent::MouseButtonRelease:
            EndTouch(static_cast<QMouseEvent*>(event)->scenePosition());
            break;
        case QEvent::TouchBegin:
        case QEvent::TouchUpdate:
        case QEvent::TouchEnd:
            for (const QEventPoint& finger : static_cast<QTouchEvent*>(event)->points())
                Follow(finger);
            break;
        case QEvent::TouchCancel:       // has no position
            sState.isDown = false;
            sState.isTakenAway = true;
            break;
        case QEvent::KeyPress: {
            const auto* key = static_cast<QKeyEvent*>(event);
            if (key->isAutoRepeat())
                break;
            sState.keyThatWentDown = key->key();
            if (!Input::WentBackKeyDown())
                break;
            if (std::exchange(sState.isTakenAway, false) && sState.isSpent)     // the system has made this key of a touch that has already closed something
                sState.keyThatWentDown = 0;
            return true;
        }
        default:
            break;
        }
        return false;
    }

private:
    static void Follow(const QEventPoint& finger)
    {
        if (finger.state() == QEventPoint::Pressed) {
            sState.finger = finger.id();
            BeginTouch(finger.scenePosition());
        } else if (finger.id() == sState.finger) {
            finger.state() == QEventPoint::Released ? EndTouch(finger.scenePosition()) : MoveTo(finger.scenePosition());
        }
    }

    static void BeginTouch(QPointF scenePosition)
    {
        sState.wentDown = sState.isDown = true;
        sState.isTakenAway = sState.isSpent = false;
        sState.scenePosition = sState.pressPosition = scenePosition;
        sState.farthestWay = 0;
    }

    // A mouse also moves when no button is pressed.
    static void MoveTo(QPointF scenePosition)
    {
        sState.scenePosition = scenePosition;
        if (sState.isDown)
            sState.farthestWay = qMax(sState.farthestWay, QLineF(sState.pressPosition, scenePosition).length());
    }

    static void EndTouch(QPointF scenePosition)
    {
        MoveTo(scenePosition);
        sState.wentUp = true;
        sState.isDown = false;
    }
};

void Collect(QQuickItem* item, QPointF scenePosition, QList<View>& found)
{
    if (!item->isVisible() || !item->isEnabled() || (item->clip() && !item->contains(item->mapFromScene(scenePosition))))
        return;
    QList<QQuickItem*> children = item->childItems();
    std::stable_sort(children.begin(), children.end(), [](const QQuickItem* a, const QQuickItem* b) { return a->z() < b->z(); });
    const auto above = std::find_if(children.cbegin(), children.cend(), [](const QQuickItem* child) { return child->z() >= 0; });
    for (auto child = children.cend(); child != above;)
        Collect(*--child, scenePosition, found);
    if (item->contains(item->mapFromScene(scenePosition)))
        found.append(View(item));
    for (auto child = above; child != children.cbegin();)
        Collect(*--child, scenePosition, found);
}
}

void Input::Watch(QQuickWindow* window)
{
    sState = {};
    new Watcher(window);
}

bool Input::WentPointerDown()
{
    return sState.wentDown;
}

bool Input::IsPointerDown()
{
    return sState.isDown;
}

bool Input::WentPointerUp()
{
    return sState.wentUp;
}

void Input::SpendTouch()
{
    sState.isSpent = true;
}

bool Input::WentPointerDownOn(const View& area)
{
    return sState.wentDown && IsTouchable(area, PressPosition());
}

bool Input::IsTouchable(const View& area, QPointF worldPosition)
{
    if (!area)
        return false;
    const QList<View> views = ViewsUnder(worldPosition);
    const auto touched = std::find_if(views.cbegin(), views.cend(), [](const View& view) { return view.Item()->acceptedMouseButtons() != Qt::NoButton; });
    return touched != views.cend() && (*touched == area || area.Item()->isAncestorOf(touched->Item()));
}

QPointF Input::PointerPosition()
{
    return Stage::Canvas()->FromScene(sState.scenePosition);
}

QPointF Input::PressPosition()
{
    return Stage::Canvas()->FromScene(sState.pressPosition);
}

double Input::FarthestWay()
{
    return sState.farthestWay * Stage::Canvas()->UnitsPerPixel();
}

bool Input::WentBackKeyDown()
{
    return WentKeyDown(Qt::Key_Escape) || WentKeyDown(Qt::Key_Back);
}

bool Input::WentKeyDown(Qt::Key key)
{
    return sState.keyThatWentDown == key;
}

double Input::KeyboardHeight()
{
    return QGuiApplication::inputMethod()->keyboardRectangle().height() * Stage::Canvas()->UnitsPerPixel();
}

void Input::OnKeyboardHeightChanged(QObject* owner, std::function<void()> action)
{
    QObject::connect(QGuiApplication::inputMethod(), &QInputMethod::keyboardRectangleChanged, owner, std::move(action));
}

QList<View> Input::ViewsUnder(QPointF worldPosition)
{
    QList<View> found;
    Collect(Stage::Canvas(), Stage::Canvas()->ToScene(worldPosition), found);
    return found;
}

View Input::ViewUnder(QPointF worldPosition, const QString& tag)
{
    const QList<View> views = ViewsUnder(worldPosition);
    const auto found = std::find_if(views.cbegin(), views.cend(), [&tag](const View& view) { return view.Tag() == tag; });
    return found == views.cend() ? View() : *found;
}
