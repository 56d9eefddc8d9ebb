#pragma once
#include "core/Popup.h"

class ProfilePanelAvatarsPage;
enum class ProfileUploadState;
struct VXProduct;

// Tells how far the player is with a photo of his own, and offers the next step.
class ProfilePictureUploadPopup : public Popup<ProfilePictureUploadPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static const VXProduct* GetProduct();       // gives the right to upload a photo; null when it isn't sold
    void SetData(ProfileUploadState state, ProfilePanelAvatarsPage* avatarsPage);

protected:
    void SetListeners() override;
    void OnStart() override;

private:
    void ShowWaysToEarn();
    void GoToTrophyRoad();
    void BuyRight();
    void UploadAgain();
    void TellOfMissingGems(const char* event);

    Label txtDescription{this, "txtDescription"};
    Button btnBuy{this, "btnBuy"};
    Label txtBuyButton{this, "txtBuyButton"};
    Button btnOrTrophy{this, "btnOrTrophy"};
    Button btnUploadProfile{this, "btnUploadProfile"};
    Button btnBuySecondTime{this, "btnBuySecondTime"};
    Label txtBuySecondTime{this, "txtBuySecondTime"};
    Button btnCloseBig{this, "btnCloseBig"};
    QPointer<ProfilePanelAvatarsPage> mAvatarsPage;
};
