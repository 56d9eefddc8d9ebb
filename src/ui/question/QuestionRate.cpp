#include "ui/question/QuestionRate.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/EconomyMessages.h"
#include "protocol/WebSocketDataType.h"
#include "ui/NotificationPopup.h"

void QuestionRate::SetListeners()
{
    BaseController::SetListeners();
    btnLike.OnClick([this] { SendRate(true); });
    btnDislike.OnClick([this] { SendRate(false); });
}

QuestionRate* QuestionRate::SetData(int qId)
{
    mQuestionId = qId;
    SetRating(NONE);
    Tween::Cancel(mHiding);         // the next question may come before the buttons of the last one are hidden
    return this;
}

void QuestionRate::SetRating(Rating rating)
{
    if (std::exchange(mRating, rating) != rating)
        emit ratingChanged();
}

void QuestionRate::SendRate(bool isLike)
{
    if (mRating != NONE)
        return;
    SetRating(isLike ? LIKE : DISLIKE);
    const Button& pressed = isLike ? btnLike : btnDislike;
    Tween::Scale(pressed, 1.25, 0.15).PingPong(2);
    mHiding = Tween::Delay(this, 1.2, [this] { SetInteractable(false); });
    RateQuestionRequest request;
    request.qid = mQuestionId;
    request.is_possitive = isLike;
    SendWebSocketData(request);
}

void QuestionRate::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (dataType != WebSocketDataType::RATE_QUESTION_RESPONSE || mRating == NONE)
        return;
    const bool isLike = mRating == LIKE;
    NotificationPopup::Create(GetSafeArea())->SetData(NotificationType::QUESTION_RATE,
        GetString(isLike ? Strings::NOTIFICATION_QUESTION_RATE_POSSITIVE : Strings::NOTIFICATION_QUESTION_RATE_NEGATIVE), isLike);
}

QML_CLASS(QuestionRate)
#include "moc_QuestionRate.cpp"
