#include "ui/SectionList.h"
#include "engine/QmlClass.h"

namespace {
constexpr int LIST_ITEM_COUNT_SHOW_MORE = 5;
}

void SectionList::SetData(const QList<Section>& sections)
{
    mSections = sections;
    Fill(-1);
}

void SectionList::Fill(int unfolded)
{
    for (const View& piece : rtContent.Children())
        piece.Destroy();
    for (int i = 0; i < mSections.size(); ++i) {
        const Section& section = mSections[i];
        if (section.count == 0)
            continue;
        Label(sectionTitleReference.Clone()).SetText(section.title);
        const bool isFolded = section.count >= section.foldedFrom && i != unfolded;
        for (int row = 0; row < (isFolded ? LIST_ITEM_COUNT_SHOW_MORE : section.count); ++row)
            section.addRow(rtContent, row);
        if (!isFolded)
            continue;
        const Button showMore(showMoreButtonReference.Clone());
        const int hidden = section.count - LIST_ITEM_COUNT_SHOW_MORE;
        showMore.Find("goCountContainer").SetActive(hidden > 0);
        Label(showMore.Find("txtCount")).SetText(hidden < 100 ? QString::number(hidden) : "+99");
        WhenClicked(showMore, section.showMore ? section.showMore : [this, i] { Fill(i); });
    }
}

QML_CLASS(SectionList)
#include "moc_SectionList.cpp"
