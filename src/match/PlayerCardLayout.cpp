#include "match/PlayerCardLayout.h"
#include "core/Extension.h"
#include "engine/Palette.h"
#include "engine/QmlClass.h"
#include "ui/AvatarView.h"

namespace {
constexpr double BUBBLE_TIME = 3;
constexpr int MY_SEAT = 1;
}

// ---- The player

QColor PlayerCardLayout::GetSeatColor(const std::vector<Player>& players, size_t index)
{
    if (players[index].IsMyPlayer())
        return Palette::SEATS[MY_SEAT];
    const auto seat = int(std::count_if(players.begin(), players.begin() + ptrdiff_t(index), [](const Player& player) { return !player.IsMyPlayer(); }));
    return Palette::SEATS[seat < MY_SEAT ? seat : seat + 1];
}

void PlayerCardLayout::SetData(const Player* player, const QColor& circleColor)
{
    mPlayer = player;
    const QString uid = player ? player->uid : QString();
    const bool isNew = std::exchange(mUid, uid) != uid;
    if (!player)
        return;
    if (isNew) {        // a player's look doesn't change during a match
        mCircleColor = circleColor;
        avatar->SetRing(circleColor);
        avatar->SetData(*player);
        emit playerChanged();
    }
    txtYou.SetActive(player->IsMyPlayer());
    txtNickname.SetActive(!player->IsMyPlayer());
    txtNickname.SetText(Extension::ToVXUpper(player->nickname));
    SetTotalScore(player->score);
}

bool PlayerCardLayout::IsMyPlayer() const
{
    return mPlayer && mPlayer->IsMyPlayer();
}

int PlayerCardLayout::GetScore() const
{
    return mPlayer ? mPlayer->score : 0;
}

void PlayerCardLayout::SetTotalScore(int score)
{
    txtScore.SetText(QString::number(score));
}

// ---- Messages

void PlayerCardLayout::ShowBubble(Bubble& bubble, QPointF from, QPointF to)
{
    Tween::Cancel(bubble.hiding);
    Tween::CancelAll(bubble.view.Item());
    bubble.view.SetLocalScale(from);
    Tween::ScaleX(bubble.view, to.x(), 0.3).Ease(QEasingCurve::OutBack);
    Tween::ScaleY(bubble.view, to.y(), 0.3).Ease(QEasingCurve::OutBack);
    bubble.hiding = Tween::Delay(this, 0.3 + BUBBLE_TIME, [view = View(bubble.view.Item())] {
        Tween::ScaleX(view, 0, 0.3).Ease(QEasingCurve::OutQuint);
        Tween::ScaleY(view, 0, 0.3).Ease(QEasingCurve::OutQuint);
    });
}

void PlayerCardLayout::ShowEmoji(const Sprite& emojiSprite)
{
    imgEmoji.SetSprite(emojiSprite);
    ShowBubble(mEmojiBubble, {0, 0}, {View(this).WorldPosition().x() > 0 ? 1.0 : -1.0, 1});       // towards the middle of the screen
}

void PlayerCardLayout::ShowSticker(const Sprite& stickerSprite, double scale)
{
    imgSticker.SetSprite(stickerSprite);
    ShowBubble(mStickerBubble, mStickerBubble.view.LocalScale(), {scale, scale});
}

void PlayerCardLayout::ShowMessageBubble(const QString& message)
{
    txtMessageBubble.SetText(message);
    ShowBubble(mTextMessageBubble, {0, 0}, {1, 1});
}

// ---- Thrown boosters

void PlayerCardLayout::AddBooster(const Sprite& boosterSprite, bool isPositiveBooster)
{
    const ViewList<Image>& icons = isPositiveBooster ? imgPositiveBoosters : imgNegativeBoosters;
    const bool isFirst = icons[0].GetSprite().IsNull();
    if (!isFirst)
        Tween::MoveX(icons[0], -icons[1].LocalPosition().x(), 0.2).Ease(QEasingCurve::OutQuint);
    const Image& icon = icons[isFirst ? 0 : 1];
    icon.SetSprite(boosterSprite);
    icon.SetScale(0);
    Tween::Scale(icon, 1, 0.2).After(isFirst ? 0 : 0.1).Ease(QEasingCurve::OutBack);
}

void PlayerCardLayout::ResetBoosterUI()
{
    for (const ViewList<Image>& icons : {imgPositiveBoosters, imgNegativeBoosters}) {
        for (const Image& icon : icons) {
            Tween::CancelAll(icon.Item());
            icon.SetSprite({});
        }
        icons[0].SetLocalPositionX(0);
    }
}

QML_CLASS(PlayerCardLayout)
#include "moc_PlayerCardLayout.cpp"
