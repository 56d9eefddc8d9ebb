#pragma once
#include "core/BaseLayout.h"

// An obstacle that covers all answers of a question. It has a row for each answer, at that answer's place.
class ObstacleLayout : public BaseLayout
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    const View& GetRow(int option) const { return mRows[option]; }

protected:
    // The finger came down on the answers, or on what lies over them; not on an open drawer above.
    bool WentFingerDown() const;

    ViewList<> mRows{this, "mRow"};
};
