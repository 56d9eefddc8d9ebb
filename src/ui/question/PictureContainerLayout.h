#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct CustomizationData;

// The small avatar of a player who has chosen an answer. It lies on that answer.
class PictureContainerLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    PictureContainerLayout* SetData(const QColor& circleColor, const CustomizationData& customization);
    void Show(double time = 0.2) override;
    void Hide(bool willItBeDestroyed = false) override;

protected:
    void OnAwake() override;

private:
    View rtContainerLayout{this, "rtContainerLayout"};
    Widget<AvatarView> avatar{this, "avatar"};
};
