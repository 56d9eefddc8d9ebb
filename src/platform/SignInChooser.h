#pragma once
#include "core/Popup.h"
#include "platform/SignInService.h"

// The desktop's stand-in for the screens of the sign-in providers: a few people to sign in as, a failure, and a way to cancel.
class SignInChooser : public Popup<SignInChooser>
{
    Q_OBJECT
    QML_ELEMENT

public:
    using OnAnswer = std::function<void(const SignInService::Answer&)>;
    static void Open(const QString& provider, OnAnswer onAnswer);

protected:
    void SetListeners() override;
    void OnHide() override { Tell(SignInService::Answer::CANCELED); }
    void OnDestroyed() override;

private:
    void Finish(const SignInService::Answer& answer);
    void Tell(const SignInService::Answer& answer);        // calls mOnAnswer at most once

    Label txtProvider{this, "txtProvider"};
    Button btnFail{this, "btnFail"};
    Button btnCancel{this, "btnCancel"};
    OnAnswer mOnAnswer;
};
