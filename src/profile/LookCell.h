#pragma once
#include "core/BaseLayout.h"

enum class PreferenceKey;

// A cell for one avatar, cover, emote pack or reaction. A tap on the cell puts the item to use.
class LookCell : public BaseLayout
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    using Action = std::function<void(int id)>;

protected:
    void SetListeners() override;
    void SetItem(int id, PreferenceKey dots, bool isMe, const Action& onUse);
    void ShowState(bool isActive, bool isUsable);       // isActive: the item is in use; isUsable: a tap puts it to use
    int GetId() const { return mId; }

private:
    View badgeActive{this, "badgeActive"};
    Button btnUse{this, "btnUse"};
    View imgDot{this, "imgDot"};                        // marks a new item
    int mId = 0;
    Action mOnUse;
};
