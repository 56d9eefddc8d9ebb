#include "core/BaseUtilityController.h"
#include "core/SoundManager.h"
#include "engine/Stage.h"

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

void BaseUtilityController::PlaySound(const Audio& audio)
{
    SoundManager::Instance()->PlaySound(audio);
}
