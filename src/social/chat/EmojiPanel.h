#pragma once
#include "core/BaseLayout.h"
#include <QHash>

// The emotes of the pack that the player uses, one button each. After a tap all buttons ignore taps for a second; with
// `eachWaitsAlone` only the tapped one does.
class EmojiPanel : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double cellSize MEMBER mCellSize)                // of each button with up to five emotes; smallCellSize with more
    Q_PROPERTY(double smallCellSize MEMBER mSmallCellSize)

public:
    void OnEmojiClicked(std::function<void(int number)> action, bool eachWaitsAlone = false)       // number: the emote's place in the pack, from 1
    {
        mOnEmojiClicked = std::move(action);
        mEachWaitsAlone = eachWaitsAlone;
    }

    // For other buttons beside the panel that send something
    bool MaySend(int number = 0);                               // true: the button may send; then false for a second
    static void Punch(const View& button);

protected:
    void OnAwake() override;

private:
    View mGridLayout{this, "mGridLayout"};
    View mEmojiButtonRef{this, "mEmojiButtonRef"};
    std::function<void(int)> mOnEmojiClicked;
    double mCellSize = 180, mSmallCellSize = 140;
    bool mEachWaitsAlone = false;
    QHash<int, double> mNextSend;                               // by emote, the time from which it can be sent again; 0: all emotes
};
