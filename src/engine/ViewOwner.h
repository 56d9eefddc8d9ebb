#pragma once
#include "engine/View.h"

// An item that declares views of its template as members. FindViews looks them up when the template has been created.
class ViewOwner : public QQuickItem
{
    Q_OBJECT
    Q_PROPERTY(bool fillsParent MEMBER mFillsParent)       // always has its parent's size, but can be moved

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
    template <class T>
    friend class ViewList;
    struct Declared
    {
        const char* name;
        const char* kind;
        View::Need need;
        bool isList;                        // true: all items of this name; false: only the first
        std::function<void(QQuickItem*)> take;
    };
    void UpdateShown();
    void FollowParent();

    QList<Declared> mDeclared;
    QPointer<QQuickItem> mFollowed;
    bool mFillsParent = false;
    bool mIsDestroyed = false;
    bool mRestsWhileHidden = false;
    bool mIsCanvasVisible = true;
    bool mIsBlocking = true;
    double mAlpha = 1;
};
