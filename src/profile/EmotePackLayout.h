#pragma once
#include "profile/LookCell.h"

struct EmotePackData;

class EmotePackLayout : public LookCell
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const EmotePackData& data, bool selectable, bool active, const Action& onEmotePackSelected);

private:
    Label txtTitle{this, "txtTitle"};
    View container{this, "container"};
    View imgEmoteRef{this, "imgEmoteRef"};
};
