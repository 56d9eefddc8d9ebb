#pragma once
#include "profile/LookCell.h"

struct ReactionData;

class ReactionItemLayout : public LookCell
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(bool isMe, const ReactionData& data, bool active, bool changeable, const Action& onUseClicked, const Action& onChangeClicked);
    void SetAbility(bool active, bool changeable, bool usable);

protected:
    void SetListeners() override;

private:
    Image imgReaction{this, "imgReaction"};
    View imgPassiveBG{this, "imgPassiveBG"};
    Button btnChange{this, "btnChange"};                // gives this reaction up for another one
    Action mOnChangeClicked;
};
