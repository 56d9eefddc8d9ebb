#include "engine/ViewOwner.h"

void ViewOwner::FindViews()
{
    // Items inside another ViewOwner are left to that one.
    QHash<QString, QList<QQuickItem*>> named;
    QList<QQuickItem*> items = childItems();
    for (qsizetype i = 0; i < items.size(); ++i) {
        QQuickItem* item = items[i];
        named[item->objectName()].append(item);
        if (!qobject_cast<ViewOwner*>(item))
            items += item->childItems();
    }
    for (const Declared& view : std::as_const(mDeclared)) {
        QList<QQuickItem*> found = named.value(QLatin1String(view.name));
        if (!view.isList)
            found.resize(qMin(found.size(), qsizetype(1)));
        const bool isWrongKind = view.kind && std::any_of(found.cbegin(), found.cend(), [&view](const QQuickItem* item) {
            return item->metaObject()->indexOfProperty(view.kind) < 0;
        });
        if (isWrongKind || (found.isEmpty() && view.need == View::MUST_EXIST))
            qFatal("%s: its template has no fitting view '%s'", metaObject()->className(), view.name);
        for (QQuickItem* item : std::as_const(found))
            view.take(item);
    }
    mAlpha = opacity();
    FollowParent();
}

void ViewOwner::itemChange(ItemChange change, const ItemChangeData& value)
{
    if (change == ItemParentHasChanged)
        FollowParent();
    QQuickItem::itemChange(change, value);
}

void ViewOwner::FollowParent()
{
    if (!mFillsParent || mFollowed == parentItem())
        return;
    if (mFollowed)
        mFollowed->disconnect(this);
    mFollowed = parentItem();
    if (!mFollowed)
        return;
    const auto follow = [this] { setSize(mFollowed->size()); };
    connect(mFollowed, &QQuickItem::widthChanged, this, follow);
    connect(mFollowed, &QQuickItem::heightChanged, this, follow);
    follow();
}

void ViewOwner::UpdateShown()
{
    setOpacity(mIsCanvasVisible ? mAlpha : 0);
    setEnabled(mIsCanvasVisible && mIsBlocking);
}

#include "moc_ViewOwner.cpp"
