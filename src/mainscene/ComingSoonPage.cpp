#include "mainscene/ComingSoonPage.h"
#include "app/App.h"
#include "engine/QmlClass.h"
#include "mainscene/MainHeaderLayout.h"

void ComingSoonPage::PrepareUi()
{
    BaseLayout::PrepareUi();
    const User& me = App::Instance()->GetMyUser();
    qobject_cast<MainHeaderLayout*>(mMainHeaderLayout.Item())->SetData(me.trophyCount, me.gemCount, me.coinCount, me.ticketCount, me.energyCount, true);
}

QML_CLASS(ComingSoonPage)
#include "moc_ComingSoonPage.cpp"
