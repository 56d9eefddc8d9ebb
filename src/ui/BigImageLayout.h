#pragma once
#include "core/BaseLayout.h"

class AvatarView;

// A photo in large, over the card that it belongs to. It stays in that card's template and is shown again and again.
class BigImageLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    BigImageLayout* SetData(const Sprite& picture);
    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = false) override;

protected:
    void SetListeners() override;
    void OnPointerDown(QPointF worldPosition) override;

private:
    View rtAvatar{this, "rtAvatar"};
    Widget<AvatarView> avatarView{this, "avatarView"};
    Button btnClose{this, "btnClose"};
};
