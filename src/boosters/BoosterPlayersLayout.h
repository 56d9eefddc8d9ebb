#pragma once
#include "boosters/BoosterPanelPlayerLayout.h"
#include "protocol/MatchData.h"

// The cards of everybody in the match, the best first, in one row or two. While a target is chosen, a veil lies over the whole
// page; the selected slot and the players who can be hit stand above it.
class BoosterPlayersLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int playerCount MEMBER mPlayerCount NOTIFY playersChanged)

public:
    void AddListener(IBoosterPanelProfileLayoutEvent* listener);
    void PrepareForNewGame(const std::shared_ptr<MatchData>& matchData);    // call it before another match: the cards get its players
    void PrepareForPhase(const std::shared_ptr<MatchData>& matchData);      // sorts the cards, and shows what was thrown since the question
    BoosterPanelPlayerLayout* GetPlayerLayout(const QString& uid);          // null for somebody who is not in the match

    void ShowTargets(const View& slot, const std::function<bool(const Player&)>& isTarget);
    void HideTargets();
    bool IsChoosingTarget() const { return mSlot && mFade.IsActive(); }
    bool IsOnCard(QPointF worldPosition) const;

signals:
    void playersChanged();

protected:
    void OnAwake() override;
    void OnUpdate() override;

private:
    void SetData(const std::shared_ptr<MatchData>& matchData);
    void FillNextCard();
    void FillCards();
    void PlaceCards();

    ViewList<> mPlayerPlaces{this, "mPlayerPlace"};
    ViewList<Widget<BoosterPanelPlayerLayout>> mBoosterPanelPlayerLayouts{this, "mBoosterPanelPlayerLayout"};
    View mFade{this, "mFade"};
    View imgBoosterSelectionFadePanel{this, "imgBoosterSelectionFadePanel"};
    View mTargetInfo{this, "mTargetInfo"};
    View mSlot, mSlotPlace;
    std::shared_ptr<MatchData> mMatchData;
    int mFilledCards = 0;
    int mPlayerCount = 0;
};
