#pragma once
#include <QQmlComponent>
#include <QQuickItem>

// A piece of a template that code copies by View::Clone, as often as it needs. The copies become siblings of the Prototype.
//
//     Row { Prototype { objectName: "mEmojiButtonRef"; TileButton { width: 180 } } }
class Prototype : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlComponent* piece MEMBER mPiece)
    Q_CLASSINFO("DefaultProperty", "piece")

public:
    Prototype() { setVisible(false); }      // a row or column leaves no room for a hidden item
    QQmlComponent* Piece() const { return mPiece; }

private:
    QQmlComponent* mPiece = nullptr;
};
