#pragma once
#include "core/BaseController.h"
#include "economy/EnergyEvents.h"
#include "mainscene/BottomToolbarLayout.h"
#include "ui/TabView.h"

class MainHeaderLayout;
class VersusListLayout;

// The page of the main scene for one-to-one matches: invitations, running and finished matches, and the way into a new match.
class VersusPageController : public BaseController, public ITabViewEvent, public EnergyEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnTabSelected(int index) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnUpdate() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void OnListChanged();
    void RefreshMainSceneTabsUnreadVersusCount();

    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    Widget<TabView> tabView{this, "tabView"};                       // the second tab shows the rivals
    ViewList<Widget<VersusListLayout>> listLayouts{this, "listLayouts"};
    View gpEmpty{this, "gpEmpty"};
    Button btnPlay{this, "btnPlay"};
    Label txtBtnSwipe{this, "txtBtnSwipe"};
    Label txtBtnRandom{this, "txtBtnRandom"};
    MainPageMenuType mLastSelectedMenuType = MainPageMenuType::VERSUS;
    bool mIsListOld = false;
};
