#pragma once
#include "core/BaseLayout.h"

class AvatarView;
struct ChatData;
struct Player;

// How a duel ended, as a card in the chat: the rounds that each has won, and their score against each other.
class VersusResultChatItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const ChatData& line, const Player& opponent);

private:
    Widget<AvatarView> avMyPlayer{this, "avMyPlayer"};
    Widget<AvatarView> avOppPlayer{this, "avOppPlayer"};
    Label txtMyUsername{this, "txtMyUsername"};
    Label txtOppUsername{this, "txtOppUsername"};
    Label txtMyHeadToHeadScore{this, "txtMyHeadToHeadScore"};
    Label txtOppHeadToHeadScore{this, "txtOppHeadToHeadScore"};
    Label txtMyTotalScore{this, "txtMyTotalScore"};
    Label txtOppTotalScore{this, "txtOppTotalScore"};
    Label txtTime{this, "txtTime"};
    ViewList<> mMyRoundResultItems{this, "mMyRoundResultItems"};        // one for each round that a player needs to win the duel
    ViewList<> mOppRoundResultItems{this, "mOppRoundResultItems"};
    ViewList<> goMyWinIcons{this, "goMyWinIcons"};
    ViewList<> goOppWinIcons{this, "goOppWinIcons"};
};
