#include "economy/HeaderSheet.h"
#include "engine/QmlClass.h"
#include "protocol/User.h"

void HeaderSheet::PrepareUi()
{
    BaseSheet::PrepareUi();
    mMainHeaderLayout->ShowMine();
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
