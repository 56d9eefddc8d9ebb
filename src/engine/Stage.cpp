#include "engine/Stage.h"
#include "engine/CanvasController.h"
#include "engine/Frame.h"
#include "engine/Input.h"
#include <QHash>
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>
#include <QQmlProperty>
#include <QQuickWindow>

namespace {
QQuickWindow* sWindow = nullptr;
QQmlEngine* sEngine = nullptr;
CanvasController* sCanvas = nullptr;
QQuickItem* sSceneLayer = nullptr;
QQuickItem* sTopLayer = nullptr;
QMarginsF sUnsafe;
QHash<QString, QQmlComponent*> sTemplates;

QQuickItem* MakeLayer()
{
    auto* layer = new QQuickItem(sCanvas);
    const auto follow = [layer] { layer->setSize(sCanvas->size()); };
    QObject::connect(sCanvas, &QQuickItem::widthChanged, layer, follow);
    QObject::connect(sCanvas, &QQuickItem::heightChanged, layer, follow);
    follow();
    return layer;
}
}

void Stage::Open(QSize pixels, QMarginsF unsafePixels)
{
    sUnsafe = unsafePixels;
    // Without this Qt merges all touch moves of a frame into one, and a scroll area takes over a finger only at its second move.
    qputenv("QML_NO_TOUCH_COMPRESSION", "1");
    sEngine = new QQmlEngine;
    sEngine->addImportPath(":/");
    sWindow = new QQuickWindow;
    sWindow->setTitle("Brainwisp");
    sWindow->setColor(QColor("#000F35"));
    sWindow->resize(pixels);
    sWindow->contentItem()->setSize(pixels);
    sCanvas = new CanvasController(sWindow->contentItem());
    sSceneLayer = MakeLayer();
    sTopLayer = MakeLayer();
    Input::Watch(sWindow);
    Frame::Start();
    sWindow->show();
}

void Stage::Close()
{
    qDeleteAll(sTemplates);
    sTemplates.clear();
    delete std::exchange(sWindow, nullptr);
    sCanvas = nullptr;
    sSceneLayer = sTopLayer = nullptr;
    delete std::exchange(sEngine, nullptr);
}

QQuickWindow* Stage::Window()
{
    return sWindow;
}

QQmlEngine* Stage::Engine()
{
    return sEngine;
}

CanvasController* Stage::Canvas()
{
    return sCanvas;
}

QQuickItem* Stage::SceneLayer()
{
    return sSceneLayer;
}

QQuickItem* Stage::TopLayer()
{
    return sTopLayer;
}

QMarginsF Stage::UnsafeMargins()
{
    return sCanvas ? sUnsafe * sCanvas->UnitsPerPixel() : QMarginsF();      // a test may show a control without a canvas
}

void Stage::SetResolution(QSize pixels)
{
    QQmlProperty::write(sCanvas, "layer.enabled", true, sEngine);
    QQmlProperty::write(sCanvas, "layer.smooth", true, sEngine);
    QQmlProperty::write(sCanvas, "layer.textureSize", pixels, sEngine);
}

QQuickItem* Stage::Instantiate(const QString& path, QQuickItem* parent)
{
    QQmlComponent*& component = sTemplates[path];
    if (!component)
        component = new QQmlComponent(sEngine, QUrl("qrc:/Brainwisp/" + path + ".qml"));
    return Instantiate(component, parent);
}

QQuickItem* Stage::Instantiate(QQmlComponent* component, QQuickItem* parent)
{
    if (!component->isReady())
        qFatal("%s", qPrintable(component->errorString()));
    auto* item = qobject_cast<QQuickItem*>(component->createWithInitialProperties({{"parent", QVariant::fromValue(parent)}}, component->creationContext()));
    if (!item)
        qFatal("%s: %s", qPrintable(component->url().toString()), qPrintable(component->errorString()));
    QQmlEngine::setObjectOwnership(item, QQmlEngine::CppOwnership);
    item->setParent(parent);
    return item;
}
