#pragma once
#include "profile/LookCell.h"

struct CoverImageData;

class CoverSelectionLayout : public LookCell
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(bool isMe, const CoverImageData& data, bool active, const Action& onCoverSelected);

private:
    Image mCoverImg{this, "mCoverImg"};
    Label txtTitle{this, "txtTitle"};
    View premiumBG{this, "premiumBG"};
};
