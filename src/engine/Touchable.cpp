#include "engine/Touchable.h"
#include "engine/QmlClass.h"
#include "engine/Views.h"
#include <QGuiApplication>
#include <QInputMethod>
#include <QMetaMethod>
#include <QPointer>
#include <QStyleHints>
#include <QVariantAnimation>

namespace {
constexpr double SMALLEST_REACH = 132;
constexpr int DIP_MILLISECONDS = 100;      // of the way down, and of the way up
constexpr double SLOWEST_GLIDE = 100;      // units a second; a slower area seems to be at rest

struct Click
{
    QPointer<Touchable> button;
    QRectF where;           // the button's area at that time: the click may have moved the button away
    QPointF place;          // of the finger
    quint64 time = 0;
};
std::optional<Click> sLastClick;

// All scroll areas around the item
QList<ScrollView> AreasAround(const QQuickItem* item)
{
    QList<ScrollView> areas;
    for (QQuickItem* around = item->parentItem(); around; around = around->parentItem()) {
        if (around->property(ScrollView::Kind()).isValid())
            areas.append(ScrollView(View(around)));
    }
    return areas;
}
}

Touchable::Touchable(QQuickItem* parent) : QQuickItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
}

void Touchable::SetInteractable(bool interactable)
{
    if (std::exchange(mInteractable, interactable) == interactable)
        return;
    if (!interactable)
        SetPressed(false);
    emit interactableChanged();
}

bool Touchable::contains(const QPointF& point) const
{
    const double marginX = std::max(0.0, (SMALLEST_REACH - width()) / 2), marginY = std::max(0.0, (SMALLEST_REACH - height()) / 2);
    return QRectF(-marginX, -marginY, width() + 2 * marginX, height() + 2 * marginY).contains(point);
}

double Touchable::DistanceTo(QPointF point) const
{
    const double x = std::max({0.0, -point.x(), point.x() - width()}), y = std::max({0.0, -point.y(), point.y() - height()});
    return std::hypot(x, y);
}

bool Touchable::IsNeighbourNearer(QPointF point) const
{
    const double distance = DistanceTo(point);
    if (distance == 0 || !parentItem())
        return false;
    const auto siblings = parentItem()->childItems();
    return std::any_of(siblings.cbegin(), siblings.cend(), [&](const QQuickItem* item) {
        const auto* other = qobject_cast<const Touchable*>(item);
        if (!other || other == this || !other->isVisible() || !other->isEnabled())
            return false;
        const QPointF there = mapToItem(other, point);
        return other->contains(there) && other->DistanceTo(there) < distance;
    });
}

// Returns whether to ignore a press as the second tap of a double tap. It is still meant for the button of the first tap, not for what
// lay beneath that button or has opened over it.
bool Touchable::IsSecondTap(const QMouseEvent& press) const
{
    if (!sLastClick || press.timestamp() - sLastClick->time >= quint64(QGuiApplication::styleHints()->mouseDoubleClickInterval())
        || QLineF(press.scenePosition(), sLastClick->place).length() >= SMALLEST_REACH / 2)
        return false;
    const Touchable* last = sLastClick->button;
    return last == this ? mSpends : !last || !last->isVisible() || sLastClick->where.contains(press.scenePosition());
}

// Whether a touch isn't meant for this button: the list on which it lies glides, and the touch stops the list, or its page slides, and
// the button will be elsewhere when the page has come to rest.
bool Touchable::IsGlidingBy(QPointF finger) const
{
    const QList<ScrollView> areas = AreasAround(this);
    return std::any_of(areas.cbegin(), areas.cend(), [&](const ScrollView& area) {
        const QPointF speed = area.Velocity();
        return std::hypot(speed.x(), speed.y()) > SLOWEST_GLIDE || !contains(finger + area.WayToGo());
    });
}

// Whether the finger is lifted after a swipe, which is no click. An area takes over the finger only at its second move: when there was
// only one move, the button still gets the release.
bool Touchable::IsSwipe() const
{
    const QList<ScrollView> areas = AreasAround(this);
    return std::any_of(areas.cbegin(), areas.cend(), [](const ScrollView& area) { return area.IsGliding(); });
}

void Touchable::mousePressEvent(QMouseEvent* event)
{
    if (IsNeighbourNearer(event->position())) {
        event->ignore();
        return;
    }
    mIsMeantElsewhere = IsSecondTap(*event) || IsGlidingBy(event->position());
    if (!mInteractable || mIsMeantElsewhere)
        return;         // the press is accepted all the same, so that nothing beneath gets it
    SetPressed(true);
    TriggerClickAnimation();
    emit pressedDown();
}

void Touchable::mouseMoveEvent(QMouseEvent* event)
{
    if (mInteractable)
        SetPressed(!mIsMeantElsewhere && contains(event->position()));
}

void Touchable::mouseReleaseEvent(QMouseEvent* event)
{
    const bool isClick = mPressed && contains(event->position()) && !IsSwipe();
    const QPointer<Touchable> self = this;
    SetPressed(false);
    if (!isClick || !self)
        return;
    static const QMetaMethod CLICKED = QMetaMethod::fromSignal(&Touchable::clicked);
    if (isSignalConnected(CLICKED))         // ice reacts to presses only: a tap right after its last hit is meant for what lies beneath
        sLastClick = {this, mapRectToScene(boundingRect()), event->scenePosition(), event->timestamp()};
    QGuiApplication::inputMethod()->commit();       // a keyboard with suggestions may still hold the last word: writes it into its field
    emit clicked();
}

void Touchable::mouseDoubleClickEvent(QMouseEvent* event)
{
    event->accept();    // does nothing: the second tap has also come as a press of its own
}

void Touchable::mouseUngrabEvent()
{
    SetPressed(false);  // another item, such as a list that scrolls, has taken the finger over
}

void Touchable::SetPressed(bool pressed)
{
    if (std::exchange(mPressed, pressed) != pressed)
        emit pressedChanged();
}

void Touchable::TriggerClickAnimation()
{
    if (!mInteractable)
        return;
    if (!mDipping) {
        mDipping = new QVariantAnimation(this);
        mDipping->setDuration(2 * DIP_MILLISECONDS);
        mDipping->setKeyValues({{0, 0.0}, {0.5, 1.0}, {1, 0.0}});
        connect(mDipping, &QVariantAnimation::valueChanged, this, [this](const QVariant& value) {
            mDip = value.toDouble();
            emit dipChanged();
        });
    }
    mDipping->stop();
    mDipping->start();
    mDipping->setCurrentTime(DIP_MILLISECONDS / 4);     // not from 0, so that the next frame already shows the press
}

QML_CLASS(Touchable)
#include "moc_Touchable.cpp"
