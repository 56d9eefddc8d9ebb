#pragma once
#include "core/BaseLayout.h"

// Titled sections of rows below each other, for lists that are short enough to have all their rows at once. A section shows five
// rows and a button that counts the others; whoever fills the list anew folds it again.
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
        int foldedFrom = 5;                                 // so many rows
        std::function<void()> showMore = {};                // where the others are, in place of unfolding them here
    };
    void SetData(const QList<Section>& sections);           // those without rows don't show

private:
    void Fill(int unfolded);

    View rtContent{this, "rtContent"};
    View sectionTitleReference{this, "sectionTitleReference"};
    View showMoreButtonReference{this, "showMoreButtonReference"};
    QList<Section> mSections;
};
