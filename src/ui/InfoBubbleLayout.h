#pragma once
#include "core/BaseLayout.h"

// A small speech bubble that explains the view at which it points, and may show a reward. Create closes the former bubble.
//
//     InfoBubbleLayout::Create(GetSafeArea())->SetPosition(btnChest)->SetClosingDelay(3)->SetMaxWidth(220)->SetText(text)->Show();
class InfoBubbleLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static InfoBubbleLayout* Create(const View& parent);

    InfoBubbleLayout* SetPosition(const View& target);
    InfoBubbleLayout* SetClosingDelay(double delay);
    InfoBubbleLayout* SetText(const QString& text);         // words coloured by Extension::Colorize keep their colours
    InfoBubbleLayout* SetMaxWidth(double width);
    InfoBubbleLayout* SetReward(const Sprite& icon, const QString& amount);

    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = true) override;

private:
    inline static QPointer<InfoBubbleLayout> sInstance;

    Label txt{this, "txt"};
    View rtContent{this, "rtContent"};
    View goRewardContainer{this, "goRewardContainer"};
    Image imgRewardIcon{this, "imgRewardIcon"};
    Label txtRewardAmount{this, "txtRewardAmount"};
};
