#pragma once
#include "app/UnseenGain.h"
#include "core/Popup.h"
#include "engine/Tween.h"
#include "protocol/Reward.h"

class WheelSlice;
struct GetSpinTokenResponse;
struct SpinWheelResponse;

// The wheel of fortune: one free spin a day, and some more for videos. The server says where it stops, and the player owns the
// prize from then on; collecting it shows how it flies into the header.
class WheelOfFortunePopup : public Popup<WheelOfFortunePopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static bool HasSpins();                     // today, free or for a video
    static void Open();                         // unless the wheel is open already

    void Hide(bool willItBeDestroyed = true) override;      // ignored while the wheel turns
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnStart() override;
    void OnHide() override;
    void OnWebSocketConnect() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    enum State { READY, AT_VIDEO, ASKED, SPINNING, WON };
    void SetState(State state);
    void ShowSpins();
    void SetRewards(const QList<Reward>& rewards);

    void Spin();
    void OnToken(const GetSpinTokenResponse& reply);
    void OnResult(const SpinWheelResponse& reply);
    void SpinTheWheel(double time, double maxAngle);
    void Tick();
    double AngleOf(int slice) const { return 360.0 * slice / double(slices.size()); }       // the wheel's rotation that puts this slice under the pointer
    void OnStopped();
    void Collect();

    ViewList<Widget<WheelSlice>> slices{this, "slices"};
    View wheel{this, "wheel"};
    View imgLights{this, "imgLights"};
    View arrow{this, "arrow"};
    Label txtSubtitle{this, "txtSubtitle"};
    Button btnSpin{this, "btnSpin"};
    Button btnSpinRewarded{this, "btnSpinRewarded"};
    Label txtSpinRewCount{this, "txtSpinRewCount"};
    Button btnClaimRewards{this, "btnClaimRewards"};

    inline static QPointer<WheelOfFortunePopup> sOpen;
    State mState = READY;
    bool mIsAskedAgain = false;                 // the request was repeated on a new connection: the answer to the first may have been lost
    int sliceNumber = 0;                        // the prize: this slice stops under the pointer
    int mTick = 0;
    TweenId mPatience = 0;                      // time limit for the answer; after it the profile tells whether the spin was taken
    DeltaCurrencyData mGain;
    std::optional<UnseenGain> mUnseen;
};
