#pragma once
#include "core/BaseController.h"
#include "engine/Tween.h"
#include "protocol/MatchData.h"

class OpponentProfileLayout;

// The wait for rivals. As long as nobody is found, their cards turn like reels; then one rival after the other takes his place.
class OpponentSearchPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> MATCH_CREATED_ANIMATION_ENDED_EVENT;        // everybody was shown

    void ResetUI();                             // a new search begins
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
