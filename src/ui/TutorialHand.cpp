#include "ui/TutorialHand.h"
#include "engine/QmlClass.h"
#include <QHash>

namespace {
// Place, size and opacity of the hand at one time of its clip. Between two moments they change evenly.
struct Moment
{
    double seconds;
    QPointF place;
    double scale = 1, alpha = 1;
};
using Moments = QList<Moment>;

constexpr double PRESSED = 0.82;

Moments Swipe(QPointF way)
{
    return {{0, -way / 2, 1, 0}, {0.2, -way / 2}, {0.45, -way / 2, PRESSED}, {1.1, way / 2, PRESSED}, {1.3, way / 2}, {1.5, way / 2, 1, 0}, {1.7, way / 2, 1, 0}};
}

const QHash<QString, Moments> CLIPS{
    {"tap", {{0, {}}, {0.26, {}, PRESSED}, {0.52, {}}, {0.9, {}}}},
    {"double_tap", {{0, {}}, {0.18, {}, PRESSED}, {0.36, {}}, {0.54, {}, PRESSED}, {0.72, {}}, {1.4, {}}}},
    {"hold", {{0, {}}, {0.26, {}, PRESSED}, {1.6, {}, PRESSED}, {1.86, {}}, {2.2, {}}}},
    {"point", {{0, {}}, {0.4, {0, -36}}, {0.8, {}}}},
    {"swipe_up", Swipe({0, 320})},
    {"swipe_down", Swipe({0, -320})},
    {"swipe_left", Swipe({-320, 0})},
    {"swipe_right", Swipe({320, 0})},
    {"mud_swipe", {{0, {}, PRESSED}, {0.25, {150, 30}, PRESSED}, {0.65, {-150, -30}, PRESSED}, {0.9, {}, PRESSED}}},
};

Moment At(const Moments& clip, double seconds)
{
    const auto next = std::find_if(clip.begin() + 1, clip.end() - 1, [seconds](const Moment& moment) { return moment.seconds > seconds; });
    const auto& [start, place, scale, alpha] = *std::prev(next);
    const double way = qBound(0.0, (seconds - start) / (next->seconds - start), 1.0);
    return {seconds, place + (next->place - place) * way, scale + (next->scale - scale) * way, alpha + (next->alpha - alpha) * way};
}

void Draw(const View& hand, const Moment& moment)
{
    if (hand.IsNull())
        return;
    hand.Item()->setPosition({moment.place.x(), -moment.place.y()});
    hand.SetScale(moment.scale);
    hand.SetAlpha(moment.alpha);
}
}

void TutorialHand::Play(const QString& clip)
{
    mClip = clip;
    Restart();
}

void TutorialHand::componentComplete()
{
    QQuickItem::componentComplete();
    Restart();
}

void TutorialHand::itemChange(ItemChange change, const ItemChangeData& value)
{
    QQuickItem::itemChange(change, value);
    if (change == ItemVisibleHasChanged)
        Restart();
}

void TutorialHand::Restart()
{
    const View hand(childItems().value(0));
    const Moments clip = CLIPS.value(mClip, {{0, {}}});
    Tween::Cancel(mTween);
    Draw(hand, clip.first());
    if (isVisible() && clip.size() > 1)
        mTween = Tween::Value(this, 0, clip.last().seconds, clip.last().seconds).Loop().OnUpdate([hand, clip](double seconds) { Draw(hand, At(clip, seconds)); });
}

QML_CLASS(TutorialHand)
#include "moc_TutorialHand.cpp"
