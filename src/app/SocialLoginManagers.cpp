#include "app/SocialLoginManagers.h"
#include "app/App.h"
#include "engine/MainThread.h"
#include "protocol/ProjectSettings.h"
#include "ui/IndicatorLayout.h"
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

namespace {
constexpr int LONGEST_NAME = 15;

QString GetFirstName(const QString& name)
{
    return name.section(' ', 0, 0, QString::SectionSkipEmpty);
}

// Only what stands before the "@" of a Google address is shown to others.
QString GetFilteredName(const SignInService::Answer& account)
{
    if (account.email.contains('@'))
        return account.email.section('@', 0, 0);
    const QString first = GetFirstName(account.name);
    return first.isEmpty() ? "Player" : first;
}

QString GetAppleName(const SignInService::Answer& account)
{
    QString name = account.nickname;
    if (name.isEmpty() && !account.givenName.isEmpty())
        name = QString(account.givenName + ' ' + account.familyName).trimmed();
    return name.isEmpty() ? "player" : name.left(LONGEST_NAME);
}
}

// ---- All providers

void SocialLogin::Login()
{
    SignInService* service = Service();
    if (!service) {
        App::Instance()->OnProviderClosed();
        TellFailure({});
        return;
    }
    IndicatorLayout::ShowUntilHidden();
    service->SignIn([guard = QPointer(this)](const Answer& answer) {
        MainThread::Post([=] {
            if (guard)
                guard->OnAnswer(answer);
        });
    });
}

void SocialLogin::OnAnswer(const Answer& answer)
{
    const bool isSignedIn = answer.outcome == Answer::SIGNED_IN && !answer.id.isEmpty();
    mAccount = isSignedIn ? std::optional(answer) : std::nullopt;
    App::Instance()->OnProviderClosed();
    if (isSignedIn)
        return;
    IndicatorLayout::HideIndicator();
    TellFailure(answer);
}

void SocialLogin::Continue()
{
    if (const std::optional<Answer> account = std::exchange(mAccount, {}))
        TellSuccess(*account);
    else
        IndicatorLayout::HideIndicator();
}

// ---- Facebook

void FacebookLoginManager::Logout()
{
    if (SignInService* service = Service())
        service->SignOut();
}

bool FacebookLoginManager::FacebookLoggedIn() const
{
    return Service() && Service()->IsSignedIn();
}

void FacebookLoginManager::TellSuccess(const Answer& account)
{
    const QString photo = "http://" + ProjectSettings::FACEBOOK_GRAPH_HOST() + '/' + account.id + "/picture?type=large";
    mListeners.ForEach([&](IFacebookLoginEvent* listener) {
        listener->OnFacebookLoginSuccess(account.id, account.token, account.email, account.name, photo);
    });
}

void FacebookLoginManager::TellFailure(const Answer&)
{
    mListeners.ForEach([](IFacebookLoginEvent* listener) { listener->OnFacebookLoginError(); });
}

void FacebookLoginManager::GetFriendsPlayingThisGame()
{
    if (!Service())
        return;
    Service()->GetFriends([guard = QPointer(this)](const QString& json) {
        const QJsonValue friends = QJsonDocument::fromJson(json.toUtf8()).object().value("data");
        if (!guard || !friends.isArray())
            return;
        QStringList ids;
        for (const QJsonValue& one : friends.toArray())
            ids.append(one["id"].toVariant().toString());
        guard->mListeners.ForEach([&](IFacebookLoginEvent* listener) { listener->OnGetFacebookFriends(ids); });
    });
}

// ---- Apple

void AppleLoginManager::TellSuccess(const Answer& account)
{
    const QString name = GetAppleName(account);
    mListeners.ForEach([&](IAppleLoginEvent* listener) { listener->OnAppleLoginSuccess(account.id, account.token, name); });
}

void AppleLoginManager::TellFailure(const Answer& answer)
{
    mListeners.ForEach([&](IAppleLoginEvent* listener) {
        answer.outcome == Answer::CANCELED ? listener->OnAppleLoginCanceled() : listener->OnAppleLoginFailed(answer.error);
    });
}

// ---- Google

void GoogleLoginManager::Logout()
{
    if (SignInService* service = Service())
        service->SignOut();
}

void GoogleLoginManager::TellSuccess(const Answer& account)
{
    const QString name = GetFilteredName(account);
    mListeners.ForEach([&](IGoogleLoginEvent* listener) { listener->OnGoogleLoginSuccess(account.id, account.token, account.email, name); });
}

void GoogleLoginManager::TellFailure(const Answer& answer)
{
    mListeners.ForEach([&](IGoogleLoginEvent* listener) {
        answer.outcome == Answer::CANCELED ? listener->OnGoogleLoginCanceled() : listener->OnGoogleLoginError(answer.error);
    });
}
