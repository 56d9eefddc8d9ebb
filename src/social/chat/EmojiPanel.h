#pragma once
#include "core/BaseLayout.h"

// The emotes of the pack that the player uses, one button each. Whatever a screen sends at a tap, a second passes before the next.
class EmojiPanel : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double cellSize MEMBER mCellSize)                // with up to five emotes
    Q_PROPERTY(double smallCellSize MEMBER mSmallCellSize)

public:
    void OnEmojiClicked(std::function<void(int number)> action) { mOnEmojiClicked = std::move(action); }       // from 1

    // For other buttons that send at a tap
    bool MaySend();                                             // and then not again for a second
    static void Punch(const View& button);

protected:
    void OnAwake() override;

private:
    View mGridLayout{this, "mGridLayout"};
    View mEmojiButtonRef{this, "mEmojiButtonRef"};
    std::function<void(int)> mOnEmojiClicked;
    double mCellSize = 180, mSmallCellSize = 140;
    double mNextSend = 0;
};
