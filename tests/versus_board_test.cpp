// What stands on the board of a duel: the players, the rounds and their questions.
#include "app/App.h"
#include "core/Strings.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "unshown/RoundResultAnimationLayout.h"
#include "versus/board/RoundQuestionItemLayout.h"
#include "versus/board/RoundResultItemLayout.h"

namespace {
// Play gives a duel this id unless told otherwise. The app and widgets can tell one duel from
// another only if the ids differ, so a test that needs a second duel uses MATCH + 1.
constexpr int MATCH = 7;

// A test fills match with Play, hands it over with Tell and makes the widgets it needs. The
// reading helpers work on the views kept below: Cell and Shown need questions, Text needs players,
// and ShownRound needs those two and rounds. A test that makes a single widget must put it in the
// right field first.
class VersusBoardTest : public SignedInGame
{
protected:
    // Each round is a text with two signs for each question, the player's first: + right, - wrong, . not answered.
    void Play(const QStringList& rounds, int id = MATCH, VersusPlayerSide mySide = VersusPlayerSide::PLAYER_1)
    {
        // The side serves as an index into the lists of two below, so it has to be 0 or 1.
        const int mine = int(mySide);
        match = std::make_shared<VersusMatchData>();
        match->id = id;
        match->players = {"me", "ada"};
        match->board.resize(2);
        match->opponent.emplace().uid = "ada";
        match->opponent->nickname = "Oğuz Demir";
        match->opponent->customization.avatar_id = 4;
        // The uids must stand in the order of the sides: as PLAYER_2 the player is at index 1 and
        // "ada" at 0.
        if (mine)
            match->players.swapItemsAt(0, 1);
        // Rounds count from 1 here, so the last text given is the round being played.
        match->current_round = int(rounds.size());
        match->vs_state = VersusRoundState::QUESTION;
        match->board[1].side = VersusPlayerSide::PLAYER_2;
        for (const QString& text : rounds) {
            VersusRound& round = match->rounds.emplace_back();
            // Both totals start at 0 before any question is added, because the loop below adds to
            // the last entry. A round without questions thus still has its 0 : 0.
            for (VersusBoardPlayer& player : match->board)
                player.round_scores.append(0);
            // An empty text gives a round with no questions at all, not one question without
            // signs.
            for (const QString& signs : text.split(' ', Qt::SkipEmptyParts)) {
                VersusQuestion& question = round.questions.emplace_back();
                // The size already counts the new question, so the categories run 3, 4, 5 within a
                // round and stay apart from category 1 of the extra life.
                question.category = 2 + int(round.questions.size());
                question.players.resize(2);
                for (int side = 0; side < 2; ++side) {
                    VersusPlayer& player = question.players[side];
                    // The text puts the player's sign first on either side. With "+-" and
                    // PLAYER_2, side 1 takes the + and side 0 the -.
                    const QChar sign = signs[side == mine ? 0 : 1];
                    player.side = VersusPlayerSide(side);
                    player.answer_type = sign == '+' ? "correct" : sign == '-' ? "wrong" : "";
                    // Side 0 earns 50 and side 1 earns 60 for a right answer, so swapped scores
                    // show up in a test. "-+ -+ ++" adds up to 50 for side 0 and 180 for side 1.
                    player.score = sign == '+' ? 50 + 10 * side : 0;
                    match->board[side].round_scores.last() += player.score;
                }
            }
        }
    }
    // The player has missed the first question of the round, and answered its extra life rightly.
    void GiveExtraLife(int round)
    {
        // Index 0 is the player only in a duel played as PLAYER_1, and round counts from 0. The
        // scores and the answer to the question itself stay as Play set them.
        VersusPlayer& me = match->rounds[round].questions[0].players[0];
        me.extra_life = std::make_shared<VersusQuestion>();
        me.extra_life->category = 1;
        me.extra_life->players.resize(2);
        me.extra_life->players[1].side = VersusPlayerSide::PLAYER_2;
        me.extra_life->players[0].answer_type = "correct";
        me.extra_life->players[0].obstacles = {4};
    }
    // Tests change match in place and call this again to pass the change on. The short run gives
    // the widgets time to take it up before anything is read.
    void Tell()
    {
        app->SetVersusMatchData(match);
        Run(0.1);
    }
    View Make(const char* widget, QPointF place = {40, 0})
    {
        const View made(Stage::Instantiate(QString("Prefabs/Items/") + widget, BaseLayout::GetSafeArea().Item()));
        made.Item()->setPosition(place);
        Run(0.1);
        return made;
    }
    void MakeBoard()
    {
        // The offsets centre widths of 1000 and 1080 and leave the header 40 on either side. With
        // a safe area of 1200, the strip starts at 100, the questions at 60, and the header
        // reaches from 40 to 1160.
        const double width = BaseLayout::GetSafeArea().GetWidth();
        players = Make("VersusPlayersLayout", {40, 156});
        rounds = Make("RoundResultsLayout", {(width - 1000) / 2, 436});
        questions = Make("QuestionItemsContainerLayout", {(width - 1080) / 2, 568});
        players.Item()->setWidth(width - 80);
    }
    View MakeOptions() { return Make("VersusOptionsLayout", {BaseLayout::GetSafeArea().GetWidth() - 160, 424}); }
    // The cell of a question; an empty view when there is none.
    View Cell(int number) const
    {
        for (const View& label : FindAll(questions, "txtQuestionCount")) {
            View cell = label;
            // The label lies somewhere inside its cell, so the way goes up through the parents
            // until the cell is met. Nothing else ends the climb: a label of this name has to
            // stand within a cell.
            while (!qobject_cast<RoundQuestionItemLayout*>(cell.Item()))
                cell = cell.Parent();
            // The numbers run on through the rounds: with three cells to a round, the second round
            // starts at 4.
            if (Label(label).Text() == QString::number(number))
                return cell;
        }
        // Shown and ShownRound count upwards until they get this empty view, so they rely on
        // numbers without gaps.
        return View();
    }
    // What a cell tells of a player: + right, - wrong, ? covered, @ playing there now, . nothing.
    static QString SideOf(const View& cell, const QString& who)
    {
        const View result = cell.Find("m" + who + "RoundQuestionResultLayout");
        // Without a result the side is either being played, which its avatar tells, or not reached
        // yet.
        if (!result.IsActive())
            return cell.Find("m" + who + "AvatarView").IsActive() ? "@" : ".";
        return result.Find("goCorrectIcon").IsActive() ? "+" : result.Find("goWrongIcon").IsActive() ? "-" : "?";
    }
    QString Shown() const
    {
        // Each cell gives two signs, the player's first, as in the texts for Play. "@? .? .@"
        // means that he is at the first question while the opponent has answered two, still
        // covered, and is at the third.
        QStringList cells;
        for (int number = 1; Cell(number); ++number)
            cells.append(SideOf(Cell(number), "My") + SideOf(Cell(number), "Opp"));
        return cells.join(' ');
    }
    // The round that the board shows, from 1. Checks that the strip of the rounds, its frame and the header say the same.
    int ShownRound() const
    {
        const QList<View> markers = FindAll(rounds, "resultItemLayout");
        int shown = 0;
        // The board makes three cells for a round even when Play gave fewer questions, so 3 *
        // round is its last cell and 3 * round - 2 its first. For round 2 these are 6 and 4.
        for (int round = 1; Cell(3 * round); ++round) {
            // Less than one unit apart counts as the same place, which allows for rounding after a
            // slide.
            const bool isFramed = QLineF(rounds.Find("rtSquare").WorldPosition(), markers[round - 1].WorldPosition()).length() < 1;
            // Both the first and the last cell must lie wholly inside the view, so a board resting
            // between two rounds shows neither.
            const bool isThere = questions.WorldRect().contains(Cell(3 * round).WorldRect()) && questions.WorldRect().contains(Cell(3 * round - 2).WorldRect());
            EXPECT_EQ(isFramed, isThere) << round;
            // Only the number is looked for, so the wording around it may change. This works up to
            // round 9, as "10" would also contain "1".
            EXPECT_EQ(Text("txtRound").contains(QString::number(round)), isThere) << round;
            // The result is 0 when no round is fully in view.
            shown += isThere ? round : 0;
        }
        return shown;
    }
    static QList<View> FindAll(const View& root, const char* name)
    {
        // The search goes depth first and keeps the order of the children, which lets the markers
        // be indexed by round. It goes on below a match, and root itself is not tested.
        QList<View> found;
        for (const View& child : root.Children()) {
            if (child.Item()->objectName() == name)
                found.append(child);
            found += FindAll(child, name);
        }
        return found;
    }
    QString Text(const char* name) const { return Label(players.Find(name)).Text(); }

    std::shared_ptr<VersusMatchData> match;
    View players, rounds, questions;
};
}


TEST_F(VersusBoardTest, Look)
{
    ASSERT_TRUE(LoadBundles());
    PictureInBothLanguages("versus_board", [this] {
        Play({"++ -+ ++", "+- +. .."});
        GiveExtraLife(1);
        Tell();
        MakeBoard();
        MakeOptions();
        // Cell 4 is the first question of the second round, the one that was given the extra life
        // above.
        Click(Cell(4).Find("mMyRoundQuestionResultLayout").Find("btnThis"));
        Run(0.5);
    });
    PictureInBothLanguages("versus_options", [this] {
        Play({"++ -+ ++", "++ ++ ++"});
        match->opponent->nickname = "Oğuzhan Büyükçelebioğlu";
        Tell();
        MakeBoard();
        Click(MakeOptions().Find("btnOpenOptions"));
        Run(0.5);
    });
    PictureInBothLanguages("versus_round_result", [this] {
        RoundResultAnimationLayout::Create(BaseLayout::GetSafeArea())->Show({120, 90});
        Run(1.2);
    });
}

// ---- Rounds

TEST_F(VersusBoardTest, StripAndHeaderFollowTheRoundThatOneSwipesTo)
{
    // The last round is the current one, so the board has to open at round 3.
    Play({"++ +- +-", "-+ -+ ++", "+. .. .."});
    Tell();
    MakeBoard();
    EXPECT_EQ(ShownRound(), 3);
    const QPointF middle = questions.WorldPosition();
    for (const auto device : {QInputDevice::DeviceType::TouchPad, QInputDevice::DeviceType::Mouse}) {
        Wheel(middle, {0, 480}, device);
        EXPECT_EQ(ShownRound(), 3) << "a wheel must not leave the board between two rounds";
    }
    // A drag downwards leads to the round before and a drag upwards to the next. The run after it
    // lets the board come to rest, since ShownRound wants whole cells in view.
    Drag(middle, {0, 20}, 10);
    Run(0.7);
    EXPECT_EQ(ShownRound(), 2);
    // Round 2 was "-+ -+ ++": one right answer of 50 against three of 60.
    EXPECT_EQ(Text("txtMyScore") + ':' + Text("txtOppScore"), "50:180");
    Click(FindAll(rounds, "resultItemLayout")[0]);
    Run(0.7);
    EXPECT_EQ(ShownRound(), 1);
    Drag(middle, {0, 20}, 10);
    Run(0.7);
    EXPECT_EQ(ShownRound(), 1) << "there is no round before the first";
    Drag(middle, {0, -20}, 10);
    Run(0.7);
    EXPECT_EQ(ShownRound(), 2);

    // The current round is still 3 while the player looks at round 2, so jumping to the current
    // round on each change would show here.
    match->opponent->active = true;
    Tell();
    EXPECT_EQ(ShownRound(), 2) << "a change in the same round doesn't move the board";
    EXPECT_EQ(Text("txtMyScore") + ':' + Text("txtOppScore"), "50:180");
    // Round 1 went to the player with 150 to 60 and round 2 to the opponent with 50 to 180. The
    // unfinished third counts for nobody, though the player leads in it.
    EXPECT_EQ(Text("txtMyGameScore") + ':' + Text("txtOppGameScore"), "1:1");

    questions.SetHeight(600);
    rounds.SetWidth(800);
    Run(0.1);
    EXPECT_EQ(ShownRound(), 2) << "the same round shows in another size";
}

TEST_F(VersusBoardTest, ANewRoundAndAnotherDuelShowTheirPresentRound)
{
    Play({"++ ++ ++"});
    Tell();
    MakeBoard();
    questions.SetHeight(1200);          // as on a high screen, where a round leaves much room
    // The same duel goes on to its second and third rounds, then a duel with another id and a
    // single round replaces it.
    for (const QStringList& next : {QStringList{"++ ++ ++", ".. .."}, QStringList{"++ ++ ++", "++ ++ ++", "++"}, QStringList{"++ ++"}}) {
        const bool isOther = next.size() == 1;
        Play(next, isOther ? MATCH + 1 : MATCH);
        Tell();
        // The click falls 400 from the middle, within the half height of 600. It must not move the
        // board away from the present round.
        ClickAt(questions.WorldPosition() + QPointF(0, 400));
        Run(0.5);
        EXPECT_EQ(ShownRound(), next.size());
        // The cell after the last round must be missing. After the change of duel this shows that
        // the cells of the longer one are gone.
        EXPECT_FALSE(Cell(3 * int(next.size()) + 1));
    }
}

TEST_F(VersusBoardTest, MarkersWearTheResultOfTheirRound)
{
    const auto colors = [this] {
        QList<QColor> shown;
        for (const View& marker : FindAll(rounds, "resultItemLayout")) {
            if (marker.IsActive())
                shown.append(marker.Find("txtRound").Color());
        }
        return shown;
    };
    using Marker = RoundResultItemLayout;
    // The rounds end 150 : 0, 0 : 180 and 0 : 0, and the fourth is still being played.
    Play({"+- +- +-", "-+ -+ -+", "-- -- --", "+."});
    Tell();
    rounds = Make("RoundResultsLayout");
    EXPECT_EQ(colors(), (QList<QColor>{Marker::PAST_WIN_ROUND_COLOR, Marker::PAST_LOSE_ROUND_COLOR, Marker::PAST_DRAW_ROUND_COLOR, Marker::ACTIVE_ROUND_COLOR}));
    // Once the duel is over, its last round is past too and wears its result, here 50 : 0.
    match->vs_state = VersusRoundState::GAME_OVER;
    Tell();
    EXPECT_EQ(colors().last(), Marker::PAST_WIN_ROUND_COLOR);
}

// ---- Questions

TEST_F(VersusBoardTest, TheOthersResultStaysCoveredUntilBothArePastTheQuestion)
{
    questions = Make("QuestionItemsContainerLayout");
    struct { const char* answers; const char* shown; } cases[] = {
        {"", "@@ .. .."},
        {".+ .+ ..", "@? .? .@"},
        {"++ .- ..", "++ @? .@"},
        {"+- -+ +.", "+- -+ +@"},
        {"+. +. +.", "+@ +. +."}};
    // One widget goes through all the cases, so nothing of the case before may stay visible in its
    // cells.
    for (const auto& [answers, shown] : cases) {
        Play({answers});
        Tell();
        EXPECT_EQ(Shown(), shown) << answers;
    }
    // The answers remain those of the last case, where the opponent was at the first question.
    // Without him no avatar stands there.
    match->opponent.reset();
    Tell();
    EXPECT_EQ(Shown(), "+. +. +.");
}

TEST_F(VersusBoardTest, ABubbleTellsPointsAndObstaclesOfTheQuestionThatCounted)
{
    Play({"-+ ++ .."});
    GiveExtraLife(0);
    match->rounds[0].questions[1].players[0].obstacles = {4};
    Tell();
    questions = Make("QuestionItemsContainerLayout");
    EXPECT_EQ(Shown(), "++ ++ @@") << "the extra life was answered rightly, though it gave no points";
    // The cell takes the category of the extra life, 1, and not 3, which Play gave the question
    // itself.
    EXPECT_EQ(Cell(1).Find("imgCategoryBg").Color(), app->GetCategoryColor(1));

    const View first = Cell(1).Find("mMyRoundQuestionResultLayout"), second = Cell(2).Find("mMyRoundQuestionResultLayout");
    // The bubble opens by growing, so it counts as open only near its full size. The runs after
    // the clicks leave time for that.
    const auto isOpen = [](const View& result) { return result.Find("rtBoostersAndPointsPopup").LocalScale().x() > 0.99; };
    Click(first.Find("btnThis"));
    Run(0.4);
    EXPECT_TRUE(isOpen(first));
    EXPECT_EQ(first.Find("mBoostersAndPointsLayout").GetHeight(), 350);
    Click(second.Find("btnThis"));
    Run(0.4);
    // Opening one bubble closes the other.
    EXPECT_FALSE(isOpen(first));
    EXPECT_TRUE(isOpen(second));
    EXPECT_EQ(Label(second.Find("txtScore")).Text(), "50");
    EXPECT_EQ(Image(second.Find("imgBooster1")).GetSprite(), AppContent::GetBoosterSprite(4));
    // The question had a single obstacle, so the second place stays empty and grey.
    EXPECT_EQ(second.Find("imgBooster2").Color(), QColor("#B2AEAE"));
}

TEST_F(VersusBoardTest, TheOpponentPulsesWhileHeThinks)
{
    Play({"+. .. .."});
    Tell();
    questions = Make("QuestionItemsContainerLayout");
    const View figure = Cell(1).Find("mOppAvatarView");
    // The message comes twice on purpose of the check: the figure must still be faint after 0.4
    // seconds and back after 1, as with a single pulse.
    Receive("vs_question", "{}");
    Receive("vs_question", "{}");
    Run(0.4);
    EXPECT_LT(figure.Alpha(), 0.5);
    Run(0.6);
    EXPECT_GT(figure.Alpha(), 0.5);
    // New match data ends the pulse and leaves the figure fully visible, not at the alpha it
    // happened to have.
    Tell();
    Run(0.4);
    EXPECT_EQ(figure.Alpha(), 1);
}

// ---- Players

TEST_F(VersusBoardTest, WhoPlaysSecondSeesTheOthersPointsGrowWithHisOwn)
{
    // The opponent sits on side 0 here and earns 50 a question. With ".+ .+ .+" he already has
    // 150, but 0 shows until the player answers. In the last case wrong answers suffice to uncover
    // the full 150.
    for (const auto& [answers, score] : {std::pair(".+ .+ .+", "0"), {"++ .+ .+", "50"}, {"-+ -+ -+", "150"}}) {
        Play({answers}, MATCH, VersusPlayerSide::PLAYER_2);
        Tell();
        players = Make("VersusPlayersLayout");
        EXPECT_EQ(Text("txtOppScore"), score) << answers;
    }
}

TEST_F(VersusBoardTest, ABubbleShowsThatTheOpponentAttacks)
{
    Play({"++ ++ ++"});
    match->turn = VersusPlayerSide::PLAYER_2;
    match->vs_state = VersusRoundState::ATTACK;
    match->opponent->active = true;
    Tell();
    players = Make("VersusPlayersLayout");
    const View bubble = players.Find("mLeftBoosterUsingBubbleLayout");
    Run(0.4);
    EXPECT_GT(bubble.LocalScale().x(), 0.99);
    // The icon changes while the bubble is open, so two looks 0.3 seconds apart must find
    // different sprites.
    const Sprite before = Image(bubble.Find("imgBooster")).GetSprite();
    Run(0.3);
    EXPECT_FALSE(Image(bubble.Find("imgBooster")).GetSprite() == before);
    // Turn and state still say that the opponent attacks; his being away is enough to close the
    // bubble.
    match->opponent->active = false;
    Tell();
    Run(0.4);
    EXPECT_LT(bubble.LocalScale().x(), 0.01);
}

// ---- Giving up

TEST_F(VersusBoardTest, OnlyARunningDuelWithAnOpponentCanBeGivenUp)
{
    // With a silent server the only answer to the request is the error that the test sends itself.
    server->levers.silent = true;
    Play({"++"});
    Tell();
    const View options = MakeOptions();
    const Button open(options.Find("btnOpenOptions"));
    Click(open);
    Run(0.4);
    Click(options.Find("btnResign"));
    Run(0.5);
    Click(BaseUtilityController::FindView("btnPositive"));
    ASSERT_TRUE(RunUntil([this] { return server->asked["vs_resign"] == 1; }));
    Run(0.5);
    EXPECT_FALSE(options.Find("cgPopup").IsDrawn());

    ReceiveError("vs_resign", "match_not_active");
    Run(0.5);
    EXPECT_EQ(Label(BaseUtilityController::FindView("txtMessage")).Text(), BaseUtilityController::GetString(Strings::VERSUS_PANEL_RESIGN_MATCH_NOT_ACTIVE_ERROR));

    // The message has to go first, as the next click is meant for the button of the options.
    BaseLayout::GetTopActivePopup()->HideImmediately();
    Click(open);
    Run(0.4);
    EXPECT_TRUE(options.Find("cgPopup").IsDrawn());
    // The duel ends while the options are open: they must close by themselves, and the button must
    // stop working.
    match->vs_state = VersusRoundState::GAME_OVER;
    Tell();
    EXPECT_FALSE(options.Find("cgPopup").IsDrawn());
    EXPECT_FALSE(open.IsInteractable());
    // Back in a running state, only the missing opponent can keep the button off.
    match->vs_state = VersusRoundState::QUESTION;
    match->opponent.reset();
    Tell();
    EXPECT_FALSE(open.IsInteractable());
}

// ---- The banner of a round

TEST_F(VersusBoardTest, TheBannerTellsTheRoundAndLeaves)
{
    struct { const char* answers; Strings text; QString score; } cases[] = {
        {"+- --", Strings::VERSUS_PANEL_ROUND_RESULT_WIN, "<font color=\"#9DFF2A\">120</font> - 90"},
        {"-+ --", Strings::VERSUS_PANEL_ROUND_RESULT_LOSE, "120 - <font color=\"#E94573\">90</font>"},
        {"-- --", Strings::VERSUS_PANEL_ROUND_RESULT_DRAW, "0 - 0"}};
    for (const auto& [answers, text, score] : cases) {
        Play({answers});
        Tell();
        auto* banner = RoundResultAnimationLayout::Create(BaseLayout::GetSafeArea());
        // Show gets the same points in each case, so the outcome comes from the answers in the
        // match. The points of the winning or losing case are shown as given, the player's first,
        // while a draw shows 0 - 0.
        banner->Show({120, 90});
        Run(1.1);
        EXPECT_EQ(Label(View(banner).Find("txtDesc")).Text(), BaseUtilityController::GetString(text));
        EXPECT_EQ(Label(View(banner).Find("txtScore")).Text(), score);
        EXPECT_EQ(CountOf(RoundResultAnimationLayout::ROUND_RESULT_ANIMATION_COMPLETED_EVENT), 0);
        // The event must come once, between 1.1 and 3.7 seconds after the start.
        Run(2.6);
        EXPECT_EQ(CountOf(RoundResultAnimationLayout::ROUND_RESULT_ANIMATION_COMPLETED_EVENT), 1);
        // The count has to start at 0 again for the next banner.
        events.clear();
        View(banner).Destroy();
    }
}
