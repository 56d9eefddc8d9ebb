#pragma once
#include <QQmlComponent>
#include <QQuickItem>

// A piece of a template of which code makes as many as it needs, by View::Clone. They stand beside it, in their order.
//
//     Row { Prototype { objectName: "mEmojiButtonRef"; TileButton { width: 180 } } }
class Prototype : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlComponent* piece MEMBER mPiece)
    Q_CLASSINFO("DefaultProperty", "piece")

public:
    Prototype() { setVisible(false); }      // rows and columns pass over it
    QQmlComponent* Piece() const { return mPiece; }

private:
    QQmlComponent* mPiece = nullptr;
};
