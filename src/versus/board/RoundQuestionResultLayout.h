#pragma once
#include "core/BaseLayout.h"

class BoostersAndPointsLayout;
struct VersusPlayer;

// How a player did on one question. The rival's result is a question mark until both have answered. A tap opens a bubble with the details.
class RoundQuestionResultLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const VersusPlayer& versusPlayer, bool isExtraLife, bool isReadyToShow);

protected:
    void SetListeners() override;
    void OnUpdate() override;

private:
    void OpenPopup();

    View rtBoostersAndPointsPopup{this, "rtBoostersAndPointsPopup"};
    Button btnThis{this, "btnThis"};
    View goWrongIcon{this, "goWrongIcon"};
    View goCorrectIcon{this, "goCorrectIcon"};
    View goQuestionMark{this, "goQuestionMark"};
    Widget<BoostersAndPointsLayout> mBoostersAndPointsLayout{this, "mBoostersAndPointsLayout"};
    bool mIsBoostersAndPointsPopupOpen = false;
    bool mIsReadyToShow = false;
};
