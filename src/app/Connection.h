#pragma once
#include "engine/Tween.h"
#include "protocol/ApiListener.h"
#include "protocol/GuardedCalls.h"
#include "protocol/WebSocketListener.h"
#include <QDateTime>
#include <QPointer>

class AlertPopup;

// The connection to the game server and the player's session on it. It is always in one of these states; Change() tells what
// each of them does and what the player sees.
//
// In the splash scene Connection only follows: that scene opens it, signs in, and tells the player what goes wrong.
class Connection : public QObject, public WebSocketListener, public ApiListener
{
public:
    enum State {
        CLOSED,             // closed by the game itself, which opens it again when needed
        IN_BACKGROUND,      // closed while the player is in another program
        AT_PROVIDER,        // closed while the screen of a sign-in provider covers the game
        LOST,               // the connection broke, and is tried again shortly
        OPENING,
        OPEN,               // but there is no account to sign in with
        SIGNING_IN,
        REFRESHING,         // signed in; what may be old is read again: the player's record, the match that he was in
        SIGNED_IN
    };
    // What covers the game. A sign-in goes on once the connection is there again; an advertisement leaves it open.
    enum Cover { NOTHING, FACEBOOK, APPLE, GOOGLE, AD };

    Connection();
    ~Connection() override;

    State GetState() const { return mState; }
    bool IsOpen() const { return mState >= OPEN; }
    bool IsAlertUp() const;         // the alert that tells of the lost connection
    bool IsLoggedIn() const { return mState >= REFRESHING || mSignedInUntil.isNull(); }     // false only between the end of a connection and the next sign-in

    void Open();
    void Close();
    void OnPause();
    void OnResume();
    void SetPausedForLogin(Cover provider);
    void OnProviderClosed();
    void SetPauseForAd(bool isPauseForAd);
    bool IsCoveredByAd() const { return mCover == AD; }

    bool OnLoginInfo();             // false: the player was away for so long that the game has to start anew
    void ContinueCovered();
    void Refresh(std::function<void()> question);   // repeats `question` until OnRefreshed(), a few times; then the alert comes up
    void OnRefreshed();
    void OnRefreshRefused();

    inline static const QString NOT_SIGNED_IN = "not_signed_in";        // the server may refuse any request with this error
    void OnSignedOut();             // the player has signed in on another device

private:
    void OnWebSocketConnect() override;
    void OnWebSocketDisconnect() override;
    void OnWebSocketError() override;
    void OnApiResponseReceive(ApiMethod method, const std::shared_ptr<BaseResponse>& baseResponse, bool isSuccess) override;

    void Change(State state, bool isAnswered = false);
    void ChangeAfter(double seconds, State state);
    void Ask(std::function<void()> question);
    void ShowBusy();
    void ShowAlert(bool isAnswered = false);
    void HideAlert();
    void TryAgain();

    State mState = CLOSED;
    Cover mCover = NOTHING;
    QDateTime mSignedInUntil;       // null while the session lasts
    bool mIsRecordOld = true;       // a message may have been lost: the profile has to be read again
    bool mIsElsewhere = false;      // another device has the session, until the player wants to go on here
    TweenId mTimer = 0;             // changes to the next state if nothing happens before
    int mQuestion = 0;              // the id in mCalls of what Ask() repeats
    GuardedCalls mCalls{this, [this] { Change(LOST, mCalls.WasAnswered()); }};
    GuardedCalls mBalancer{this, [] {}};
    QPointer<AlertPopup> mAlert;
};
