#pragma once
#include "core/BaseLayout.h"
#include "protocol/Friend.h"

class AvatarView;

// The player whom a search has found, and the button that asks for his friendship.
class SearchResultItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Friend& other);

protected:
    void SetListeners() override;

private:
    void OnClick();

    Label txtNickname{this, "txtNickname"};
    View imgNicknameBG{this, "imgNicknameBG"};
    Widget<AvatarView> imgProfile{this, "imgProfile"};
    Image imgCover{this, "imgCover"};
    Button btnItem{this, "btnItem"};
    Button btnAdd{this, "btnAdd"};
    Friend mFriend;
};
