#pragma once
#include <QString>
#include <functional>

// A phone's own way to rate a game without leaving it. It hands out a ticket, if it is willing to ask the player now, and
// takes it back to show its question. It answers on the main thread, each question once.
class ReviewService
{
public:
    static ReviewService& Get();            // the device's
    inline static ReviewService* sReplacement = nullptr;        // a test's own, in its place

    virtual ~ReviewService() = default;
    virtual void RequestTicket(std::function<void(const QString& ticket)> onAnswer) = 0;    // an empty one: not now
    virtual void Launch(const QString& ticket) = 0;                                         // nobody learns how it ends
};
