#pragma once
#include "core/BaseController.h"

// Two buttons, with which the player likes or dislikes a question, once. When the server has confirmed it, a banner says thank you.
//
//     mQuestionRate->SetData(question.id)->SetInteractable(true);
class QuestionRate : public BaseController
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Rating rating MEMBER mRating NOTIFY ratingChanged)

public:
    enum Rating { NONE, LIKE, DISLIKE };
    Q_ENUM(Rating)

    QuestionRate* SetData(int qId);
    void SetInteractable(bool interactable) { rateContainer.SetActive(interactable); }

signals:
    void ratingChanged();

protected:
    void SetListeners() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void SendRate(bool isLike);
    void SetRating(Rating rating);

    View rateContainer{this, "rateContainer"};
    Button btnLike{this, "btnLike"};
    Button btnDislike{this, "btnDislike"};
    int mQuestionId = 0;
    TweenId mHiding = 0;
    Rating mRating = NONE;
};
