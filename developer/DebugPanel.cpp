/*
 * Builds an on-screen log from a prefab and appends timestamped, coloured messages to it.
 * componentComplete() wires the two buttons to OpenCloseBtn(), and Create() calls Init(), which
 * closes the panel and lets Log() accept text from then on.
 */
#include "DebugPanel.h"
#include "core/Extension.h"
#include "engine/Clock.h"
#include "engine/Stage.h"

namespace {
constexpr int LONGEST_MESSAGE = 180;
}

DebugPanel* DebugPanel::Create(const View& parent)
{
    auto* debug = qobject_cast<DebugPanel*>(Stage::Instantiate("Prefabs/1DebugPanel", parent.Item()));
    debug->setObjectName("DebugPanel");
    debug->Init();
    return debug;
}

void DebugPanel::componentComplete()
{
    QQuickItem::componentComplete();
    FindViews();
    btnOpen.OnClick([this] { OpenCloseBtn(true); });
    btnClose.OnClick([this] { OpenCloseBtn(false); });
}

void DebugPanel::Init()
{
    initialized = true;
    OpenCloseBtn(false);
}

void DebugPanel::OpenCloseBtn(bool isOpen)
{
    panel.SetActive(isOpen);
    btnOpen.SetActive(!isOpen);
}

void DebugPanel::Log(const QString& message, const QString& color)
{
    if (message.isEmpty() || !initialized)
        return;
    // A message of 180 characters stays whole; one of 181 becomes its first 180 and three dots.
    const QString shown = message.size() > LONGEST_MESSAGE ? message.left(LONGEST_MESSAGE) + "..." : message;
    mText += Clock::Utc().toLocalTime().toString("[HH:mm:ss] ") + Extension::Colorize(shown, QString(color).remove('#')) + "\n\n";
    debugText.SetColoredText(mText);
    scrollRect.SetNormalizedPosition(0);
}
