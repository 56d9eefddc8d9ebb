#pragma once
#include "core/BaseController.h"
#include "protocol/User.h"

// What the pages of avatars, covers, emote packs and reactions share: they make their cells anew whenever the player has changed, and
// when something that he asked for has not come about.
class LookPage : public BaseController
{
    Q_OBJECT
    QML_ANONYMOUS

protected:
    void SetUser(const User& user);
    void Refresh();
    virtual void UpdateUI() {}
    template <class Cell>
    Cell* Add(const View& reference)
    {
        mCells.append(reference.Clone());
        return qobject_cast<Cell*>(mCells.last().Item());
    }
    void OnWebSocketConnect() override { Refresh(); }           // the answer may have got lost with the connection before
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

    User mUserData;
    bool mIsMe = false;

private:
    QList<View> mCells;
};
