#pragma once
#include "economy/RewardCardLayout.h"

class QodRewardCardLayout;

class IQodRewardCardHandler
{
public:
    virtual ~IQodRewardCardHandler() = default;
    virtual void OnRewardCardSelected(QodRewardCardLayout* cardLayout) = 0;
};

// One of several cards from which the player picks: they are shuffled, and the one that he taps turns out to be what the
// server has drawn. See SetPick().
class QodRewardCardLayout : public RewardCardLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    using Cards = QList<Widget<QodRewardCardLayout>>;

    void SetData(const Reward& reward, int index);      // of the reward in its list; the card stays as it lies
    int GetIndex() const { return mIndex; }
    void SetSelected(bool isSelected) { imgLight.SetActive(isSelected); }
    void SetSelectable(bool isSelectable);              // it pulses, and hears a tap
    void SetCollected(bool isCollected);

    // Gives each reward a card, face up, and hides those that are left over. Tells which are in use.
    static Cards Deal(const Cards& places, const QList<Reward>& rewards, IQodRewardCardHandler* handler);

    // They turn over, meet and come back; then one can be picked.
    static void Shuffle(const Cards& cards, const View& meetingPoint);

    // The tapped card turns over and shows the reward that was drawn, and the card that had it takes what the tapped one had.
    static void SetPick(const Cards& cards, QodRewardCardLayout* tapped, const QList<Reward>& rewards, int drawn);

    // The picked card is ticked off, and the others show what they had.
    static void Collect(const Cards& cards, const QodRewardCardLayout* picked);

    IQodRewardCardHandler* handler = nullptr;

protected:
    void SetListeners() override;

private:
    void ShuffleAnim(QPointF worldPosition, int i, int total);     // there and back, as the i-th of these cards

    View imgLight{this, "imgLight"};
    View imgSelectable{this, "imgSelectable"};
    View checkMarkContainer{this, "checkMarkContainer"};
    Button btnSelect{this, "btnSelect"};

    int mIndex = 0;
    int selectableAnimTweenId = 0;
};
