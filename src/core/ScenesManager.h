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
    void StartScene(Scenes scene);          // shortly after; the history changes when it has loaded. Nothing overtakes the start scene
    void StartPreviousScene();              // without one, asks whether to quit
    void ClearStack() { mScenesStack.clear(); }
    void RemoveTop();
    void AddListener(SceneManagerListener* listener);       // in place of the one before
    void OnSceneLoaded(Scenes scene);

private:
    void Load(Scenes scene);

    QStack<Scenes> mScenesStack;
    SceneManagerListener* mListener = nullptr;
    QPointer<QObject> mListenerGuard;
    QPointer<QQuickItem> mScene;
    Scenes mNextScene = Scenes::NONE;       // until it has loaded
    bool mIsPreviousSceneLoading = false;
    TweenId mDelay = 0;
};
