/*
 * Tests the scrolling areas: which of several nested ones gets a drag, what counts as a tap, how
 * lists glide, and how the recycling lists reuse a few views for many rows. The first part works
 * on bare areas written in QML, the second on a chat with rows that tell their own heights, the
 * third on adapters that know the heights beforehand, and the last on two special scrollers.
 * Offsets grow towards the end of a list, while touch and world heights grow upwards, so a finger
 * that moves up increases the offset.
 */
#include "core/BaseLayout.h"
#include "fixture/GameTest.h"
#include "ui/InnerScrollRect.h"
#include "ui/ListAdapter.h"
#include "unshown/CustomScrollView.h"
#include "unshown/EndlessRecyclerView.h"

class Lists : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        OpenEmptyPage();
    }

    static View SafeArea() { return BaseLayout::GetSafeArea(); }
    // Makes a view of 1000 × 1800 in the middle of the canvas.
    static View Make(const QByteArray& qml)
    {
        View item = GameTest::Make(qml, SafeArea(), {{"width", 1000}, {"height", 1800}});
        // With its middle at the origin the view reaches from -500 to 500 across and from -900 to
        // 900 in height, in the coordinates that the touches use.
        item.SetLocalPosition({});
        Run(0.05);
        return item;
    }
};

// ---- Who gets a drag

namespace {
// Three pages side by side. The middle one, which is shown, has a list on it.
QByteArray PageWithList(const QByteArray& row)
{
    // 45 rows of 200 units fill the content of 9000. The start at 3000 leaves the list room in
    // both directions, and so does page 1000 of 3000 for the paging. `row` is the QML type of the
    // rows, one that takes touches or one that doesn't.
    return R"(ScrollArea { flickableDirection: Flickable.HorizontalFlick; contentWidth: 3000; contentX: 1000
        ScrollArea { objectName: "list"; x: 1000; width: 1000; height: 1800; contentHeight: 9000; contentY: 3000
            Column { Repeater { model: 45; )" + row + " { width: 1000; height: 200 } } } } }";
}
}

TEST_F(Lists, ADragBelongsToTheAreaAlongWhoseAxisItBegins)
{
    // The larger part of the first move decides: (-12, -10) turns the page and (-10, -12) moves
    // the list. A tie such as (-40, 40) goes to the list. The first three steps are for the pages,
    // the other four for the list.
    const struct { QPointF step; bool isPaging; } cases[] = {
        {{-60, 0}, true}, {{-60, 40}, true}, {{-12, -10}, true},
        {{0, 60}, false}, {{-40, 60}, false}, {{-40, 40}, false}, {{-10, -12}, false}};
    for (const char* row : {"Touchable", "Item"}) {
        const View pages = Make(PageWithList(row));
        const ScrollView outer(pages), inner(pages.Find("list"));
        for (const auto& [step, isPaging] : cases) {
            ScrollView(outer).SetOffset({1000, 0});
            ScrollView(inner).SetOffset({0, 3000});
            Press({0, 0});
            MoveTo(step);
            for (int i = 2; i < 8; ++i)
                MoveTo({step.x() * i, step.y() * i});
            MoveTo(isPaging ? QPointF(step.x() * 7, 500) : QPointF(-400, step.y() * 7));      // the finger changes its direction, but still moves the same area
            // The offsets are compared exactly: the area that didn't get the drag must not have
            // moved at all, not even by the last move across.
            EXPECT_EQ(outer.Offset().x() != 1000, isPaging) << row << step.x() << ", " << step.y();
            EXPECT_EQ(inner.Offset().y() != 3000, !isPaging) << row << step.x() << ", " << step.y();
            Release(step * 7);
            Run(3);
        }
        View(pages).Destroy();
    }
}

TEST_F(Lists, AFingerDoesWhatTheMouseDoes)
{
    UseFingers(true);
    // One step for each area. The comparisons below tell them apart by x: -60 is the step for the
    // pages, -40 the one for the list.
    for (const QPointF step : {QPointF(-60, -40), {-40, 60}}) {
        const View pages = Make(PageWithList("Touchable"));
        const ScrollView outer(pages), inner(pages.Find("list"));
        Drag({260, -440}, step, 8);
        Run(1);
        EXPECT_EQ(outer.Offset().x() != 1000, step.x() == -60);
        EXPECT_EQ(inner.Offset().y() != 3000, step.x() == -40);
        View(pages).Destroy();
    }
}

TEST_F(Lists, ATapOnAGlidingListPressesNothing)
{
    const View pages = Make(PageWithList("Item"));
    const ScrollView list(pages.Find("list"));
    int clicks = 0;
    // The button covers the whole content, so a tap hits it wherever the list stands. Only the
    // state of the list can keep it from being pressed.
    Button(GameTest::Make("Touchable { width: 1000; height: 9000 }", list.Content())).OnClick([&clicks] { ++clicks; });
    const struct { double from, seconds; const char* what; } cases[] = {{3000, 0.1, "the tap stops the list"}, {6500, 0.3, "the list comes back from beyond its end"}};
    for (const auto& c : cases) {
        ScrollView(list).SetOffset({0, c.from});
        Drag({0, 300}, {0, -50}, 6);
        Run(c.seconds);
        ClickAt({0, 0});
        EXPECT_EQ(clicks, 0) << c.what;
        Run(1);
    }
    // The list is at rest now, which proves that the button does work and the zeros above mean
    // something.
    ClickAt({0, 0});
    EXPECT_EQ(clicks, 1);
}

TEST_F(Lists, OnlyTheNamedOuterAreaGetsWhatAnInnerOneLeaves)
{
    // The strip scrolls sideways only, so a vertical drag on it is left for one of the two areas
    // around it. By default that is the nearest one, the middle; a named area is served past it.
    const View outermost = Make(R"(ScrollArea { contentHeight: 9000
        ScrollArea { objectName: "middle"; width: 1000; height: 1800; contentHeight: 9000
            ScrollArea { objectName: "strip"; width: 1000; height: 1800; contentWidth: 9000; flickableDirection: Flickable.HorizontalFlick } } })");
    const ScrollView middle(outermost.Find("middle"));
    // The unnamed round has to come first, since the naming isn't undone. The outermost area moves
    // only in the last round, so only the middle one is set back.
    for (const bool isNamed : {false, true}) {
        if (isNamed)
            InnerScrollRect::Of(outermost.Find("strip"))->SetOutterScrollRectObject(outermost);
        Drag({0, 600}, {0, 60}, 8);
        EXPECT_EQ(ScrollView(outermost).Offset().y() > 100, isNamed);
        EXPECT_EQ(middle.Offset().y() > 100, !isNamed);
        Run(5);
        ScrollView(middle).SetOffset({});
    }
}

TEST_F(Lists, WhoeverWatchesADragCanKeepItFromGlidingOn)
{
    ScrollView pages(Make("ScrollArea { flickableDirection: Flickable.HorizontalFlick; contentWidth: 5000 }"));
    pages.SetHorizontalNormalizedPosition(0.5);
    // The content of 5000 in a view of 1000 can move by 4000, half of which is 2000.
    EXPECT_EQ(pages.Offset().x(), 2000);
    double speed = 0;
    int began = 0, ended = 0;
    pages.OnDragBegan([&] { ++began; });
    pages.OnDragEnded([&] {
        ++ended;
        // The speed has to be read before Stop, which ends the glide. It serves below to set the
        // area going again.
        speed = pages.Velocity().x();
        pages.Stop();
    });
    Drag({300, 0}, {-30, 0}, 10);
    const double x = pages.Offset().x();
    Run(1);
    EXPECT_EQ(began, 1);
    EXPECT_EQ(ended, 1);
    // The drag makes one move of 30 units per frame of 16 ms, which is 1875 units per second.
    EXPECT_NEAR(speed, 30 / 0.016, 200);
    EXPECT_EQ(pages.Offset().x(), x);
    pages.SetVelocity({speed, 0});
    Run(1);
    EXPECT_GT(pages.Offset().x(), x + 300);
}

// On a slow phone all of a quick swipe can come as a single move.
TEST_F(Lists, ASwipeOfOneMoveIsADragAndNoTap)
{
    // The button is as wide as the content, so the finger is on it both when it comes down and
    // when it is lifted. Without the recognition of the drag this would be a click.
    const ScrollView pages(Make("ScrollArea { flickableDirection: Flickable.HorizontalFlick; contentWidth: 5000; Touchable { objectName: 'button'; width: 5000; height: 1800 } }"));
    int ended = 0, clicks = 0;
    pages.OnDragEnded([&ended] { ++ended; });
    Button(pages.Find("button")).OnClick([&clicks] { ++clicks; });
    Drag({300, 0}, {-300, 0}, 1);
    EXPECT_EQ(ended, 1);
    EXPECT_EQ(clicks, 0);
}

TEST_F(Lists, ATapWhoseFingerRollsIsStillATap)
{
    UseFingers(true);
    const View pages = Make(PageWithList("Item"));
    const ScrollView outer(pages), inner(pages.Find("list"));
    int clicks = 0;
    Button(GameTest::Make("Touchable { width: 1000; height: 9000 }", inner.Content())).OnClick([&clicks] { ++clicks; });
    // Two moves of these steps lead at most 18 units along an axis. That is still a tap, and
    // neither area may shift by even a fraction.
    for (const QPointF step : {QPointF(9, 0), {0, 9}, {-7, 7}}) {
        Drag({0, 0}, step, 2);
        Run(1);
        EXPECT_EQ(std::exchange(clicks, 0), 1) << step.x() << ", " << step.y();
        EXPECT_EQ(outer.Offset().x(), 1000);
        EXPECT_EQ(inner.Offset().y(), 3000);
    }
}

TEST_F(Lists, ATouchThatTheSystemTakesAwayLeavesNothingHanging)
{
    UseFingers(true);
    for (const char* row : {"Touchable", "Item"}) {
        const View pages = Make(PageWithList(row));
        const ScrollView outer(pages), inner(pages.Find("list"));
        // Four moves of (-2, 0) make only 8 units, so the first touch is taken away before it has
        // become a drag. The others are lost in the middle of a drag of the pages and of the list.
        for (const QPointF step : {QPointF(-2, 0), {-60, 0}, {0, 60}}) {
            SCOPED_TRACE(testing::Message() << row << ' ' << step.x() << ", " << step.y());
            ScrollView(outer).SetOffset({1000, 0});
            ScrollView(inner).SetOffset({0, 3000});
            Press({0, 0});
            for (int i = 1; i < 5; ++i)
                MoveTo(step * i);
            EXPECT_EQ(outer.IsDragged() || inner.IsDragged(), step.x() != -2);
            const double x = outer.Offset().x(), y = inner.Offset().y();
            TakeTouchAway();
            EXPECT_FALSE(outer.IsDragged() || inner.IsDragged());
            // A touch that was taken away isn't a release: no glide may follow from the speed it
            // had.
            Run(0.5);
            EXPECT_EQ(outer.Offset().x(), x);
            EXPECT_EQ(inner.Offset().y(), y);
            Drag({0, 0}, {0, 60}, 4);
            EXPECT_GT(inner.Offset().y(), y) << "the next finger moves the list again";
            Run(3);
        }
        View(pages).Destroy();
    }
}

// ---- The recycling list

namespace {
QString TextOf(const View& row) { return row.Item()->property("text").toString(); }

// Rows of two kinds, which tell their own heights.
struct Chat : ListAdapter<QString>
{
    using ListAdapter::ListAdapter;
    int bound = 0;

    // The last digit decides about the kind: "0", "10" and "20" are the player's own rows, and
    // texts without a 0 at the end are a friend's. Each kind has a pool of its own.
    PoolObjectType KindOf(const QString& text) const override { return text.endsWith('0') ? PoolObjectType::MY_CHAT_ITEM : PoolObjectType::FRIEND_CHAT_ITEM; }
    void Fill(const View& row, const QString& text) override
    {
        // Only the views pooled as MY_CHAT_ITEM have a chip, so this notices a view that was
        // reused for the wrong kind.
        EXPECT_EQ(row.Find("chip").IsNull(), KindOf(text) != PoolObjectType::MY_CHAT_ITEM);
        ++bound;
        row.Item()->setProperty("text", text);
        // "0" is 110 high and "9999" is 140. The list can learn this only after the row has been
        // filled.
        row.Item()->setHeight(100 + text.size() * 10);
    }
};

struct Screen : ViewOwner
{
    using ViewOwner::FindViews;
    using ViewOwner::ViewOwner;
    Chat chat{this, "rtChat"};
};
}

class RecyclerViewTest : public Lists
{
protected:
    static constexpr int POOLED = 40;       // more than the screen needs; there are no templates to make others from

    void SetUp() override
    {
        Lists::SetUp();
        // Starts with an empty pool, so that the list can take only the views made here. `rows`
        // keeps them, which lets CountUsed and the last test follow what became of them.
        PoolManager::Destroy(false);
        for (int i = 0; i < POOLED; ++i) {
            rows << GameTest::Make("Item { property string text; Item { objectName: 'chip' } }", SafeArea()) << GameTest::Make("Item { property string text }", SafeArea());
            PoolManager::Instance()->PushToPool(rows[2 * i], PoolObjectType::MY_CHAT_ITEM);
            PoolManager::Instance()->PushToPool(rows[2 * i + 1], PoolObjectType::FRIEND_CHAT_ITEM);
        }
        screen = new Screen(SafeArea().Item());
        screen->setSize({1000, 1800});
        View(screen).SetLocalPosition({});
        // The left and right margins take 50 off the width of 1000, hence the 950 that Seen
        // expects. The upper margin is the 50 in texts like "0@50".
        area = ScrollView(GameTest::Make(R"(ScrollArea {
            anchors.fill: parent
            RecyclerView { objectName: "rtChat"; spacing: 10; marginTop: 50; marginBottom: 70; marginLeft: 30; marginRight: 20 } })", View(screen)));
        // Has to come after the list was made, since the adapter finds it by the name "rtChat".
        screen->FindViews();
    }
    void Show(int count)
    {
        QStringList items;
        for (int i = 0; i < count; ++i)
            items.append(QString::number(i));
        screen->chat.SetData(items);
    }
    int CountUsed() const { return int(std::count_if(rows.cbegin(), rows.cend(), [](const View& row) { return row.IsActive(); })); }
    RecyclerView* List() const { return screen->chat.List(); }
    // The first visible row as "text@distance from the top". Also checks that the rows stand close together and fill the area.
    QString Seen() const
    {
        // Goes through the rows from the top down. `edge` is where the next row has to begin, the
        // lower edge of the last one less the spacing of 10, and 0 before the first row. The
        // distance is negative when the first visible row is partly above the area.
        const QRectF frame = area.WorldRect();
        QString first;
        double edge = 0;
        for (const View& row : List()->GetDisplayItems()) {
            const QRectF place = row.WorldRect();
            EXPECT_TRUE(edge == 0 || qAbs(place.bottom() - edge) < 0.01) << "rows follow each other";
            edge = place.top() - 10;
            if (first.isEmpty() && place.top() < frame.bottom())
                first = TextOf(row) + '@' + QString::number(qRound(frame.bottom() - place.bottom()));
            EXPECT_EQ(row.GetWidth(), 950);
        }
        // A list may end above the lower edge of the area only if its last item is displayed. With
        // no rows at all the check fails, so Seen is for lists that have items.
        const bool isAtEnd = !screen->chat.GetItems().isEmpty() && TextOf(List()->GetDisplayItems().last()) == screen->chat.GetItems().last();
        EXPECT_TRUE(isAtEnd || edge < frame.top()) << "no gap at the lower edge";
        return first;
    }
    // How far a row is below the top of the area; NaN if there is no such row.
    double PlaceOf(const QString& item) const
    {
        for (const View& row : List()->GetDisplayItems()) {
            if (TextOf(row) == item)
                return area.WorldRect().bottom() - row.WorldRect().bottom();
        }
        // NaN is equal to nothing and near nothing, so a comparison with a missing row fails.
        return qQNaN();
    }
    QString Last() const { return TextOf(List()->GetDisplayItems().last()); }
    // Negative when the last row ends above the lower edge. At the very end it is -80: the lower
    // margin of 70 and one spacing of 10.
    double FromEnd() const { return area.WorldRect().top() - List()->GetDisplayItems().last().WorldRect().top(); }


    Screen* screen = nullptr;
    ScrollView area;
    QList<View> rows;
};

TEST_F(RecyclerViewTest, TenThousandRowsNeedAHandfulOfViews)
{
    Show(10000);
    EXPECT_EQ(Seen(), "0@50");
    int mostPerFrame = 0;
    for (int fling = 0; fling < 20; ++fling) {
        // A swipe of 8 × 150 units. The rows bound while the finger moves aren't counted below,
        // only those of single frames while the list glides.
        Drag({0, -700}, {0, 150}, 8);
        for (int frame = 0; frame < 100; ++frame) {
            const int before = screen->chat.bound;
            Run(0.016);
            Seen();
            mostPerFrame = qMax(mostPerFrame, screen->chat.bound - before);
        }
    }
    EXPECT_GT(area.Offset().y(), 50000);
    EXPECT_LE(mostPerFrame, 3);
    List()->MoveToBottom();
    Seen();
    EXPECT_EQ(Last(), "9999");
    EXPECT_NEAR(FromEnd(), -80, 0.01);
    EXPECT_NEAR(area.NormalizedPosition(), 0, 0.001);
    List()->FocusItem(5000);
    Seen();
    // The middle one of the displayed rows should be near the middle of the screen. A row or so of
    // difference is allowed, as their number can be even.
    EXPECT_NEAR(List()->GetDisplayItems()[List()->GetDisplayItems().size() / 2].WorldPosition().y(), 0, 200);
    List()->MoveToTop();
    EXPECT_EQ(Seen(), "0@50");
}

TEST_F(RecyclerViewTest, ANewItemIsFollowedOnlyFromTheEnd)
{
    Show(0);
    EXPECT_TRUE(List()->GetDisplayItems().isEmpty());
    // Moving to the end must also work without any row. The item that comes next then stands at
    // the top, under the upper margin.
    List()->MoveToBottom();
    screen->chat.InsertRange(0, {"an older page"});
    EXPECT_EQ(Seen(), "an older page@50");
    for (int i = 0; i < 30; ++i)
        screen->chat.AddItem(QString::number(i));
    Run(0.6);
    EXPECT_EQ(Last(), "29");
    EXPECT_NEAR(FromEnd(), -80, 0.01);
    // The finger pulls the list away from its end. From then on a new item may not move what the
    // player reads.
    Drag({0, 0}, {0, -100}, 8);
    Run(3);
    const QString seen = Seen();
    screen->chat.AddItem("30");
    Run(1);
    EXPECT_EQ(Seen(), seen);
    List()->MoveToBottom();
    EXPECT_EQ(Last(), "30");
}

TEST_F(RecyclerViewTest, OlderItemsComeAboveWithoutMovingAnything)
{
    const auto insert = [this](int count) {
        QStringList older;
        // Prepending turns the order round, so the highest number is on top: 40 rows become "old
        // 59" to "old 40" above "0", and the next twenty end with "old 79" at the top.
        for (int i = 0; i < count; ++i)
            older.prepend("old " + QString::number(screen->chat.GetItems().size() + i));
        screen->chat.InsertRange(0, older);
        Seen();
    };
    Show(40);
    insert(20);
    EXPECT_EQ(PlaceOf("0"), 50);
    Drag({0, 0}, {0, -30}, 5);          // glides towards the older items
    Run(0.1);
    const double speed = area.Velocity().y(), place = PlaceOf("0");
    EXPECT_LT(speed, -500);
    insert(20);
    // The offset has to change by the height of the new rows, but neither the glide nor the place
    // on the screen may show it.
    EXPECT_EQ(area.Velocity().y(), speed);
    EXPECT_EQ(PlaceOf("0"), place);
    Run(5);
    List()->MoveToTop();
    EXPECT_EQ(Seen(), "old 79@50");
    Press({0, 0});
    MoveTo({0, -50});
    MoveTo({0, -100});
    const double held = PlaceOf("old 79");
    insert(5);
    // The finger goes 10 units further down after the rows were inserted, so the held row should
    // follow by about that much instead of jumping by their height.
    MoveTo({0, -110});
    EXPECT_NEAR(PlaceOf("old 79"), held + 10, 5.1) << "the row stays under the finger";
    Release({0, -110});
}

TEST_F(RecyclerViewTest, ARowThatGrowsPushesOthersOutOfSight)
{
    Show(40);
    QStringList items = screen->chat.GetItems();
    items[1] = "one that is longer";
    screen->chat.UpdateItems(items);
    EXPECT_EQ(Seen(), "0@50");
    View(List()->GetDisplayItems()[2]).SetHeight(500);        // as when the row's picture has come
    EXPECT_EQ(Seen(), "0@50");
    area.SetOffset({0, 1700});
    const QString seen = Seen();
    // The first displayed row is above the visible part now, so its growth has to be made up for
    // in the offset.
    View(List()->GetDisplayItems()[0]).SetHeight(500);
    EXPECT_EQ(Seen(), seen) << "what is seen doesn't move when a row above it grows";
    // The rows that are no longer needed go back to the pool at once: of the 80 views only three
    // stay active.
    screen->chat.UpdateItems(items.first(3));
    EXPECT_EQ(List()->GetDisplayItems().size(), 3);
    EXPECT_EQ(CountUsed(), 3);
    screen->chat.ClearItems();
    EXPECT_EQ(CountUsed(), 0);
    EXPECT_EQ(area.NormalizedPosition(), 1);
    Show(40);
    View(screen).Destroy();
    Run(0.1);
    // The views belong to the pool, not to the screen. They must be given back before the screen
    // goes, or they would be destroyed with it and turn null in `rows`.
    EXPECT_EQ(CountUsed(), 0);
    EXPECT_FALSE(rows.contains(View())) << "rows outlive their screen";
}

// ---- Lists with an adapter that knows the heights

namespace {
struct Numbers : BaseAdapter
{
    int bound = 0;
    void Append(int count)
    {
        for (int i = 0; i < count; ++i)
            mItems.append(mItems.size());
    }
    View GetCellView(NewRecyclerView* scroller, int index, int) override
    {
        // The choice by 7 must be the same here and in GetViewSize, as the list places its cells
        // by the sizes told there: 270 for multiples of 7, 380 for the others.
        const View view = scroller->GetCellView(mItems[index].toInt() % 7 ? "assets/Controls/TileButton" : "assets/Controls/Chip");
        BindView(view, index);
        return view;
    }
    QString GetViewPrefabPath() const override { return {}; }
    double GetViewSize(const NewRecyclerView*, int index) const override { return mItems[index].toInt() % 7 ? 380 : 270; }
    void BindView(const View& view, int index) override
    {
        ++bound;
        view.Item()->setProperty("text", mItems[index].toString());
    }
};

struct Pages : EndlessRecyclerView::OnLoadMoreListener
{
    QList<int> asked;
    void OnLoadMore(int page, EndlessRecyclerView*) override { asked.append(page); }
};
}

TEST_F(Lists, ARefreshKeepsThePlaceAndANewCellIsShown)
{
    ScrollView area(Make("ScrollArea { NewRecyclerView { objectName: 'list'; spacing: 20; marginTop: 40 } }"));
    auto* list = qobject_cast<NewRecyclerView*>(area.Find("list").Item());
    Numbers numbers;
    numbers.Append(100);
    list->SetAdapter(&numbers);
    list->JumpToDataIndex(50);
    // 50 cells lie before number 50, after the margin of 40. At 380 + 20 they would take 400 each,
    // but the eight multiples of 7 from 0 to 49 are 110 smaller: 40 + 20000 - 880 = 19160.
    const double offset = 40 + 50 * 400 - 8 * 110;
    EXPECT_EQ(area.Offset().y(), offset);
    list->JumpToDataIndex(53, 0, 0, 0.3, QEasingCurve::OutQuart);
    Run(0.1);
    EXPECT_GT(area.Offset().y(), offset + 100);
    Run(0.3);
    // Numbers 50, 51 and 52 aren't multiples of 7, so the way is three full steps of 400.
    EXPECT_EQ(area.Offset().y(), offset + 3 * 400);
    for (const double speed : {2000.0, -2000.0}) {
        area.SetVelocity({0, speed});
        Run(0.05);
        const double before = area.Offset().y();
        // Set to zero right before the refresh, so the count shows that the visible cells are
        // filled anew although the offset stays.
        numbers.bound = 0;
        list->NotifyDataSetChanged();
        EXPECT_GT(numbers.bound, 3);
        EXPECT_EQ(area.Offset().y(), before);
        Run(0.2);
        EXPECT_EQ(area.Offset().y() > before + 100, speed > 0) << "only a glide towards the end goes on";
        area.Stop();
    }
    // The adapter gets its item first, as the list asks it for the size and the content of the new
    // cell.
    numbers.Append(1);
    list->AddItem();
    Run(0.4);
    EXPECT_EQ(list->LastVisibleIndex(), 100);
    EXPECT_NEAR(area.NormalizedPosition(), 0, 0.001);
    list->RemoveItem(100);
    Run(1);
    EXPECT_EQ(list->LastVisibleIndex(), 99);
    EXPECT_NEAR(area.NormalizedPosition(), 0, 0.001) << "no gap where the removed cell was";
    list->ClearItems();
    EXPECT_EQ(list->GetCount(), 0);
    EXPECT_EQ(area.Offset().y(), 0);
}

TEST_F(Lists, PagesAreAskedForOnceNearTheEnd)
{
    ScrollView area(Make("ScrollArea { EndlessRecyclerView { objectName: 'list' } }"));
    auto* list = qobject_cast<EndlessRecyclerView*>(area.Find("list").Item());
    Numbers numbers;
    Pages pages;
    list->SetListener(&pages);
    list->SetAdapter(&numbers);
    const auto show = [&](int last) {
        // Brings the item to the lower edge, so that it is the last visible one. ASSERT_EQ leaves
        // only this lambda when it fails; the test itself goes on.
        list->JumpToDataIndex(last, 1, 0.5);
        ASSERT_EQ(list->LastVisibleIndex(), last);
    };
    numbers.Append(20);
    list->NotifyDataSetChanged();
    // Of 20 items, 15 as the last visible leaves four to come and asks for nothing. With 16 only
    // three are left, and page 1 is asked for. While that request is open, 17 may not repeat it.
    show(15);
    EXPECT_EQ(pages.asked, QList<int>());
    show(16);
    show(17);
    EXPECT_EQ(pages.asked, QList{1});
    list->OnError();
    show(18);
    EXPECT_EQ(pages.asked, (QList{1, 1})) << "after an error the same page is asked for again";
    // 19 more are one fewer than the first page had. At 37 of 39 items the end is near enough for
    // a request, so only the short page can be the reason that none comes.
    numbers.Append(19);
    list->NotifyDataSetChanged();
    show(37);
    EXPECT_EQ(pages.asked, (QList{1, 1})) << "a page that wasn't full is the last";
}

// ---- The other scrollers

TEST_F(Lists, ACardOverAListHandsItsDragsDown)
{
    // The redirector lies at 100 to 900 across and 700 to 1100 in height, around the middle of the
    // page. Touches at {0, 0} therefore hit the card, not the list beneath.
    const View page = Make(R"(Item {
        ScrollArea { id: list; objectName: "list"; anchors.fill: parent; contentHeight: 9000 }
        ScrollRedirector { target: list; x: 100; y: 700; width: 800; height: 400; Touchable { objectName: "card"; anchors.fill: parent } } })");
    ScrollView list(page.Find("list"));
    int clicks = 0;
    Button card(page.Find("card"));
    card.OnClick([&] { ++clicks; });
    for (const bool areFingers : {false, true}) {
        UseFingers(areFingers);
        list.SetOffset({});
        clicks = 0;
        Click(card);
        // 14 units along each axis are a second tap beside the Click before. The 160 units of the
        // next drag must reach the list and leave the count at two.
        Drag({0, 0}, {-7, 7}, 2);
        EXPECT_EQ(clicks, 2) << "a finger that rolls a little still taps";
        Drag({0, 0}, {0, 20}, 8);
        EXPECT_GT(list.Offset().y(), 50);
        EXPECT_EQ(clicks, 2);
        const double offset = list.Offset().y();
        Run(2);
        EXPECT_GT(list.Offset().y(), offset + 50) << "the list glides on";
    }
}

TEST_F(Lists, TheSmallScrollerFollowsGlidesAndSpringsBack)
{
    const View page = Make(R"(CustomScrollView { content: body; Item { id: body; objectName: "body"; width: 1000; height: 9000; Touchable { anchors.fill: parent } } })");
    const auto offset = [&] { return -page.Find("body").Item()->y(); };
    // The finger moves up by 600 in steps of 100, and the content follows one to one. The last
    // step of 100 then sets the glide: 30 × √100 = 300, which leads to 900.
    Press({0, -600});
    for (int y = -600; y <= 0; y += 100)
        MoveTo({0, double(y)});
    EXPECT_NEAR(offset(), 600, 1);
    Release({0, 0});
    Run(5);
    EXPECT_NEAR(offset(), 900, 2) << "the content glides on by 30 times the square root of the last step";
    // The finger moves down by 1100. The first 900 bring the content back to its start, and of the
    // other 200 a fifth counts, which gives -40. The tolerance allows for one step of 20 more or
    // less, as the glide may not have ended at exactly 900.
    Press({0, 600});
    for (int y = 600; y >= -500; y -= 100)
        MoveTo({0, double(y)});
    const double pulled = offset();
    EXPECT_NEAR(pulled, -40, 21) << "past the top the content moves a fifth of the finger's way";
    Release({0, -500});
    Run(1);
    EXPECT_EQ(offset(), 0);
}
