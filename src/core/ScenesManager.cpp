#include "core/ScenesManager.h"
#include "core/BaseTemplateController.h"
#include "core/ScreenServices.h"
#include "engine/Stage.h"

namespace {
constexpr double FADE_ANIMATION_SPEED = 20;

const QList<std::pair<Scenes, QString>> SCENES{
    {Scenes::SPLASH, "SplashScene"}, {Scenes::LOGIN, "LoginScene"}, {Scenes::MAIN, "MainScene"},
    {Scenes::GAME, "GameScene"}, {Scenes::VERSUS, "VersusScene"}};
}

QString GetName(Scenes scene)
{
    for (const auto& [value, name] : SCENES) {
        if (value == scene)
            return name;
    }
    return {};
}

Scenes ValueOf(const QString& sceneName)
{
    for (const auto& [value, name] : SCENES) {
        if (name == sceneName)
            return value;
    }
    return Scenes::NONE;
}

void ScenesManager::AddListener(SceneManagerListener* listener)
{
    mListener = listener;
    mListenerGuard = dynamic_cast<QObject*>(listener);
}

void ScenesManager::RemoveTop()
{
    if (!mScenesStack.isEmpty())
        mScenesStack.pop();
}

void ScenesManager::StartScene(Scenes scene)
{
    if (mNextScene == Scenes::SPLASH)
        return;                 // the game is about to start anew: a late answer of the old session opens no scene
    Tween::Cancel(mDelay);      // of two calls the last one counts
    mNextScene = scene;
    mIsPreviousSceneLoading = false;
    mDelay = Tween::Delay(this, mScene ? 1 / FADE_ANIMATION_SPEED : 0, [this, scene] { Load(scene); });     // the game's first scene loads at once
}

void ScenesManager::Load(Scenes scene)
{
    mNextScene = Scenes::NONE;
    View(mScene).Destroy();
    mScene = Stage::Instantiate("Scenes/" + GetName(scene), Stage::SceneLayer());
    OnSceneLoaded(scene);
}

void ScenesManager::OnSceneLoaded(Scenes scene)
{
    if (!std::exchange(mIsPreviousSceneLoading, false)) {
        mScenesStack.push(scene);
        if (mListenerGuard)
            mListener->OnSceneLoaded(scene);
    }
}

void ScenesManager::StartPreviousScene()
{
    if (mIsPreviousSceneLoading || mNextScene == Scenes::SPLASH)
        return;
    if (mScenesStack.size() <= 1) {
        ScreenServices::AskToQuit();
        return;
    }
    mScenesStack.pop();
    StartScene(mScenesStack.top());
    mIsPreviousSceneLoading = true;
}

#include "moc_ScenesManager.cpp"
