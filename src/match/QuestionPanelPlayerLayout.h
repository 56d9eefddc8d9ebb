#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct CustomizationData;
struct Player;

// A player's card on the question screen: who it is, how many points he has, whether he was right, what he says and throws.
class QuestionPanelPlayerLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isMine READ IsMyPlayer NOTIFY playerChanged)

public:
    void SetData(const Player* player, const QColor& circleColor = {});     // one of the running match, or nobody
    void SetTotalScore(int score);
    void SetPlusScore(int value, QPointF from);                   // it comes flying from the countdown
    void SetCorrectAnswer(double time);
    void SetWrongAnswer(double time);
    void ResetUI();                                                         // for the next question

    // ---- What he says. Each kind stays for three seconds, beside the others.
    void ShowEmoji(const Sprite& emojiSprite);
    void ShowSticker(const Sprite& stickerSprite, double scale);
    void ShowMessageBubble(const QString& message);
    void ShowInstantBooster(const Sprite& boosterSprite, double scale);

    // ---- What was thrown at him, and by him
    void AddBooster(const Sprite& boosterSprite, bool isPositiveBooster);
    void ResetBoosterUI();
    void ChangeDevilUI(bool isActive) { mDevilSkinContainer.SetActive(isActive); }
    void StartJokerBoosterAnimation(const CustomizationData& customization);    // of the player in whose points he shares

    const Player* GetPlayer() const { return mPlayer; }
    bool IsMyPlayer() const;
    int GetScore() const;
    QColor GetCircleColor() const { return mCircleColor; }
    const View& GetAvatar() const { return avatar; }

signals:
    void playerChanged();

protected:
    void OnAwake() override;

private:
    struct Bubble
    {
        View view;
        int hiding = 0;
    };
    void ShowBubble(Bubble& bubble, QPointF from, QPointF to);

    View mCorrectAnswerBadge{this, "mCorrectAnswerBadge"};
    View mWrongAnswerBadge{this, "mWrongAnswerBadge"};
    Bubble mEmojiBubble{{this, "mEmojiBubble"}};
    Bubble mStickerBubble{{this, "mStickerBubble"}};
    Bubble mTextMessageBubble{{this, "mTextMessageBubble"}};
    Bubble mInstantBoosterBubble{{this, "mInstantBoosterBubble"}};
    Image imgEmoji{this, "imgEmoji"};
    Image imgSticker{this, "imgSticker"};
    Image imgInstantBubble{this, "imgInstantBubble"};
    Label txtMessageBubble{this, "txtMessageBubble"};
    Label txtScore{this, "txtScore"};
    Label txtNickname{this, "txtNickname"};
    View txtYou{this, "txtYou"};
    Label txtPlusScoreAnimation{this, "txtPlusScoreAnimation"};
    Widget<AvatarView> avatar{this, "avatar"};
    View mDevilSkinContainer{this, "mDevilSkinContainer"};
    ViewList<Image> imgPositiveBoosters{this, "imgPositiveBooster"};       // two each
    ViewList<Image> imgNegativeBoosters{this, "imgNegativeBooster"};
    View mJokerBoosterAnimationContainer{this, "mJokerBoosterAnimationContainer"};
    Widget<AvatarView> imgJokerBoosterProfile{this, "imgJokerBoosterProfile"};

    const Player* mPlayer = nullptr;
    QString mUid;
    QColor mCircleColor;
    QPointF mScoreTextFirstPos;
};
