#include "boosters/BoosterPanel.h"
#include "core/ScenesManager.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "match/GameEndPanel.h"
#include "match/GameSceneController.h"
#include "match/QuestionPanel.h"
#include "protocol/MatchMessages.h"

// A match in the game scene. The server is silent unless a test wants it to play.
class GameScene : public SignedInGame
{
protected:
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    static bool IsIn(Scenes scene) { return ScenesManager::Instance()->GetActiveScene() == scene; }
    // The panel that covers the others.
    static QString Front()
    {
        const QList<View> panels = Find("panels").Children();
        for (auto panel = panels.crbegin(); panel != panels.crend(); ++panel) {
            if (panel->IsDrawn())
                return QString(panel->Item()->metaObject()->className()).section('_', 0, 0);
        }
        return {};
    }
};

TEST_F(GameScene, AMatchIsPlayedFromTheSearchToItsResults)
{
    server->levers.searchTime = 0.1;
    server->levers.playTime = 0.3;
    server->levers.boostTime = 1.5;
    server->levers.questions = 2;
    FindMatchRequest request;
    request.category = 1;
    BaseUtilityController::SendWebSocketData(request);
    ASSERT_TRUE(Arrives("find_match"));
    StartScene(Scenes::GAME);
    EXPECT_EQ(Front(), "OpponentSearchPanel");
    QStringList fronts;
    ASSERT_TRUE(RunUntil([&] {
        const QString front = Front();
        if (fronts.isEmpty() || fronts.last() != front)
            fronts.append(front);
        return front == "GameEndPanel";
    }, 60)) << qPrintable(fronts.join(' ') + " / " + messages.join(' '));
    EXPECT_EQ(fronts, QStringList({"OpponentSearchPanel", "QuestionPanel", "BoosterPanel", "QuestionPanel", "GameEndPanel"}));
}
