#pragma once
#include "core/BaseLayout.h"

// Points that count up over the dimmed screen and then fly into a view, such as the daily chest.
class ScoreAnim : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor positiveColor MEMBER positiveColor)
    Q_PROPERTY(QColor negativeColor MEMBER negativeColor)

public:
    static ScoreAnim* Create(const View& parent);

    // Meanwhile the target is drawn above the dimmed screen. It is back in its place when `onCompleted` is called.
    void SetData(int value, const View& spawnPoint, const View& target, std::function<void()> onCompleted = {});
    void Stop();                    // ends the animation at once, without a call of onCompleted

private:
    void SpawningAnim(int value, const View& spawnPoint, const View& target, std::function<void()> onCompleted);
    void PutTargetBack();
    void Count(int number);

    View textContainer{this, "textContainer"};
    View mCanvasGroup{this, "mCanvasGroup"};
    View imgBG{this, "imgBG"};
    Label txtAmount{this, "txtAmount"};
    QColor positiveColor, negativeColor;
    View mTarget, mGap;             // mGap: an empty item that keeps the target's place meanwhile
};
