#pragma once
#include "economy/RewardCardLayout.h"

class QodRewardCardLayout;

class IQodRewardCardHandler
{
public:
    virtual ~IQodRewardCardHandler() = default;
    virtual void OnRewardCardSelected(QodRewardCardLayout* cardLayout) = 0;
};

// One of the shuffled cards from which the player picks a reward. The server has drawn the reward before: whichever card the player
// taps shows it, see SetPick().
class QodRewardCardLayout : public RewardCardLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    using Cards = QList<Widget<QodRewardCardLayout>>;

    void SetData(const Reward& reward, int index);      // `index`: the reward's place in its list. Doesn't turn the card over
    int GetIndex() const { return mIndex; }
    void SetSelected(bool isSelected) { imgLight.SetActive(isSelected); }
    void SetSelectable(bool isSelectable);              // a selectable card pulses and can be tapped
    void SetCollected(bool isCollected);

    // Gives each reward a card, face up, and hides the cards that are left over. Returns the cards in use.
    static Cards Deal(const Cards& places, const QList<Reward>& rewards, IQodRewardCardHandler* handler);

    // The cards turn face down, gather at `meetingPoint` and return to their places. Then the player can pick one.
    static void Shuffle(const Cards& cards, const View& meetingPoint);

    // Turns the tapped card over to show the reward at index `drawn`. The card that had this reward gets the tapped card's reward.
    static void SetPick(const Cards& cards, QodRewardCardLayout* tapped, const QList<Reward>& rewards, int drawn);

    // Puts a tick on the picked card and turns the other cards face up.
    static void Collect(const Cards& cards, const QodRewardCardLayout* picked);

    IQodRewardCardHandler* handler = nullptr;

protected:
    void SetListeners() override;

private:
    void ShuffleAnim(QPointF worldPosition, int i, int total);     // moves the card there and back; `i`: its place among `total` cards

    View imgLight{this, "imgLight"};
    View imgSelectable{this, "imgSelectable"};
    View checkMarkContainer{this, "checkMarkContainer"};
    Button btnSelect{this, "btnSelect"};

    int mIndex = 0;
    int selectableAnimTweenId = 0;
};
