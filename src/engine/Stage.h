#pragma once
#include <QMarginsF>
#include <QSize>
#include <QString>

class CanvasController;
class QQmlComponent;
class QQmlEngine;
class QQuickItem;
class QQuickWindow;

// The window, the canvas in it, and the layers of the canvas.
namespace Stage {
void Open(QSize pixels, QMarginsF unsafePixels = {});      // unsafePixels: margins that notches and system bars cover
void Close();

QQuickWindow* Window();
QQmlEngine* Engine();
CanvasController* Canvas();
QQuickItem* SceneLayer();
QQuickItem* TopLayer();                 // lies above all scenes, and stays while a scene changes
QMarginsF UnsafeMargins();              // in canvas units
void SetResolution(QSize pixels);       // draws the canvas with fewer pixels than the window has, for slow devices

// Creates a template of assets/, given by its path, such as "Prefabs/Popups/AlertPopup". A missing or broken template ends the program.
QQuickItem* Instantiate(const QString& path, QQuickItem* parent);
QQuickItem* Instantiate(QQmlComponent* component, QQuickItem* parent);
}
