/*
 * Checks two keys on each frame update and adds made-up friends to a list, then tells the adapter
 * through InsertRange or AddItem what was added.
 */
#include "Test.h"
#include "engine/Frame.h"
#include "engine/Input.h"
#include <QRandomGenerator>

namespace {
Friend MakeFriend(int number)
{
    Friend made;
    made.nickname = QString("DENEME %1").arg(number);
    // bounded() excludes its upper end, so coins run from 1000 to 4999.
    made.coin = QRandomGenerator::global()->bounded(1000, 5000);
    return made;
}
}

Test::Test(QQuickItem* parent) : QQuickItem(parent)
{
    Frame::EachFrame(this, Frame::UPDATE, [this] { OnUpdate(); });
}

void Test::OnUpdate()
{
    if (Input::WentKeyDown(Qt::Key_Z)) {
        const QList<Friend> added = MakeFriends(5);
        // The new five take the indexes 0 to 4, which matches the position reported below.
        friends = added + friends;
        InsertRange(0, added);
    }
    if (Input::WentKeyDown(Qt::Key_Q)) {
        friends.append(MakeFriend(222));
        AddItem(friends.last());
    }
}

void Test::CreateFriend()
{
    friends = MakeFriends(20);
}

QList<Friend> Test::MakeFriends(int count)
{
    QList<Friend> made;
    for (int i = 0; i < count; ++i)
        made.append(MakeFriend(i));
    return made;
}
