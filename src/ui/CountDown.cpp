#include "ui/CountDown.h"
#include "core/Constants.h"
#include <cmath>

void CountDown::StartCounting(double seconds, std::function<void()> onComplete)
{
    if (IsNull())
        return;
    StopCounting();
    mTween = Tween::Value(Item(), seconds, 0, seconds)
        .OnUpdate([label = *this, shown = 0.0](double left) mutable {
            if (std::floor(left) == shown)
                return;
            shown = std::floor(left);
            label.SetText(Constants::SetRemainingTimeTextMinutesSeconds(left));
        })
        .OnComplete([label = *this, onComplete] {
            label.SetText("00:00");
            if (onComplete)
                onComplete();
        });
    mHidden = QObject::connect(Item(), &QQuickItem::visibleChanged, Item(), [item = Item(), tween = mTween] {
        if (!item->isVisible())
            Tween::Cancel(tween);
    });
}

void CountDown::StopCounting()
{
    Tween::Cancel(mTween);
    QObject::disconnect(mHidden);
}
