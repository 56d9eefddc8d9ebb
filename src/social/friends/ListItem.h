#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct Friend;

// A friend, or somebody who would like to be one, in the lists of the social page.
class ListItem : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static ListItem* Create(const View& parent);
    void SetData(const Friend& other);
    void ShowRequest(const Friend& from);
    void SetDataWithCoins(const Friend& other);             // shows the friend's coins in place of the buttons

protected:
    void SetListeners() override;

private:
    void ShowPlayer(const Friend& other, bool isFriend);
    void Answer(bool isAccepted);

    Widget<AvatarView> imgAvatar{this, "imgAvatar"};
    Label txtNickname{this, "txtNickname"};
    Label txtInfo{this, "txtInfo"};
    Button btnListItem{this, "btnListItem"};
    View coins{this, "coins"};
    Label txtCoinsCount{this, "txtCoinsCount"};
    Button btnMessage{this, "btnMessage"};
    Button btnDuel{this, "btnDuel"};
    View golDuelSent{this, "golDuelSent"};
    Button btnAccept{this, "btnAccept"};
    Button btnDecline{this, "btnDecline"};
    QString mUid;
};
