#include "economy/MainHeaderLayout.h"
#include "app/AppConfig.h"
#include "app/AppEvents.h"
#include "app/AppPlayer.h"
#include "app/EnergyTimerManager.h"
#include "app/UnseenGain.h"
#include "core/AnimateTextValue.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/ScreenServices.h"
#include "core/Strings.h"
#include "economy/EnergyEvents.h"
#include "economy/HeaderAnimPanel.h"
#include "economy/RewardLook.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "ui/FlyingIcons.h"
#include "ui/TooltipPopup.h"

namespace {
const Params& GetParams()
{
    return AppConfig::Instance()->GetParams();
}
}

// ---- What it shows

void MainHeaderLayout::ShowMine()
{
    mAutoUpdate = true;
    FollowPlayer(true);
}

void MainHeaderLayout::SetData(int trophyValue, int gemCount, int coinCount, int ticketCount, int energyCount, bool autoUpdate)
{
    mAutoUpdate = autoUpdate;
    mMayHaveChanged = false;
    mUnseen = autoUpdate ? BalancesOf(UnseenGain::GetAll()) : Balances{};
    const Balances balances{trophyValue, gemCount, coinCount, ticketCount, energyCount};
    for (int i = TROPHY; i <= ENERGY; ++i)
        Write(i, qMax(0, balances[i] - mUnseen[i]));
    RefreshEnergyTimer(EnergyTimerManager::Instance()->GetRemainingSeconds());
}

void MainHeaderLayout::SetLeftContainer(bool isTicket)
{
    mCounters[TICKET].btnDetail.SetActive(isTicket);
    mCounters[TROPHY].btnDetail.SetActive(!isTicket);
}

void MainHeaderLayout::SetEnergyTimerVisible(bool isVisible)
{
    mIsEnergyTimerVisible = isVisible;
    RefreshEnergyTimer(EnergyTimerManager::Instance()->GetRemainingSeconds());
}

MainHeaderLayout::Balances MainHeaderLayout::BalancesOf(const User& user)
{
    return {user.trophyCount, user.gemCount, user.coinCount, user.ticketCount, user.energyCount};
}

MainHeaderLayout::Balances MainHeaderLayout::BalancesOf(const DeltaCurrencyData& delta)
{
    return {delta.deltaTrophy, delta.deltaGem, delta.deltaCoin, delta.deltaTicket, delta.deltaEnergy};
}

void MainHeaderLayout::Write(int balance, int value)
{
    const Label& label = mCounters[balance].txtCount;
    Tween::CancelAll(label.Item());
    label.SetScale(1);
    label.SetColor(Qt::white);
    mShown[balance] = value;
    label.SetText(balance == ENERGY ? QString("%1/%2").arg(value).arg(GetParams().energy_capacity)
                  : balance == TROPHY ? QString::number(value) : Extension::GetCurrencyFormattedValue(value));
}

void MainHeaderLayout::Count(int balance, int value)
{
    const int start = std::exchange(mShown[balance], value);
    Extension::AnimateTextValue(mCounters[balance].txtCount, start, value, balance != TROPHY && balance != ENERGY, Qt::white,
                                [this, balance] { Write(balance, mShown[balance]); }, balance == ENERGY);
}

void MainHeaderLayout::PlayClaimSound(int balance)
{
    PlaySound(balance == GEM ? Audio::CLAIM_GEM : balance == COIN ? Audio::CLAIM_COIN : Audio::CLAIM_TROPHY);
}

void MainHeaderLayout::RefreshEnergyTimer(int seconds)
{
    const bool isWaiting = seconds > 0 && AppPlayer::Instance()->GetMyUser().energyCount < GetParams().energy_capacity;
    energyTimerContainer.SetActive(mIsEnergyTimerVisible && isWaiting);
    txtEnergyTimer.SetText(Constants::SetRemainingTimeTextMinutesSeconds(seconds));
}

// ---- Taps and events

void MainHeaderLayout::SetListeners()
{
    BaseLayout::SetListeners();
    static constexpr CurrencyType CURRENCIES[] = {{}, CurrencyType::GEM, CurrencyType::COIN, CurrencyType::TICKET, CurrencyType::ENERGY};
    for (int i = TROPHY; i <= ENERGY; ++i) {
        WhenClicked(mCounters[i].btnDetail, [this, i] { ShowTooltip(i); });
        WhenClicked(mCounters[i].btnBuy, [this, i] {
            mListener ? mListener->OnBuyButtonClicked(CURRENCIES[i]) : ScreenServices::OpenShop(CURRENCIES[i]);
        });
    }
}

void MainHeaderLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseLayout::OnEventReceive(e, datas);
    EnergyTimerManager::ENERGY_TIMER_REFRESH_EVENT.On(e, datas, [this](int seconds) { RefreshEnergyTimer(seconds); });
    if (e == EnergyTimerManager::ENERGY_TIMER_COMPLETE_EVENT) {
        if (!mAutoUpdate)
            Write(ENERGY, AppPlayer::Instance()->GetMyUser().energyCount - UnseenGain::GetAll().deltaEnergy);
        RefreshEnergyTimer(EnergyTimerManager::Instance()->GetRemainingSeconds());
    } else if (e == EnergyEvents::RANDOM_BUTTON_CLICKED_EVENT) {
        SpendEnergy(GetParams().v1_random_energy_cost);
    }
    if (!mAutoUpdate)
        return;
    if (e == AppEvents::ON_WEB_SOCKET_CONNECTED_EVENT)
        mMayHaveChanged = true;         // energy may have been counted down for a match that was never asked for
    AppEvents::USER_DATA_CHANGED_EVENT.On(e, datas, [this](const UserDataChanged& change) {
        mMayHaveChanged = true;         // compared in the next frame: another listener may hide a gain first
        if (change.setValuesInstantly)
            FollowPlayer(true);
    });
    if (e == HeaderAnimPanel::HEADER_ANIM_FINISHED_EVENT && IsBehind())
        FollowPlayer(true);     // HeaderAnimPanel has counted the gain on its own header, over this one
    EnergyEvents::START_BUTTON_CLICKED_EVENT.On(e, datas, [this](GameMode mode) {
        if (mode == GameMode::CLASSIC)
            SpendEnergy(GetParams().energy_match_cost);
    });
}

// Every page has a header. Those that nobody sees take new balances without counting and without a sound.
bool MainHeaderLayout::IsOnScreen() const
{
    for (const QQuickItem* item = this; item; item = item->parentItem()) {
        if (item->opacity() == 0)
            return false;
    }
    return isVisible();
}

// Looks at the unseen gains, as no event tells that one was played, but not at the balances: energy that SpendEnergy has counted
// down would come back before the server's answer.
bool MainHeaderLayout::IsBehind() const
{
    return mAutoUpdate && (mMayHaveChanged || mUnseen != BalancesOf(UnseenGain::GetAll()));
}

// Shows the player's balances, without the gains that are still to be played.
void MainHeaderLayout::FollowPlayer(bool isInstant)
{
    const Balances now = BalancesOf(AppPlayer::Instance()->GetMyUser());
    mMayHaveChanged = false;
    mUnseen = BalancesOf(UnseenGain::GetAll());
    for (int i = TROPHY; i <= ENERGY; ++i) {
        const int value = qMax(0, now[i] - mUnseen[i]);
        if (isInstant) {
            Write(i, value);
        } else if (value != mShown[i]) {
            if (i != ENERGY)
                PlayClaimSound(i);
            Count(i, value);
        }
    }
    RefreshEnergyTimer(EnergyTimerManager::Instance()->GetRemainingSeconds());
}

// Counts the cost down before the server confirms it. The next change of the player's record agrees, or puts it right.
void MainHeaderLayout::SpendEnergy(int cost)
{
    Count(ENERGY, mShown[ENERGY] - cost);
}

// ---- Tooltips

void MainHeaderLayout::ShowTooltip(int balance)
{
    if (mTooltip && mTooltipBalance == balance)
        return;
    const QString names[] = {GetString(Strings::VORBEX_TROPHY, QString()), GetString(Strings::VORBEX_GEM_SINGLE), GetString(Strings::VORBEX_COIN_SINGLE),
                             GetString(Strings::TICKET), GetString(Strings::ENERGY)};
    const int amount = BalancesOf(AppPlayer::Instance()->GetMyUser())[balance];
    const QString text = balance == ENERGY ? QString("%1/%2").arg(amount).arg(GetParams().energy_capacity) : RewardLook::GetAmountText(amount);
    mTooltipBalance = balance;
    View(mTooltip).Destroy();       // Hide() would do nothing while the tooltip is still opening
    mTooltip = TooltipPopup::Create(View(this).Parent());
    mTooltip->SetData(mCounters[balance].btnDetail, names[balance] + ' ' + text);
}

void MainHeaderLayout::OnUpdate()
{
    BaseLayout::OnUpdate();
    if (IsBehind())
        FollowPlayer(!IsOnScreen());
    if (mTooltip && Input::WentPointerDown() && !View(mTooltip).Find("rtToolTip").Contains(Input::PointerPosition()))
        mTooltip->Hide();
}

// ---- Gains

void MainHeaderLayout::UpdateDeltasWithAnim(const DeltaCurrencyData& dcd, std::function<void()> onComplete)
{
    const Balances deltas = BalancesOf(dcd);
    const auto flying = std::make_shared<int>(int(std::count_if(deltas.begin(), deltas.end(), [](int delta) { return delta > 0; })));
    if (*flying == 0) {
        onComplete();
        return;
    }
    rtAnimPanel.SetActive(true);
    rtAnimPanel.SetWorldPosition({0, 0});
    const auto onLanded = [this, flying, onComplete = std::move(onComplete)] {
        if (--*flying > 0)
            return;
        rtAnimPanel.SetActive(false);
        onComplete();
    };
    double delay = 0;
    for (int i = TROPHY; i <= ENERGY; ++i) {
        if (deltas[i] <= 0)
            continue;
        const int icons = qBound(5, int(std::ceil(deltas[i] / (i == TROPHY ? 5.0 : 10.0))), 15);
        FlyingIcons::Fly(rtAnimPanel, mCounters[i].image, icons, delay, [this, i, delta = deltas[i]] {
            if (i <= COIN)
                PlayClaimSound(i);
            Count(i, mShown[i] + delta);
        }, onLanded);
        delay += 0.3;
    }
}

void MainHeaderLayout::StopAnim()
{
    FlyingIcons::Stop(rtAnimPanel);
    rtAnimPanel.SetActive(false);
}

QML_CLASS(MainHeaderLayout)
#include "moc_MainHeaderLayout.cpp"
