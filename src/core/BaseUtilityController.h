#pragma once
#include "core/Audio.h"
#include "core/BaseTemplateController.h"
#include "core/Event.h"
#include "core/LocalizationManager.h"
#include "core/ScenesManager.h"

enum class PlatformType;
enum class WebSocketDataType;
struct BaseRequest;
struct BaseWebSocketData;

// One-line access to the services that every screen uses.
class BaseUtilityController : public BaseTemplateController
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    static int GetNewEventId() { return EventManager::GetNewEventId(); }

    template <class... Values>
    static void SendEvent(const Event<Values...>& e, const std::type_identity_t<Values>&... datas) { e.Send(datas...); }

    static void StartScene(Scenes scene, bool clearStack = false);
    static void StartPreviousScene();

    template <class... Parameters>
    static QString GetString(Strings key, const Parameters&... parameters) { return LocalizationManager::GetString(key, {parameters...}); }
    static QString GetString(const QString& key, const QStringList& parameters = {}) { return LocalizationManager::GetString(key, parameters); }

    static View FindView(const QString& name);                                      // in the whole scene
    static View FindView(const View& parent, const QString& name) { return parent.Find(name); }

    // To the server over HTTP. Every ApiListener hears the answer.
    template <class Request>
    static void SendRequest(const Request& request) { SendSharedRequest(std::make_shared<Request>(request)); }
    static void CancelAllRequests();

    // To the server over the web socket: a message with payload, or the name of one without.
    static void SendWebSocketData(const BaseWebSocketData& data);
    static void SendWebSocketData(WebSocketDataType webSocketDataType);

    static PlatformType GetPlatformType();
    static QString GetPlatformTypeString();
    static QString GetApplicationVersion();
    static QString GetDeviceId();
    static QLocale GetCultureInfo();
    static void GetAdvertisingId(const std::function<void()>& onIdfaCompleted);     // stores the id in the preferences before it calls back

    static double GetEpochTimeSec();
    static double GetEpochTimeMS();

    static void WhenClicked(const Button& button, std::function<void()> action);   // with the sound of a click
    static void PlaySound(const Audio& audio);
    static void PlaySound(const BoosterType& boosterType);      // some boosters have no sound
    static void VibrateDevice();                                // unless the player has switched vibration off
    static void KillApp();

private:
    static void SendSharedRequest(const std::shared_ptr<BaseRequest>& request);
};
