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
// In the start scene it only follows: that scene opens the connection, signs in, and tells the player what goes wrong.
class Connection : public QObject, public WebSocketListener, public ApiListener
{
public:
    enum State {
        CLOSED,             // by the game, which opens it again when it wants to
        IN_BACKGROUND,      // closed while the player is elsewhere
        AT_PROVIDER,        // closed while the screen of a sign-in provider covers the game
        LOST,               // and tried again shortly
        OPENING,
        OPEN,               // and there is nobody to sign in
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
    bool IsAlertUp() const;         // that tells of the lost connection
    bool IsLoggedIn() const { return mState >= REFRESHING || mSignedInUntil.isNull(); }     // also before the first close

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
    void Refresh(std::function<void()> question);   // asks until OnRefreshed(), a few times; then the player is told
    void OnRefreshed();
    void OnRefreshRefused();

    inline static const QString NOT_SIGNED_IN = "not_signed_in";        // any request can be refused with it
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
    QDateTime mSignedInUntil;       // null: he still is
    bool mIsRecordOld = true;       // something may have happened that the server could not tell
    bool mIsElsewhere = false;      // he plays on another device, until he wants to go on here
    TweenId mTimer = 0;             // what comes next, unless something else does
    int mQuestion = 0;
    GuardedCalls mCalls{this, [this] { Change(LOST, mCalls.WasAnswered()); }};
    GuardedCalls mBalancer{this, [] {}};
    QPointer<AlertPopup> mAlert;
};
