#pragma once
#include "engine/Views.h"
#include <QtQml/qqmlregistration.h>

// Four buttons: one shows a log on the screen, one hides the instant boosters, and two close the game after they have deleted the
// preferences or the downloaded content.
class TestButtons : public ViewOwner
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void componentComplete() override;

private:
    void ShowState();
    static void Ask(const QString& question, const std::function<void()>& yes);

    Button btnSR{this, "btnSR"};
    Button btnInstants{this, "btnInstants"};
    Button btnClearPrefs{this, "btnClearPrefs"};
    Button btnClearAssets{this, "btnClearAssets"};
    View imgSR{this, "imgSR"};
    View imgInstants{this, "imgInstants"};
};
