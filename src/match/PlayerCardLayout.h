#pragma once
#include "core/BaseLayout.h"
#include "core/Extension.h"
#include "engine/Tween.h"
#include "protocol/Player.h"

class AvatarView;

// A player's card in a match, as the question screen and the booster phase each show it in their own way: name, points, messages
// and thrown boosters.
class PlayerCardLayout : public BaseLayout
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool isMine READ IsMyPlayer NOTIFY playerChanged)

public:
    void SetData(const Player* player, const QColor& circleColor);       // a player of the running match; null: the card is unused
    void SetTotalScore(int score);

    // ---- Messages. Each kind stays for three seconds, beside the others.
    void ShowEmoji(const Sprite& emojiSprite);
    void ShowSticker(const Sprite& stickerSprite, double scale);
    void ShowMessageBubble(const QString& message);

    // ---- Boosters that this player was hit by, or has thrown
    void AddBooster(const Sprite& boosterSprite, bool isPositiveBooster);
    void ResetBoosterUI();
    void ChangeDevilUI(bool isActive) { mDevilSkinContainer.SetActive(isActive); }

    const Player* GetPlayer() const { return mPlayer; }
    bool IsMyPlayer() const;
    int GetScore() const;
    QColor GetCircleColor() const { return mCircleColor; }
    const View& GetAvatar() const { return avatar; }

    // The colour of players[index]. Yellow is always the player at this device; the rivals take the other colours in their order.
    static QColor GetSeatColor(const std::vector<Player>& players, size_t index);

    // Find gives a player's card, or null; Rank gives all cards, the highest score first.
    template <class Card>
    static Card* Find(const QList<Widget<Card>>& cards, const QString& uid);
    template <class Card>
    static QList<Widget<Card>> Rank(QList<Widget<Card>> cards);

signals:
    void playerChanged();

protected:
    struct Bubble
    {
        View view;
        TweenId hiding = 0;
    };
    void ShowBubble(Bubble& bubble, QPointF from, QPointF to);

private:
    Bubble mEmojiBubble{{this, "mEmojiBubble"}};
    Bubble mStickerBubble{{this, "mStickerBubble"}};
    Bubble mTextMessageBubble{{this, "mTextMessageBubble"}};
    Image imgEmoji{this, "imgEmoji"};
    Image imgSticker{this, "imgSticker"};
    Label txtMessageBubble{this, "txtMessageBubble"};
    Label txtScore{this, "txtScore"};
    Label txtNickname{this, "txtNickname"};
    View txtYou{this, "txtYou"};
    Widget<AvatarView> avatar{this, "avatar"};
    View mDevilSkinContainer{this, "mDevilSkinContainer"};
    ViewList<Image> imgPositiveBoosters{this, "imgPositiveBooster"};       // two places for boosters that help him, two for those that harm him
    ViewList<Image> imgNegativeBoosters{this, "imgNegativeBooster"};

    const Player* mPlayer = nullptr;
    QString mUid;
    QColor mCircleColor;
};

template <class Card>
Card* PlayerCardLayout::Find(const QList<Widget<Card>>& cards, const QString& uid)
{
    const auto* card = Extension::Find(cards, [&uid](const auto& one) { return one->GetPlayer() && one->GetPlayer()->uid == uid; });
    return card ? card->operator->() : nullptr;
}

template <class Card>
QList<Widget<Card>> PlayerCardLayout::Rank(QList<Widget<Card>> cards)
{
    std::stable_sort(cards.begin(), cards.end(), [](const auto& a, const auto& b) { return a->GetScore() > b->GetScore(); });
    return cards;
}
