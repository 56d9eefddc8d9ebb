#pragma once
#include "engine/Views.h"
#include <QtQml/qqmlregistration.h>

// A log on the screen.
class DebugPanel : public ViewOwner
{
    Q_OBJECT
    QML_ELEMENT

public:
    static DebugPanel* Create(const View& parent);
    void Init();
    void Log(const QString& message, const QString& color);        // color: as "#FFE32A"; a long message is cut
    void OpenCloseBtn(bool isOpen);

protected:
    void componentComplete() override;

private:
    Button btnOpen{this, "btnOpen"};
    Button btnClose{this, "btnClose"};
    View panel{this, "panel"};
    ScrollView scrollRect{this, "scrollRect"};
    Label debugText{this, "debugText"};
    QString mText;
    bool initialized = false;
};
