#pragma once
#include <QtQml/qqml.h>

// CMakeLists.txt includes this file before the generated code that registers all classes. That code then calls the functions that
// QML_CLASS has made in the classes' own files.
template <class T>
void RegisterQmlClass(const char* uri, int majorVersion);

#define qmlRegisterTypesAndRevisions RegisterQmlClass
