#pragma once
#include <QRandomGenerator>
#include <algorithm>

namespace server {
inline double Chance() { return QRandomGenerator::global()->generateDouble(); }
inline int Random(int count) { return QRandomGenerator::global()->bounded(count); } // from 0, below `count`

template <class List>
void Shuffle(List& list) { std::shuffle(list.begin(), list.end(), *QRandomGenerator::global()); }
template <class List>
auto& AnyOf(List& list) { return list[Random(int(list.size()))]; }
}
