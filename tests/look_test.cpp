/*
 * Builds small QML pages from strings in a real window of 1080 by 1920 and checks how the controls
 * look and how they answer input. A test hands its snippet to the fixture, which wraps it in a
 * page and makes that the window's root object; the test then finds controls by objectName, sends
 * mouse or touch input at window coordinates, or grabs the window as an image. Button pointers and
 * coordinates refer to the page shown last, so a page has to be up before anything else is done.
 * The gallery and popup tests only yield pictures to look at, while the others compare clicks,
 * press states or exact pixel colors.
 */
#include "engine/Fonts.h"
#include "engine/Palette.h"
#include "engine/Picture.h"
#include "engine/Touchable.h"
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickView>
#include <QSignalSpy>
#include <QTest>
#include <gtest/gtest.h>

namespace {
// Each test gets its own instance and thus its own window and QML engine, so no page, sprite or
// press state leaks from one test into the next.
class Page : public testing::Test
{
protected:
    // The import path has to be set before the first page is compiled, because Show's "import
    // Brainwisp" is looked up through it. SizeRootObjectToView stretches the root rectangle to the
    // window, so a pixel in a snippet is the same pixel in the window and in a mouse event.
    void SetUp() override
    {
        Fonts::Install();
        window.engine()->addImportPath(":/");
        window.resize(1080, 1920);
        window.setResizeMode(QQuickView::SizeRootObjectToView);
    }

    // The snippet lands inside a Rectangle, so it may hold child items as well as properties of
    // the root. A second call replaces the root object, and pointers into the former page must not
    // be used after it.
    void Show(const QByteArray& content)
    {
        QQmlComponent page(window.engine());
        page.setData("import QtQuick\nimport Brainwisp\nRectangle { color: Theme.table\n" + content + "}", QUrl("qrc:/Brainwisp/Page.qml"));
        // ASSERT_TRUE leaves only this method, not the test that called it. A mistake in a snippet
        // is reported here with the QML error text.
        ASSERT_TRUE(page.isReady()) << qPrintable(page.errorString());
        window.setContent({}, nullptr, page.create());
        window.show();
        QCoreApplication::processEvents();
    }

    // Searches all levels below the root but not the root itself, and gives null if no Touchable
    // has that objectName.
    Touchable* Button(const char* name) { return window.rootObject()->findChild<Touchable*>(name); }
    void Press(QPoint place) { QTest::mousePress(&window, Qt::LeftButton, {}, place); }
    void Move(QPoint place) { QTest::mouseMove(&window, place); }
    void Release(QPoint place) { QTest::mouseRelease(&window, Qt::LeftButton, {}, place); }
    void Tap(QPoint place) { Press(place); Release(place); }

    // The window is grabbed even when PICTURES isn't set, so drawing takes place in every run.
    // PICTURES names a folder that has to exist already, since QImage::save creates none and its
    // result isn't checked.
    void Save(const QString& name)
    {
        const QImage picture = window.grabWindow();
        if (qEnvironmentVariableIsSet("PICTURES"))
            picture.save(qEnvironmentVariable("PICTURES") + "/" + name + ".png");
    }

    QQuickView window;
};
}

TEST_F(Page, Gallery)
{
    // The only check is the one in Show, that the page compiles. Everything else is judged by eye
    // in gallery.png, which is why each control stands beside its variants: enabled and not, with
    // and without a badge, empty, filled and with an error. The Turkish letters and emoji also
    // make a gap in the fonts visible.
    Show(R"(
        TablePattern { anchors.fill: parent }
        PlainText { x: 40; y: 20; font.pixelSize: 28; color: Theme.ice; text: "Button L · primary" }
        TileButton { x: 40; y: 58; width: 304; size: TileButton.L; text: "OYNA" }
        TileButton { x: 368; y: 58; face: Theme.sky; text: "Davet et" }
        TileButton { x: 662; y: 58; face: Theme.wrong; text: "Sil" }
        TileButton { x: 822; y: 58; text: "Dolu"; interactable: false }
        TileButton { x: 40; y: 268; size: TileButton.S; text: "Al" }
        TileButton { x: 270; y: 268; size: TileButton.S; face: Theme.blue; text: "Geç" }
        TileButton { x: 410; y: 268; size: TileButton.S; face: Theme.violet; text: "Düello" }
        TileButton { x: 596; y: 268; size: TileButton.S; face: Theme.paper; text: "4.000"; currency: "coin" }
        TileButton { x: 828; y: 268; size: TileButton.S; face: Theme.right; text: "Kabul" }

        IconButton { x: 40; y: 400; icon: "back" }
        IconButton { x: 176; y: 400; icon: "menu"; Badge { text: "3" } }
        Counter { x: 320; y: 400; width: 112; ring: Theme.you; field.color: "#8FD3C8"; figure.name: "🦊" }
        Counter { x: 448; y: 400; width: 112; field.color: "#F6B8C8"; figure.name: "🐙"; dot: Theme.right }
        Counter { x: 576; y: 400; width: 112; field.color: "#A9D6F5"; figure.name: "🦉"; dot: Theme.you }
        IconButton { x: 766; y: 400; width: 112; height: 104; face: Theme.sunk; tint: Theme.inkSoft; icon: "thumb" }
        IconButton { x: 894; y: 400; width: 112; height: 104; face: Theme.sunk; tint: Theme.inkSoft; icon: "thumb"; iconTurn: 180 }

        Purse { x: 40; y: 560; icon.name: "coin"; text: "12.4K" }
        Purse { x: 296; y: 560; width: 130; icon.name: "ticket"; text: "3"; buyButton.visible: false }
        Item { x: 440; y: 574; width: 52; height: 52; Badge { text: "7" } }
        Item { x: 500; y: 574; width: 92; height: 52; Badge { text: "99+" } }
        Chip { x: 616; y: 560; color: "#0296EC"; text: "COĞRAFYA"; icon: "🌍" }
        Chip { x: 900; y: 560; color: Theme.violet; text: "ZOR" }

        TabBar { x: 40; y: 660; width: 420; TabButton { text: "Ligim" } TabButton { text: "Dünya"; Badge { text: "4" } } }
        Switch { x: 484; y: 670; text: "Açık"; knob.color: "#9DFF2A" }
        Switch { x: 750; y: 670; text: "Kapalı"; knob.color: "#0361F6" }

        Rectangle {
            x: 40; y: 800; width: 1000; height: 108; radius: 36; color: Theme.night
            Icon { x: 28; y: 32; width: 44; name: "clock"; tint: Theme.ice }
            PlainText { x: 86; height: 108; text: "00:11" }
            ProgressBar { x: 244; y: 37; width: 524; height: 34; value: 0.86; color: Theme.felt; fill.color: Theme.right }
            PlainText { x: 800; width: 172; height: 108; horizontalAlignment: Text.AlignRight; text: "96 puan"; font.pixelSize: 40; color: Theme.right }
        }

        Field { x: 40; y: 940; width: 320; placeholder: "Adın" }
        Field { x: 380; y: 940; width: 320; text: "Ceren"; input.focus: true }
        Field { x: 720; y: 940; width: 320; text: "Ce"; error: "En az üç harf" }

        Row { x: 40; y: 1120; Repeater { model: ["trophy", "coin", "gem", "ticket", "energy", "chest", "mud", "double", "🦊", "💣", "✂️", "🃏"]; Icon { name: modelData; width: 84 } } }
        Row { x: 40; y: 1220; spacing: 20; Repeater { model: ["close", "check", "tune", "shop", "versus", "social", "globe", "camera", "bell", "crown", "thumb", "help"]; Icon { name: modelData; width: 60; tint: Theme.ice } } }
        PlainText { x: 40; y: 1290; text: "Emoji 🎉 metinde 👍 renkli"; running: true }
        RadioMark { x: 800; y: 1290 }
        RadioMark { x: 900; y: 1290; dot.visible: false }
        TileButton { x: 40; y: 1370; width: 300; text: "Oğuzhan Büyükçelebioğlu" }
        TileButton { x: 360; y: 1370; width: 340; icon: "search"; face: Theme.blue; leading: true; text: "Arkadaş bul" }
        TileButton { x: 720; y: 1370; width: 300; face: "#F3972B"; text: "TARİH" }
        TileButton { x: 180; y: 1530; width: 720; size: TileButton.Play; icon: "play"; text: "OYNA" }
        TimePlate { x: 40; y: 1790; text: "04:12" }
        Bubble { x: 200; y: 1774; width: 320; PlainText { anchors.centerIn: parent; running: true; font.pixelSize: 34; color: Theme.ink; text: "Açmak için 400" } }
        Bubble { x: 560; y: 1790; width: 320; pointsUp: true; pointerX: 60; PlainText { anchors.centerIn: parent; running: true; font.pixelSize: 34; color: Theme.ink; text: "Yeni" } }
    )");
    Save("gallery");
}

TEST_F(Page, Popups)
{
    // Shared by both popups. The popup is appended after these items, so as a later sibling it is
    // painted over the pattern and the headers.
    const QByteArray page = R"(
        TablePattern { anchors.fill: parent; ground: Theme.zindleTable; track: Theme.zindleTrack }
        PageHeader { title: "Oyun arkadaşların"; subtitle: "2 gün 4 saat kaldı" }
        PageHeader { y: 180; height: 390; title: "Ayarlar" }
    )";
    Show(page + R"(
        PopupFrame {
            boxHeight: 620;
            PlainText { x: 80; y: 110; width: parent.width - 160; height: 260; horizontalAlignment: Text.AlignHCenter; wrapMode: Text.Wrap; running: true
                font.pixelSize: 48; lineHeight: 1.1; color: Theme.ink; text: "Maçtan çekilirsen rakibin kazanır. Yine de çekilmek istiyor musun?" }
            TileButton { x: 80; y: 410; width: 356; height: 144; face: Theme.sky; text: "Hayır" }
            TileButton { x: 464; y: 410; width: 356; height: 144; text: "EVET" }
        }
    )");
    Save("popup-asks");
    // Builds the page anew rather than adding to it, so the first popup isn't underneath the
    // second.
    Show(page + R"(
        PopupFrame {
            gives: true; boxHeight: 800; title: "Günlük sandık"
            Icon { x: 330; y: 240; width: 240; name: "chest" }
            TileButton { x: 80; y: 560; width: 740; size: TileButton.L; text: "SANDIĞI AÇ" }
        }
    )");
    Save("popup-gives");
}

TEST_F(Page, AButtonAnswersFingerAndMouse)
{
    Show(R"(TileButton { objectName: "button"; x: 100; y: 100; width: 400; text: "Al" })");
    Touchable* button = Button("button");
    QSignalSpy pressed(button, &Touchable::pressedDown), clicked(button, &Touchable::clicked);

    // The button covers x from 100 to 500 and starts at y 100, so {200, 160} lies on it and {800,
    // 900}, used further down, is far off to the side.
    Press({200, 160});
    EXPECT_TRUE(button->IsPressed());
    EXPECT_GT(button->Dip(), 0) << "the face moves in the frame of the touch";
    Release({200, 160});
    Tap({200, 160});
    EXPECT_EQ(clicked.size(), 2) << "a second tap that follows at once counts";

    // The press still counts for pressedDown, though no click follows from it.
    Press({200, 160});
    Move({800, 900});
    Release({800, 900});
    EXPECT_EQ(clicked.size(), 2) << "a finger that is lifted beside the button is no click";

    const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
    // A touch sequence sends its points when the temporary dies at the end of the statement, so
    // press and release need a statement each. Both use id 1 to be the same finger.
    QTest::touchEvent(&window, screen.get()).press(1, {200, 160});
    QTest::touchEvent(&window, screen.get()).release(1, {200, 160});
    EXPECT_EQ(clicked.size(), 3);
    // One press by hand, one in the tap, one that was dragged away and one by touch make 4; only
    // the dragged one gave no click, hence 3 clicks.
    EXPECT_EQ(pressed.size(), 4);
}

TEST_F(Page, SmallButtonsFeelMoreThanTheyShowAndTheNearerOneAnswers)
{
    // "left" covers x 200 to 260 and "right" 290 to 350, which leaves a gap of 30 whose middle is
    // x 275. Both lie in "row", which gets the taps that neither of them claims.
    Show(R"(
        Touchable {
            objectName: "row"; width: 1080; height: 400
            Touchable { objectName: "left"; x: 200; y: 100; width: 60; height: 60 }
            Touchable { objectName: "right"; x: 290; y: 100; width: 60; height: 60 }
            Touchable { objectName: "off"; x: 700; y: 100; width: 200; height: 200; interactable: false }
        }
    )");
    QStringList clicked;
    // The name is captured by value because the loop variable changes, while the list is shared.
    // If two items answered the same tap, the joined text would read like "left,row" and fail the
    // comparison.
    for (const char* name : {"row", "left", "right", "off"})
        QObject::connect(Button(name), &Touchable::clicked, &window, [&clicked, name] { clicked.append(name); });
    // {170, 70} is 30 outside the left button on both axes and still counts, while {230, 200} is
    // 40 below it and goes to the row. In the gap, 270 is 10 from the left button and 20 from the
    // right one; 282 is 22 from the left and 8 from the right, so the answer changes. {800, 200}
    // hits the disabled item, which swallows the tap: the row behind it must not answer either.
    const QList<std::pair<QPoint, QString>> cases = {
        {{170, 70}, "left"}, {{255, 130}, "left"}, {{270, 130}, "left"}, {{282, 130}, "right"}, {{380, 190}, "right"}, {{230, 200}, "row"}, {{800, 200}, ""},
    };
    for (const auto& [place, expected] : cases) {
        clicked.clear();
        Tap(place);
        EXPECT_EQ(clicked.join(','), expected) << place.x() << ", " << place.y();
    }
}

TEST_F(Page, AListThatScrollsTakesTheFingerOver)
{
    // The content has to be higher than the Flickable, 6000 against 1920, for a drag to scroll it.
    Show(R"(Flickable { width: 1080; height: 1920; contentHeight: 6000; TileButton { objectName: "button"; x: 100; y: 800; width: 800 } })");
    Touchable* button = Button("button");
    QSignalSpy clicked(button, &Touchable::clicked);
    Press({300, 860});
    // Goes up to y 800 in steps of 10, a drag of 60 in all. That is enough for the Flickable to
    // claim the gesture, and the button has to drop its pressed state before the finger is lifted.
    for (int y = 860; y > 790; y -= 10)
        Move({300, y});
    EXPECT_FALSE(button->IsPressed());
    Release({300, 800});
    EXPECT_EQ(clicked.size(), 0);
}

TEST(Palette, ColorsFromCodeGetAReadableGround)
{
    const QColor night("#000F35"), white("#FFFFFF"), paper("#FFF8E6");
    // Light colors are paired with night in both columns, dark ones with white for On and paper
    // for Under. The two reds #E94573 and #CA2050 fall on different sides and so hem in the point
    // where the choice changes.
    struct { const char* color; QColor on, under; } cases[] = {
        {"#F3972B", night, night}, {"#0296EC", night, night}, {"#E94573", night, night}, {"#FF75D3", night, night},
        {"#6F3DFF", white, paper}, {"#0361F6", white, paper}, {"#CA2050", white, paper}, {"#001F57", white, paper},
    };
    for (const auto& [color, on, under] : cases) {
        EXPECT_EQ(Palette::On(color), on) << color;
        EXPECT_EQ(Palette::Under(color), under) << color;
    }
}

TEST_F(Page, APictureShowsItsSpriteTintedCutFilledAndGrey)
{
    // Every picture has an area of its own, with the bare page around it, so one grab of the
    // window can check them all. The sprites are set afterwards from C++.
    Show(R"(
        Picture { objectName: "half"; width: 200; height: 200; fillAmount: 0.5; fill: Picture.BOTTOM_TO_TOP }
        Picture { objectName: "tinted"; x: 200; width: 200; height: 200; tint: "#FF0000" }
        Picture { objectName: "round"; x: 400; width: 200; height: 200 }
        Picture { objectName: "quarter"; x: 600; width: 200; height: 200; fillAmount: 0.25; fill: Picture.CLOCKWISE }
        Picture { objectName: "fitted"; x: 800; width: 200; height: 100; keepAspect: true }
        Picture { objectName: "grey"; y: 200; width: 200; height: 200 }
    )");
    QImage yellow(64, 64, QImage::Format_ARGB32);
    yellow.fill(QColor("#FFFF00"));
    const Sprite sprite(yellow);
    // Looks the picture up by name and gives it the sprite. This has to happen before the grab, as
    // the page itself names no sprite.
    const auto show = [&](const char* name, const Sprite& shown) { window.rootObject()->findChild<Picture*>(name)->SetSprite(shown); };
    for (const char* name : {"half", "tinted", "quarter", "fitted"})
        show(name, sprite);
    show("round", sprite.Round());
    show("grey", sprite.Grey());

    const QImage picture = window.grabWindow();
    // The first color must equal Theme.table, which Show paints behind everything; it stands for
    // "nothing is drawn here".
    const QColor table("#07226B"), full("#FFFF00");
    // Colors are compared exactly, so the points keep away from edges, where smoothing would blend
    // them. "half" fills only y 100 to 200. The corner point of "round" is about 127 from the
    // centre, outside a radius of 100. "quarter" turns clockwise from the top, so only its upper
    // right quadrant is filled. "fitted" shrinks the square sprite to 100 by 100 and centres it at
    // x 850 to 950, which leaves x 820 empty. The grey variant of yellow is a pale blue, not a
    // neutral grey.
    const QList<std::pair<QPoint, QColor>> expected = {
        {{100, 50}, table}, {{100, 150}, full}, {{300, 100}, QColor("#FF0000")}, {{410, 10}, table}, {{500, 100}, full},
        {{750, 50}, full}, {{650, 50}, table}, {{750, 150}, table}, {{820, 50}, table}, {{900, 50}, full}, {{100, 300}, QColor(174, 200, 237)},
    };
    for (const auto& [place, color] : expected)
        EXPECT_EQ(picture.pixelColor(place), color) << place.x() << ", " << place.y();
}
