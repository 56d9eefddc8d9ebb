#pragma once
#include <QtQml/qqml.h>

// Stands before the generated code that registers all classes, and makes it call what QML_CLASS has left in their files.
template <class T>
void RegisterQmlClass(const char* uri, int majorVersion);

#define qmlRegisterTypesAndRevisions RegisterQmlClass
