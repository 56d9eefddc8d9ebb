#include "versus/matchup/VersusGameEndPanel.h"
#include "app/AppEvents.h"
#include "app/AppFriends.h"
#include "app/AppVersus.h"
#include "app/UnseenGain.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "mainscene/PageViewLayout.h"
#include "protocol/User.h"
#include "ui/TooltipPopup.h"
#include "versus/MatchUp.h"
#include "versus/chat/ChatPanel.h"
#include "versus/matchup/VersusGameEndPlayerLayoutNew.h"

namespace {
constexpr double GAINS_AFTER = 1;

QString ColorizeDelta(int delta)
{
    if (delta == 0)
        return " 0";
    return Extension::Colorize((delta > 0 ? "+" : "") + QString::number(delta), delta > 0 ? QString("bbff6a") : QString("E94573"));
}
}

void VersusGameEndPanel::Open(bool isNeedShowRewardsAnim)
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (sInstance || !match || !match->IsMatchFinished())
        return;
    VersusGameEndPanel* panel = Create()->SetCancelable(false);
    panel->SetData(match->GetSummaryData(), isNeedShowRewardsAnim, match->end_type);
    panel->Show();
}

void VersusGameEndPanel::OnAwake()
{
    Panel::OnAwake();
    sInstance = this;
    SetRematchSent(false);
    btnGoToActiveMatch.SetActive(false);
}

void VersusGameEndPanel::Hide(bool willItBeDestroyed)
{
    if (sInstance == this)
        sInstance = nullptr;
    Panel::Hide(willItBeDestroyed);
}

void VersusGameEndPanel::SetListeners()
{
    Panel::SetListeners();
    WhenClicked(btnMainPage, [this] { GoHome(); });
    WhenClicked(btnRematch, [this] { SetRematchSent(AppFriends::Instance()->Challenge(mVersusGameEndSummary.GetOppUid())); });
    WhenClicked(btnGoToActiveMatch, [this] { MatchUp::Open(mRematchId); });
    WhenClicked(btnChat, ChatPanel::Open);
    WhenClicked(btnInfo, [this] { ShowInfo(); });
}

void VersusGameEndPanel::OnStart()
{
    Panel::OnStart();
    mMainHeaderLayout->ShowMine();
}

// ---- The result

void VersusGameEndPanel::SetData(const VersusGameEndSummary& versusGameEndSummary, bool showDeltaCurrencyAnimation, VersusGameEndType versusGameEndType)
{
    mVersusGameEndSummary = versusGameEndSummary;
    mEndType = versusGameEndType;
    if (showDeltaCurrencyAnimation) {
        btnMainPage.SetActive(false);
        btnRematch.SetActive(false);
        mUnseenGain = std::make_shared<UnseenGain>(DeltaCurrencyData{.deltaTrophy = mVersusGameEndSummary.GetMyDeltaTrophy(), .deltaCoin = mVersusGameEndSummary.GetMyDeltaCoin()});
        Tween::Delay(this, GAINS_AFTER, [this] { ShowDeltaCurrencyAnim(); });
    }
    RefreshLayout(showDeltaCurrencyAnimation);
}

void VersusGameEndPanel::RefreshLayout(bool showDeltaCurrencyAnimation)
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (!match)
        return;
    const std::optional<Player> winner = match->GetWinnerPlayer();
    const bool isDraw = !winner, isWon = winner && winner->IsMyPlayer();
    mVersusGameEndPlayersLayout[0]->SetData(match->GetMyPlayer(), isWon, mEndType);
    mVersusGameEndPlayersLayout[1].SetActive(match->opponent.has_value());
    if (match->opponent)
        mVersusGameEndPlayersLayout[1]->SetData(*match->opponent, !isWon && !isDraw, mEndType);
    goWinResultTextContainer.SetActive(isWon);
    goLoseResultTextContainer.SetActive(!isWon && !isDraw);
    goDrawResultTextContainer.SetActive(isDraw);

    const int trophies = mVersusGameEndSummary.GetMyDeltaTrophy(), coins = mVersusGameEndSummary.GetMyDeltaCoin();
    txtTrophyReward.SetColoredText(ColorizeDelta(trophies));
    txtCoinReward.SetColoredText(ColorizeDelta(coins));
    const bool isFriendly = isWon && trophies == 0 && coins == 0;
    btnInfo.SetActive(isFriendly);
    if (isFriendly && showDeltaCurrencyAnimation)
        ShowInfo();
}

void VersusGameEndPanel::ShowDeltaCurrencyAnim()
{
    SendEvent(AppEvents::ANIMATE_HEADER_WITH_ANIM_EVENT, {.deltaTrophy = mVersusGameEndSummary.GetMyDeltaTrophy(), .deltaCoin = mVersusGameEndSummary.GetMyDeltaCoin()});
    mUnseenGain.reset();
    btnMainPage.SetActive(true);
    btnRematch.SetActive(!goRematchSent.IsActive() && mRematchId == 0);
    btnGoToActiveMatch.SetActive(mRematchId != 0);
}

void VersusGameEndPanel::ShowInfo()
{
    if (mTooltip)
        return;
    mTooltip = TooltipPopup::Create(View(this));
    mTooltip->SetData(btnInfo, GetString(Strings::VERSUS_GAME_END_PANEL_FRIENDLY_GAME_INFO));
}

// ---- What comes next

void VersusGameEndPanel::GoHome()
{
    btnMainPage.SetActive(false);
    btnRematch.SetActive(false);
    btnGoToActiveMatch.SetActive(false);
    PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = MainPageMenuType::VERSUS;
    StartScene(Scenes::MAIN, true);
}

void VersusGameEndPanel::SetRematchSent(bool isSent)
{
    btnRematch.SetActive(!isSent);
    goRematchSent.SetActive(isSent);
}

// The rival may answer while the player still looks at the result.
void VersusGameEndPanel::OnEventReceive(int e, const QVariantList& datas)
{
    Panel::OnEventReceive(e, datas);
    if (e == AppEvents::CHALLENGES_ENDED_EVENT && goRematchSent.IsActive())
        SetRematchSent(false);
    AppEvents::VERSUS_MATCH_STARTED_EVENT.On(e, datas, [this](const VersusListItemData& match) {
        if (!match.opponent || match.opponent->uid != mVersusGameEndSummary.GetOppUid())
            return;
        mRematchId = match.match_id;
        btnRematch.SetActive(false);
        goRematchSent.SetActive(false);
        btnGoToActiveMatch.SetActive(!mUnseenGain);
    });
}

QML_CLASS(VersusGameEndPanel)
#include "moc_VersusGameEndPanel.cpp"
