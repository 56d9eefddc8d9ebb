#pragma once
#include "profile/LookPage.h"

// The emote packs that a player may use.
class ProfilePanelEmotesPage : public LookPage
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user, const std::function<void(int id)>& onEmotePackSelected);

protected:
    void UpdateUI() override;

private:
    View mPackRef{this, "mPackRef"};
    std::function<void(int id)> mOnEmotePackSelected;
};
