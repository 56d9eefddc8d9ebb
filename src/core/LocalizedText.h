#pragma once
#include "engine/View.h"
#include <QQmlParserStatus>
#include <QtQml/qqmlregistration.h>

enum class Strings;

// Gives the item that it stands in, a label or a button, a text of the player's language:
//
//     PlainText { LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_SETTINGS" } }
class LocalizedText : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    Q_PROPERTY(QString type MEMBER mType)                   // the name of the text
    Q_PROPERTY(TextCaseType textCase MEMBER mCase)
    Q_PROPERTY(QString target MEMBER mTarget)               // the item's property, such as the "placeholder" of an input
    QML_ELEMENT

public:
    enum TextCaseType { NONE, TO_UPPER, TO_LOWER, TO_CAPITAL };
    Q_ENUM(TextCaseType)

    static void SetType(const View& view, Strings newType);     // the view's own LocalizedText shows this text from now on

    void classBegin() override {}
    void componentComplete() override { UpdateUI(); }

private:
    void UpdateUI();

    QString mType;
    TextCaseType mCase = NONE;
    QString mTarget = "text";
};
