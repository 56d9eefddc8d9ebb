#pragma once
#include <QColor>
#include <QList>
#include <QRandomGenerator>
#include <QString>
#include <algorithm>

// Small helpers for texts, numbers and lists that every screen uses.
namespace Extension {
template <class Container>
bool IsNullOrEmpty(const Container& value) { return value.isEmpty(); }
template <class Container>
bool IsNotNullOrEmpty(const Container& value) { return !value.isEmpty(); }

// Capitals by the rules of the player's language, in which istanbul may become İSTANBUL. Surrounding blanks are dropped.
QString ToVXUpper(const QString& str);
QString ToVXLower(const QString& str);
QString ToVXCapital(const QString& str);        // Each Word Like This
QString ToENUpper(const QString& str);          // for country and language codes
QString ToENLower(const QString& str);

QString Shorten(const QString& text, int longest);       // "..." stands for what was cut off
QString EscapeURL(const QString& text);
QString Colorize(const QString& value, const QString& colorHex);       // "FFE32A"; `value` is not escaped
QString Colorize(const QString& value, const QColor& color);
QColor ToColor(const QString& color);           // "#FFE32A" or "#FFE32AFF"; white for anything else

QString GetCurrencyFormattedValue(int value);   // 12345 is 12.3K: rounded down
QString FormatNumberToKMB(int num);             // 15480 is 15.5K: rounded
int RandomizeWithPercentage(int baseNumber, int percentage);

// The first record of the list that passes the test, or whose field has this value; nullptr when there is none.
template <class List, class Test>
auto Find(List& list, Test test) -> decltype(list.data())
{
    const auto found = std::find_if(list.begin(), list.end(), test);
    return found == list.end() ? nullptr : &*found;
}
template <class List, class Record, class Field, class Value>
auto Find(List& list, Field Record::* field, const Value& value) -> decltype(list.data())
{
    return Find(list, [&](const Record& record) { return record.*field == value; });
}

template <class T>
void Swap(QList<T>& value, int index1, int index2) { value.swapItemsAt(index1, index2); }
template <class T>
void Move(QList<T>& value, int index1, int index2) { value.move(index1, index2); }
template <class T>
void MoveToEnd(QList<T>& value, int index1) { value.move(index1, value.size() - 1); }

template <class T>
QList<T>& Shuffle(QList<T>& array)
{
    for (int i = int(array.size()) - 1; i > 0; --i)
        array.swapItemsAt(i, QRandomGenerator::global()->bounded(i + 1));
    return array;
}
}
