#pragma once
#include "profile/ZindleMatchHistoryProfileItemLayout.h"

struct GameOverData;
struct MatchHistory;

// A player of a finished match of many, where one also sees who has won and what the player himself has got.
class ClassicMatchHistoryProfileItemLayout : public ZindleMatchHistoryProfileItemLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static ClassicMatchHistoryProfileItemLayout* Create(const View& parent);
    void SetData(const Friend& player, const GameOverData& result, const MatchHistory& match, bool isWinner);

private:
    View goCrown{this, "goCrown"};
    View goMyPlayer{this, "goMyPlayer"};                    // marks the player himself
    View goReward{this, "goReward"};                        // in the place of his name
    Image imgReward{this, "imgReward"};
    Label txtDeltaTrophy{this, "txtDeltaTrophy"};
};
