#include "social/chat/EmojiPanel.h"
#include "app/AppContent.h"
#include "engine/Frame.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr int MOST_LARGE_ONES = 5;
constexpr double SEND_EMOJI_MESSAGE_TIME_THRESHOLD = 1;
}

void EmojiPanel::OnAwake()
{
    BaseLayout::OnAwake();
    const QList<Sprite> emotes = AppContent::Instance()->GetMyEmoteSprites();
    for (int i = 0; i < emotes.size(); ++i) {
        const Button button(mEmojiButtonRef.Clone());
        Image(button.Find("imgEmoji")).SetSprite(emotes[i]);
        button.OnClick([this, button, number = i + 1] {
            if (!MaySend(mEachWaitsAlone ? number : 0))
                return;
            Punch(button);
            mOnEmojiClicked(number);
        });
    }
    const double size = emotes.size() <= MOST_LARGE_ONES ? mCellSize : mSmallCellSize;
    mGridLayout.SetCellSize({size, size});
}

bool EmojiPanel::MaySend(int number)
{
    double& next = mNextSend[number];
    if (Frame::Time() < next)
        return false;
    next = Frame::Time() + SEND_EMOJI_MESSAGE_TIME_THRESHOLD;
    return true;
}

void EmojiPanel::Punch(const View& button)
{
    Tween::CancelAll(button.Item());
    Tween::Scale(button, 1.5, 0.1).Ease(QEasingCurve::OutQuint).OnComplete([button] { Tween::Scale(button, 1, 0.1).Ease(QEasingCurve::OutQuint); });
}

QML_CLASS(EmojiPanel)
#include "moc_EmojiPanel.cpp"
