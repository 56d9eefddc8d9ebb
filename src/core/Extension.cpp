#include "core/Extension.h"
#include "core/LocalizationManager.h"
#include <QRegularExpression>
#include <QTextBoundaryFinder>
#include <QUrl>

namespace {
const QLocale sEnglish(QLocale::English, QLocale::UnitedStates);

struct Unit
{
    int divisor;
    const char* suffix;
};

Unit UnitOf(int value)
{
    if (value > 999'999'999)
        return {1'000'000'000, "B"};
    return value > 999'999 ? Unit{1'000'000, "M"} : Unit{1000, "K"};
}

// `amount` counts in steps of 1/steps: (234, 100) is 2.34. Zeros at the end are dropped.
QString Decimal(qint64 amount, int steps)
{
    QString text = QString::number(amount / steps);
    if (const qint64 rest = amount % steps)
        text += QLocale::system().decimalPoint() + QString::number(rest + steps).mid(1).remove(QRegularExpression("0+$"));
    return text;
}
}

QString Extension::ToVXUpper(const QString& str)
{
    return LocalizationManager::GetCultureInfo().toUpper(str.trimmed());
}

QString Extension::ToVXLower(const QString& str)
{
    return LocalizationManager::GetCultureInfo().toLower(str.trimmed());
}

QString Extension::ToVXCapital(const QString& str)
{
    QStringList words = str.trimmed().split(' ');
    for (QString& word : words)
        word = ToVXUpper(word.left(1)) + ToVXLower(word.mid(1));
    return words.join(' ');
}

QString Extension::ToENUpper(const QString& str)
{
    return sEnglish.toUpper(str.trimmed());
}

QString Extension::ToENLower(const QString& str)
{
    return sEnglish.toLower(str.trimmed());
}

// Never cuts within a character, which may be several code units long.
QString Extension::Shorten(const QString& text, int longest)
{
    if (text.size() <= longest)
        return text;
    QTextBoundaryFinder characters(QTextBoundaryFinder::Grapheme, text);
    characters.setPosition(longest);
    if (!characters.isAtBoundary())
        characters.toPreviousBoundary();
    return text.left(characters.position()) + "...";
}

QString Extension::EscapeURL(const QString& text)
{
    return QString::fromLatin1(QUrl::toPercentEncoding(text));
}

QString Extension::Colorize(const QString& value, const QString& colorHex)
{
    return "<color=#" + colorHex + ">" + value + "</color>";
}

QString Extension::Colorize(const QString& value, const QColor& color)
{
    return Colorize(value, color.name(QColor::HexRgb).mid(1).toUpper());
}

QColor Extension::ToColor(const QString& color)
{
    static const QRegularExpression sPattern("^#([0-9a-fA-F]{6})([0-9a-fA-F]{2})?$");
    const QRegularExpressionMatch match = sPattern.match(color);
    return match.hasMatch() ? QColor("#" + match.captured(2) + match.captured(1)) : QColor(Qt::white);
}

QString Extension::GetCurrencyFormattedValue(int value)
{
    if (value < 1000)
        return QString::number(value);
    const Unit unit = UnitOf(value);
    const int whole = value / unit.divisor;
    const int steps = whole < 10 ? 100 : whole < 100 ? 10 : 1;
    return Decimal(qint64(value) * steps / unit.divisor, steps) + unit.suffix;
}

QString Extension::FormatNumberToKMB(int num)
{
    if (num < 1000)
        return QString::number(num);
    const Unit unit = UnitOf(num);
    return Decimal((qint64(num) * 10 + unit.divisor / 2) / unit.divisor, 10) + unit.suffix;
}

int Extension::RandomizeWithPercentage(int baseNumber, int percentage)
{
    const int spread = std::abs(int(percentage / 100.0 * baseNumber));
    return baseNumber - spread + QRandomGenerator::global()->bounded(2 * spread + 1);
}
