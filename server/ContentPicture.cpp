/*
 * Turns an SVG template into a PNG by replacing text first and drawing last. DrawPicture puts in
 * the arguments, then swaps each command in braces for plain SVG data: path lines from Table, or
 * from Address a data address that holds a drawn emoji. Drawn emojis are kept as long as the
 * program runs, while whole pictures are drawn anew on each call.
 */
#include "ContentPicture.h"
#include <QBuffer>
#include <QFile>
#include <QHash>
#include <QPainter>
#include <QRegularExpression>
#include <QSvgRenderer>
#include <cmath>

namespace {
// Lightly compressed: strong compression would take longer than all the drawing.
QByteArray Png(const QImage& image)
{
    QByteArray png;
    QBuffer buffer(&png);
    buffer.open(QIODevice::WriteOnly);
    image.save(&buffer, "PNG", 80);
    return png;
}

// At 128 pixels the font gives its own bitmaps, neither enlarged nor reduced.
QImage Emoji(const QString& emoji)
{
    QImage image(136, 128, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    QFont font("Noto Color Emoji");
    font.setPixelSize(128);
    painter.setFont(font);
    painter.drawText(0, 101, emoji);
    return image;
}

// Stamps a white copy of the emoji 32 times on a circle of 8 pixels, which makes the edge, and
// then the coloured one on top. The margin of 12 per side turns 136 × 128 into 160 × 152.
QImage Sticker(const QString& emoji)
{
    const int edge = 8;
    const QImage figure = Emoji(emoji);
    QImage shadow = figure;
    QPainter whiten(&shadow);
    whiten.setCompositionMode(QPainter::CompositionMode_SourceIn);
    whiten.fillRect(shadow.rect(), Qt::white);
    whiten.end();

    QImage image(160, 152, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.translate(12, 12);
    for (int i = 0; i < 32; ++i)
        painter.drawImage(QPointF(edge * std::cos(i * M_PI / 16), edge * std::sin(i * M_PI / 16)), shadow);
    painter.drawImage(0, 0, figure);
    return image;
}

// The background pattern of the covers: two quarter circles in each square. The formula chooses the corners that they go round, so that
// the lines wind.
QString Table(int columns, int rows)
{
    QString lines;
    const QString arc("M%1 %2A75 75 0 0 1 %3 %4");
    for (int x = 0; x < columns; ++x) {
        for (int y = 0; y < rows; ++y) {
            const int left = x * 150, top = y * 150, right = left + 150, bottom = top + 150, middle = left + 75, centre = top + 75;
            // Every arc ends in the middle of a side, so the lines join whichever way the
            // neighbours turn. Square 0, 0 gives 0: round the top left and bottom right corners.
            // Square 1, 1 gives 7 % 5 = 2: round the other two.
            if ((x * x + 3 * y + 2 * x * y + y * y * y) % 5 < 2)
                lines += arc.arg(middle).arg(top).arg(left).arg(centre) + arc.arg(middle).arg(bottom).arg(right).arg(centre);
            else
                lines += arc.arg(right).arg(centre).arg(middle).arg(top) + arc.arg(left).arg(centre).arg(middle).arg(bottom);
        }
    }
    return lines;
}

QString Address(const QString& kind, const QString& emoji)
{
    static QHash<QString, QString> drawn;
    QString& address = drawn[kind + emoji];
    if (address.isEmpty())
        address = "data:image/png;base64," + Png(kind == "emoji" ? Emoji(emoji) : Sticker(emoji)).toBase64();
    return address;
}
}

// The result is empty if the file can't be read or the finished text isn't valid SVG.
QByteArray DrawPicture(const QString& svgFile, const QStringList& arguments)
{
    QFile file(svgFile);
    if (!file.open(QIODevice::ReadOnly))
        return {};
    QString svg = QString::fromUtf8(file.readAll());
    // Arguments go in before the commands are read, so {emoji {1}} can become {emoji 🦊}.
    for (int i = 0; i < arguments.size(); ++i)
        svg.replace(QString("{%1}").arg(i + 1), arguments[i]);

    static const QRegularExpression call("\\{(emoji|sticker|table) ([^}]+)\\}");
    for (auto match = call.match(svg); match.hasMatch(); match = call.match(svg, match.capturedStart())) {
        const QString kind = match.captured(1), rest = match.captured(2);
        svg.replace(match.capturedStart(), match.capturedLength(),
                    kind == "table" ? Table(rest.section(' ', 0, 0).toInt(), rest.section(' ', 1).toInt()) : Address(kind, rest));
    }

    QSvgRenderer renderer(svg.toUtf8());
    if (!renderer.isValid())
        return {};
    QImage image(renderer.defaultSize(), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    renderer.render(&painter);
    painter.end();
    return Png(image);
}
