#include "engine/Input.h"
#include "engine/CanvasController.h"
#include "engine/Frame.h"
#include "engine/Stage.h"
#include "engine/View.h"
#include <QKeyEvent>
#include <QMouseEvent>
#include <QQuickWindow>

namespace {
struct
{
    bool wentDown = false, isDown = false, wentUp = false;
    int keyThatWentDown = 0;
    QPointF scenePosition;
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
            sState.wentDown = sState.isDown = true;
            sState.scenePosition = static_cast<QMouseEvent*>(event)->scenePosition();
            break;
        case QEvent::MouseMove:
            sState.scenePosition = static_cast<QMouseEvent*>(event)->scenePosition();
            break;
        case QEvent::MouseButtonRelease:
            sState.wentUp = true;
            sState.isDown = false;
            sState.scenePosition = static_cast<QMouseEvent*>(event)->scenePosition();
            break;
        case QEvent::TouchBegin:
        case QEvent::TouchUpdate:
        case QEvent::TouchEnd:
        case QEvent::TouchCancel:
            sState.scenePosition = static_cast<QTouchEvent*>(event)->points().value(0).scenePosition();
            sState.wentDown |= event->type() == QEvent::TouchBegin;
            sState.wentUp |= event->type() == QEvent::TouchEnd || event->type() == QEvent::TouchCancel;
            sState.isDown = event->type() == QEvent::TouchBegin || event->type() == QEvent::TouchUpdate;
            break;
        case QEvent::KeyPress: {
            const auto* key = static_cast<QKeyEvent*>(event);
            if (key->isAutoRepeat())
                break;
            sState.keyThatWentDown = key->key();
            return Input::WentBackKeyDown();
        }
        default:
            break;
        }
        return false;
    }
};

void Collect(QQuickItem* item, QPointF scenePosition, QList<View>& found)
{
    if (!item->isVisible() || !item->isEnabled() || (item->clip() && !item->contains(item->mapFromScene(scenePosition))))
        return;
    const QList<QQuickItem*> children = item->childItems();
    for (auto child = children.crbegin(); child != children.crend(); ++child)
        Collect(*child, scenePosition, found);
    if (item->contains(item->mapFromScene(scenePosition)))
        found.append(View(item));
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

QPointF Input::PointerPosition()
{
    const QQuickItem* canvas = Stage::Canvas();
    const QPointF place = canvas->mapFromScene(sState.scenePosition) - canvas->transformOriginPoint();
    return {place.x(), -place.y()};
}

bool Input::WentBackKeyDown()
{
    return WentKeyDown(Qt::Key_Escape) || WentKeyDown(Qt::Key_Back);
}

bool Input::WentKeyDown(Qt::Key key)
{
    return sState.keyThatWentDown == key;
}

QList<View> Input::ViewsUnder(QPointF worldPosition)
{
    const QQuickItem* canvas = Stage::Canvas();
    const QPointF pivot = canvas->transformOriginPoint();
    QList<View> found;
    Collect(Stage::Canvas(), canvas->mapToScene({pivot.x() + worldPosition.x(), pivot.y() - worldPosition.y()}), found);
    return found;
}
