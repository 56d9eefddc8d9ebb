#include "match/PlayerStripLayout.h"
#include "app/AppContent.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "match/QuestionPanelPlayerLayout.h"
#include "match/QuestionPanelTimerPlayerLayout.h"

namespace {
constexpr double REFERENCE_WIDTH = 1080, CARD_WIDTH = 170, MARGIN = 50;
constexpr int CARDS_IN_VIEW = 5;
}

void PlayerStripLayout::OnAwake()
{
    BaseLayout::OnAwake();
    // The width changes with the window, or when a phone unfolds.
    connect(mPlayersScrollView.Item(), &QQuickItem::widthChanged, this, [this] {
        if (mMatchData)
            LayOut();
    });
}

// ---- The cards

void PlayerStripLayout::SetData(const std::shared_ptr<MatchData>& matchData)
{
    mMatchData = matchData;
    mFilledCards = 0;
    FillCards();
}

void PlayerStripLayout::FillCards()
{
    while (mFilledCards < mQuestionPanelPlayerLayouts.size())
        FillNextCard();
}

void PlayerStripLayout::FillNextCard()
{
    const int i = mFilledCards++;
    const Player* player = mMatchData && i < int(mMatchData->players.size()) ? &mMatchData->players[size_t(i)] : nullptr;
    for (const View& view : {View(mQuestionPanelPlayerLayouts[i]), mPlayerCardBgs[i], View(mRankTexts[i])})
        view.SetActive(player);
    mQuestionPanelPlayerLayouts[i]->SetData(player, player ? PlayerCardLayout::GetSeatColor(mMatchData->players, size_t(i)) : QColor());
}

QuestionPanelPlayerLayout* PlayerStripLayout::GetPlayerLayout(const QString& uid)
{
    FillCards();
    return PlayerCardLayout::Find(mQuestionPanelPlayerLayouts, uid);
}

// After PrepareForNewGame one card is filled in each frame, as all at once would hold it up; GetPlayerLayout fills the rest.
void PlayerStripLayout::OnUpdate()
{
    BaseLayout::OnUpdate();
    if (mFilledCards < mQuestionPanelPlayerLayouts.size())
        FillNextCard();
}

void PlayerStripLayout::PrepareForNewGame(const std::shared_ptr<MatchData>& matchData)
{
    SetData(nullptr);
    mMatchData = matchData;
    mFilledCards = 0;
    LayOut();
    mPlayersScrollView.SetHorizontalNormalizedPosition(0);
}

void PlayerStripLayout::PrepareForNextQuestion()
{
    for (const auto& card : mQuestionPanelPlayerLayouts)
        card->ResetUI();
    for (const auto& token : mQuestionPanelTimerPlayerLayouts)
        token->ResetData();
    SortPlayerLayouts(0);           // a reveal that was cut short hasn't sorted the cards
}

void PlayerStripLayout::LayOut()
{
    const double width = mPlayersScrollView.GetWidth(), margin = MARGIN * qMax(1.0, std::pow(width / REFERENCE_WIDTH, 2));
    const double gap = (width - CARDS_IN_VIEW * CARD_WIDTH - 2 * margin) / (CARDS_IN_VIEW - 1);
    const auto playerCount = double(mMatchData->players.size());
    mPlayersScrollView.SetContentWidth(2 * margin + CARD_WIDTH * playerCount + gap * (playerCount - 1));
    mPlayerLayoutXPositions.clear();
    for (int i = 0; i < mPlayerCardBgs.size(); ++i) {
        mPlayerLayoutXPositions.append(margin + (CARD_WIDTH + gap) * i + CARD_WIDTH / 2);
        mPlayerCardBgs[i].SetLocalPositionX(mPlayerLayoutXPositions[i]);
        mRankTexts[i].SetLocalPositionX(mPlayerLayoutXPositions[i]);
    }
    SortPlayerLayouts(0);
}

void PlayerStripLayout::SortPlayerLayouts(double time)
{
    const auto sorted = PlayerCardLayout::Rank(mQuestionPanelPlayerLayouts);
    for (const int slide : std::exchange(mSlides, {}))
        Tween::Cancel(slide);
    for (int place = 0; place < sorted.size(); ++place) {
        mSlides.append(Tween::MoveX(sorted[place], mPlayerLayoutXPositions[place], time).Ease(QEasingCurve::OutQuad));
        mRankTexts[place].SetColor(sorted[place]->IsMyPlayer() ? Constants::BASE_YELLOW_COLOR : Constants::BASE_DARK_BLUE_COLOR);
        if (sorted[place]->IsMyPlayer())
            ShowPlace(place, time);
    }
}

// Scrolls to the player's own card, no further than needed, and not while a finger drags the strip.
void PlayerStripLayout::ShowPlace(int place, double time)
{
    if (mPlayersScrollView.IsDragged())
        return;
    const double offset = mPlayersScrollView.Offset().x(), reach = mPlayerLayoutXPositions[0];      // from the middle of the first card to the edge
    const double last = mPlayerLayoutXPositions[place] + reach - mPlayersScrollView.GetWidth(), first = mPlayerLayoutXPositions[place] - reach;
    const double newOffset = qBound(last, offset, first);
    if (newOffset == offset)
        return;
    mPlayersScrollView.Stop();
    mSlides.append(Tween::Value(this, offset, newOffset, time).Ease(QEasingCurve::OutQuad).OnUpdate([this](double now) {
        if (!mPlayersScrollView.IsDragged())
            mPlayersScrollView.SetOffset({now, 0});
    }));
}

// ---- The avatars that fly

void PlayerStripLayout::AddAnsweredPlayerAvatarToTimer(const QString& playerUid, QPointF timerPosition)
{
    const QuestionPanelPlayerLayout* card = GetPlayerLayout(playerUid);
    const auto* token = Extension::Find(mQuestionPanelTimerPlayerLayouts, [](const auto& each) { return !each->GetPlayerLayout(); });
    if (card && token)
        (*token)->FlyTo(card, timerPosition);
}

void PlayerStripLayout::MoveTimerPlayerLayoutBack(const QString& playerUid, const QList<UsedBoosterData>& usedBoosters)
{
    const QuestionPanelPlayerLayout* card = GetPlayerLayout(playerUid);
    const UsedBoosterData* helped = Extension::Find(usedBoosters, [&playerUid](const UsedBoosterData& used) {
        return used.actedPlayerUid == playerUid && (used.boosterType == BoosterType::JOKER || used.boosterType == BoosterType::DOUBLE_POINT);
    });
    for (const auto& token : mQuestionPanelTimerPlayerLayouts) {
        if (card && token->GetPlayerLayout() == card)
            token->FlyBack(helped ? AppContent::GetBoosterSprite(helped->boosterType.GetId()) : Sprite());
    }
}

QML_CLASS(PlayerStripLayout)
#include "moc_PlayerStripLayout.cpp"
