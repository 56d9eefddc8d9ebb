#pragma once
#include "core/BaseLayout.h"
#include "protocol/Catalogues.h"

class MainPageProfile;
class TrophyRoadContentItem;
struct User;

// Shows where a reward of the trophy road goes: over the darkened scene it flies to the player's picture, or, if it is a booster, to
// the strip of boosters. Touches go through this panel. A new reward ends the flight of the one before.
class ProfileAnimPanel : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void ProfileAnim(const User& user, const TrophyRoadItemData& item);      // shows the panel above everything else
    static ProfileAnimPanel* Create(const View& parent);
    void SetData(const User& user, const TrophyRoadItemData& item);

    void Show(double time = 0.4) override;
    void Hide(bool willItBeDestroyed = false) override;

protected:
    void OnAwake() override;

private:
    void ResetUI();
    void PlayTrophyItemAnim();
    void AnimateTrophyContent();

    View imgOverlay{this, "imgOverlay"};
    Widget<MainPageProfile> profileContainer{this, "profileContainer"};
    View dailyBoostersLayout{this, "dailyBoostersLayout"};
    View trophyContent{this, "trophyContent"};
    Widget<TrophyRoadContentItem> mContentItem{this, "mContentItem"};
    bool mIsBooster = false;
};
