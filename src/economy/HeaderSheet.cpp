#include "economy/HeaderSheet.h"
#include "app/AppPlayer.h"
#include "engine/QmlClass.h"
#include "protocol/User.h"

void HeaderSheet::PrepareUi()
{
    BaseSheet::PrepareUi();
    const User& me = AppPlayer::Instance()->GetMyUser();
    mMainHeaderLayout->SetData(me.trophyCount, me.gemCount, me.coinCount, me.ticketCount, me.energyCount, true);
}

void HeaderSheet::OnPointerDown(QPointF worldPosition)
{
    if (!rtHeader.Contains(worldPosition))
        BaseSheet::OnPointerDown(worldPosition);
}

void HeaderSheet::Draw(double shown)
{
    BaseSheet::Draw(shown);
    rtHeader.SetAnchoredPositionY((rtHeader.GetHeight() + 300) * (1 - shown));
}

QML_CLASS(HeaderSheet)
#include "moc_HeaderSheet.cpp"
