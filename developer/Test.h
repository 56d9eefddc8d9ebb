#pragma once
#include "protocol/Friend.h"
#include <QQuickItem>

// Fills a friends list with players that do not exist: Z puts five in front, Q one at the end.
class Test : public QQuickItem
{
    Q_OBJECT

public:
    explicit Test(QQuickItem* parent);

    // Calls the adapter of the list under test. The test scene sets both.
    std::function<void(int index, const QList<Friend>&)> InsertRange;
    std::function<void(const Friend&)> AddItem;

    QList<Friend> friends;
    void CreateFriend();

private:
    void OnUpdate();
    static QList<Friend> MakeFriends(int count);
};
