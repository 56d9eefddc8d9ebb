#include "mainscene/BottomToolbarLayout.h"
#include "app/AnalyticsManager.h"
#include "economy/EnergyEvents.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/SharedEnums.h"

namespace {
constexpr double SELECTED_BUTTON_Y_POSITION = 17, UNSELECTED_BUTTON_Y_POSITION = 0.7;
constexpr double ZINDLE_PLAY_TIME = 1.2;        // from the press of "Play" until the versus page is shown
constexpr const char* SCREEN_NAMES[] = {"market_panel_open", "private_chat_panel_open", "main_panel_open", "lobby_panel_open", "events_panel_open"};
}

void BottomToolbarLayout::OnAwake()
{
    BaseLayout::OnAwake();
    // Queued, so that the buttons have taken their new places first.
    connect(this, &QQuickItem::widthChanged, this, [this] { SelectAtOnce(mSelectedPage); }, Qt::QueuedConnection);
}

void BottomToolbarLayout::SetListeners()
{
    BaseLayout::SetListeners();
    for (int i = 0; i < mButtons.size(); ++i)
        mButtons[i]->OnClick([this, i] { OnButtonClick(MainPageMenuType(i)); });
}

void BottomToolbarLayout::SelectAtOnce(MainPageMenuType menuType)
{
    SetSelectedButton(menuType, 0, 0);
}

void BottomToolbarLayout::OnPageViewChanged(MainPageMenuType menuType)
{
    AnalyticsManager::Instance()->PanelOpen(SCREEN_NAMES[int(menuType)]);
    SetSelectedButton(menuType, 0.05, 0.2);
}

void BottomToolbarLayout::SetSelectedButton(MainPageMenuType menuType, double raiseTime, double slideTime)
{
    mSelectedPage = menuType;
    for (int i = 0; i < mButtons.size(); ++i) {
        Tween::CancelAll(mButtons[i]->Item());
        Tween::MoveY(*mButtons[i], i == int(menuType) ? SELECTED_BUTTON_Y_POSITION : UNSELECTED_BUTTON_Y_POSITION, raiseTime);
    }
    Tween::CancelAll(imgSelectedMenuBackground.Item());
    Tween::MoveX(imgSelectedMenuBackground, mButtons[int(menuType)]->LocalPosition().x(), slideTime).Ease(QEasingCurve::OutBack);
}

void BottomToolbarLayout::OnButtonClick(MainPageMenuType menuType)
{
    PlaySound(Audio::BUTTON_CLICK);
    if (menuType != mSelectedPage && mListener)
        mListener->OnToolbarButtonClicked(menuType);
}

void BottomToolbarLayout::SetCount(const Label& label, int count)
{
    label.SetText(count > 99 ? "99+" : QString::number(count));
    label.Parent().SetActive(count != 0);
}

void BottomToolbarLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseLayout::OnEventReceive(e, datas);
    EnergyEvents::START_BUTTON_CLICKED_EVENT.On(e, datas, [this](GameMode mode) {
        if (mode != GameMode::ZINDLE)
            return;
        Tween::Delay(this, ZINDLE_PLAY_TIME, [this] {
            if (mListener)
                mListener->OnToolbarButtonClicked(MainPageMenuType::VERSUS);
        });
    });
}

QML_CLASS(BottomToolbarLayout)
#include "moc_BottomToolbarLayout.cpp"
