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

// One step of a tutorial: which views stay bright, the message about them, and where the hand points. Places are world positions.
struct TutorialData
{
    TutorialState tutorialState = TutorialState::NONE;
    QString message;
    double messagePositionY = 0;
    bool disableMessageBox = false;
    QList<QPointF> MaskPosition;                // the middle of each hole in the dark layer
    QList<QSizeF> ObjectSize;                   // the size of each hole, in the same order
    Sprite objectSprite;                        // the shape of the holes; null: a rectangle with round corners
    std::function<void()> firstAction;          // called when the step is shown
    std::function<void()> onComplete;

    bool isHandActive = false;
    TutorialHandAnimation handAnimation = TutorialHandAnimation::NONE;
    QPointF handPosition;
    View handPositionRect;                      // with useRectForHandPos: the hand lies on this view
    bool useRectForHandPos = false;
    bool dontUseHandPosition = false;           // the hand stays where TutorialPanel.qml has it
    bool handUpsideDown = false;
    double handOpeningDelay = 0;

    bool arrowEnabled = false;
    QPointF arrowPosition;
    bool arrowUpsideDown = false;
    double arrowOpeningDelay = 0;

    // Keeps a view bright, and a strip of height `above` over it. The message comes above or below the view.
    void Light(const View& view, double above = 0)
    {
        constexpr double ROOM = 8;
        const QRectF lit = view.WorldRect().adjusted(-ROOM, -ROOM, ROOM, ROOM + above);
        MaskPosition.append(lit.center());
        ObjectSize.append(lit.size());
        messagePositionY = lit.center().y();
    }

    // Puts the hand at the lower right of a view.
    void PointAt(const View& view, TutorialHandAnimation animation)
    {
        isHandActive = true;
        handAnimation = animation;
        handPosition = view.WorldPosition() + QPointF(view.GetWidth() / 4, -view.GetHeight() / 4);
    }

    // Puts the hand upside down at the upper edge of a view, for views without room below them.
    void PointDownAt(const View& view, TutorialHandAnimation animation)
    {
        PointAt(view, animation);
        handUpsideDown = true;
        handPosition = view.WorldPosition() + QPointF(0, view.GetHeight() * 0.4);
    }
};
