#include "social/friends/FriendsPanel.h"
#include "app/AnalyticsManager.h"
#include "app/AppEvents.h"
#include "app/AppFriends.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include "profile/MatchHistoryPanel.h"
#include "social/friends/AddFriendPopup.h"
#include "social/friends/ListItem.h"
#include <QQuickWindow>

void FriendItemsListAdapter::Fill(const View& row, const FriendOrRequest& item)
{
    ListItem* widget = Widget<ListItem>(row).Get();
    if (item.isRequest)
        widget->ShowRequest(item.other);
    else
        widget->SetDataWithCoins(item.other);
}

FriendsPanel* FriendsPanel::Create(const View& parent)
{
    return FromTemplate<FriendsPanel>("Prefabs/Panels/FriendsPanel", parent);
}

void FriendsPanel::Open()
{
    Create(GetSafeArea())->SetCancelable<FriendsPanel>(true, true, true)->Show();
}

void FriendsPanel::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnBack, [this] { Hide(); });
    for (const Button& button : {btnAddFriend, btnNoFriendsAddFriend})
        button.OnClick([] { AddFriendPopup::Open(); });
    for (const Button& button : {btnOpenMatchHistory, btnOpenMatchHistoryTop})
        WhenClicked(button, [] {
            AnalyticsManager::Instance()->PanelOpen("match_history_panel_open");
            MatchHistoryPanel::Open();
        });
}

void FriendsPanel::OnStart()
{
    BaseController::OnStart();
    CreateFriendItems();
}

void FriendsPanel::CreateFriendItems()
{
    QList<FriendOrRequest> rows;
    for (const Friend& from : AppFriends::Instance()->GetWhoAsks())
        rows.append({from, true});
    for (const Friend& other : AppFriends::Instance()->GetFriendsData().friends)
        rows.append({other, false});
    mNoFriendTitle.SetActive(rows.isEmpty());
    btnAddFriend.SetActive(!rows.isEmpty());
    btnOpenMatchHistoryTop.SetActive(!rows.isEmpty());
    mFriendItemsListAdapter.UpdateItems(rows);
}

void FriendsPanel::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == AppEvents::FRIENDS_DATA_CHANGED_EVENT || e == AppEvents::FRIENDS_STATUS_CHANGED_EVENT)
        CreateFriendItems();
}

// On a keyboard A leads to the top of the list and S to the bottom, unless the player is writing.
void FriendsPanel::OnUpdate()
{
    const QQuickItem* focused = Stage::Window()->activeFocusItem();
    if (focused && focused->inherits("QQuickTextInput"))
        return;
    if (Input::WentKeyDown(Qt::Key_A))
        mFriendItemsListAdapter.List()->MoveToTop();
    else if (Input::WentKeyDown(Qt::Key_S))
        mFriendItemsListAdapter.List()->MoveToBottom();
}

QML_CLASS(FriendsPanel)
#include "moc_FriendsPanel.cpp"
