#pragma once
#include "core/BaseLayout.h"
#include "protocol/Catalogues.h"

class MainPageProfile;
class TrophyRoadContentItem;
struct User;

// Shows where an item from the trophy road goes: over the darkened scene it flies into the player's picture, or a booster to
// the others. Touches go through it. A new item takes the place of one that still flies.
class ProfileAnimPanel : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void ProfileAnim(const User& user, const TrophyRoadItemData& item);      // above everything else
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
