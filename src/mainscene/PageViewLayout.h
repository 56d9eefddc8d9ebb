#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"
#include "mainscene/BottomToolbarLayout.h"

class InnerScrollRect;

// The five pages of the main scene side by side. The player moves between them by swiping or by the toolbar; only what is
// on the screen is drawn and touched.
class PageViewLayout : public BaseLayout, public IToolbarButtonEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<MainPageMenuType> MAIN_PAGE_TAB_CHANGED_EVENT;        // the page to which the view begins to slide
    inline static MainPageMenuType DEFAULT_SELECTED_MENU_TYPE = MainPageMenuType::MAIN;        // the first page of the next main scene; later scenes begin with MAIN again

    static PageViewLayout* Instance() { return sInstance; }         // null outside the main scene

    void SetMenuType(MainPageMenuType menuType);
    MainPageMenuType GetActiveMenuType() const { return mSelectedPageType; }
    View GetPage(MainPageMenuType menuType) const { return mPages.value(int(menuType)); }
    void OnToolbarButtonClicked(MainPageMenuType menuType) override { SetMenuType(menuType); }

    void SetUnreadMessageCount(int count) { mBottomToolbarLayout->SetUnreadMessageCount(count); }
    void SetUnreadVersusCount(int count) { mBottomToolbarLayout->SetUnreadVersusCount(count); }
    void SetUnclaimedRewardCount(int count) { mBottomToolbarLayout->SetUnclaimedRewardCount(count); }
    void SetInnerScrollRect(InnerScrollRect* inner);                // sideways drags in `inner` then turn the pages, whatever areas lie between

protected:
    void OnAwake() override;
    void SetListeners() override;
    void OnUpdate() override;

private:
    void LayOutPages();
    void ShowPassingPages();
    void HideOtherPages();
    void OnDragEnded();
    void GoToPage();
    void Slide();

    inline static QPointer<PageViewLayout> sInstance;

    ScrollView srPageView{this, "srPageView"};
    Widget<BottomToolbarLayout> mBottomToolbarLayout{this, "BottomToolbarContainer"};
    QList<View> mPages;
    MainPageMenuType mSelectedPageType = MainPageMenuType::MAIN;
    TweenId mActiveAnim = 0;
};
