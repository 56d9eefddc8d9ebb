#pragma once
#include <QtQml/qqml.h>

// Every class that templates name (QML_ELEMENT) ends its .cpp with
//
//     QML_CLASS(AlertPopup)
//     #include "moc_AlertPopup.cpp"
//
// Without these lines all such classes would be compiled together in two large files, anew after each change of one of their headers.
template <class T>
void RegisterQmlClass(const char* uri, int majorVersion)
{
    qmlRegisterTypesAndRevisions<T>(uri, majorVersion);
}

#define QML_CLASS(Class) template void RegisterQmlClass<Class>(const char*, int);
