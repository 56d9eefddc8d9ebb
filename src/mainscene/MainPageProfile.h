#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct User;

// The strip with the player's avatar, name and level over the player's cover picture, and with the button of the options menu.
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
