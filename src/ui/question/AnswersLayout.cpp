#include "ui/question/AnswersLayout.h"
#include "engine/Frame.h"
#include "engine/QmlClass.h"
#include "protocol/Player.h"

namespace {
constexpr QColor OPPONENT_COLOR{112, 42, 255};
constexpr double UNREAD_TIME = 0.3;
constexpr int LATE_FRAMES = 4;              // until a phone has drawn the question and felt the touches from before: however long, they count as short
constexpr double SHORT_FRAME = 1.0 / 60;
}

void AnswersLayout::OnAwake()
{
    BaseLayout::OnAwake();
    for (int i = 0; i < mAnswerButtons.size(); ++i)
        mAnswerButtons[i]->AddListener(this)->SetAnswerId(i);
}

void AnswersLayout::SetData(const QStringList& options)
{
    mMarkedAnswer = nullptr;
    for (int i = 0; i < mAnswerButtons.size(); ++i) {
        mAnswerButtons[i]->ResetUI();
        mAnswerButtons[i]->SetAnswerText(options.value(i));
    }
    View(this).SetBlockRaycast(false);          // the question's panel behind the answers takes the touches
    mUnreadTime = UNREAD_TIME;
    mUnreadFrames = 0;
}

void AnswersLayout::OnUpdate()
{
    BaseLayout::OnUpdate();
    if (mUnreadTime <= 0)
        return;
    mUnreadTime -= mUnreadFrames++ < LATE_FRAMES ? qMin(Frame::Delta(), SHORT_FRAME) : Frame::Delta();
    if (mUnreadTime <= 0)
        View(this).SetBlockRaycast(true);
}

AnswerButtonLayout* AnswersLayout::GetAnswerButton(int option) const
{
    return mAnswerButtons.value(option).Get();
}

QList<AnswerButtonLayout*> AnswersLayout::GetAnswerButtons() const
{
    QList<AnswerButtonLayout*> buttons;
    for (const auto& button : mAnswerButtons)
        buttons.append(button.Get());
    return buttons;
}

void AnswersLayout::Close()
{
    for (const auto& button : mAnswerButtons)
        button->SetInteractable(false, !mMarkedAnswer);
}

void AnswersLayout::OnAnswerButtonClick(AnswerButtonLayout* answerButtonLayout)
{
    Mark(answerButtonLayout->GetAnswerId());
    mOnAnswerChosen(answerButtonLayout->GetAnswerId());
}

void AnswersLayout::Mark(int option)
{
    mMarkedAnswer = GetAnswerButton(option);
    if (mMarkedAnswer)
        mMarkedAnswer->SetAnswerMarked();
    for (const auto& button : mAnswerButtons)
        button->SetInteractable(false, false);
}

void AnswersLayout::Unmark()
{
    if (mMarkedAnswer)
        std::exchange(mMarkedAnswer, nullptr)->SetAnswerDefault();
}

void AnswersLayout::AddPlayer(int option, const Player& player, const QColor& circleColor)
{
    if (AnswerButtonLayout* button = GetAnswerButton(option))
        button->CreatePlayerAvatar(player.customization, circleColor);
}

void AnswersLayout::ShowPlayers()
{
    for (const auto& button : mAnswerButtons)
        button->ShowAnsweredPlayers();
}

void AnswersLayout::ShowOpponent(int option, const std::optional<Player>& opponent)
{
    AnswerButtonLayout* button = GetAnswerButton(option);
    if (button && opponent)
        button->ShowVersusAnsweredPlayerAvatar(opponent->customization, OPPONENT_COLOR);
}

View AnswersLayout::Reveal(bool isCorrect, int correctOption)
{
    if (isCorrect && !mMarkedAnswer)
        mMarkedAnswer = GetAnswerButton(correctOption);
    if (mMarkedAnswer)
        isCorrect ? mMarkedAnswer->SetAnswerCorrect() : mMarkedAnswer->SetAnswerWrong();
    if (AnswerButtonLayout* correct = GetAnswerButton(correctOption); correct && !isCorrect)
        correct->SetAnswerCorrect();
    return View(mMarkedAnswer);
}

QML_CLASS(AnswersLayout)
#include "moc_AnswersLayout.cpp"
