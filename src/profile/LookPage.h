#pragma once
#include "core/BaseController.h"
#include "protocol/User.h"

// The base of the pages of avatars, covers, emote packs and reactions. A page makes its cells anew when the player's record has changed,
// and when a change that he asked for has failed.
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
    void OnWebSocketConnect() override { Refresh(); }           // an answer may have been lost with the previous connection
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

    User mUserData;
    bool mIsMe = false;

private:
    QList<View> mCells;
};
