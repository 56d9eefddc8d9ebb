#pragma once
#include "app/UnseenGain.h"
#include "core/BaseLayout.h"

class MainHeaderLayout;
struct User;

// Plays a gain on a copy of the header that slides in over the darkened scene: it shows the balances as they were, and icons
// fly into them. Touches go through it. A new gain takes the place of one that still plays.
class HeaderAnimPanel : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> HEADER_ANIM_FINISHED_EVENT;                         // all icons have landed

    static void HeaderAnim(const DeltaCurrencyData& dcd);                           // what the signed-in player has gained, above everything else
    static HeaderAnimPanel* Create(const View& parent);
    void SetData(const DeltaCurrencyData& dcd, const User& user);                   // user: the balances contain the gain already

    void Show(double time = 0.4) override;
    void Hide(bool willItBeDestroyed = false) override;

protected:
    void OnAwake() override;

private:
    void ResetUI();
    void Animate();

    Widget<MainHeaderLayout> mHeaderLayout{this, "mHeaderLayout"};
    View rtHeader{this, "rtHeader"};
    View imgBack{this, "imgBack"};
    DeltaCurrencyData mDcd;
    std::optional<UnseenGain> mUnseen;
};
