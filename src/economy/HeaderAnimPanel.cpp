#include "economy/HeaderAnimPanel.h"
#include "app/AppPlayer.h"
#include "economy/MainHeaderLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/User.h"

namespace {
constexpr double HEADER_WAY = -200, BACK_ALPHA = 0.7, SLIDE_TIME = 0.4, REST_TIME = 0.5;
}

HeaderAnimPanel* HeaderAnimPanel::Create(const View& parent)
{
    return FromTemplate<HeaderAnimPanel>("Prefabs/Panels/HeaderAnimPanel", parent);
}

void HeaderAnimPanel::HeaderAnim(const DeltaCurrencyData& dcd)
{
    static QPointer<HeaderAnimPanel> sPanel;            // one for each scene
    if (!sPanel || sPanel->IsDestroyed())
        sPanel = Create(GetSafeArea());
    View(sPanel).SetAsLastSibling();
    sPanel->SetData(dcd, AppPlayer::Instance()->GetMyUser());
    sPanel->Show();
}

void HeaderAnimPanel::OnAwake()
{
    BaseLayout::OnAwake();
    View(this).SetBlockRaycast(false);
}

void HeaderAnimPanel::SetData(const DeltaCurrencyData& dcd, const User& user)
{
    ResetUI();
    mDcd = dcd;
    mUnseen.reset();
    const DeltaCurrencyData unseen = UnseenGain::Take(dcd);
    DeltaCurrencyData hidden = UnseenGain::GetAll();
    for (int DeltaCurrencyData::* delta : DeltaCurrencyData::Balances())
        hidden.*delta += qMax(0, dcd.*delta);       // only gains: nothing counts a loss down, so the header shows it from the start
    mUnseen.emplace(unseen);
    mHeaderLayout->SetData(user.trophyCount - hidden.deltaTrophy, user.gemCount - hidden.deltaGem, user.coinCount - hidden.deltaCoin,
                           user.ticketCount - hidden.deltaTicket, user.energyCount - hidden.deltaEnergy, false);
}

void HeaderAnimPanel::ResetUI()
{
    for (const QQuickItem* moving : {static_cast<QQuickItem*>(this), rtHeader.Item(), imgBack.Item()})
        Tween::CancelAll(moving);
    mHeaderLayout->StopAnim();
    rtHeader.SetLocalPositionY(0);
    imgBack.SetAlpha(0);
}

void HeaderAnimPanel::Show(double time)
{
    View(this).SetActive(!mDcd.IsEmpty());
    if (mDcd.IsEmpty())
        return;
    mHeaderLayout->SetLeftContainer(mDcd.deltaTicket > 0);
    mHeaderLayout->SetEnergyTimerVisible(false);
    Tween::MoveY(rtHeader, HEADER_WAY, time).Ease(QEasingCurve::OutBack);
    Tween::Alpha(imgBack, BACK_ALPHA, time).OnComplete([this] { Animate(); });
}

void HeaderAnimPanel::Animate()
{
    mHeaderLayout->UpdateDeltasWithAnim(mDcd, [this] {
        mUnseen.reset();
        SendEvent(HEADER_ANIM_FINISHED_EVENT);
        Tween::Delay(this, REST_TIME, [this] { Hide(); });
    });
}

void HeaderAnimPanel::Hide(bool)
{
    Tween::MoveY(rtHeader, 0, SLIDE_TIME).Ease(QEasingCurve::OutBack);
    Tween::Alpha(imgBack, 0, SLIDE_TIME).OnComplete([this] { View(this).SetActive(false); });
}

QML_CLASS(HeaderAnimPanel)
#include "moc_HeaderAnimPanel.cpp"
