#pragma once
#include "core/BaseLayout.h"

class AvatarView;
class QuestionPanelPlayerLayout;

// The small avatar that flies from a player's card to the countdown after an answer, and home again.
class QuestionPanelTimerPlayerLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void FlyTo(const QuestionPanelPlayerLayout* playerLayout, QPointF timerPosition);
    void FlyBack(const Sprite& boosterSprite);              // with the icon of the booster that helped this player, if any
    void ResetData();
    const QuestionPanelPlayerLayout* GetPlayerLayout() const { return mPlayerLayout; }      // null: the avatar is free for another player

private:
    Widget<AvatarView> avatar{this, "avatar"};
    Image imgPositiveBooster1{this, "imgPositiveBooster1"};
    const QuestionPanelPlayerLayout* mPlayerLayout = nullptr;
};
