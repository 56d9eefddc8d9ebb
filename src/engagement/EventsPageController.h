#pragma once
#include "core/BaseController.h"

class MainHeaderLayout;
class QodEventItem;

// The page of the events. There is one kind of event: the question of the day.
class EventsPageController : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void PrepareUi() override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void CheckQod();
    bool IsAnyEventAvailable() const;
    void RefreshHeader();

    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    View events{this, "events"};
    View emptyScreen{this, "emptyScreen"};
    Widget<QodEventItem> qodItem{this, "qodItem"};
};
