#include "ui/FlyingIcons.h"
#include "core/SoundManager.h"
#include "engine/Picture.h"
#include "engine/Tween.h"
#include <QRandomGenerator>

namespace {
constexpr double SCATTER = 0.025;       // seconds between the starts of two icons
constexpr double SPEED = 1200;          // units a second
constexpr double SIZE = 1.6;            // scale of an icon until it has reached its target

// Looks up the target's place only when the icon sets off for it: until then the target's page may still be sliding in.
void FlyOne(const Image& icon, QPointF start, const Image& target, const std::function<void()>& onLanded)
{
    SoundManager::Instance()->PlaySound(Audio::POPUP_OPEN);
    icon.SetActive(true);
    Tween::Move(icon, start, 0.5).Ease(QEasingCurve::OutBack).OnComplete([=] {
        const QPointF place = target.WorldPosition(), way = place - icon.WorldPosition();
        Tween::MoveWorld(icon, place, std::hypot(way.x(), way.y()) / SPEED).Ease(QEasingCurve::InOutQuint).OnComplete([=] {
            Tween::Scale(icon, 1, 0.4).OnComplete([icon, onLanded] {
                icon.Destroy();
                onLanded();
            });
        });
    });
}
}

void FlyingIcons::Fly(const View& layer, const Image& icon, int count, double delay, const std::function<void()>& onFirstLanded, const std::function<void()>& onLastLanded)
{
    // Icons may land in another order than they start: their ways differ in length.
    const auto onLanded = [=, landed = std::make_shared<int>(0)] {
        if (++*landed == 1)
            onFirstLanded();
        if (*landed == count)
            onLastLanded();
    };
    auto* random = QRandomGenerator::global();
    for (int i = 0; i < count; ++i) {
        auto* picture = new Picture(layer.Item());
        picture->SetSprite(icon.GetSprite());
        picture->SetKeepAspect(true);
        picture->setSize(icon.Item()->size());
        Image copy{View(picture)};
        copy.SetLocalPosition({0, 0});
        copy.SetScale(SIZE);
        copy.SetActive(false);

        const double angle = random->generateDouble() * 2 * M_PI;
        const QPointF start(std::cos(angle) * random->bounded(80, 150), std::sin(angle) * random->bounded(80, 150));
        Tween::Delay(picture, delay + SCATTER * i + 1, [=] { FlyOne(copy, start, icon, onLanded); });
    }
}

void FlyingIcons::Stop(const View& layer)
{
    for (const View& icon : layer.Children())
        icon.Destroy();
}
