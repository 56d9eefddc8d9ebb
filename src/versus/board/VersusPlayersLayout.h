#pragma once
#include "core/BaseController.h"

class AvatarView;
class BoosterUsingBubbleLayout;
struct VersusMatchData;

// Both players of the open duel, with the rounds that they have won and their points in one round. On the board this is the round whose
// questions are in sight, above a question it is the current round.
class VersusPlayersLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isInQuestionPanel MEMBER mIsInQuestionPanel)       // true: always shows the current round

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    void RefreshLayout();
    void ShowRound(int roundIndex);
    void ShowScores();
    void ShowWins(int myWins, int opponentWins);
    void CheckOpponentOnAttack(const VersusMatchData& match);

    Widget<AvatarView> avMyPlayer{this, "avMyPlayer"};
    Widget<AvatarView> avOppPlayer{this, "avOppPlayer"};
    View goAvatarQuestion{this, "goAvatarQuestion"};        // shown until an opponent is found
    Label txtMyUsername{this, "txtMyUsername"};
    Label txtOppUsername{this, "txtOppUsername"};
    Label txtMyScore{this, "txtMyScore"};
    Label txtOppScore{this, "txtOppScore"};
    Label txtRound{this, "txtRound"};
    Label txtMyGameScore{this, "txtMyGameScore"};
    Label txtOppGameScore{this, "txtOppGameScore"};
    ViewList<> goMyWinIcons{this, "goMyWinIcon"};
    ViewList<> goOppWinIcons{this, "goOppWinIcon"};
    ViewList<> mMyRoundResultItems{this, "mMyRoundResultItem"};        // one for each round that a player needs to win the duel
    ViewList<> mOppRoundResultItems{this, "mOppRoundResultItem"};
    Button btnOppAvatar{this, "btnOppAvatar"};
    Widget<BoosterUsingBubbleLayout> mLeftBoosterUsingBubbleLayout{this, "mLeftBoosterUsingBubbleLayout"};
    View rtThis{this, "rtThis"};

    bool mIsInQuestionPanel = false;
    int mMatchId = 0;
    int mLastRound = 0;
    int mShownRound = 0;                // index of the round whose points are shown, from 0
};
