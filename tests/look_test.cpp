#include "engine/Fonts.h"
#include "engine/Palette.h"
#include "engine/Picture.h"
#include "engine/Touchable.h"
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickView>
#include <QTest>
#include <gtest/gtest.h>

namespace {
class Page : public testing::Test
{
protected:
    void SetUp() override
    {
        Fonts::Install();
        window.engine()->addImportPath(":/");
        window.resize(1080, 1920);
        window.setResizeMode(QQuickView::SizeRootObjectToView);
    }

    void Show(const QByteArray& content)
    {
        QQmlComponent page(window.engine());
        page.setData("import QtQuick\nimport Brainwisp\nRectangle { color: Theme.table\n" + content + "}", QUrl("qrc:/Brainwisp/Page.qml"));
        ASSERT_TRUE(page.isReady()) << qPrintable(page.errorString());
        window.setContent({}, nullptr, page.create());
        window.show();
        QCoreApplication::processEvents();
    }

    template <class T = QQuickItem> T* Find(const char* name) { return window.rootObject()->findChild<T*>(name); }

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
    Show(R"(
        component Caption: PlainText { font.pixelSize: 28; color: Theme.ice }
        Caption { x: 40; y: 20; text: "Button L · primary" }
        TileButton { x: 40; y: 58; width: 304; size: TileButton.L; text: "OYNA" }
        TileButton { x: 368; y: 58; face: Theme.sky; text: "Davet et" }
        TileButton { x: 662; y: 58; face: Theme.wrong; text: "Sil" }
        TileButton { x: 822; y: 58; text: "Dolu"; interactable: false }
        TileButton { x: 40; y: 288; size: TileButton.S; text: "Al" }
        TileButton { x: 270; y: 288; size: TileButton.S; face: Theme.blue; text: "Geç" }
        TileButton { x: 410; y: 288; size: TileButton.S; face: Theme.violet; text: "Düello" }
        TileButton { x: 596; y: 288; size: TileButton.S; face: Theme.paper; text: "4.000"; currency: "coin" }
        TileButton { x: 828; y: 288; size: TileButton.S; face: Theme.right; text: "Kabul" }
        IconButton { x: 40; y: 436; icon: "back" }
        IconButton { x: 176; y: 436; icon: "menu" }
        IconButton { x: 766; y: 436; face: Theme.sunk; tint: Theme.inkSoft; icon: "thumb" }
        TileButton { x: 40; y: 600; width: 720; size: TileButton.Play; icon: "play"; text: "OYNA" }
        TileButton { x: 40; y: 830; width: 300; text: "Oğuzhan Büyükçelebioğlu" }
        TileButton { x: 360; y: 830; width: 300; icon: "search"; face: Theme.blue; text: "Arkadaş bul" }
        TileButton { x: 680; y: 830; width: 300; face: "#F3972B"; text: "TARİH" }
        Row { x: 40; y: 1000; Repeater { model: ["trophy", "coin", "gem", "ticket", "energy", "chest", "mud", "double", "🦊", "💣", "✂️", "🃏"]; Icon { name: modelData; width: 84 } } }
        Row { x: 40; y: 1100; spacing: 20; Repeater { model: ["close", "check", "tune", "shop", "versus", "social", "globe", "camera", "bell", "crown", "thumb", "help"]; Icon { name: modelData; width: 60; tint: Theme.ice } } }
        PlainText { x: 40; y: 1200; text: "Emoji 🎉 metinde 👍 renkli"; running: true }
        PlainText { x: 40; y: 1270; text: "Emoji 🎉 metinde 👍 renkli" }
    )");
    Save("gallery");
}
