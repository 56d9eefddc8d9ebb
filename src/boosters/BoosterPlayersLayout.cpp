#include "boosters/BoosterPlayersLayout.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
const QColor BOOSTER_SELECTION_FADE_PANEL_COLOR(8, 54, 225);
constexpr int FADE_ALPHA = 128;
}

void BoosterPlayersLayout::OnAwake()
{
    BaseLayout::OnAwake();
    HideTargets();
    // The places move with the size of the window, or when a phone unfolds. The queued call comes after they have moved.
    for (const auto changed : {&QQuickItem::widthChanged, &QQuickItem::heightChanged}) {
        connect(this, changed, this, [this] {
            PlaceCards();
            if (mSlot)
                mSlot.SetWorldPosition(mSlotPlace.WorldPosition());
        }, Qt::QueuedConnection);
    }
}

void BoosterPlayersLayout::AddListener(IBoosterPanelProfileLayoutEvent* listener)
{
    for (const auto& card : mBoosterPanelPlayerLayouts)
        card->AddListener(listener);
}

// ---- The players

void BoosterPlayersLayout::SetData(const std::shared_ptr<MatchData>& matchData)
{
    mMatchData = matchData;
    mFilledCards = 0;
    FillCards();
}

void BoosterPlayersLayout::FillCards()
{
    while (mFilledCards < mBoosterPanelPlayerLayouts.size())
        FillNextCard();
}

void BoosterPlayersLayout::FillNextCard()
{
    const int i = mFilledCards++;
    const auto& card = mBoosterPanelPlayerLayouts[i];
    const Player* player = mMatchData && i < int(mMatchData->players.size()) ? &mMatchData->players[size_t(i)] : nullptr;
    card.SetActive(player);
    card->SetData(player, player ? PlayerCardLayout::GetSeatColor(mMatchData->players, size_t(i)) : QColor());
}

BoosterPanelPlayerLayout* BoosterPlayersLayout::GetPlayerLayout(const QString& uid)
{
    FillCards();
    return PlayerCardLayout::Find(mBoosterPanelPlayerLayouts, uid);
}

// After PrepareForNewGame one card is filled in each frame, as all at once would hold it up; GetPlayerLayout and PrepareForPhase
// fill the rest.
void BoosterPlayersLayout::OnUpdate()
{
    BaseLayout::OnUpdate();
    if (mFilledCards < mBoosterPanelPlayerLayouts.size())
        FillNextCard();
}

void BoosterPlayersLayout::PrepareForNewGame(const std::shared_ptr<MatchData>& matchData)
{
    SetData(nullptr);
    mMatchData = matchData;
    mFilledCards = 0;
    mPlayerCount = int(matchData->players.size());
    emit playersChanged();
}

void BoosterPlayersLayout::PrepareForPhase(const std::shared_ptr<MatchData>& matchData)
{
    SetData(matchData);
    PlaceCards();
    for (const auto& card : mBoosterPanelPlayerLayouts)
        card->ResetUI();
    for (const Player& player : matchData->players) {
        for (const EffectedBooster& effect : player.GetEffects())
            GetPlayerLayout(player.uid)->AddBooster(AppContent::GetBoosterSprite(effect.b_id), effect.GetBoosterType().IsPositive());
    }
}

void BoosterPlayersLayout::PlaceCards()
{
    const auto ranking = PlayerCardLayout::Rank(mBoosterPanelPlayerLayouts);
    for (qsizetype i = 0; i < ranking.size(); ++i)
        ranking[i].SetLocalPosition(mPlayerPlaces[i].LocalPosition());
}

// ---- Who can be hit

void BoosterPlayersLayout::ShowTargets(const View& slot, const std::function<bool(const Player&)>& isTarget)
{
    if (slot != mSlot) {
        HideTargets();
        mSlot = slot;
        mSlotPlace = slot.Parent();
        Tween::Value(mFade.Item(), 0, FADE_ALPHA, 0.2).Ease(QEasingCurve::OutQuint).OnUpdate([this](double alpha) {
            QColor color = BOOSTER_SELECTION_FADE_PANEL_COLOR;
            color.setAlpha(int(alpha));
            imgBoosterSelectionFadePanel.SetColor(color);
        });
    }
    mFade.SetActive(true);
    mFade.SetAsLastSibling();
    for (const auto& card : mBoosterPanelPlayerLayouts) {
        if (card->GetPlayer() && isTarget(*card->GetPlayer()))
            card.SetAsLastSibling();
    }
    mTargetInfo.SetActive(true);
    mTargetInfo.SetAsLastSibling();
    mSlot.SetParent(View(this));
    mSlot.SetAsLastSibling();
}

void BoosterPlayersLayout::HideTargets()
{
    mFade.SetActive(false);
    mTargetInfo.SetActive(false);
    if (!mSlot)
        return;
    mSlot.SetParent(mSlotPlace);
    mSlot.SetLocalPosition({0, 0});
    mSlot = {};
}

bool BoosterPlayersLayout::IsOnCard(QPointF worldPosition) const
{
    return std::any_of(mBoosterPanelPlayerLayouts.begin(), mBoosterPanelPlayerLayouts.end(), [=](const auto& card) { return card.IsActive() && card.Contains(worldPosition); });
}

QML_CLASS(BoosterPlayersLayout)
#include "moc_BoosterPlayersLayout.cpp"
