#include "core/AnimateTextValue.h"
#include "core/Extension.h"
#include "engine/Tween.h"
#include "protocol/ClientState.h"
#include "protocol/Params.h"

namespace {
constexpr double POP = 1.35, POP_SHARE = 0.22, COUNT_SHARE = 0.56;
}

void Extension::AnimateTextValue(const Label& txt, int start, int end, bool format, const QColor& color, std::function<void()> onComplete, bool isEnergy, double duration)
{
    if (txt.IsNull())
        return;
    if (start == end) {
        if (onComplete)
            onComplete();
        return;
    }
    const int capacity = ClientState::Current().GetParamsData().GetParams().energy_capacity;
    const auto write = [label = Label(View(txt.Item())), shown = start, isFirst = true, format, isEnergy, capacity](double value) mutable {
        const int number = qRound(value);
        if (!std::exchange(isFirst, false) && number == shown)
            return;
        shown = number;
        const QString text = format ? GetCurrencyFormattedValue(number) : QString::number(number);
        isEnergy ? label.SetColoredText(text + Colorize('/' + QString::number(capacity), QString("FFFFFF"))) : label.SetText(text);
    };
    const auto rest = [label = Label(View(txt.Item())), color, onComplete = std::move(onComplete)] {
        label.SetColor(color);
        if (onComplete)
            onComplete();
    };

    Tween::CancelAll(txt.Item());
    Label(View(txt.Item())).SetColor(end > start ? QColor("#00FF00") : QColor("#FF0000"));
    Tween::Scale(txt, POP, POP_SHARE * duration).OnComplete([label = View(txt.Item()), start, end, write, rest, duration] {
        Tween::Value(label.Item(), start, end, COUNT_SHARE * duration).OnUpdate(write);
        Tween::Scale(label, 1, POP_SHARE * duration).After(COUNT_SHARE * duration).OnComplete(rest);
    });
}
