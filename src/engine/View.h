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
    View(ViewOwner* owner, const char* name, Need need = MUST_EXIST, const char* property = nullptr);

    bool IsNull() const;
    explicit operator bool() const { return !IsNull(); }
    QQuickItem* Item() const { return mItem; }
    View Parent() const { return View(mItem ? mItem->parentItem() : nullptr); }
    View Find(const QString& name) const;                  // a child by name, or by path: "PopupContainer/btnClose"
    QList<View> Children() const;
    bool operator==(const View& other) const { return mItem == other.mItem; }

    // Places
    QPointF LocalPosition() const;
    void SetLocalPosition(QPointF position);
    void SetLocalPositionX(double x) { SetLocalPosition({x, LocalPosition().y()}); }
    void SetLocalPositionY(double y) { SetLocalPosition({LocalPosition().x(), y}); }
    QPointF AnchoredPosition() const;                      // counted from the item's `anchorPoint` in its parent, if it has one: (0.5, 1) is the middle of the top edge
    void SetAnchoredPosition(QPointF position);
    void SetAnchoredPositionX(double x) { SetAnchoredPosition({x, AnchoredPosition().y()}); }
    void SetAnchoredPositionY(double y) { SetAnchoredPosition({AnchoredPosition().x(), y}); }
    QPointF WorldPosition() const;                         // counted from the middle of the canvas
    void SetWorldPosition(QPointF position);
    QPointF PositionIn(const View& other) const;           // this view's place in another one's space
    QRectF WorldRect() const;                              // as WorldPosition counts; top() is the lower edge
    bool Contains(QPointF worldPosition) const { return mItem && WorldRect().contains(worldPosition); }

    // Sizes
    double GetWidth() const { return mItem ? mItem->width() : 0; }
    double GetHeight() const { return mItem ? mItem->height() : 0; }
    void SetWidth(double width);
    void SetHeight(double height);
    void SetLeft(double inset);                            // one edge moves to this distance from the parent's edge, the others stay
    void SetRight(double inset);
    void SetTop(double inset);
    void SetBottom(double inset);
    void SetPivotSamePosition(QPointF pivot);              // (0, 0) is the lower left corner, (1, 1) the upper right one
    void SetCellSize(QSizeF size);                         // of everything in this row, column or grid
    void RebuildLayout();                                  // rows, columns and grids inside take their final sizes at once

    // Turns and scales
    QPointF LocalScale() const;
    void SetLocalScale(QPointF factors);                   // a negative one mirrors
    void SetLocalScaleX(double x) { SetLocalScale({x, LocalScale().y()}); }
    void SetLocalScaleY(double y) { SetLocalScale({LocalScale().x(), y}); }
    void SetScale(double factor) { SetLocalScale({factor, factor}); }
    double Rotation() const { return mItem ? -mItem->rotation() : 0; }
    void SetRotation(double degrees) { if (mItem) mItem->setRotation(-degrees); }

    // Four kinds of hidden
    void SetActive(bool isActive) { if (mItem) mItem->setVisible(isActive); }    // not drawn, touched, updated, nor counted by rows and columns
    bool IsActive() const { return mItem && mItem->isVisible(); }
    bool IsDrawn() const;                                  // active, and neither it nor what it lies in is faded out
    void SetCanvasVisibility(bool isVisible);              // neither drawn nor touched, but running
    void SetAlpha(double alpha);                           // of the whole group below
    double Alpha() const;
    void SetVisibility(bool isVisible);                    // alpha 1 or 0, and touches pass through when 0
    void SetBlockRaycast(bool isBlocking);                 // whether touches reach it and what lies below stays untouched

    // Looks. What an item shows in one colour (a text, a plate, a picture's tint) is its colour.
    void SetColor(const QColor& color);
    void SetColorHex(const QString& hex);                  // "0836E0", with or without "#"; nothing is white
    QColor Color() const;

    // The tree
    void SetParent(const View& parent, bool isStaying = true);    // staying: the same place, size and turn on the screen
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void SetAsFirstSibling() { SetSiblingIndex(0); }       // behind all others
    void SetAsLastSibling();                               // in front of all others
    void PlaceAbove(const View& sibling);
    View Clone() const;                                    // of a Prototype: one more of what it holds
    void Destroy();                                        // with everything in it; its controllers get their last hook first
    void Destroy(double seconds);                          // after so long

protected:
    void Write(const char* property, const QVariant& value);
    QVariant Read(const char* property) const { return mItem ? mItem->property(property) : QVariant(); }
    void Connect(const char* signal, std::function<void()> action);
    QObject* Context() const;

private:
    friend class ViewOwner;
    const char* ColorProperty() const;

    QPointer<QQuickItem> mItem;
    ViewOwner* mOwner = nullptr;
    const char* mName = nullptr;
    const char* mProperty = nullptr;        // one that tells the right kind of item
    Need mNeed = MUST_EXIST;
};

// An item whose views are declared as members and found when its template has been made.
class ViewOwner : public QQuickItem
{
    Q_OBJECT
    Q_PROPERTY(bool fillsParent MEMBER mFillsParent)       // takes its parent's size and follows it, and can still be moved

public:
    explicit ViewOwner(QQuickItem* parent = nullptr) : QQuickItem(parent) {}
    bool IsDestroyed() const { return mIsDestroyed; }
    bool RestsWhileHidden() const { return mRestsWhileHidden; }

protected:
    // For decorations: tweens and delayed calls of this item and of its views wait while it isn't drawn.
    void RestWhileHidden() { mRestsWhileHidden = true; }
    void FindViews();
    void itemChange(ItemChange change, const ItemChangeData& value) override;
    virtual void BeforeDestruction() {}

private:
    friend class View;
    void UpdateShown();
    void FollowParent();

    QList<View*> mDeclared;
    QPointer<QQuickItem> mFollowed;
    bool mFillsParent = false;
    bool mIsDestroyed = false;
    bool mRestsWhileHidden = false;
    bool mIsCanvasVisible = true;
    bool mIsBlocking = true;
    double mAlpha = 1;
};
