#pragma once
#include "profile/ZindleMatchHistoryProfileItemLayout.h"

struct GameOverData;
struct MatchHistory;

// A player of a finished match between several players. The winner has a crown; the signed-in player sees what he has gained or lost.
class ClassicMatchHistoryProfileItemLayout : public ZindleMatchHistoryProfileItemLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static ClassicMatchHistoryProfileItemLayout* Create(const View& parent);
    void SetData(const Friend& player, const GameOverData& result, const MatchHistory& match, bool isWinner);

private:
    View goCrown{this, "goCrown"};
    View goMyPlayer{this, "goMyPlayer"};                    // marks the signed-in player
    View goReward{this, "goReward"};                        // replaces the signed-in player's name
    Image imgReward{this, "imgReward"};
    Label txtDeltaTrophy{this, "txtDeltaTrophy"};
};
