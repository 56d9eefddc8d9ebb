#pragma once
#include <QString>
#include <functional>

// A phone's own way to rate a game without leaving it. If the store is willing to ask the player now, it gives a ticket, and
// Launch() shows its question. `onAnswer` is called once, on the main thread.
class ReviewService
{
public:
    static ReviewService& Get();            // the service of this device
    inline static ReviewService* sReplacement = nullptr;        // set by tests: Get() gives it instead

    virtual ~ReviewService() = default;
    virtual void RequestTicket(std::function<void(const QString& ticket)> onAnswer) = 0;    // an empty ticket: not now
    virtual void Launch(const QString& ticket) = 0;                                         // the game doesn't learn how the player answers
};
