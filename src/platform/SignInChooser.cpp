/*
 * Plays the sign-in services on a desktop with a popup that offers a few invented people. SignIn()
 * opens the chooser and passes its answer on; a provider that remembers also keeps it and answers
 * at once the next time. In the chooser a choice or a failure is told directly, and leaving
 * without either is told as CANCELED when the popup is destroyed.
 */
#include "platform/SignInChooser.h"
#include "core/SystemUtils.h"
#include "engine/QmlClass.h"
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

namespace {
struct Person
{
    const char *id, *givenName, *familyName;
};
constexpr Person PEOPLE[]{{"1001", "Ann Marie", "Lee"}, {"1002", "Işıl", "Ağaoğlu"}, {"1003", "Maximiliano", "Oppenheimer"}};

SignInService::Answer AnswerOf(const Person& person)
{
    SignInService::Answer answer(SignInService::Answer::SIGNED_IN);
    answer.id = person.id;
    answer.token = QString("token-") + person.id;
    answer.email = QString("player.%1@mail.example").arg(person.id);
    answer.givenName = person.givenName;
    answer.familyName = person.familyName;
    answer.name = answer.givenName + ' ' + answer.familyName;
    return answer;
}

class DesktopSignIn : public SignInService
{
public:
    DesktopSignIn(const char* name, bool isRemembering) : mName(name), mIsRemembering(isRemembering) {}

    void SignIn(std::function<void(const Answer&)> onAnswer) override
    {
        if (IsSignedIn())
            return onAnswer(mAnswer);
        SignInChooser::Open(mName, [this, onAnswer](const Answer& answer) {
            // Failures and cancellations are kept too, but IsSignedIn() accepts only SIGNED_IN, so
            // after them the chooser opens again.
            if (mIsRemembering)
                mAnswer = answer;
            onAnswer(answer);
        });
    }
    void SignOut() override { mAnswer = {}; }
    bool IsSignedIn() const override { return mAnswer.outcome == Answer::SIGNED_IN; }

    void GetFriends(std::function<void(const QString&)> onAnswer) override
    {
        QJsonArray friends;
        for (const Person& person : PEOPLE) {
            // The player isn't his own friend: with 1001 signed in, the list holds 1002 and 1003.
            if (person.id != mAnswer.id)
                friends.append(QJsonObject{{"id", person.id}});
        }
        onAnswer(QJsonDocument(QJsonObject{{"data", friends}}).toJson());
    }

private:
    const char* mName;
    const bool mIsRemembering;
    Answer mAnswer;
};
}

// Null means that this system doesn't offer the provider, so callers must check. The services are
// static: the pointers stay valid, nobody deletes them, and a remembered answer lasts until
// SignOut() or the end of the game.
SignInService* SignInService::Get(Provider provider)
{
    static DesktopSignIn sFacebook("Facebook", true), sApple("Apple", false), sGoogle("Google", false);
    switch (provider) {
    case FACEBOOK: return &sFacebook;
    case APPLE: return SystemUtils::IS_IOS() ? &sApple : nullptr;
    case GOOGLE: return SystemUtils::IS_MOBILE() ? &sGoogle : nullptr;
    }
    return nullptr;
}

void SignInChooser::Open(const QString& provider, OnAnswer onAnswer)
{
    auto* chooser = CreatePopup<SignInChooser>(true);
    chooser->txtProvider.SetText(provider);
    chooser->mOnAnswer = std::move(onAnswer);
}

void SignInChooser::SetListeners()
{
    Popup::SetListeners();
    for (const Person& person : PEOPLE) {
        const SignInService::Answer answer = AnswerOf(person);
        // The scene needs an item for each entry of PEOPLE, named by its id, such as person1001,
        // with a child named label.
        const Button button(View(this).Find("person" + answer.id));
        Label(button.Find("label")).SetText(answer.name);
        button.OnClick([this, answer] { Finish(answer); });
    }
    btnFail.OnClick([this] { Finish({SignInService::Answer::FAILED, "4: sign-in failed"}); });
    // Only hides the popup; the answer follows from OnDestroyed().
    btnCancel.OnClick([this] { Hide(); });
}

void SignInChooser::Tell(const SignInService::Answer& answer)
{
    // The callback is taken out before it is called. After a choice, OnDestroyed() therefore finds
    // nothing and can't add CANCELED as a second answer.
    if (const OnAnswer onAnswer = std::exchange(mOnAnswer, {}))
        onAnswer(answer);
}

void SignInChooser::Finish(const SignInService::Answer& answer)
{
    Tell(answer);
    Hide();
}

// A chooser that is destroyed with its scene also gives an answer.
void SignInChooser::OnDestroyed()
{
    Tell(SignInService::Answer::CANCELED);
    Popup::OnDestroyed();
}

QML_CLASS(SignInChooser)
#include "moc_SignInChooser.cpp"
