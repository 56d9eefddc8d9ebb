#include "ui/logos/Sport2LogoLayout.h"
#include "engine/QmlClass.h"

QML_CLASS(Sport2LogoLayout)
#include "moc_Sport2LogoLayout.cpp"
