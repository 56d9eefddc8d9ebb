#include "profile/MatchHistoryItemLayout.h"
#include "app/AnalyticsManager.h"
#include "app/AppPlayer.h"
#include "core/Constants.h"
#include "core/DateUtils.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "profile/ClassicMatchHistoryProfileItemLayout.h"
#include "versus/MatchUp.h"

namespace {
constexpr QColor CLOCK_ICON_COLORS[] = {Constants::BASE_GREEN_COLOR, Constants::BASE_RED_COLOR, Constants::BASE_TURQUOISE_COLOR};
}

void MatchHistoryItemLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnItem.OnClick([this] { MatchUp::OpenFromList(mDuel.match_id); });
    WhenClicked(btnRematch, [this] {
        AnalyticsManager::Instance()->LogEvent("match_history_zindle_rematch_button_click");
        mListener->OnRematchClicked(mDuel.opponent->uid);
    });
}

void MatchHistoryItemLayout::Prepare(GameMode gameMode, qint64 createdAt)
{
    for (int i = 0; i < mModeLayouts.size(); ++i)
        mModeLayouts[i].SetActive(i == int(gameMode));
    btnItem.SetInteractable(gameMode == GameMode::ZINDLE);
    txtMatchTime.SetText(DateUtils::GetPastTimeString(createdAt));
}

void MatchHistoryItemLayout::ShowOutcome(Outcome outcome)
{
    mWinBg.SetActive(outcome == WON);
    mLoseBg.SetActive(outcome == LOST);
    imgClockIcon.SetColor(CLOCK_ICON_COLORS[outcome]);
}

void MatchHistoryItemLayout::SetData(const MatchHistory& match)
{
    Prepare(GameMode::CLASSIC, match.created_at);
    const ScrollView players(mModeLayouts[int(GameMode::CLASSIC)]);
    players.Stop();
    players.SetOffset({});
    QList<GameOverData> results = match.game_over_data;
    std::stable_sort(results.begin(), results.end(), [](const GameOverData& a, const GameOverData& b) { return a.score > b.score; });
    while (mProfileItemLayouts.size() < results.size())
        mProfileItemLayouts.append(ClassicMatchHistoryProfileItemLayout::Create(mContentRectTransform));

    const qsizetype middle = results.size() / 2;
    Outcome outcome = NEITHER;
    for (qsizetype i = 0; i < mProfileItemLayouts.size(); ++i) {
        const QString uid = i < results.size() ? results[i].uid : QString();
        const Friend* player = Extension::Find(match.profiles, &Friend::uid, uid);
        const bool isKnown = i < results.size() && player;
        View(mProfileItemLayouts[i]).SetActive(isKnown);
        if (!isKnown)
            continue;
        mProfileItemLayouts[i]->SetData(*player, results[i], match, i == 0);
        if (player->IsMyPlayer())
            outcome = i < middle ? WON : i > middle ? LOST : NEITHER;
    }
    ShowOutcome(outcome);
}

void MatchHistoryItemLayout::SetData(const VersusListItemData& match)
{
    mDuel = match;
    Prepare(GameMode::ZINDLE, match.created_time);
    const bool isWon = int(match.winner_side) == match.GetMyPlayerSide();          // whatever the scores: somebody may have given up
    ShowOutcome(isWon ? WON : match.winner_side == VersusPlayerSide::NONE ? NEITHER : LOST);
    const auto &mine = mZindleProfileItemLayouts[isWon ? 0 : 1], &other = mZindleProfileItemLayouts[isWon ? 1 : 0];
    mine->SetData(AppPlayer::Instance()->GetMyUser().GetFriendData(), match.my_score);
    other.SetActive(match.opponent.has_value());
    if (match.opponent)
        other->SetData(*match.opponent, match.opponent_score);
    btnRematch.SetActive(match.opponent && !match.is_request_sent);
    goRequestSentLabel.SetActive(match.opponent && match.is_request_sent);
}

QML_CLASS(MatchHistoryItemLayout)
#include "moc_MatchHistoryItemLayout.cpp"
