#include "engagement/TutorialPopup.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

FIELDS(TutorialPopupSaveData, ShownTutorialTypes)

namespace {
TutorialPopupSaveData Load()
{
    return PreferenceHelper::GetData<TutorialPopupSaveData>(PreferenceKey::TUTORIAL_POPUP_SHOWN).value_or(TutorialPopupSaveData());
}

enum Text { TITLE, DESC, SUB_DESC };

// Strings has the texts of all pages one after another: title, description and second description of each.
QString GetText(TutorialPopupType type, Text text)
{
    return LocalizationManager::GetString(Strings(int(Strings::TUTORIAL_POPUP_TRIVIA_QUESTION_TITLE) + 3 * int(type) + text));
}
}

bool TutorialPopup::IsShown(TutorialPopupType type)
{
    return Load().Contains(type);
}

void TutorialPopup::SetShown(const QList<TutorialPopupType>& types)
{
    TutorialPopupSaveData shown = Load();
    for (const TutorialPopupType type : types) {
        if (!shown.Contains(type))
            shown.ShownTutorialTypes.append(int(type));
    }
    Extension::SaveData(shown, PreferenceKey::TUTORIAL_POPUP_SHOWN);
}

TutorialPopup* TutorialPopup::SetData(const QList<TutorialPopupType>& tutorialsToShow, std::function<void()> onComplete)
{
    mTutorialsToShow = tutorialsToShow;
    mOnComplete = std::move(onComplete);
    ShowTutorial(0);
    SetShown(tutorialsToShow);
    return this;
}

void TutorialPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnBack, [this] { ShowTutorial(mIndex - 1); });
    WhenClicked(btnNext, [this] {
        if (!Tween::IsTweening(this))       // the popup has opened: an earlier tap was meant for the button beneath it
            ShowTutorial(mIndex + 1);
    });
    WhenClicked(btnSkipAll, [this] { Complete(); });
}

void TutorialPopup::ShowTutorial(int index)
{
    if (index >= mTutorialsToShow.size())
        return Complete();
    mIndex = index;
    btnBack.SetActive(index > 0);
    txtNextBtn.SetText(GetString(index + 1 < mTutorialsToShow.size() ? Strings::TUTORIAL_POPUP_NEXT_BUTTON : Strings::TUTORIAL_POPUP_CLOSE_BUTTON));
    const TutorialPopupType type = mTutorialsToShow[index];
    txtTitle.SetText(GetText(type, TITLE));
    txtDesc.SetText(GetText(type, DESC));
    txtSubDesc.SetText(GetText(type, SUB_DESC));
    for (qsizetype i = 0; i < goImages.size(); ++i)
        goImages[i].SetActive(i == int(type));
}

void TutorialPopup::Complete()
{
    if (const auto onComplete = std::exchange(mOnComplete, {}))
        onComplete();
    Hide();
}

QML_CLASS(TutorialPopup)
#include "moc_TutorialPopup.cpp"
