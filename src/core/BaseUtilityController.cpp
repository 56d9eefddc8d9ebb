#include "core/BaseUtilityController.h"
#include "core/PreferenceHelper.h"
#include "core/ScreenServices.h"
#include "core/SoundManager.h"
#include "core/SystemUtils.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include "platform/AdvertisingId.h"
#include "protocol/ApiManager.h"
#include "protocol/BoosterType.h"
#include "protocol/WebSocketManager.h"
#include <QUuid>

void BaseUtilityController::StartScene(Scenes scene, bool clearStack)
{
    if (clearStack)
        ScenesManager::Instance()->ClearStack();
    ScenesManager::Instance()->StartScene(scene);
}

void BaseUtilityController::StartPreviousScene()
{
    ScenesManager::Instance()->StartPreviousScene();
}

View BaseUtilityController::FindView(const QString& name)
{
    return View(Stage::SceneLayer()).Find(name);
}

void BaseUtilityController::WhenClicked(const Button& button, std::function<void()> action)
{
    button.OnClick([action = std::move(action)] {
        PlaySound(Audio::BUTTON_CLICK);
        action();
    });
}

void BaseUtilityController::PlaySound(const Audio& audio)
{
    SoundManager::Instance()->PlaySound(audio);
}

void BaseUtilityController::PlaySound(const BoosterType& boosterType)
{
    static const QHash<int, const Audio*> sSounds{
        {BoosterType::ICE.GetId(), &Audio::BOOSTER_ICE}, {BoosterType::MUD.GetId(), &Audio::BOOSTER_MUD}, {BoosterType::BOMB.GetId(), &Audio::BOOSTER_BOMB},
        {BoosterType::JOKER.GetId(), &Audio::BOOSTER_JOKER}, {BoosterType::SHAKE.GetId(), &Audio::BOOSTER_SHAKE},
        {BoosterType::MIRROR.GetId(), &Audio::BOOSTER_MIRROR}, {BoosterType::DOUBLE_POINT.GetId(), &Audio::BOOSTER_2X}};
    if (const Audio* sound = sSounds.value(boosterType.GetId()))
        PlaySound(*sound);
}

void BaseUtilityController::VibrateDevice()
{
    if (PreferenceHelper::GetBool(PreferenceKey::IS_VIBRATION_ON, true))
        Device::Vibrate();
}

void BaseUtilityController::SendSharedRequest(const std::shared_ptr<BaseRequest>& request)
{
    ApiManager::Instance()->Send(request);
}

void BaseUtilityController::CancelAllRequests()
{
    ApiManager::Instance()->CancelAll();
}

void BaseUtilityController::SendWebSocketData(const BaseWebSocketData& data)
{
    if (!ScreenServices::AnswersInPlaceOfServer(WebSocketDataTypes::ValueOfRequest(data), &data))
        WebSocketManager::Instance()->Send(data);
}

void BaseUtilityController::SendWebSocketData(WebSocketDataType webSocketDataType)
{
    if (!ScreenServices::AnswersInPlaceOfServer(webSocketDataType, nullptr))
        WebSocketManager::Instance()->Send(webSocketDataType);
}

PlatformType BaseUtilityController::GetPlatformType()
{
    return SystemUtils::IS_IOS() ? PlatformType::IOS : SystemUtils::IS_ANDROID() ? PlatformType::ANDROID : PlatformType::EDITOR;
}

QString BaseUtilityController::GetPlatformTypeString()
{
    return Extension::GetDescription(SystemUtils::IS_IOS() ? PlatformType::IOS : PlatformType::ANDROID);
}

QString BaseUtilityController::GetApplicationVersion()
{
    return Device::GetVersion();
}

QString BaseUtilityController::GetDeviceId()
{
    return Device::GetId();
}

QLocale BaseUtilityController::GetCultureInfo()
{
    return LocalizationManager::GetCultureInfo();
}

void BaseUtilityController::GetAdvertisingId(const std::function<void()>& onIdfaCompleted)
{
    // Players who don't want to be known have an id of zeros.
    const QString id = SystemUtils::IS_ANDROID() ? AdvertisingId::Get() : QString();
    if (!id.isEmpty() && id != QUuid().toString(QUuid::WithoutBraces))
        PreferenceHelper::SetAdvertisingId(id);
    onIdfaCompleted();
}

double BaseUtilityController::GetEpochTimeSec()
{
    return Clock::GetEpochTimeSec();
}

double BaseUtilityController::GetEpochTimeMS()
{
    return Clock::GetEpochTimeSec() * 1000;
}

void BaseUtilityController::KillApp()
{
    Device::Quit();
}

QML_CLASS(BaseUtilityController)
#include "moc_BaseUtilityController.cpp"
