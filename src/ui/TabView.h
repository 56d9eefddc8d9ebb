#pragma once
#include "engine/Tween.h"
#include "engine/Views.h"
#include <QtQml/qqmlregistration.h>

class ITabViewEvent
{
public:
    virtual ~ITabViewEvent() = default;
    virtual void OnTabSelected(int index) = 0;
};

// A tab bar whose pages slide sideways. Its template holds the buttons in "tabs", the pages in "pages" in the same order,
// and "imgSelectedTab", which marks the selected button.
class TabView : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int selectedPage MEMBER mSelectedPage)

public:
    void AddListener(ITabViewEvent* listener) { mListener = listener; }
    void OnTabClick(int i);
    View GetTabsContainer() const { return View(const_cast<TabView*>(this)).Find("tabs"); }

protected:
    void componentComplete() override;

private:
    void SetUp();
    void LayOut();
    void ShowOnlySelected();

    ITabViewEvent* mListener = nullptr;
    QList<View> mTabs, mPages;
    View imgSelectedTab;
    double mPageWidth = 1080;
    TweenId mTweenId = 0;
    int mSelectedPage = 0;
};
