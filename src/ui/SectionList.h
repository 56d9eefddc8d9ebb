#pragma once
#include "core/BaseLayout.h"

// Sections of rows below each other, each with a title, for lists that are short enough to have all their rows at once. A long section
// is folded: it shows five rows and a button with the number of the others. SetData folds all long sections again.
class SectionList : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    struct Section
    {
        QString title;
        int count = 0;
        std::function<void(const View& parent, int index)> addRow;
        int foldedFrom = 5;                                 // a section with at least so many rows is folded
        std::function<void()> showMore = {};                // called by the button, to open another list; if empty, the section unfolds
    };
    void SetData(const QList<Section>& sections);           // sections without rows aren't shown

private:
    void Fill(int unfolded);

    View rtContent{this, "rtContent"};
    View sectionTitleReference{this, "sectionTitleReference"};
    View showMoreButtonReference{this, "showMoreButtonReference"};
    QList<Section> mSections;
};
