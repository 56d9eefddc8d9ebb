#pragma once
#include "core/Popup.h"

// Offers coins for a video, a few times a day. They fly into the header when the server has paid them.
class VideoPromoPopup : public Popup<VideoPromoPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static bool CanWatch();                                             // a video is due now, and it pays
    static void Open(std::function<void(bool isWatched)> onClose = {}); // replaces the popup that is open, if any
    VideoPromoPopup* SetData(int amount, std::function<void(bool isWatched)> onClose);

    void HideImmediately(bool willItBeDestroyed = true) override;

protected:
    void SetListeners() override;
    void OnHide() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void Watch();

    View imgLight{this, "imgLight"};
    Label txtTitle{this, "txtTitle"};
    Button btnWatch{this, "btnWatch"};

    bool rewardEarned = false;
    std::function<void(bool)> mOnClose;
};
