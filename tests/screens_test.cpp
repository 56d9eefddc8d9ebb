// The screens on phones of every shape, with notches and system bars.
#include "app/App.h"
#include "core/ScenesManager.h"
#include "engine/Stage.h"
#include "engine/Touchable.h"
#include "fixture/GameTest.h"
#include "mainscene/SettingsPanel.h"
#include "ui/AlertPopup.h"

// Opens the real screens on different phones and looks for buttons that a finger couldn't reach.
class Screens : public GameTest
{
protected:
    void TearDown() override
    {
        App::Destroy(false);
        GameTest::TearDown();
    }

    static QRectF Canvas() { return View(Stage::SceneLayer()).WorldRect(); }

    // The buttons that lie under a notch, under a system bar or beyond the edge. Content that scrolls doesn't count, as it can be
    // moved.
    static QStringList Covered()
    {
        // Margins of 120 above and 90 below raise the lower edge by 89 and bring the upper one
        // down by 119. The missing 1 on each side is a tolerance, so that a button exactly on the
        // border isn't reported for a rounding error.
        const QMarginsF unsafe = Stage::UnsafeMargins();
        // The rectangle counts upwards: its top() is the lower edge.
        const QRectF safe = Canvas().adjusted(unsafe.left() - 1, unsafe.bottom() - 1, 1 - unsafe.right(), 1 - unsafe.top());
        QStringList covered;
        for (auto* button : Stage::SceneLayer()->findChildren<Touchable*>()) {
            const View view(button);
            bool isScrolled = false;
            // The walk starts at the button and goes outwards until an item has more content than
            // height. Items without a contentHeight give 0 and never count as scrolling.
            for (View outer = view; outer && !isScrolled; outer = outer.Parent())
                isScrolled = outer.Item()->property("contentHeight").toDouble() > outer.GetHeight();
            if (view.IsDrawn() && !isScrolled && !safe.contains(view.WorldRect()))
                covered.append(button->objectName());
        }
        return covered;
    }
};

TEST_F(Screens, KeepClearOfNotchesAndDarkenThemToo)
{
    // The margins are in the order left, top, right, bottom.
    const struct { const char* name; QSize pixels; QMarginsF unsafe; } phones[] = {
        {"usual", {1080, 1920}, {0, 70, 0, 40}}, {"tall", {1080, 2340}, {0, 120, 0, 90}}, {"tablet", {1536, 2048}, {0, 60, 0, 50}}};
    for (const auto& phone : phones) {
        ChangeScreen(phone.pixels, phone.unsafe);
        const auto check = [&phone](const QString& screen) {
            // Screens and popups need time to settle before their buttons are measured.
            Run(1);
            EXPECT_EQ(Covered(), QStringList()) << phone.name << ' ' << qPrintable(screen);
            Picture(QString("screen_%1_%2").arg(phone.name, screen));
        };
        // The popups below open over MAIN, the last scene here, so its buttons are checked again
        // along with theirs.
        for (const Scenes scene : {Scenes::SPLASH, Scenes::LOGIN, Scenes::GAME, Scenes::MAIN}) {
            ScenesManager::Instance()->StartScene(scene);
            check(GetName(scene));
        }
        AlertPopup* alert = AlertPopup::Create();
        alert->SetMessage("?")->SetPositiveButton("ok")->SetCancelable(true)->Show();
        check("AlertPopup");
        // Buttons keep clear of the notches, but the dark overlay has to fill the whole canvas, or
        // bright strips would remain at the edges.
        EXPECT_EQ(View(alert).Find("Overlay").WorldRect(), Canvas());
        // The alert has to go, or it would be in the picture and the check of the settings.
        View(alert).Destroy();
        SettingsPanel::Create()->SetCancelable(true)->Show();
        check("SettingsPanel");
        View(Stage::SceneLayer()).Children().first().Destroy();
    }
}
