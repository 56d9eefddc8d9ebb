#pragma once
#include "core/BaseLayout.h"

class AvatarView;

// A photo in large, over the whole screen. The back key and any press outside the picture close it.
class BigImageLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static BigImageLayout* Create(const View& parent = GetSafeArea());
    BigImageLayout* SetData(const Sprite& picture);
    void Show(double time = 0.5) override;

protected:
    void SetListeners() override;
    void OnPointerDown(QPointF worldPosition) override;

private:
    View rtAvatar{this, "rtAvatar"};
    Widget<AvatarView> avatarView{this, "avatarView"};
    Button btnClose{this, "btnClose"};
};
