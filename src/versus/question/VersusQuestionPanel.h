#pragma once
#include "core/BaseController.h"

struct VersusQuestion;

// The question screen of a duel. The scene fills it with each question that comes and shows it.
class VersusQuestionPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> ALL_INTERACTIONS_ARE_DISABLED_EVENT;        // an answer was chosen, or can't be any more
    inline static const Event<> QUESTION_PANEL_OPENED_EVENT;
    inline static const Event<> QUESTION_PANEL_HIDED_EVENT;                 // it has slid out
    inline static const Event<> ME_ANSWERED_EVENT;                          // the match has the result
    inline static const Event<> WATCH_EARN_COLLECTED_EVENT;                 // coins for a video, on the way out

    VersusQuestionPanel* SetData(const VersusQuestion& question);
    void Show(double time = 0.5) override;
    static bool IsOpen() { return sIsOpen; }                                // until it has slid out

private:
    inline static bool sIsOpen = false;
};
