#pragma once
#include <QRandomGenerator>
#include <QString>
#include <cmath>

namespace MathUtils {
inline int GetRandomSign() { return QRandomGenerator::global()->bounded(2) ? 1 : -1; }
inline double Random(double from, double to) { return from + (to - from) * QRandomGenerator::global()->generateDouble(); }
inline QString GetValueSign(int value) { return value > 0 ? "+" : ""; }        // a negative number is written with its own sign

// Rounds to one decimal first, then to a whole number, half up: 2.45 becomes 2.5, then 3.
inline int RoundToInt(double value) { return int(std::floor((std::round(value * 10) + 5) / 10)); }
}
