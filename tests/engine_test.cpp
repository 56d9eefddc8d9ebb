/*
 * Tests the layer between the game and Qt Quick: views made from QML text, layout, colors, tweens,
 * text input, painting, taps, web addresses and pictures. The tests build small pages in the scene
 * layer, act on them with simulated input and let time pass where something moves. Positions and
 * scales are checked on the wrapper and on the Qt item beneath it, because the two count from
 * different origins. Several tests about taps depend on the time stamps of the simulated mouse,
 * which the fixture shifts to make two taps a double tap.
 */
#include "engine/CanvasController.h"
#include "engine/Device.h"
#include "engine/Input.h"
#include "engine/PaintLayer.h"
#include "engine/Palette.h"
#include "engine/PictureFile.h"
#include "engine/Stage.h"
#include "engine/Tween.h"
#include "fixture/GameTest.h"
#include <QBuffer>
#include <QDesktopServices>
#include <QPainter>
#include <QQuickWindow>
#include <QSignalSpy>
#include <QTest>
#include <private/qinputmethod_p.h>
#include <qpa/qplatforminputcontext.h>

// A phone's keyboard with suggestions: the word that is being typed reaches the field only with commit().
class Keyboard : public QPlatformInputContext
{
public:
    // Qt asks this object instead of the platform's input context for as long as the pointer is
    // set. The destructor has to clear it, or Qt would keep using a destroyed object.
    Keyboard() { QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = this; }
    ~Keyboard() override { QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = nullptr; }
    bool isValid() const override { return true; }

    void Compose(const QString& word) { Tell(mWord = word, {}); }
    // The word is taken out and cleared in one step, so a second commit without new typing writes
    // nothing.
    void commit() override { Tell({}, std::exchange(mWord, {})); }

private:
    static void Tell(const QString& present, const QString& written)
    {
        // The first text is only shown as being composed, and the commit string is what enters the
        // field. Composing "tomorrow" therefore leaves the field's own text as it was until
        // commit() sends the word the other way round.
        QInputMethodEvent event(present, {});
        event.setCommitString(written);
        if (QObject* field = QGuiApplication::focusObject())
            QCoreApplication::sendEvent(field, &event);
    }

    QString mWord;
};

class Engine : public GameTest
{
protected:
    static View Page() { return View(Stage::SceneLayer()); }
    // The second tap of a double tap, with a finger that moves a little.
    static void TapAgain(QPoint place)
    {
        // After a release QTest moves its clock on by the double-click interval, so that separate
        // clicks stay separate. Taking the interval back puts the next press close enough to the
        // last one to count as a double tap.
        QTest::lastMouseTimestamp -= QTest::mouseDoubleClickInterval;
        QTest::mousePress(Stage::Window(), Qt::LeftButton, {}, place);
        QTest::mouseMove(Stage::Window(), place + QPoint(1, 2));
        QTest::mouseRelease(Stage::Window(), Qt::LeftButton, {}, place);
    }
};

TEST_F(Engine, APieceOfATemplateIsMadeAsOftenAsNeeded)
{
    // The repeater's item takes the first place in the row, before any copy. With cells 50 wide
    // and gaps of 10, the third copy has index 3 and lies at 3 * 60 = 180.
    const View row = Make(R"(Row { id: row; property color ground: "#112233"; spacing: 10
        Repeater { model: 1; Item {} }
        Prototype { objectName: "button"; Rectangle { color: row.ground; PlainText { objectName: "txt" } } } })", Page());
    for (const char* text : {"a", "b", "c"})
        Label(row.Find("button").Clone().Find("txt")).SetText(text);
    View(row).SetCellSize({50, 40});
    View(row).RebuildLayout();
    const QList<View> buttons = row.Children().mid(1);
    ASSERT_EQ(buttons.size(), 3) << "the prototype is not among its copies";
    EXPECT_EQ(Label(buttons[1].Find("txt")).Text(), "b");
    EXPECT_EQ(buttons[1].Color(), QColor("#112233")) << "the copy can use the properties of the template around it";
    EXPECT_EQ(buttons[2].Item()->x(), 180);
    EXPECT_EQ(buttons[2].SiblingIndex(), 3);
    // Moving a copy among its siblings changes the order that Children() reports.
    buttons[2].SetSiblingIndex(1);
    EXPECT_EQ(row.Children()[1], buttons[2]);
}

TEST_F(Engine, ViewsUnderAPointComeFrontToBack)
{
    // The order follows what covers what: a higher z first, then later siblings before earlier
    // ones, and children before their parent. Only a child with a negative z comes after its
    // parent. The view that starts at x 150 does not contain the point at 50, and the invisible
    // one is left out.
    Make(R"(Item { objectName: "page"; width: 200; height: 200
        Item { objectName: "first"; width: 200; height: 200 }
        Item { objectName: "raised"; z: 1; width: 200; height: 200 }
        Item { objectName: "last"; width: 200; height: 200 }
        Item { objectName: "beneath"; z: -1; width: 200; height: 200 }
        Item { objectName: "elsewhere"; x: 150; width: 50; height: 200 }
        Item { objectName: "hidden"; visible: false; width: 200; height: 200 } })", Page());
    const QRectF page = Page().Find("page").WorldRect();
    QStringList names;
    for (const View& view : Input::ViewsUnder(page.topLeft() + QPointF(50, 50))) {
        if (const QString name = view.Item()->objectName(); !name.isEmpty())
            names.append(name);
    }
    EXPECT_EQ(names.join(' '), "raised last first page beneath Canvas");
}

TEST_F(Engine, ACatalogueWritesTheOpacityOfAColorLast)
{
    const View box = Make("Rectangle {}", View(Stage::SceneLayer()));
    // QColor itself reads eight digits with the opacity first, so #0836E080 needs its own
    // treatment: the final 80 is an opacity of 128. The leading # is optional, and an empty text
    // means white.
    const std::pair<const char*, QColor> cases[] = {{"0836E0", QColor(8, 54, 224)}, {"#0836E0", QColor(8, 54, 224)}, {"#0836E080", QColor(8, 54, 224, 128)}, {"", Qt::white}};
    for (const auto& [hex, color] : cases) {
        box.SetColorHex(hex);
        EXPECT_EQ(box.Color(), color) << hex;
    }
}

TEST_F(Engine, ColorsBetweenKeys)
{
    const Palette::Gradient gradient{{0.2, "#000000"}, {0.4, "#640000"}, {1, "#6400C8"}};
    // At 0.3, halfway between the first two keys, red is half of 0x64, which is 0x32. At 0.7,
    // halfway to the last key, blue is half of 0xC8, which is 0x64. Places before the first or
    // after the last key take the color of that key.
    const struct { double place; const char* color; } cases[] = {{0, "#000000"}, {0.3, "#320000"}, {0.4, "#640000"}, {0.7, "#640064"}, {1, "#6400C8"}, {2, "#6400C8"}};
    for (const auto& c : cases)
        EXPECT_EQ(Palette::ColorAt(gradient, c.place).rgb(), QColor(c.color).rgb()) << c.place;
}

TEST_F(Engine, TweensEndWithTheirOwnerAndRunTheirCourse)
{
    QObject owner;
    QStringList heard;
    const auto hear = [&heard](const char* what) { return [&heard, what] { heard.append(what); }; };
    // A tween without duration reports its final value and its completion before the call returns.
    Tween::Value(&owner, 0, 1, 0).OnUpdate([&](double value) { heard.append(QString::number(value)); }).OnComplete(hear("at once"));
    EXPECT_EQ(heard, QStringList({"1", "at once"}));

    heard.clear();
    Tween::Delay(&owner, 0.3, hear("late"));
    Tween::Delay(&owner, 0.1, hear("early"));
    const int cancelled = Tween::Delay(&owner, 0.2, hear("cancelled"));
    Tween::Cancel(cancelled);
    {
        // The owner is destroyed at the end of this block, before its delay is over, and the
        // callback must go with it.
        QObject dying;
        Tween::Delay(&dying, 0.1, hear("dead"));
    }
    Run(0.4);
    EXPECT_EQ(heard, QStringList({"early", "late"}));

    double value = 0;
    // Two passes of 0.16 seconds run to 10 and back to 0. The first check falls on the turning
    // point and allows for the size of one frame, the second comes after the 0.32 seconds are
    // over.
    Tween::Value(&owner, 0, 10, 0.16).PingPong(2).OnUpdate([&value](double now) { value = now; });
    Run(0.16);
    EXPECT_NEAR(value, 10, 1.1);
    Run(0.2);
    EXPECT_EQ(value, 0);
    EXPECT_FALSE(Tween::IsTweening(&owner));
}

TEST_F(Engine, PlacesCountFromTheMiddleAndUpwards)
{
    auto* parent = new QQuickItem(Stage::SceneLayer());
    parent->setSize({400, 200});
    auto* item = new QQuickItem(parent);
    item->setSize({100, 50});
    View view(item);
    // Local positions go from the parent's middle to the pivot, with y upwards. Horizontally that
    // is 200 + 50 - 50 = 200, vertically 100 - 20 - 25 = 55.
    view.SetLocalPosition({50, 20});
    EXPECT_EQ(item->position(), QPointF(200, 55));
    // The view grows to both sides of its pivot, so its left edge moves from 200 to 150.
    view.SetWidth(200);
    EXPECT_EQ(view.LocalPosition(), QPointF(50, 20)) << "the pivot stays";
    // The pivot goes to the left edge at 150, which is 50 to the left of the parent's middle. The
    // item itself must not move.
    view.SetPivotSamePosition({0, 0.5});
    EXPECT_EQ(view.LocalPosition(), QPointF(-50, 20));
    EXPECT_EQ(item->x(), 150) << "only the pivot has moved";
    // Both margins are kept by changing the height: 200 - 10 - 20 = 170.
    view.SetTop(10);
    view.SetBottom(20);
    EXPECT_EQ(view.GetHeight(), 170);
    view.SetLocalScale({-1, 1});
    EXPECT_EQ(view.LocalScale(), QPointF(-1, 1));
    View turned(Make("Item { width: 100; height: 50 }", Page()));
    turned.SetRotation(90);
    turned.SetLocalScale({2, 1});
    EXPECT_EQ(turned.WorldRect().size().toSize(), QSize(50, 200)) << "scaled along its own axes, then turned";

    // Two tweens run on the same view at once, so each may write only its own axis.
    Tween::ScaleX(turned, 1, 0.1);
    Tween::ScaleY(turned, -3, 0.1);
    Run(0.2);
    EXPECT_EQ(turned.LocalScale(), QPointF(1, -3)) << "neither axis disturbs the other";

    const QPointF world = view.WorldPosition();
    auto* other = new QQuickItem(Stage::SceneLayer());
    other->setScale(0.5);
    // The new parent has half the scale and another place, so the local position must be
    // recalculated for the view to stay where it is on the screen.
    view.SetParent(View(other));
    EXPECT_LT((view.WorldPosition() - world).manhattanLength(), 0.01);
}

TEST_F(Engine, WhatSwingsFromOrToNothingNeverStandsOnItsHead)
{
    const View view(Make("Item { width: 100; height: 50 }", Page()));
    // Returns the smallest vertical scale that occurs during the tween, or 0 if it never falls
    // below zero. InOutBack swings past both ends, which would make the scale negative near zero
    // and turn the picture upside down for a moment.
    const auto lowest = [&view](double from, double to) {
        double lowest = 0;
        view.SetScale(from);
        Tween::Scale(view, to, 0.5).Ease(QEasingCurve::InOutBack).OnUpdate([&](double) { lowest = qMin(lowest, view.LocalScale().y()); });
        Run(0.6);
        return lowest;
    };
    EXPECT_EQ(lowest(1, 0), 0);
    EXPECT_EQ(lowest(0, 1), 0);
    EXPECT_LT(lowest(0, -1), -1) << "a tween to a negative scale may overshoot";
}

TEST_F(Engine, AnInputTakesWhatFitsAndTellsWhenItIsSent)
{
    InputField field(Make("Field {}", Page()));
    QStringList sent;
    field.OnSubmit([&] { sent.append(field.Text()); });
    // The pattern refuses the digit and the emoji, and the limit of three refuses the d, so abc
    // remains.
    field.Accept("^[a-z]+$", 3);
    Click(field);
    Type("a1b😀cd");
    QTest::keyClick(Stage::Window(), Qt::Key_Return);
    EXPECT_EQ(sent, QStringList{"abc"});
    EXPECT_EQ(Input::KeyboardHeight(), 0) << "a desktop has no keyboard on its screen";
}

TEST_F(Engine, AButtonGetsTheWordThatTheKeyboardStillHolds)
{
    const View page = Make("Item { Field { objectName: 'field' } Touchable { objectName: 'send'; y: 300; width: 200; height: 200 } }", Page());
    const InputField field(page.Find("field"));
    QString sent;
    Button(page.Find("send")).OnClick([&] { sent = field.Text(); });
    Keyboard keyboard;
    Click(field);
    Type("See you ");
    keyboard.Compose("tomorrow");
    EXPECT_EQ(field.Text(), "See you ");
    // The press must make the keyboard hand over its word before the click handler reads the
    // field. Otherwise only "See you " would be sent.
    Click(page.Find("send"));
    EXPECT_EQ(sent, "See you tomorrow");
}

TEST_F(Engine, APaintedLayerIsWipedWhereTheFingerIs)
{
    const Widget<PaintLayer> mud(Make("PaintLayer { width: 1080; height: 800 }", Page()));
    const auto colorAt = [](QPointF worldPosition) { return Stage::Window()->grabWindow().pixelColor(Stage::Canvas()->ToScene(worldPosition).toPoint()); };
    Stage::Window()->grabWindow();          // the layer is drawn once before anything is painted on it
    mud->Paint({0, 0, 1080, 800}, [](QPainter& painter) { painter.fillRect(0, 0, 1080, 800, Qt::red); });
    const QPointF finger = mud.WorldPosition() + QPointF(-30, 12);      // on the border between two tiles of the layer
    EXPECT_EQ(colorAt(finger), QColor(Qt::red));
    // Painting uses the layer's own coordinates, while the finger is given in world coordinates.
    const QPointF place = mud->PointAt(finger);
    // The fill is far larger than the given rectangle, so the layer has to limit the painting to
    // it. The square reaches 60 to each side of the finger: 50 is wiped, 70 is still red, also
    // across the border between tiles.
    mud->Paint({place.x() - 60, place.y() - 60, 120, 120}, [](QPainter& painter) {
        painter.setCompositionMode(QPainter::CompositionMode_Clear);
        painter.fillRect(-2000, -2000, 4000, 4000, Qt::black);
    });
    for (const int step : {-70, -50, 50, 70})
        EXPECT_EQ(colorAt(finger + QPointF(step, 0)) == Qt::red, qAbs(step) > 60) << step;
    // A scale that is not a whole number puts the borders of the tiles between pixels, where gaps
    // would show up as another color. The column checked lies far from the wiped square.
    mud.SetLocalScaleY(1.7);
    const QImage stretched = Stage::Window()->grabWindow();
    for (int y = 10; y < 390; ++y)
        EXPECT_EQ(stretched.pixelColor(10, y), QColor(Qt::red)) << "a seam at " << y;
}

TEST_F(Engine, TheSecondTapMissesWhatLayBelowAButtonThatHasGone)
{
    const View page = Make(R"(Item {
        Touchable { objectName: "row"; width: 400; height: 200 }
        Touchable { objectName: "plus"; x: 100; width: 200; height: 200 } })", Page());
    const Button row(page.Find("row")), plus(page.Find("plus"));
    int clicks = 0;
    row.OnClick([&clicks] { ++clicks; });
    const QPoint place = plus.Item()->mapToScene({100, 100}).toPoint();
    // The button leaves in two ways, by moving aside and by becoming inactive. In both the second
    // tap lands on the row, which must ignore it.
    for (const bool isSlidingAway : {true, false}) {
        // The first round has left the button at 900, away from the place that is tapped.
        plus.Item()->setX(100);
        plus.SetOnClick([&, isSlidingAway] { isSlidingAway ? plus.Item()->setX(900) : plus.SetActive(false); });
        QTest::mouseDClick(Stage::Window(), Qt::LeftButton, {}, place);
        EXPECT_EQ(clicks, 0);
    }
    EXPECT_FALSE(plus.IsActive());
    Click(row);
    EXPECT_EQ(clicks, 1) << "a later click presses the row";
}

TEST_F(Engine, ADoubleTapPaysOnceAndPressesNothingThatTheFirstTapHasOpened)
{
    const View page = Make(R"(Item {
        Touchable { objectName: "opener"; width: 200; height: 200 }
        Touchable { objectName: "opened"; width: 200; height: 200; visible: false }
        Touchable { objectName: "buy"; y: 500; width: 200; height: 200; spends: true }
        Touchable { objectName: "step"; y: 900; width: 200; height: 200 } })", Page());
    QStringList heard;
    // Each handler also shows the view that covers the opener. The opener's second tap therefore
    // lands on something that was not there at the first one, and the expected list has no
    // "opened".
    for (const QString name : {"opener", "opened", "buy", "step"})
        Button(page.Find(name)).OnClick([&, name] {
            heard.append(name);
            page.Find("opened").SetActive(true);
        });
    for (const char* name : {"opener", "buy", "step"}) {
        const QPoint place = page.Find(name).Item()->mapToScene({100, 100}).toPoint();
        QTest::mouseClick(Stage::Window(), Qt::LeftButton, {}, place);
        TapAgain(place);
    }
    // The button that spends is heard once although it was tapped twice, while an ordinary one
    // takes both taps.
    EXPECT_EQ(heard.join(' '), "opener buy step step");
}

TEST_F(Engine, WhoBreaksTheIceCanAnswerAtOnce)
{
    const View page = Make(R"(Item {
        Touchable { objectName: "answer"; width: 400; height: 200 }
        Touchable { objectName: "ice"; width: 400; height: 200 } })", Page());
    const Button answer(page.Find("answer")), ice(page.Find("ice"));
    int hits = 0, answers = 0;
    // The ice counts presses and not clicks, and disappears with the third.
    ice.OnPressed([&] { ice.SetActive(++hits < 3); });
    answer.OnClick([&answers] { ++answers; });
    const QPoint place = ice.Item()->mapToScene({200, 100}).toPoint();
    QTest::mouseClick(Stage::Window(), Qt::LeftButton, {}, place);
    // Together with the click above these are four quick taps: three break the ice and the fourth
    // must reach the answer. The guard against second taps may not swallow it, although the answer
    // was covered a moment ago.
    for (int tap = 0; tap < 3; ++tap)
        TapAgain(place);
    EXPECT_EQ(hits, 3);
    EXPECT_EQ(answers, 1);
}

// Some of the addresses that the game opens come from the server.
TEST_F(Engine, OnlyWebPagesAndMailAreOpened)
{
    const View system = Make("Item { signal opened(url address) }", Page());
    QSignalSpy opened(system.Item(), SIGNAL(opened(QUrl)));
    const QStringList schemes{"http", "https", "mailto", "file", "ssh"};
    // Qt now hands addresses of these schemes to the item's signal, so no browser or mail program
    // starts. The unwanted schemes are registered too, as a file address that got through would
    // otherwise go unnoticed.
    for (const QString& scheme : schemes)
        QDesktopServices::setUrlHandler(scheme, system.Item(), "opened");
    for (const char* address : {"http://a.example", "HTTPS://a.example", "mailto:ann@a.example"}) {
        Device::OpenAddress(address);
        EXPECT_EQ(opened.size(), 1) << address;
        opened.clear();
    }
    // Two of these have no scheme at all and must be refused as well.
    for (const char* address : {"file:///bin/sh", "/bin/sh", "ssh://a.example", ""}) {
        Device::OpenAddress(address);
        EXPECT_TRUE(opened.isEmpty()) << address;
    }
    // The handlers belong to the whole process and would outlive the item that they point to.
    for (const QString& scheme : schemes)
        QDesktopServices::unsetUrlHandler(scheme);
}

// A small file can name billions of pixels, or carry gigabytes of packed text.
TEST_F(Engine, NoPictureFillsTheMemory)
{
    QImage image(60, 40, QImage::Format_RGB32);
    image.setText("Author", "Ann");
    for (const char* kind : {"JPG", "PNG"}) {
        QBuffer file;
        image.save(&file, kind);
        // The picture has 60 * 40 = 2400 pixels. A limit of 2399 refuses it, and a limit of
        // exactly 2400 lets it through, scaled to 30 by 20 with its proportions kept.
        EXPECT_TRUE(ReadPicture(file.data(), 30, 60 * 40 - 1).isNull()) << kind;
        const QImage read = ReadPicture(file.data(), 30, 60 * 40);
        EXPECT_EQ(read.size(), QSize(30, 20)) << kind;
        // Text stored in a PNG must not come along with the picture; for a JPG this is left open.
        EXPECT_TRUE(kind == QByteArray("JPG") || read.textKeys().isEmpty());
    }
}
