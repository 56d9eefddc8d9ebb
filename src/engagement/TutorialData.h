#pragma once
#include "app/TutorialState.h"
#include "engine/Views.h"

enum class TutorialHandAnimation { NONE, TAP, DOUBLE_TAP, SWIPE_UP, SWIPE_DOWN, SWIPE_LEFT, SWIPE_RIGHT, HOLD, MUD_SWIPE, POINT };
WIRE_STRINGS(TutorialHandAnimation,
    {NONE, "none"},
    {TAP, "tap"},
    {DOUBLE_TAP, "double_tap"},
    {SWIPE_UP, "swipe_up"},
    {SWIPE_DOWN, "swipe_down"},
    {SWIPE_LEFT, "swipe_left"},
    {SWIPE_RIGHT, "swipe_right"},
    {HOLD, "hold"},
    {MUD_SWIPE, "mud_swipe"},
    {POINT, "point"})

// One step of a tutorial: what is lit, what is said, and where the hand points. Places are world positions.
struct TutorialData
{
    TutorialState tutorialState = TutorialState::NONE;
    QString message;
    double messagePositionY = 0;
    bool disableMessageBox = false;
    QList<QPointF> MaskPosition;                // the middle of each lit hole …
    QList<QSizeF> ObjectSize;                   // … and its size
    Sprite objectSprite;                        // their shape, if not the usual one
    std::function<void()> firstAction;          // when the step is shown
    std::function<void()> onComplete;

    bool isHandActive = false;
    TutorialHandAnimation handAnimation = TutorialHandAnimation::NONE;
    QPointF handPosition;
    View handPositionRect;                      // or: where this view is
    bool useRectForHandPos = false;
    bool dontUseHandPosition = false;           // or: where the overlay's template has it
    bool handUpsideDown = false;
    double handOpeningDelay = 0;

    bool arrowEnabled = false;
    QPointF arrowPosition;
    bool arrowUpsideDown = false;
    double arrowOpeningDelay = 0;

    // All of a view, and what stands out above it, with the sentence beside it.
    void Light(const View& view, double above = 0)
    {
        constexpr double ROOM = 8;
        const QRectF lit = view.WorldRect().adjusted(-ROOM, -ROOM, ROOM, ROOM + above);
        MaskPosition.append(lit.center());
        ObjectSize.append(lit.size());
        messagePositionY = lit.center().y();
    }

    // The hand at the lower right of a view.
    void PointAt(const View& view, TutorialHandAnimation animation)
    {
        isHandActive = true;
        handAnimation = animation;
        handPosition = view.WorldPosition() + QPointF(view.GetWidth() / 4, -view.GetHeight() / 4);
    }

    // At its upper edge, where a view has no room below it.
    void PointDownAt(const View& view, TutorialHandAnimation animation)
    {
        PointAt(view, animation);
        handUpsideDown = true;
        handPosition = view.WorldPosition() + QPointF(0, view.GetHeight() * 0.4);
    }
};
