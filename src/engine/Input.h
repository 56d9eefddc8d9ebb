#pragma once
#include <QPointF>
#include <functional>
#include <qnamespace.h>

class QObject;
class QQuickWindow;
class QString;
class View;
template <class T> class QList;

// The finger (or mouse) and the back key, whoever took the event. Asked in OnUpdate: "went" is true in one frame only.
namespace Input {
void Watch(QQuickWindow* window);

bool WentPointerDown();
bool IsPointerDown();
bool WentPointerUp();                   // not when the system takes the touch away: that was no tap
void SpendTouch();                      // it has closed something: if the system makes its gesture to go back of it, the key that follows closes no more
bool WentPointerDownOn(const View& area);       // see IsTouchable()
bool IsTouchable(const View& area, QPointF worldPosition);      // a touch there reaches it or something in it: nothing lies above
QPointF PointerPosition();              // as View::WorldPosition counts
QPointF PressPosition();                // where it last went down: by the next frame it may have moved on
bool WentBackKeyDown();                 // Esc on a desktop
bool WentKeyDown(Qt::Key key);

double KeyboardHeight();                // of the one on the screen, in canvas units; 0 on a desktop
void OnKeyboardHeightChanged(QObject* owner, std::function<void()> action);

QList<View> ViewsUnder(QPointF worldPosition);      // front to back, with what is shown and enabled
View ViewUnder(QPointF worldPosition, const QString& tag);      // the foremost with this tag, see View::Tag
}
