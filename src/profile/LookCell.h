#pragma once
#include "core/BaseLayout.h"

enum class PreferenceKey;

// A cell for one avatar, cover, emote pack or reaction. As a whole it is the button that puts it to use.
class LookCell : public BaseLayout
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    using Action = std::function<void(int id)>;

protected:
    void SetListeners() override;
    void SetItem(int id, PreferenceKey dots, bool isMe, const Action& onUse);
    void ShowState(bool isActive, bool isUsable);       // in use, or to be used
    int GetId() const { return mId; }

private:
    View badgeActive{this, "badgeActive"};
    Button btnUse{this, "btnUse"};
    View imgDot{this, "imgDot"};                        // it is new
    int mId = 0;
    Action mOnUse;
};
