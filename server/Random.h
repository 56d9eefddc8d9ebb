/*
 * Draws numbers, ids, orders and elements from Qt's global generator, which the system seeds, so a
 * sequence can't be repeated.
 */
#pragma once
#include <QRandomGenerator>
#include <algorithm>
#include <string>

namespace server {
inline double Chance() { return QRandomGenerator::global()->generateDouble(); }
inline int Random(int count) { return QRandomGenerator::global()->bounded(count); } // from 0, below `count`

// An id that no record of the table has.
template <class Records>
int NewNumber(const Records& records)
{
    // From 1 to 1,000,000,000; a number already taken is drawn again.
    const int number = 1 + Random(1'000'000'000);
    return records.contains(std::to_string(number)) ? NewNumber(records) : number;
}

template <class List>
void Shuffle(List& list) { std::shuffle(list.begin(), list.end(), *QRandomGenerator::global()); }
// The list must not be empty.
template <class List>
auto& AnyOf(List& list) { return list.at(Random(int(list.size()))); }
}
