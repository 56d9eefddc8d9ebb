#include "platform/ReviewService.h"
#include "core/L.h"
#include "engine/Tween.h"
#include <QCoreApplication>

namespace {
constexpr double ANSWER_TIME = 0.5;

// A desktop has no store to rate the game in: the log tells when a phone's store would ask.
class DesktopReview : public ReviewService
{
public:
    void RequestTicket(std::function<void(const QString&)> onAnswer) override
    {
        Tween::Delay(qApp, ANSWER_TIME, [onAnswer] { onAnswer("desktop"); });
    }
    void Launch(const QString& ticket) override { L::E("ReviewService", "The store asks for a rating: " + ticket, LogEnvType::DEV); }
};
}

ReviewService& ReviewService::Get()
{
    static DesktopReview sDesktopReview;
    return sReplacement ? *sReplacement : sDesktopReview;
}
