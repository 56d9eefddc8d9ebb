#pragma once
#include <QColor>
#include <QPointer>
#include <QQuickItem>
#include <functional>

class ViewOwner;

// A handle on one item of a template, found by its objectName. It is null when the item is missing or was deleted: then reading gives
// zero and writing does nothing.
//
// Positions differ from those of Qt: they are in canvas units, count from the parent's pivot to the item's own pivot, and y points
// upwards. Angles turn counter-clockwise. The pivot is the item's transformOrigin, which is the centre unless the template names another
// point, and it stays in its place when the size changes. Don't anchor or bind in a template what code moves or sets.
class View
{
public:
    enum Need { MUST_EXIST, MAY_MISS };

    View() = default;
    explicit View(QQuickItem* item) : mItem(item) {}
    View(ViewOwner* owner, const char* name, Need need = MUST_EXIST, const char* kind = Kind());

    bool IsNull() const;
    explicit operator bool() const { return !IsNull(); }
    QQuickItem* Item() const { return mItem; }
    View Parent() const { return View(mItem ? mItem->parentItem() : nullptr); }
    View Find(const QString& name) const;                  // an item inside this one, by name or by path: "PopupContainer/btnClose"
    QList<View> Children() const;
    QString Tag() const { return Read("tag").toString(); }        // for Input::ViewUnder; a template sets it by `property string tag: "Flower"`
    bool operator==(const View& other) const { return mItem == other.mItem; }

    // Places
    QPointF LocalPosition() const;
    void SetLocalPosition(QPointF position) const;
    void SetLocalPositionX(double x) const { SetLocalPosition({x, LocalPosition().y()}); }
    void SetLocalPositionY(double y) const { SetLocalPosition({LocalPosition().x(), y}); }
    QPointF AnchoredPosition() const;                      // relative to `anchorPoint`, a property of the item: (0.5, 1) is the middle of the parent's top edge
    void SetAnchoredPosition(QPointF position) const;
    void SetAnchoredPositionX(double x) const { SetAnchoredPosition({x, AnchoredPosition().y()}); }
    void SetAnchoredPositionY(double y) const { SetAnchoredPosition({AnchoredPosition().x(), y}); }
    QPointF WorldPosition() const;                         // relative to the middle of the canvas
    void SetWorldPosition(QPointF position) const;
    QPointF PositionIn(const View& other) const;           // relative to the pivot of `other`
    QRectF WorldRect() const;                              // in the coordinates of WorldPosition, so top() is the lower edge
    bool Contains(QPointF worldPosition) const { return mItem && WorldRect().contains(worldPosition); }

    // Sizes
    double GetWidth() const { return mItem ? mItem->width() : 0; }
    double GetHeight() const { return mItem ? mItem->height() : 0; }
    void SetWidth(double width) const;
    void SetHeight(double height) const;
    void SetLeft(double inset) const;                      // moves one edge to this distance from the parent's edge; the others stay
    void SetRight(double inset) const;
    void SetTop(double inset) const;
    void SetBottom(double inset) const;
    void SetPivotSamePosition(QPointF pivot) const;        // (0, 0) is the lower left corner, (1, 1) the upper right one
    void SetCellSize(QSizeF size) const;                   // of all items in this row, column or grid
    void RebuildLayout() const;                            // gives the rows, columns and grids inside their final sizes at once

    // Turns and scales
    QPointF LocalScale() const;
    void SetLocalScale(QPointF factors) const;             // a negative factor mirrors
    void SetLocalScaleX(double x) const { SetLocalScale({x, LocalScale().y()}); }
    void SetLocalScaleY(double y) const { SetLocalScale({LocalScale().x(), y}); }
    void SetScale(double factor) const { SetLocalScale({factor, factor}); }
    double Rotation() const { return mItem ? -mItem->rotation() : 0; }
    void SetRotation(double degrees) const { if (mItem) mItem->setRotation(-degrees); }

    // Four ways to hide
    void SetActive(bool isActive) const { if (mItem) mItem->setVisible(isActive); }    // false: not drawn, touched or updated; rows and columns close the gap
    bool IsActive() const { return mItem && mItem->isVisible(); }
    bool IsDrawn() const;                                  // active, and neither its own alpha nor that of an item around it is 0
    void SetCanvasVisibility(bool isVisible) const;        // false: neither drawn nor touched, but still updated
    void SetAlpha(double alpha) const;                     // opacity, also of everything inside
    double Alpha() const;
    void SetVisibility(bool isVisible) const;              // true: alpha 1; false: alpha 0, and touches go through the view
    void SetBlockRaycast(bool isBlocking) const;           // false: touches go through the view to what lies beneath

    // Looks. The colour of a view is that of its text or plate, or the tint of its picture.
    void SetColor(const QColor& color) const;
    void SetColorHex(const QString& hex) const;            // "0836E0" or with its opacity "0836E0FF", with or without "#"; an empty text is white
    QColor Color() const;
    void SetProperty(const char* name, const QVariant& value) const;    // sets a property of the template; an unknown name ends the program

    // The tree
    void SetParent(const View& parent, bool isStaying = true) const;    // isStaying: place, size and angle on the screen stay the same
    int SiblingIndex() const;
    void SetSiblingIndex(int index) const;
    void SetAsFirstSibling() const { SetSiblingIndex(0); }       // behind all others
    void SetAsLastSibling() const;                         // in front of all others
    void PlaceAbove(const View& sibling) const;
    View Clone() const;                                    // only for a Prototype, see there: a new copy of what it holds
    void Destroy() const;                                  // also destroys everything inside; controllers get OnDestroyed first
    void Destroy(double seconds) const;                    // after this time

    static const char* Kind() { return nullptr; }          // a property that the item must have, or the template doesn't fit; null: any item

protected:
    void Write(const char* property, const QVariant& value) const;
    QVariant Read(const char* property) const { return mItem ? mItem->property(property) : QVariant(); }
    void Connect(const char* signal, std::function<void()> action) const;
    QObject* Context() const;

private:
    const char* ColorProperty() const;

    QPointer<QQuickItem> mItem;
    ViewOwner* mOwner = nullptr;
};
