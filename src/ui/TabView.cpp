#include "ui/TabView.h"
#include "engine/QmlClass.h"

void TabView::componentComplete()
{
    QQuickItem::componentComplete();
    QMetaObject::invokeMethod(this, &TabView::SetUp, Qt::QueuedConnection);     // after the layout has placed the tabs
}

void TabView::SetUp()
{
    const View self(this);
    imgSelectedTab = self.Find("imgSelectedTab");
    mTabs = self.Find("tabs").Children();
    mPages = self.Find("pages").Children();
    for (int i = 0; i < mPages.size(); ++i)
        Button(mTabs.value(i)).OnClick([this, i] { OnTabClick(i); });
    connect(this, &QQuickItem::widthChanged, this, &TabView::LayOut, Qt::QueuedConnection);
    LayOut();
}

void TabView::LayOut()
{
    const View self(this);
    Tween::Cancel(mTweenId);
    self.Find("tabs").RebuildLayout();          // imgSelectedTab needs the selected tab's final place
    mPageWidth = self.Find("pages").GetWidth() + 100;
    for (int i = 0; i < mPages.size(); ++i)
        mPages[i].SetLocalPositionX(mPageWidth * (i - mSelectedPage));
    ShowOnlySelected();
    imgSelectedTab.SetLocalPositionX(mTabs.value(mSelectedPage).PositionIn(imgSelectedTab.Parent()).x());
}

void TabView::ShowOnlySelected()
{
    for (int i = 0; i < mPages.size(); ++i)
        mPages[i].SetCanvasVisibility(i == mSelectedPage);
}

void TabView::OnTabClick(int i)
{
    Tween::Cancel(mTweenId);
    for (const View& page : mPages)
        page.SetCanvasVisibility(true);
    if (mListener)
        mListener->OnTabSelected(i);
    mSelectedPage = i;
    if (mTabs.isEmpty())
        return;             // SetUp comes later, and shows the selected page

    QList<double> from;
    for (const View& page : std::as_const(mPages))
        from.append(page.LocalPosition().x());
    const double markFrom = imgSelectedTab.LocalPosition().x();
    const double markTo = mTabs.value(i).PositionIn(imgSelectedTab.Parent()).x();
    mTweenId = Tween::Value(this, 0, 1, 0.5).Ease(QEasingCurve::OutBack)
        .OnUpdate([this, i, from, markFrom, markTo](double way) {
            imgSelectedTab.SetLocalPositionX(markFrom + (markTo - markFrom) * way);
            for (int j = 0; j < mPages.size(); ++j)
                mPages[j].SetLocalPositionX(from[j] + (mPageWidth * (j - i) - from[j]) * way);
        })
        .OnComplete([this] { ShowOnlySelected(); });
}

QML_CLASS(TabView)
#include "moc_TabView.cpp"
