#include "profile/LookCell.h"
#include "app/AppSettings.h"
#include "core/Constants.h"
#include "engine/QmlClass.h"

namespace {
QPointer<LookCell> sAsked;              // the cell that the player has tapped last
}

void LookCell::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnUse, [this] {
        if (sAsked && sAsked->parentItem() == parentItem())
            sAsked->ShowState(false, true);
        sAsked = this;
        ShowState(true, false);
        badgeActive.SetColor(Constants::BASE_GREEN_COLOR);      // green until the server has answered
        mOnUse(mId);
    });
}

void LookCell::SetItem(int id, PreferenceKey dots, bool isMe, const Action& onUse)
{
    mId = id;
    mOnUse = onUse;
    imgDot.SetActive(isMe && AppSettings::Instance()->GetDots(dots).contains(id));
}

void LookCell::ShowState(bool isActive, bool isUsable)
{
    badgeActive.SetActive(isActive);
    badgeActive.SetColor(Constants::BASE_YELLOW_COLOR);
    btnUse.SetActive(isUsable);
}

QML_CLASS(LookCell)
#include "moc_LookCell.cpp"
