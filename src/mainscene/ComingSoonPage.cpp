#include "mainscene/ComingSoonPage.h"
#include "app/AppPlayer.h"
#include "engine/QmlClass.h"
#include "mainscene/MainHeaderLayout.h"

void ComingSoonPage::PrepareUi()
{
    BaseLayout::PrepareUi();
    const User& me = AppPlayer::Instance()->GetMyUser();
    mMainHeaderLayout->SetData(me.trophyCount, me.gemCount, me.coinCount, me.ticketCount, me.energyCount, true);
}

QML_CLASS(ComingSoonPage)
#include "moc_ComingSoonPage.cpp"
