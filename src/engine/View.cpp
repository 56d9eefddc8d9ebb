#include "engine/View.h"
#include "engine/CanvasController.h"
#include "engine/Prototype.h"
#include "engine/Relay.h"
#include "engine/Stage.h"
#include "engine/Tween.h"
#include "engine/ViewOwner.h"
#include <QMatrix4x4>

namespace {
// Scales width and height differently, which QQuickItem::setScale can't.
class AxisScale : public QQuickTransform
{
public:
    explicit AxisScale(QQuickItem* item) : QQuickTransform(item), mItem(item)
    {
        appendToItem(item);
        connect(item, &QQuickItem::rotationChanged, this, &AxisScale::update);
    }
    void applyTo(QMatrix4x4* matrix) const override
    {
        const QPointF pivot = mItem->transformOriginPoint();
        matrix->translate(pivot.x(), pivot.y());
        matrix->rotate(float(mItem->rotation()), 0, 0, 1);      // the item is already rotated here: scales along its own axes
        matrix->scale(float(factors.x()), float(factors.y()));
        matrix->rotate(float(-mItem->rotation()), 0, 0, 1);
        matrix->translate(-pivot.x(), -pivot.y());
    }
    void Set(QPointF to)
    {
        factors = to;
        update();
    }

    QPointF factors{1, 1};

private:
    QQuickItem* mItem;
};

AxisScale* FindAxisScale(const QQuickItem* item)
{
    for (QObject* child : item->children()) {
        if (auto* scale = dynamic_cast<AxisScale*>(child))
            return scale;
    }
    return nullptr;
}

QPointF AnchorOf(const QQuickItem* item)
{
    const QVariant point = item->property("anchorPoint");
    return point.isValid() ? point.toPointF() : QPointF(0.5, 0.5);
}

// The way from the parent's pivot to the point that the item's `anchorPoint` names, y upwards.
QPointF AnchorOffset(const QQuickItem* item)
{
    const auto* parent = item->parentItem();
    const QPointF anchor = AnchorOf(item), pivot = parent->transformOriginPoint();
    return {anchor.x() * parent->width() - pivot.x(), pivot.y() - (1 - anchor.y()) * parent->height()};
}

// The children without repeaters and prototypes, which only create other items.
QList<QQuickItem*> ShownChildren(const QQuickItem* item)
{
    QList<QQuickItem*> children = item ? item->childItems() : QList<QQuickItem*>();
    children.removeIf([](const QQuickItem* child) { return child->inherits("QQuickRepeater") || qobject_cast<const Prototype*>(child); });
    return children;
}

QQuickItem* FindChild(const QQuickItem* item, const QString& name)
{
    QList<QQuickItem*> level = item->childItems();
    while (!level.isEmpty()) {
        QList<QQuickItem*> next;
        for (QQuickItem* child : std::as_const(level)) {
            if (child->objectName() == name)
                return child;
            next += child->childItems();
        }
        level = next;
    }
    return nullptr;
}
}

View::View(ViewOwner* owner, const char* name, Need need, const char* kind) : mOwner(owner)
{
    owner->mDeclared.append({name, kind, need, false, [this](QQuickItem* item) { mItem = item; }});
}

bool View::IsNull() const
{
    if (!mItem)
        return true;
    const auto* owner = qobject_cast<ViewOwner*>(mItem.data());
    return owner && owner->IsDestroyed();
}

View View::Find(const QString& name) const
{
    QQuickItem* item = mItem;
    for (const QString& part : name.split('/')) {
        if (item)
            item = FindChild(item, part);
    }
    return View(item);
}

QList<View> View::Children() const
{
    QList<View> children;
    for (QQuickItem* child : ShownChildren(mItem))
        children.append(View(child));
    return children;
}

// ---- Places

QPointF View::LocalPosition() const
{
    if (!mItem || !mItem->parentItem())
        return {};
    const QPointF place = mItem->position() + mItem->transformOriginPoint() - mItem->parentItem()->transformOriginPoint();
    return {place.x(), -place.y()};
}

void View::SetLocalPosition(QPointF position) const
{
    if (mItem && mItem->parentItem())
        mItem->setPosition(QPointF(position.x(), -position.y()) - mItem->transformOriginPoint() + mItem->parentItem()->transformOriginPoint());
}

QPointF View::AnchoredPosition() const
{
    return mItem && mItem->parentItem() ? LocalPosition() - AnchorOffset(mItem) : QPointF();
}

void View::SetAnchoredPosition(QPointF position) const
{
    if (mItem && mItem->parentItem())
        SetLocalPosition(position + AnchorOffset(mItem));
}

QPointF View::WorldPosition() const
{
    return PositionIn(View(Stage::Canvas()));
}

void View::SetWorldPosition(QPointF position) const
{
    if (!mItem || !mItem->parentItem() || !Stage::Canvas())
        return;
    const QPointF pivot = Stage::Canvas()->transformOriginPoint();
    const QPointF place = mItem->parentItem()->mapFromItem(Stage::Canvas(), QPointF(pivot.x() + position.x(), pivot.y() - position.y()));
    mItem->setPosition(place - mItem->transformOriginPoint());
}

QPointF View::PositionIn(const View& other) const
{
    if (!mItem || !other.mItem)
        return {};
    const QPointF place = mItem->mapToItem(other.mItem, mItem->transformOriginPoint()) - other.mItem->transformOriginPoint();
    return {place.x(), -place.y()};
}

QRectF View::WorldRect() const
{
    const QQuickItem* canvas = Stage::Canvas();
    if (!mItem || !canvas)
        return {};
    const QRectF rect = mItem->mapRectToItem(canvas, mItem->boundingRect());
    const QPointF pivot = canvas->transformOriginPoint();
    return {rect.x() - pivot.x(), pivot.y() - rect.bottom(), rect.width(), rect.height()};
}

// ---- Sizes

void View::SetWidth(double width) const
{
    if (!mItem)
        return;
    const double pivot = mItem->transformOriginPoint().x();
    mItem->setWidth(width);
    mItem->setX(mItem->x() + pivot - mItem->transformOriginPoint().x());
}

void View::SetHeight(double height) const
{
    if (!mItem)
        return;
    const double pivot = mItem->transformOriginPoint().y();
    mItem->setHeight(height);       // a list may move the row here, so y is read afterwards
    mItem->setY(mItem->y() + pivot - mItem->transformOriginPoint().y());
}

void View::SetLeft(double inset) const
{
    if (!mItem)
        return;
    const double right = mItem->x() + mItem->width();
    mItem->setX(inset);
    mItem->setWidth(right - inset);
}

void View::SetRight(double inset) const
{
    if (mItem && mItem->parentItem())
        mItem->setWidth(mItem->parentItem()->width() - inset - mItem->x());
}

void View::SetTop(double inset) const
{
    if (!mItem)
        return;
    const double bottom = mItem->y() + mItem->height();
    mItem->setY(inset);
    mItem->setHeight(bottom - inset);
}

void View::SetBottom(double inset) const
{
    if (mItem && mItem->parentItem())
        mItem->setHeight(mItem->parentItem()->height() - inset - mItem->y());
}

void View::SetPivotSamePosition(QPointF pivot) const
{
    static const QHash<QPair<int, int>, QQuickItem::TransformOrigin> sOrigins{
        {{0, 2}, QQuickItem::TopLeft}, {{1, 2}, QQuickItem::Top}, {{2, 2}, QQuickItem::TopRight},
        {{0, 1}, QQuickItem::Left}, {{1, 1}, QQuickItem::Center}, {{2, 1}, QQuickItem::Right},
        {{0, 0}, QQuickItem::BottomLeft}, {{1, 0}, QQuickItem::Bottom}, {{2, 0}, QQuickItem::BottomRight}};
    if (mItem)
        mItem->setTransformOrigin(sOrigins.value({qRound(pivot.x() * 2), qRound(pivot.y() * 2)}, QQuickItem::Center));
}

void View::SetCellSize(QSizeF size) const
{
    for (const View& cell : Children())
        cell.Item()->setSize(size);
}

void View::RebuildLayout() const
{
    for (const View& child : Children())
        child.RebuildLayout();
    if (mItem && mItem->metaObject()->indexOfMethod("forceLayout()") >= 0)
        QMetaObject::invokeMethod(mItem, "forceLayout");
}

// ---- Turns and scales

QPointF View::LocalScale() const
{
    if (!mItem)
        return {};
    const AxisScale* axes = FindAxisScale(mItem);
    return axes ? axes->factors * mItem->scale() : QPointF(mItem->scale(), mItem->scale());
}

void View::SetLocalScale(QPointF factors) const
{
    if (!mItem)
        return;
    const bool isEven = factors.x() == factors.y();
    AxisScale* axes = FindAxisScale(mItem);
    if (!isEven && !axes)
        axes = new AxisScale(mItem);
    if (axes)
        axes->Set(isEven ? QPointF(1, 1) : factors);
    mItem->setScale(isEven ? factors.x() : 1);
}

// ---- Hidden

bool View::IsDrawn() const
{
    if (!IsActive())
        return false;
    for (const QQuickItem* item = mItem; item; item = item->parentItem()) {
        if (item->opacity() <= 0)
            return false;
    }
    return true;
}

void View::SetCanvasVisibility(bool isVisible) const
{
    if (auto* owner = qobject_cast<ViewOwner*>(mItem.data())) {
        owner->mIsCanvasVisible = isVisible;
        owner->UpdateShown();
    } else {
        SetVisibility(isVisible);
    }
}

void View::SetAlpha(double alpha) const
{
    if (auto* owner = qobject_cast<ViewOwner*>(mItem.data())) {
        owner->mAlpha = alpha;
        owner->UpdateShown();
    } else if (mItem) {
        mItem->setOpacity(alpha);
    }
}

double View::Alpha() const
{
    const auto* owner = qobject_cast<ViewOwner*>(mItem.data());
    return owner ? owner->mAlpha : mItem ? mItem->opacity() : 0;
}

void View::SetVisibility(bool isVisible) const
{
    SetAlpha(isVisible ? 1 : 0);
    SetBlockRaycast(isVisible);
}

void View::SetBlockRaycast(bool isBlocking) const
{
    if (auto* owner = qobject_cast<ViewOwner*>(mItem.data())) {
        owner->mIsBlocking = isBlocking;
        owner->UpdateShown();
    } else if (mItem) {
        mItem->setEnabled(isBlocking);
    }
}

// ---- Looks

const char* View::ColorProperty() const
{
    for (const char* name : {"tint", "face", "color"}) {
        if (mItem && mItem->metaObject()->indexOfProperty(name) >= 0)
            return name;
    }
    return "color";
}

void View::SetColor(const QColor& color) const
{
    Write(ColorProperty(), color);
}

void View::SetColorHex(const QString& hex) const
{
    const QString digits = hex.startsWith('#') ? hex.mid(1) : hex;
    SetColor(hex.isEmpty() ? QColor(Qt::white) : QColor('#' + digits.mid(6) + digits.left(6)));       // Qt expects the opacity before the colour
}

QColor View::Color() const
{
    return Read(ColorProperty()).value<QColor>();
}

// ---- The tree

void View::SetParent(const View& parent, bool isStaying) const
{
    if (!mItem || !parent.mItem)
        return;
    QPointF place = mItem->position();
    if (isStaying && mItem->parentItem()) {
        const QPointF pivot = mItem->transformOriginPoint();
        const auto span = [this](const QQuickItem* space) { return QLineF(mItem->parentItem()->mapToItem(space, QPointF()), mItem->parentItem()->mapToItem(space, QPointF(1, 0))); };
        const QLineF unit = span(parent.mItem);
        place = mItem->parentItem()->mapToItem(parent.mItem, place + pivot) - pivot;
        mItem->setScale(mItem->scale() * unit.length());
        mItem->setRotation(mItem->rotation() - unit.angle());
    }
    mItem->setParentItem(parent.mItem);
    mItem->setParent(parent.mItem);
    mItem->setPosition(place);
}

int View::SiblingIndex() const
{
    return mItem && mItem->parentItem() ? int(ShownChildren(mItem->parentItem()).indexOf(mItem)) : 0;
}

void View::SetSiblingIndex(int index) const
{
    if (!mItem || !mItem->parentItem())
        return;
    QList<QQuickItem*> others = ShownChildren(mItem->parentItem());
    others.removeOne(mItem);
    if (others.isEmpty())
        return;
    if (index >= others.size())
        mItem->stackAfter(others.last());
    else
        mItem->stackBefore(others[qMax(0, index)]);
}

void View::SetAsLastSibling() const
{
    SetSiblingIndex(std::numeric_limits<int>::max());
}

void View::PlaceAbove(const View& sibling) const
{
    if (mItem && sibling.mItem && mItem->parentItem() == sibling.mItem->parentItem())
        mItem->stackAfter(sibling.mItem);
}

View View::Clone() const
{
    const auto* prototype = qobject_cast<Prototype*>(mItem.data());
    return prototype ? View(Stage::Instantiate(prototype->Piece(), prototype->parentItem())) : View();
}

void View::Destroy() const
{
    if (IsNull())
        return;
    // Outer items first: in BeforeDestruction they can still use what is inside.
    const std::function<void(QQuickItem*)> end = [&end](QQuickItem* item) {
        Tween::CancelAll(item);
        if (auto* owner = qobject_cast<ViewOwner*>(item); owner && !owner->mIsDestroyed) {
            owner->mIsDestroyed = true;
            owner->BeforeDestruction();
        }
        for (QQuickItem* child : item->childItems())
            end(child);
    };
    QQuickItem* item = mItem;
    end(item);
    item->setVisible(false);
    item->setParentItem(nullptr);
    item->deleteLater();    // not at once: the call may come from a button inside
}

void View::Destroy(double seconds) const
{
    Tween::Delay(mItem, seconds, [self = View(mItem)] { self.Destroy(); });
}

// ---- For the classes of Views.h

void View::SetProperty(const char* name, const QVariant& value) const
{
    if (mItem && mItem->metaObject()->indexOfProperty(name) < 0)
        qFatal("%s has no property '%s'", mItem->metaObject()->className(), name);
    Write(name, value);
}

void View::Write(const char* property, const QVariant& value) const
{
    if (mItem && !mItem->setProperty(property, value))
        qWarning("%s has no property '%s' that takes this", qPrintable(mItem->objectName()), property);
}

void View::Connect(const char* signal, std::function<void()> action) const
{
    if (mItem)
        Relay::Connect(mItem, signal, Context(), std::move(action));
}

QObject* View::Context() const
{
    return mOwner ? static_cast<QObject*>(mOwner) : mItem;
}
