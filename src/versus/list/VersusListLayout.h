#pragma once
#include "core/BaseController.h"
#include "versus/list/VersusListItem.h"

class SectionList;

// One section of the player's one-to-one matches, and what the buttons of its rows do. The screen calls RefreshList when rows change.
class VersusListLayout : public BaseController, public IVersusListItemHandler
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(VersusListType type MEMBER mVersusListType)

public:
    enum VersusListType { REQUEST, MY_TURN, THEIR_TURN, SUGGESTIONS, FINISHED };
    Q_ENUM(VersusListType)

    void RefreshList();
    VersusListItem* GetFirstVisibleItem() const;

    void OnVersusListItemClick(VersusListItem* item) override;
    void OnVersusListItemButtonClick(VersusListItem* item, VersusListItemButton button) override;

protected:
    void OnStart() override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    bool Holds(const VersusListItemData& data) const;
    QList<VersusListItemData> GetRows() const;
    void Decline(const VersusListItemData& invitation);
    void Accept(const VersusListItemData& invitation);
    void AskForRematch(const VersusListItemData& match);

    Widget<SectionList> mList{this, "mList"};
    VersusListType mVersusListType = REQUEST;
    int mAcceptedId = 0;                                    // id of the invitation that the player has accepted last
};
