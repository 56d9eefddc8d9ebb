#pragma once
#include <QMarginsF>
#include <QSize>
#include <QString>

class CanvasController;
class QQmlComponent;
class QQmlEngine;
class QQuickItem;
class QQuickWindow;

// The window, and the layers of the canvas in it.
namespace Stage {
void Open(QSize pixels, QMarginsF unsafePixels = {});      // unsafe: what notches and system bars cover
void Close();

QQuickWindow* Window();
QQmlEngine* Engine();
CanvasController* Canvas();
QQuickItem* SceneLayer();
QQuickItem* TopLayer();                 // above all scenes, and there while they change
QMarginsF UnsafeMargins();              // in canvas units
void SetResolution(QSize pixels);       // fewer pixels than the window has, for a device that can't draw them all in time

// A template of assets/ by its path, such as "Prefabs/Popups/AlertPopup". A missing or broken one ends the program.
QQuickItem* Instantiate(const QString& path, QQuickItem* parent);
QQuickItem* Instantiate(QQmlComponent* component, QQuickItem* parent);
}
