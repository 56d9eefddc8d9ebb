#include "mainscene/PageViewLayout.h"
#include "app/App.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "protocol/PushNotificationData.h"
#include "ui/InnerScrollRect.h"

namespace {
constexpr double PAGE_VELOCITY_THRESHOLD = 200;
constexpr double PAGE_POSITION_THRESHOLD = 0.4;     // part of a page's width: a longer drag turns the page
constexpr double PAGE_CHANGE_ANIMATION_TIME = 0.5;
}

void PageViewLayout::OnAwake()
{
    BaseLayout::OnAwake();
    sInstance = this;
    mPages = srPageView.Content().Children();
    mSelectedPageType = std::exchange(DEFAULT_SELECTED_MENU_TYPE, MainPageMenuType::MAIN);
    if (const auto push = App::Instance()->GetPushNotificationData(); push && push->type == LinkDirectionValueType::VS_INVITE)
        mSelectedPageType = MainPageMenuType::VERSUS;
    mBottomToolbarLayout->SelectAtOnce(mSelectedPageType);
    connect(srPageView.Item(), &QQuickItem::widthChanged, this, &PageViewLayout::LayOutPages);
    connect(srPageView.Item(), &QQuickItem::heightChanged, this, &PageViewLayout::LayOutPages);
    LayOutPages();
}

void PageViewLayout::SetListeners()
{
    BaseLayout::SetListeners();
    mBottomToolbarLayout->AddListener(this);
    srPageView.OnDragBegan([this] { Tween::Cancel(mActiveAnim); });
    srPageView.OnDragEnded([this] { OnDragEnded(); });
    srPageView.OnScrolled([this] { ShowPassingPages(); });
}

void PageViewLayout::OnUpdate()
{
    BaseLayout::OnUpdate();
    // A finger stops the sliding pages where they are, and may drag them on from there.
    if (Input::WentPointerDown() && srPageView.Contains(Input::PointerPosition()))
        Tween::Pause(mActiveAnim);
    if (!Input::IsPointerDown())
        Tween::Resume(mActiveAnim);
    srPageView.SetWayToGo({int(mSelectedPageType) * srPageView.GetWidth() - srPageView.Offset().x(), 0});
}

void PageViewLayout::LayOutPages()
{
    Tween::Cancel(mActiveAnim);
    const QSizeF size = srPageView.Item()->size();
    for (int i = 0; i < mPages.size(); ++i) {
        mPages[i].Item()->setSize(size);
        mPages[i].Item()->setX(i * size.width());
    }
    srPageView.SetContentWidth(size.width() * double(mPages.size()));
    srPageView.SetOffset({int(mSelectedPageType) * size.width(), 0});
    ShowPassingPages();
    HideOtherPages();
}

void PageViewLayout::ShowPassingPages()
{
    const double offset = srPageView.Offset().x();
    for (int i = 0; i < mPages.size(); ++i) {
        if (qAbs(i * srPageView.GetWidth() - offset) < srPageView.GetWidth() - 1)
            mPages[i].SetCanvasVisibility(true);
    }
}

void PageViewLayout::HideOtherPages()
{
    for (int i = 0; i < mPages.size(); ++i) {
        if (i != int(mSelectedPageType))
            mPages[i].SetCanvasVisibility(false);
    }
}

void PageViewLayout::SetMenuType(MainPageMenuType menuType)
{
    if (menuType == mSelectedPageType)
        return;
    mSelectedPageType = menuType;
    GoToPage();
}

void PageViewLayout::SetInnerScrollRect(InnerScrollRect* inner)
{
    inner->SetOutterScrollRectObject(srPageView);
}

void PageViewLayout::OnDragEnded()
{
    const double speed = srPageView.Velocity().x();
    srPageView.Stop();
    const double offset = srPageView.Offset().x() / srPageView.GetWidth() - int(mSelectedPageType);
    const bool isFling = qAbs(speed) > PAGE_VELOCITY_THRESHOLD;
    const int step = isFling ? (speed > 0 ? 1 : -1) : qAbs(offset) > PAGE_POSITION_THRESHOLD ? (offset > 0 ? 1 : -1) : 0;
    const int page = int(mSelectedPageType) + step;
    const bool isThere = page >= 0 && page < mPages.size();
    if (isThere)
        mSelectedPageType = MainPageMenuType(page);
    // After a swipe beyond the first or last page, the page only slides back into its place.
    isThere || !isFling ? GoToPage() : Slide();
}

void PageViewLayout::GoToPage()
{
    mBottomToolbarLayout->OnPageViewChanged(mSelectedPageType);
    SendEvent(MAIN_PAGE_TAB_CHANGED_EVENT, mSelectedPageType);
    Slide();
}

void PageViewLayout::Slide()
{
    Tween::Cancel(mActiveAnim);
    mActiveAnim = Tween::Value(this, srPageView.Offset().x(), int(mSelectedPageType) * srPageView.GetWidth(), PAGE_CHANGE_ANIMATION_TIME)
        .Ease(QEasingCurve::OutQuint)
        .OnUpdate([this](double x) { srPageView.SetOffset({x, 0}); })
        .OnComplete([this] { HideOtherPages(); });
}

QML_CLASS(PageViewLayout)
#include "moc_PageViewLayout.cpp"
