#include "engine/Fonts.h"
#include <QFont>
#include <QGuiApplication>

void Fonts::Install()
{
    for (const char* family : {"Quicksand", "Quicksand Medium"})
        QFont::insertSubstitution(family, "Noto Color Emoji");
    QGuiApplication::setFont(QFont("Quicksand"));
}
