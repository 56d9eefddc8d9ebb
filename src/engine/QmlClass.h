#pragma once
#include <QtQml/qqml.h>

// Every class that templates name (QML_ELEMENT) ends its .cpp with
//
//     QML_CLASS(AlertPopup)
//     #include "moc_AlertPopup.cpp"
//
// Otherwise all of them would be compiled together in two large files, again after each change of any one's header.
template <class T>
void RegisterQmlClass(const char* uri, int majorVersion)
{
    qmlRegisterTypesAndRevisions<T>(uri, majorVersion);
}

#define QML_CLASS(Class) template void RegisterQmlClass<Class>(const char*, int);
