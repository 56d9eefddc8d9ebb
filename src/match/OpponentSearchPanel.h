#pragma once
#include "core/BaseController.h"
#include "engine/Tween.h"
#include "protocol/MatchData.h"

class OpponentProfileLayout;

// The wait for rivals. Made-up names run through their cards until the match is found; then one rival after the other is shown.
class OpponentSearchPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> MATCH_CREATED_ANIMATION_ENDED_EVENT;        // every rival was shown

    void ResetUI();                             // call it when a new search begins
    void ResetMyUserData();

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void OnStart() override;

private:
    void StartMatchCreatedAnimation();
    void SetCrowded(int opponents);
    void ShowNextOpponent();
    void Cancel();

    Button btnCancel{this, "btnCancel"};
    Label txtTitle{this, "txtTitle"};
    Widget<OpponentProfileLayout> myProfileLayout{this, "myProfileLayout"};
    ViewList<Widget<OpponentProfileLayout>> mPlayerProfileLayouts{this, "mPlayerProfileLayouts"};
    QList<Player> mOpponents;                   // still to be shown
    TweenId mReveal = 0;
};
