#include "engine/Prototype.h"
#include "engine/QmlClass.h"

QML_CLASS(Prototype)
#include "moc_Prototype.cpp"
