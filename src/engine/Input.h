#pragma once
#include <QPointF>
#include <functional>
#include <qnamespace.h>

class QObject;
class QQuickWindow;
class QString;
class View;
template <class T> class QList;

// The finger or mouse, and the keys, no matter which item takes the event. Of several fingers only the one counts that came down last.
// Ask in OnUpdate: functions with "Went" are true for one frame.
namespace Input {
void Watch(QQuickWindow* window);

bool WentPointerDown();
bool IsPointerDown();
bool WentPointerUp();                   // false when the system takes the touch away: that was no tap
void SpendTouch();                      // call it when this touch has closed something: a back key that the system makes of the same touch is ignored
bool WentPointerDownOn(const View& area);       // a touch has begun on `area`, in the sense of IsTouchable
bool IsTouchable(const View& area, QPointF worldPosition);      // a touch there reaches `area` or something in it, as nothing lies above
QPointF PointerPosition();              // in the coordinates of View::WorldPosition
QPointF PressPosition();                // where the last touch began: the finger may already have moved on
double FarthestWay();                   // greatest distance of the last touch from PressPosition(), even if the finger came back within a frame
bool WentBackKeyDown();                 // Esc on a desktop
bool WentKeyDown(Qt::Key key);

double KeyboardHeight();                // of the keyboard on the screen, in canvas units; 0 on a desktop
void OnKeyboardHeightChanged(QObject* owner, std::function<void()> action);

QList<View> ViewsUnder(QPointF worldPosition);      // all visible and enabled views there, from front to back
View ViewUnder(QPointF worldPosition, const QString& tag);      // the foremost view there with this View::Tag
}
