#include "versus/list/VersusPageController.h"
#include "app/AnalyticsManager.h"
#include "app/AppEvents.h"
#include "app/AppVersus.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/MainHeaderLayout.h"
#include "engine/QmlClass.h"
#include "mainscene/PageViewLayout.h"
#include "protocol/VersusMessages.h"
#include "protocol/WebSocketDataType.h"
#include "versus/list/VersusListLayout.h"
#include "versus/matchup/ZindlePlayPopup.h"

void VersusPageController::SetListeners()
{
    BaseController::SetListeners();
    tabView->AddListener(this);
    WhenClicked(btnPlay, [] {
        AnalyticsManager::Instance()->LogEvent("versus_page_play_button_click");
        CreatePopup<ZindlePlayPopup>(true);
    });
}

void VersusPageController::PrepareUi()
{
    BaseController::PrepareUi();
    mMainHeaderLayout->ShowMine();
    txtBtnSwipe.SetText(Extension::ToVXUpper(GetString(Strings::VERSUS_SWIPE_BUTTON)));
    txtBtnRandom.SetText(Extension::ToVXUpper(GetString(Strings::VERSUS_LIST_ITEM_RANDOM_MATCH)));
    OnListChanged();
}

void VersusPageController::OnTabSelected(int index)
{
    if (index == 1)
        AnalyticsManager::Instance()->PanelOpen("opponents_page_open");
}

void VersusPageController::OnListChanged()
{
    gpEmpty.SetActive(AppVersus::Instance()->GetVersusListData().isEmpty());
    RefreshMainSceneTabsUnreadVersusCount();
}

// Refreshes the lists once for several changes, and only while the page is on the screen.
void VersusPageController::OnUpdate()
{
    BaseController::OnUpdate();
    if (!mIsListOld || !View(this).IsDrawn())
        return;
    mIsListOld = false;
    for (const auto& list : listLayouts)
        list->RefreshList();
}

void VersusPageController::RefreshMainSceneTabsUnreadVersusCount()
{
    int count = 0;
    for (const VersusListItemData& row : AppVersus::Instance()->GetVersusListData()) {
        if (row.type == VersusListItemType::INVITATION)
            ++count;
        else if (row.type == VersusListItemType::ACTIVE_MATCH)
            count += row.is_my_turn ? 1 : row.unseen_msg;
    }
    PageViewLayout::Instance()->SetUnreadVersusCount(count);
}

void VersusPageController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.On(e, datas, [this] {
        mIsListOld = true;
        OnListChanged();
    });
    PageViewLayout::MAIN_PAGE_TAB_CHANGED_EVENT.On(e, datas, [this](MainPageMenuType page) {
        if (page == MainPageMenuType::VERSUS && mLastSelectedMenuType != page)
            AnalyticsManager::Instance()->PanelOpen("versus_page_open");
        mLastSelectedMenuType = page;
    });
}

void VersusPageController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    const auto reply = As<VersusGetVersusMatchResponse>(data);
    if (const auto match = AppVersus::Instance()->GetVersusMatchData(); match && reply && reply->match.id == match->id)
        StartScene(Scenes::VERSUS);         // from any page, whoever asked for the match
}

QML_CLASS(VersusPageController)
#include "moc_VersusPageController.cpp"
