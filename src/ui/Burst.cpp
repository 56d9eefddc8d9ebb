#include "ui/Burst.h"
#include "core/Constants.h"
#include "core/MathUtils.h"
#include "engine/Picture.h"
#include "engine/Tween.h"

namespace {
constexpr int COUNT = 16;
constexpr double SECONDS = 0.9;
constexpr QColor COLORS[] = {Constants::BASE_YELLOW_COLOR, Constants::BASE_GREEN_COLOR, Constants::BASE_TURQUOISE_COLOR};
}

void Burst::Play(const View& parent, QPointF worldPosition)
{
    View burst(new QQuickItem(parent.Item()));
    burst.SetWorldPosition(worldPosition);
    for (int i = 0; i < COUNT; ++i) {
        auto* star = new Picture(burst.Item());
        const double size = MathUtils::Random(28, 64), angle = 2 * M_PI * (i + MathUtils::Random(0, 1)) / COUNT, distance = MathUtils::Random(120, 360);
        star->SetSource("star");
        star->SetTint(COLORS[size_t(i) % std::size(COLORS)]);
        star->setSize({size, size});
        View view(star);
        view.SetLocalPosition({});
        Tween::Move(view, {distance * std::cos(angle), distance * std::sin(angle)}, SECONDS).Ease(QEasingCurve::OutCubic);
        Tween::Rotate(view, MathUtils::Random(-180, 180), SECONDS);
        Tween::Scale(view, 0, SECONDS / 2).After(SECONDS / 2).Ease(QEasingCurve::InQuad);
    }
    burst.Destroy(SECONDS);
}
