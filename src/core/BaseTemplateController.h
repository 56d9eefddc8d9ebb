#pragma once
#include "core/EventManager.h"
#include "core/Scenes.h"
#include "engine/Views.h"
#include "platform/IAdEvent.h"
#include "platform/SignInEvents.h"
#include "protocol/ApiListener.h"
#include "protocol/WebSocketListener.h"
#include <QtQml/qqmlregistration.h>

class SceneManagerListener
{
public:
    virtual ~SceneManagerListener() = default;
    virtual void OnSceneLoaded(Scenes /*scene*/) {}
};

// The root of every screen, panel, popup and widget. Its views are there from the moment it is made, so that a caller can
// set it up in one chain; the start hooks run once, before its first frame, or when it is first shown if it begins hidden.
//
// A subclass overrides the hooks it needs and calls the base's first. The listener hooks are heard only by those that have
// joined the lists, as BaseLayout and BaseController do.
class BaseTemplateController : public ViewOwner, public EventListener, public ApiListener, public WebSocketListener,
    public SceneManagerListener, public IFacebookLoginEvent, public IAppleLoginEvent, public IGoogleLoginEvent, public IAdEvent
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    BaseTemplateController();
    ~BaseTemplateController() override;

    // Makes a screen from its template and names it like its class.
    template <class T>
    static T* FromTemplate(const QString& path, const View& parent)
    {
        T* made = qobject_cast<T*>(Instantiate(path, parent));
        made->setObjectName(T::staticMetaObject.className());
        return made;
    }

    // Call it when the application goes to the background (true) or comes back.
    static void SetApplicationPaused(bool isPaused);

    void OnEventReceive(int /*e*/, const QVariantList& /*datas*/) override {}

protected:
    friend class BaseSceneController;      // calls OnBackPressed

    virtual void OnAwake() {}
    virtual void BindViews() {}
    virtual void AssignObjects() {}
    virtual void SetListeners() {}
    virtual void PrepareUi() {}
    virtual void OnStart() {}
    virtual void OnResume() {}
    virtual void OnPause() {}
    virtual void OnUpdate() {}
    virtual void OnFixedUpdate() {}
    virtual void OnDisabled() {}
    virtual void OnDestroyed() {}
    virtual void OnBackPressed() {}

    void Awake();       // call it for a controller that no template makes
    void componentComplete() final;
    void itemChange(ItemChange change, const ItemChangeData& value) override;

private:
    static QQuickItem* Instantiate(const QString& path, const View& parent);
    static void StartNew();
    static void UpdateAll();
    void BeforeDestruction() final { OnDestroyed(); }
    void Start();

    enum { MADE, AWAKE, STARTED } mState = MADE;
};
