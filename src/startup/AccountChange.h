#pragma once
#include "core/BaseUtilityController.h"
#include "engine/Tween.h"
#include <QObject>

// The player goes on with another account, or with none: the server is asked, and the game starts anew.
class AccountChange : public QObject
{
public:
    template <class Request>
    void Ask(const Request& request)
    {
        BaseUtilityController::SendWebSocketData(request);
        Wait();
    }
    void EndWaiting();

    static void Replace(const QString& uid, const QString& token);         // also deletes all data of the account before
    static void StartAnew();

private:
    void Wait();

    TweenId mWaiting = 0;
};
