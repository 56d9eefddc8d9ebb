#pragma once
#include "core/Popup.h"
#include "protocol/Record.h"

enum class TutorialPopupType { TriviaQuestion, TriviaBooster, SwipeLike, SwipeSuperlike, ZindleMatch, ZindleGameEnd };

// Which pages the player has seen on this device.
struct TutorialPopupSaveData
{
    QList<int> ShownTutorialTypes;
    bool Contains(TutorialPopupType type) const { return ShownTutorialTypes.contains(int(type)); }
    static const RecordFields& Fields();
};

// Explains a way to play in a few pages, before the player's first one. They count as seen as soon as it opens.
//
//     if (!TutorialPopup::IsShown(TutorialPopupType::SwipeLike))
//         BaseLayout::CreatePopup<TutorialPopup>(true)->SetData({TutorialPopupType::SwipeLike, TutorialPopupType::SwipeSuperlike});
class TutorialPopup : public Popup<TutorialPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static bool IsShown(TutorialPopupType type);
    static void SetShown(const QList<TutorialPopupType>& types);

    // `onComplete` follows the last page, or the pages that he skips; not the back key.
    TutorialPopup* SetData(const QList<TutorialPopupType>& tutorialsToShow, std::function<void()> onComplete = {});

protected:
    void SetListeners() override;
    void OnPressOutside() override {}           // the pages don't come again

private:
    void ShowTutorial(int index);
    void Complete();

    Label txtTitle{this, "txtTitle"};
    Label txtDesc{this, "txtDesc"};
    Label txtSubDesc{this, "txtSubDesc"};
    ViewList<> goImages{this, "goImages"};      // one for each page, in their order
    Button btnBack{this, "btnBack"};
    Button btnNext{this, "btnNext"};
    Label txtNextBtn{this, "txtNextBtn"};
    Button btnSkipAll{this, "btnSkipAll"};

    QList<TutorialPopupType> mTutorialsToShow;
    std::function<void()> mOnComplete;
    int mIndex = 0;
};
