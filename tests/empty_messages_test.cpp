/*
 * Sends the client messages without any content in four situations: on the home page with a
 * profile open, during the search, in a match and in a duel. Each test first brings the game into
 * its scene and then runs the same loop over the message types. A crash or a change of scene
 * counts as a failure.
 */
#include "core/ScenesManager.h"
#include "fixture/DuelGame.h"
#include "profile/ProfilePanelNew.h"
#include "protocol/MatchMessages.h"
#include "protocol/WebSocketManager.h"
#include "versus/question/VersusQuestionPanel.h"

// Any message can come without its content. Wherever the player is, the game ignores it and stays in its scene.
class EmptyMessages : public DuelGame
{
protected:
    void HearAll()
    {
        using enum WebSocketDataType;
        const Scenes scene = ScenesManager::Instance()->GetActiveScene();
        server->levers.silent = true;
        for (int type = int(MAINTENANCE_RESPONSE); type < int(COUNT); ++type) {
            // These two lead out of the scene even when they are empty, so they would break the
            // comparison at the end.
            const bool isWayOut = type == int(CANCEL_FIND_MATCH_RESPONSE) || type == int(LEAVE_LOBBY_RESPONSE);
            if (!isWayOut)
                WebSocketManager::Instance()->Tell(WebSocketDataType(type), nullptr, nullptr);
        }
        Run(2);
        EXPECT_EQ(ScenesManager::Instance()->GetActiveScene(), scene);
    }
    void StartMatch()
    {
        server->levers.searchTime = 0.1;
        // With such long phases the match cannot move on by itself while the messages are being
        // delivered.
        server->levers.playTime = server->levers.boostTime = 1000;
        FindMatchRequest request;
        request.category = 1;
        BaseUtilityController::SendWebSocketData(request);
        ASSERT_TRUE(Arrives("find_match"));
        StartScene(Scenes::GAME);
    }
};

TEST_F(EmptyMessages, OnTheHomePage)
{
    StartScene(Scenes::MAIN);
    User other;
    other.uid = "oguz";
    ProfilePanelNew::Open(other);
    Run(1);
    HearAll();
}

TEST_F(EmptyMessages, DuringTheSearch)
{
    StartMatch();
    HearAll();
}

TEST_F(EmptyMessages, InAMatch)
{
    StartMatch();
    ASSERT_TRUE(RunUntil([this] { return messages.contains("game_started"); }, 60));
    Run(1);
    HearAll();
}

TEST_F(EmptyMessages, InADuel)
{
    app->GetMyUser().totalVersusMatch = 5;          // enough duels that no explanation covers the board
    OpenDuel();
    StartScene(Scenes::VERSUS);
    ASSERT_TRUE(RunUntil([] { return VersusQuestionPanel::IsOpen(); }));
    Run(1);
    HearAll();
}
