#include "versus/board/RoundQuestionResultLayout.h"
#include "app/AnalyticsManager.h"
#include "core/Extension.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/VersusQuestion.h"
#include "versus/board/BoostersAndPointsLayout.h"

void RoundQuestionResultLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnThis.OnClick([this] {
        if (mIsReadyToShow)
            OpenPopup();
    });
}

void RoundQuestionResultLayout::SetData(const VersusPlayer& versusPlayer, bool isExtraLife, bool isReadyToShow)
{
    mIsReadyToShow = isReadyToShow;
    const bool isCorrect = Extension::GetEnum<AnswerType>(versusPlayer.answer_type) == AnswerType::CORRECT;
    goCorrectIcon.SetActive(isReadyToShow && isCorrect);
    goWrongIcon.SetActive(isReadyToShow && !isCorrect);
    goQuestionMark.SetActive(!isReadyToShow);
    mBoostersAndPointsLayout->SetData(versusPlayer.score, versusPlayer.GetBooster1(), versusPlayer.GetBooster2(), isExtraLife);
}

void RoundQuestionResultLayout::OpenPopup()
{
    PlaySound(Audio::BUTTON_CLICK);
    AnalyticsManager::Instance()->LogEvent("versus_panel_question_result_click");
    if (std::exchange(mIsBoostersAndPointsPopupOpen, true))
        return;
    Tween::Scale(btnThis, 0.85, 0.1).OnComplete([this] { Tween::Scale(btnThis, 1, 0.15).Ease(QEasingCurve::OutBack); });
    Tween::CancelAll(rtBoostersAndPointsPopup.Item());
    Tween::Scale(rtBoostersAndPointsPopup, 1, 0.2).Ease(QEasingCurve::OutBack);
}

void RoundQuestionResultLayout::OnUpdate()
{
    BaseLayout::OnUpdate();
    if (!mIsBoostersAndPointsPopupOpen || !Input::WentPointerDown() || btnThis.Contains(Input::PressPosition()))
        return;
    mIsBoostersAndPointsPopupOpen = false;
    Tween::CancelAll(rtBoostersAndPointsPopup.Item());
    Tween::Scale(rtBoostersAndPointsPopup, 0, 0.2).Ease(QEasingCurve::OutQuart);
}

QML_CLASS(RoundQuestionResultLayout)
#include "moc_RoundQuestionResultLayout.cpp"
