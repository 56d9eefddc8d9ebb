#include "engagement/QodRewardCardLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/Reward.h"

namespace {
constexpr double STEP = 0.15, FLIGHT = 0.3;
}

void QodRewardCardLayout::SetListeners()
{
    RewardCardLayout::SetListeners();
    btnSelect.SetInteractable(false);
    btnSelect.OnClick([this] {
        SetSelected(true);
        handler->OnRewardCardSelected(this);
    });
}

void QodRewardCardLayout::SetData(const Reward& reward, int index)
{
    mIndex = index;
    ShowReward(reward);
}

void QodRewardCardLayout::SetSelectable(bool isSelectable)
{
    Tween::Cancel(selectableAnimTweenId);
    imgSelectable.SetAlpha(0);
    btnSelect.SetInteractable(isSelectable);
    if (isSelectable)
        selectableAnimTweenId = Tween::Alpha(imgSelectable, 1, 0.5).PingPong();
}

void QodRewardCardLayout::SetCollected(bool isCollected)
{
    checkMarkContainer.SetActive(isCollected);
    if (isCollected)
        SetSelectable(false);
}

QodRewardCardLayout::Cards QodRewardCardLayout::Deal(const Cards& places, const QList<Reward>& rewards, IQodRewardCardHandler* handler)
{
    const Cards cards = places.first(qMin(places.size(), rewards.size()));
    for (qsizetype i = 0; i < places.size(); ++i)
        places[i].Parent().SetActive(i < cards.size());
    for (int i = 0; i < cards.size(); ++i) {
        cards[i]->SetData(rewards[i], i);
        cards[i]->handler = handler;
        cards[i]->SetVisibleImmediately(true);
        cards[i]->SetSelected(false);
        cards[i]->SetCollected(false);
        cards[i]->SetSelectable(false);
    }
    return cards;
}

void QodRewardCardLayout::Shuffle(const Cards& cards, const View& meetingPoint)
{
    const int total = int(cards.size());
    for (int i = 0; i < total; ++i) {
        cards[i]->SetVisible(false, i * STEP);
        Tween::Delay(cards[i].Item(), total * STEP + 0.2, [card = cards[i], meetingPoint, i, total] { card->ShuffleAnim(meetingPoint.WorldPosition(), i, total); });
    }
}

void QodRewardCardLayout::ShuffleAnim(QPointF worldPosition, int i, int total)
{
    const QPointF place = View(this).LocalPosition();
    Tween::MoveWorld(View(this), worldPosition, FLIGHT).After(i * STEP).Ease(QEasingCurve::OutBack).OnStart([] { PlaySound(Audio::PANEL_OPEN); })
        .OnComplete([this, place, total] {
            Tween::Move(View(this), place, FLIGHT).After(total * STEP).Ease(QEasingCurve::OutBack).OnStart([] { PlaySound(Audio::PANEL_OPEN); })
                .OnComplete([this] { SetSelectable(handler); });
        });
}

void QodRewardCardLayout::SetPick(const Cards& cards, QodRewardCardLayout* tapped, const QList<Reward>& rewards, int drawn)
{
    const int instead = tapped->GetIndex();
    for (const Widget<QodRewardCardLayout>& card : cards) {
        card->handler = nullptr;        // without a handler, cards that still return from the shuffle don't become selectable
        card->SetSelectable(false);
        if (card->GetIndex() == drawn && card.IsActive())
            card->SetData(rewards.value(instead), instead);
    }
    tapped->SetData(rewards.value(drawn), drawn);
    tapped->SetVisible(true);
    PlaySound(Audio::CORRECT_ANSWER);
}

void QodRewardCardLayout::Collect(const Cards& cards, const QodRewardCardLayout* picked)
{
    for (const Widget<QodRewardCardLayout>& card : cards) {
        if (card.Item() == picked)
            card->SetCollected(true);
        else
            card->SetVisible(true);
    }
}

QML_CLASS(QodRewardCardLayout)
#include "moc_QodRewardCardLayout.cpp"
