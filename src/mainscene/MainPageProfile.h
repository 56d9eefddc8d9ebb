#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct User;

// The strip with the player's figure, name and level on his cover, and the button of the menu.
class MainPageProfile : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void Refresh();
    void SetData(const User& user);
    void RefreshDots();

    Button btnOpenMyProfile{this, "btnOpenMyProfile"};
    Button btnOpenOptions{this, "btnOpenOptions"};
    Widget<AvatarView> profilePictureContainer{this, "profilePictureContainer"};

private:
    Image imgCover{this, "imgCover"};
    Label txtNickname{this, "txtNickname"};
    View imgNicknameBg{this, "imgNicknameBg"};
    Label txtLevelValue{this, "txtLevelValue"};
    Slider imgExperienceProgress{this, "imgExperienceProgress"};
    View imgExperienceInner{this, "imgExperienceInner"};
    View imgExperienceOuter{this, "imgExperienceOuter"};
    View miniProfileDot{this, "miniProfileDot"};
    View optionsMenuDot{this, "optionsMenuDot"};
    Label txtOptionsCount{this, "txtOptionsCount"};
};
