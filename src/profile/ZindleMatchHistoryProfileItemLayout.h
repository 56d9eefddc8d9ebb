#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct Friend;

// A player of a finished duel in the match history. A press opens his profile, unless it is the player himself.
class ZindleMatchHistoryProfileItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const Friend& player, int score);

protected:
    void SetListeners() override;

    Label txtNickname{this, "txtNickname"};

private:
    Button btnItem{this, "btnItem"};
    Widget<AvatarView> imgAvatar{this, "imgAvatar"};
    Label txtScore{this, "txtScore"};
    QString mUid;
};
