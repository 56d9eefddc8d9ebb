#include "core/BaseTemplateController.h"
#include "engine/Frame.h"
#include "engine/MainThread.h"
#include "engine/QmlClass.h"
#include "engine/Speaker.h"
#include "engine/Stage.h"

namespace {
constexpr double FIXED_STEP = 0.02;
QList<QPointer<BaseTemplateController>> sLive;
QList<QPointer<BaseTemplateController>> sNew;       // shown since the last frame

template <class Call>
void ForEachLive(Call&& call)
{
    sLive.removeIf([](const auto& controller) { return controller.isNull(); });
    const auto copy = sLive;
    for (const auto& controller : copy) {
        if (controller && !controller->IsDestroyed())
            call(controller.data());
    }
}

// The event queue calls Start() when the caller has set the controller up. On a slow phone a frame may come first, and with it
// the answer to what the controller has asked: then the frame calls it.
template <class Start>
void StartSoon(BaseTemplateController* controller, Start start)
{
    sNew.append(controller);
    QMetaObject::invokeMethod(controller, start, Qt::QueuedConnection);
}
}

BaseTemplateController::BaseTemplateController()
{
    static const bool sIsWatching = [] {
        Frame::EachFrame(new QObject, Frame::UPDATE, UpdateAll);    // the observer lives as long as the process
        return true;
    }();
    Q_UNUSED(sIsWatching);
    sLive.append(this);
}

BaseTemplateController::~BaseTemplateController() = default;

QQuickItem* BaseTemplateController::Instantiate(const QString& path, const View& parent)
{
    return Stage::Instantiate(path, parent.Item());
}

void BaseTemplateController::componentComplete()
{
    QQuickItem::componentComplete();
    Awake();
}

void BaseTemplateController::Awake()
{
    FindViews();
    mState = AWAKE;
    OnAwake();
    if (isVisible())
        StartSoon(this, &BaseTemplateController::Start);
}

void BaseTemplateController::Start()
{
    if (mState != AWAKE || IsDestroyed() || !isVisible())
        return;
    mState = STARTED;
    BindViews();
    AssignObjects();
    SetListeners();
    PrepareUi();
    OnStart();
}

void BaseTemplateController::itemChange(ItemChange change, const ItemChangeData& value)
{
    ViewOwner::itemChange(change, value);
    if (change != ItemVisibleHasChanged || IsDestroyed())
        return;
    if (value.boolValue && mState == AWAKE)
        StartSoon(this, &BaseTemplateController::Start);
    else if (!value.boolValue && mState == STARTED)
        OnDisabled();
}

void BaseTemplateController::StartNew()
{
    const auto copy = std::exchange(sNew, {});
    for (const auto& controller : copy) {
        if (controller)
            controller->Start();        // does nothing if it has started
    }
}

void BaseTemplateController::UpdateAll()
{
    static double sFixedTime = 0;
    sFixedTime += Frame::Delta();
    const int fixedSteps = int(sFixedTime / FIXED_STEP);
    sFixedTime -= fixedSteps * FIXED_STEP;
    StartNew();
    ForEachLive([fixedSteps](BaseTemplateController* controller) {
        if (controller->mState != STARTED || !controller->isVisible())
            return;
        for (int i = 0; i < fixedSteps && !controller->IsDestroyed(); ++i)
            controller->OnFixedUpdate();
        if (!controller->IsDestroyed())
            controller->OnUpdate();
    });
    StartNew();             // starts what an OnUpdate() has made, so that it hears the answers that arrive later in this frame
}

void BaseTemplateController::SetApplicationPaused(bool isPaused)
{
    StartNew();
    MainThread::RunPosted();        // a paused phone runs no frames, and what has arrived since the last one would get lost
    Speaker::SetPaused(isPaused);
    ForEachLive([isPaused](BaseTemplateController* controller) {
        if (controller->mState == STARTED)
            isPaused ? controller->OnPause() : controller->OnResume();
    });
}

QML_CLASS(BaseTemplateController)
#include "moc_BaseTemplateController.cpp"
