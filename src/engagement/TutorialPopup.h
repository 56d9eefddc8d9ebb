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

// Explains a kind of game in a few pages, before the player plays it for the first time. The pages count as seen as soon as the popup opens.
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

    // `onComplete` is called after the last page, and when the player skips the pages; not when the back key closes the popup.
    TutorialPopup* SetData(const QList<TutorialPopupType>& tutorialsToShow, std::function<void()> onComplete = {});

protected:
    void SetListeners() override;
    void OnPressOutside() override {}           // a stray tap must not close the popup: its pages are shown only once

private:
    void ShowTutorial(int index);
    void Complete();

    Label txtTitle{this, "txtTitle"};
    Label txtDesc{this, "txtDesc"};
    Label txtSubDesc{this, "txtSubDesc"};
    ViewList<> goImages{this, "goImages"};      // one picture for each TutorialPopupType, in its order
    Button btnBack{this, "btnBack"};
    Button btnNext{this, "btnNext"};
    Label txtNextBtn{this, "txtNextBtn"};
    Button btnSkipAll{this, "btnSkipAll"};

    QList<TutorialPopupType> mTutorialsToShow;
    std::function<void()> mOnComplete;
    int mIndex = 0;
};
