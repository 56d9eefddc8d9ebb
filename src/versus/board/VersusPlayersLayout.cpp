#include "versus/board/VersusPlayersLayout.h"
#include "app/AppConfig.h"
#include "app/AppEvents.h"
#include "app/AppVersus.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "social/PlayerProfile.h"
#include "ui/AvatarView.h"
#include "versus/board/BoosterUsingBubbleLayout.h"
#include "versus/board/QuestionItemsContainerLayout.h"
#include "versus/board/RoundResultItemLayout.h"

void VersusPlayersLayout::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnOppAvatar, [] {
        if (const auto match = AppVersus::Instance()->GetVersusMatchData(); match && match->opponent)
            PlayerProfile::Ask(match->opponent->uid);
    });
}

void VersusPlayersLayout::PrepareUi()
{
    BaseController::PrepareUi();
    if (const auto match = AppVersus::Instance()->GetVersusMatchData())
        mMatchId = match->id;           // RefreshLayout animates only a duel that comes later
    RefreshLayout();
}

void VersusPlayersLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT.On(e, datas, [this] { RefreshLayout(); });
    if (mIsInQuestionPanel)
        return;
    RoundResultItemLayout::ROUND_RESULT_ITEM_CLICKED_EVENT.On(e, datas, [this](int roundIndex) { ShowRound(roundIndex); });
    QuestionItemsContainerLayout::ROUNDS_SCROLLED_EVENT.On(e, datas, [this](int roundIndex) { ShowRound(roundIndex); });
}

void VersusPlayersLayout::RefreshLayout()
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (!match)
        return;
    const bool isOther = match->id != std::exchange(mMatchId, match->id);
    if (isOther || match->current_round != mLastRound)
        mShownRound = match->current_round - 1;
    mLastRound = match->current_round;

    const Player me = match->GetMyPlayer();
    avMyPlayer->SetData(me);
    txtMyUsername.SetText(me.nickname);
    goAvatarQuestion.SetActive(!match->opponent);
    avOppPlayer.SetActive(match->opponent.has_value());
    btnOppAvatar.SetInteractable(match->opponent.has_value());
    if (match->opponent)
        avOppPlayer->SetData(*match->opponent);
    txtOppUsername.SetText(match->opponent ? match->opponent->nickname : GetString(Strings::VERSUS_LIST_ACTIVE_MATCH_SEARCHING_OPPONENT));

    ShowRound(mShownRound);
    ShowWins(match->GetMyWinRoundCount(match->IsMatchFinished()), match->GetOppWinRoundCount(match->IsMatchFinished()));
    CheckOpponentOnAttack(*match);
    if (isOther && !mIsInQuestionPanel)
        Tween::Scale(rtThis, 0.9, 0.2).Ease(QEasingCurve::OutBack).OnComplete([this] { Tween::Scale(rtThis, 1, 0.2).Ease(QEasingCurve::OutBack); });
}

void VersusPlayersLayout::ShowRound(int roundIndex)
{
    mShownRound = roundIndex;
    txtRound.SetText(GetString(Strings::VERSUS_ROUND, QString::number(roundIndex + 1)));
    ShowScores();
}

void VersusPlayersLayout::ShowScores()
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (!match)
        return;
    const auto scoreOf = [this](const VersusBoardPlayer* player) { return player ? player->round_scores.value(mShownRound) : 0; };
    int opponentScore = scoreOf(match->GetOppBoardPlayer());
    // Who plays second sees the opponent's points grow question by question, as if both played at once.
    if (mShownRound == match->current_round - 1 && match->GetMyPlayerSide() == VersusPlayerSide::PLAYER_2)
        opponentScore = match->GetOppScoreUntilQuestionCount(match->GetMyCurrentQuestionCountByCurrentRound() - 1);
    txtMyScore.SetText(QString::number(scoreOf(match->GetMyBoardPlayer())));
    txtOppScore.SetText(QString::number(opponentScore));
}

void VersusPlayersLayout::ShowWins(int myWins, int opponentWins)
{
    txtMyGameScore.SetText(QString::number(myWins));
    txtOppGameScore.SetText(QString::number(opponentWins));
    const int needed = AppConfig::Instance()->GetParams().v1_round_count / 2 + 1;
    for (int i = 0; i < goOppWinIcons.size(); ++i) {
        mMyRoundResultItems[i].SetActive(i < needed);
        mOppRoundResultItems[i].SetActive(i < needed);
        goMyWinIcons[i].SetActive(i < myWins);
        goOppWinIcons[i].SetActive(i < opponentWins);
    }
}

void VersusPlayersLayout::CheckOpponentOnAttack(const VersusMatchData& match)
{
    if (match.vs_state == VersusRoundState::ATTACK && !match.IsMyTurn() && match.opponent && match.opponent->active)
        mLeftBoosterUsingBubbleLayout->Show();
    else
        mLeftBoosterUsingBubbleLayout->Hide();
}

QML_CLASS(VersusPlayersLayout)
#include "moc_VersusPlayersLayout.cpp"
