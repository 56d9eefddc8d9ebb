#pragma once
#include "core/BaseLayout.h"
#include <QHash>

// The emotes of the pack that the player uses, one button each. Whatever a screen sends at a tap, a second passes before the next;
// if it says so, only before the same one.
class EmojiPanel : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double cellSize MEMBER mCellSize)                // with up to five emotes
    Q_PROPERTY(double smallCellSize MEMBER mSmallCellSize)

public:
    void OnEmojiClicked(std::function<void(int number)> action, bool eachWaitsAlone = false)       // from 1
    {
        mOnEmojiClicked = std::move(action);
        mEachWaitsAlone = eachWaitsAlone;
    }

    // For other buttons that send at a tap
    bool MaySend(int number = 0);                               // and then not again for a second
    static void Punch(const View& button);

protected:
    void OnAwake() override;

private:
    View mGridLayout{this, "mGridLayout"};
    View mEmojiButtonRef{this, "mEmojiButtonRef"};
    std::function<void(int)> mOnEmojiClicked;
    double mCellSize = 180, mSmallCellSize = 140;
    bool mEachWaitsAlone = false;
    QHash<int, double> mNextSend;                               // 0 is for all together
};
