#pragma once
#include "core/BaseLayout.h"

// What lies over all answers of a question: in their parent, with a row for each of them that stands where its answer stands.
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
