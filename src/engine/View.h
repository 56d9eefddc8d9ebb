#pragma once
#include <QColor>
#include <QPointer>
#include <QQuickItem>
#include <functional>

class ViewOwner;

// A handle on one item of a template, found by its objectName. It is empty when the item is missing or has died;
// reading then gives zero and writing does nothing.
//
// This is the only place that knows how Qt counts. Here places are in canvas units, count from the parent's pivot to the
// item's own, and y points upwards; angles turn counter-clockwise. The pivot is the item's transformOrigin, its centre if
// the template says nothing else, and it stays where it is when the size changes. Don't anchor or bind in a template
// what code moves or sets.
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
    View Find(const QString& name) const;                  // a child by name, or by path: "PopupContainer/btnClose"
    QList<View> Children() const;
    QString Tag() const { return Read("tag").toString(); }        // what kind of thing it is, for those who search: `property string tag: "Flower"`
    bool operator==(const View& other) const { return mItem == other.mItem; }

    // Places
    QPointF LocalPosition() const;
    void SetLocalPosition(QPointF position) const;
    void SetLocalPositionX(double x) const { SetLocalPosition({x, LocalPosition().y()}); }
    void SetLocalPositionY(double y) const { SetLocalPosition({LocalPosition().x(), y}); }
    QPointF AnchoredPosition() const;                      // counted from the item's `anchorPoint` in its parent, if it has one: (0.5, 1) is the middle of the top edge
    void SetAnchoredPosition(QPointF position) const;
    void SetAnchoredPositionX(double x) const { SetAnchoredPosition({x, AnchoredPosition().y()}); }
    void SetAnchoredPositionY(double y) const { SetAnchoredPosition({AnchoredPosition().x(), y}); }
    QPointF WorldPosition() const;                         // counted from the middle of the canvas
    void SetWorldPosition(QPointF position) const;
    QPointF PositionIn(const View& other) const;           // this view's place in another one's space
    QRectF WorldRect() const;                              // as WorldPosition counts; top() is the lower edge
    bool Contains(QPointF worldPosition) const { return mItem && WorldRect().contains(worldPosition); }

    // Sizes
    double GetWidth() const { return mItem ? mItem->width() : 0; }
    double GetHeight() const { return mItem ? mItem->height() : 0; }
    void SetWidth(double width) const;
    void SetHeight(double height) const;
    void SetLeft(double inset) const;                      // one edge moves to this distance from the parent's edge, the others stay
    void SetRight(double inset) const;
    void SetTop(double inset) const;
    void SetBottom(double inset) const;
    void SetPivotSamePosition(QPointF pivot) const;        // (0, 0) is the lower left corner, (1, 1) the upper right one
    void SetCellSize(QSizeF size) const;                   // of everything in this row, column or grid
    void RebuildLayout() const;                            // rows, columns and grids inside take their final sizes at once

    // Turns and scales
    QPointF LocalScale() const;
    void SetLocalScale(QPointF factors) const;             // a negative one mirrors
    void SetLocalScaleX(double x) const { SetLocalScale({x, LocalScale().y()}); }
    void SetLocalScaleY(double y) const { SetLocalScale({LocalScale().x(), y}); }
    void SetScale(double factor) const { SetLocalScale({factor, factor}); }
    double Rotation() const { return mItem ? -mItem->rotation() : 0; }
    void SetRotation(double degrees) const { if (mItem) mItem->setRotation(-degrees); }

    // Four kinds of hidden
    void SetActive(bool isActive) const { if (mItem) mItem->setVisible(isActive); }    // not drawn, touched, updated, nor counted by rows and columns
    bool IsActive() const { return mItem && mItem->isVisible(); }
    bool IsDrawn() const;                                  // active, and neither it nor what it lies in is faded out
    void SetCanvasVisibility(bool isVisible) const;        // neither drawn nor touched, but running
    void SetAlpha(double alpha) const;                     // of the whole group below
    double Alpha() const;
    void SetVisibility(bool isVisible) const;              // alpha 1 or 0, and touches pass through when 0
    void SetBlockRaycast(bool isBlocking) const;           // whether touches reach it and what lies below stays untouched

    // Looks. What an item shows in one colour (a text, a plate, a picture's tint) is its colour.
    void SetColor(const QColor& color) const;
    void SetColorHex(const QString& hex) const;            // "0836E0" or with its opacity "0836E0FF", with or without "#"; nothing is white
    QColor Color() const;
    void SetProperty(const char* name, const QVariant& value) const;    // of its template; a name that the template doesn't know ends the program

    // The tree
    void SetParent(const View& parent, bool isStaying = true) const;    // staying: the same place, size and turn on the screen
    int SiblingIndex() const;
    void SetSiblingIndex(int index) const;
    void SetAsFirstSibling() const { SetSiblingIndex(0); }       // behind all others
    void SetAsLastSibling() const;                         // in front of all others
    void PlaceAbove(const View& sibling) const;
    View Clone() const;                                    // of a Prototype: one more of what it holds
    void Destroy() const;                                  // with everything in it; its controllers get their last hook first
    void Destroy(double seconds) const;                    // after so long

    static const char* Kind() { return nullptr; }          // a property that tells the right kind of item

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
