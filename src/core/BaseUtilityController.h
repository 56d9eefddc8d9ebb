#pragma once
#include "core/Audio.h"
#include "core/BaseTemplateController.h"
#include "core/LocalizationManager.h"
#include "core/ScenesManager.h"

// One-line access to the services that every screen uses.
class BaseUtilityController : public BaseTemplateController
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    static int GetNewEventId() { return EventManager::GetNewEventId(); }

    template <class... Values>
    static void SendEvent(int e, const Values&... datas) { EventManager::Instance()->SendEvent(e, {QVariant::fromValue(datas)...}); }

    static void StartScene(Scenes scene, bool clearStack = false);
    static void StartPreviousScene();

    template <class... Parameters>
    static QString GetString(Strings key, const Parameters&... parameters) { return LocalizationManager::GetString(key, {parameters...}); }
    static QString GetString(const QString& key, const QStringList& parameters = {}) { return LocalizationManager::GetString(key, parameters); }

    static View FindView(const QString& name);                                      // in the whole scene
    static View FindView(const View& parent, const QString& name) { return parent.Find(name); }

    static void PlaySound(const Audio& audio);
};
