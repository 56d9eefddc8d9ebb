#pragma once
#include "core/BaseManager.h"
#include "core/Scenes.h"
#include "engine/Tween.h"
#include <QPointer>
#include <QQuickItem>
#include <QStack>

class SceneManagerListener;

// Loads the scenes, one at a time, and remembers the way back.
class ScenesManager : public QObject, public BaseManager<ScenesManager>
{
    Q_OBJECT

public:
    Scenes GetActiveScene() const { return mScenesStack.isEmpty() ? Scenes::NONE : mScenesStack.top(); }
    void StartScene(Scenes scene);          // loads the scene a moment later; ignored while the splash scene is about to load
    void StartPreviousScene();              // without a previous scene, asks whether to quit
    void ClearStack() { mScenesStack.clear(); }
    void RemoveTop();
    void AddListener(SceneManagerListener* listener);       // replaces the listener before
    void OnSceneLoaded(Scenes scene);

private:
    void Load(Scenes scene);

    QStack<Scenes> mScenesStack;
    SceneManagerListener* mListener = nullptr;
    QPointer<QObject> mListenerGuard;
    QPointer<QQuickItem> mScene;
    Scenes mNextScene = Scenes::NONE;       // the scene that StartScene is about to load; NONE once it has loaded
    bool mIsPreviousSceneLoading = false;
    TweenId mDelay = 0;
};
