#pragma once
#include "core/BaseLayout.h"

// A score that counts up over the dimmed screen and flies into the view that takes it.
class ScoreAnim : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor positiveColor MEMBER positiveColor)
    Q_PROPERTY(QColor negativeColor MEMBER negativeColor)

public:
    static ScoreAnim* Create(const View& parent);

    // The target stands above the dimmed screen meanwhile. It is back in its place when the action runs.
    void SetData(int value, const View& spawnPoint, const View& target, std::function<void()> onCompleted = {});
    void Stop();                    // in the middle, without the action

private:
    void SpawningAnim(int value, const View& spawnPoint, const View& target, std::function<void()> onCompleted);
    void PutTargetBack();
    void Count(int number);

    View textContainer{this, "textContainer"};
    View mCanvasGroup{this, "mCanvasGroup"};
    View imgBG{this, "imgBG"};
    Label txtAmount{this, "txtAmount"};
    QColor positiveColor, negativeColor;
    View mTarget, mGap;             // what keeps the target's place
};
