#pragma once
#include "profile/LookPage.h"

class ProfilePictureUploadButtonLayout;
class ProfilePictureUploadPopup;

// The avatars that a player may use, and his own photo. On his own profile he chooses one of them, and can upload a photo.
class ProfilePanelAvatarsPage : public LookPage
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user) { SetUser(user); }
    void OnProfileUploadSelected();                     // opens the popup with the next step to a photo of the player's own
    void UploadScreen();                                // the player picks and crops a photo, which is then uploaded
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void UpdateUI() override;
    void OnApiResponseReceive(ApiMethod method, const std::shared_ptr<BaseResponse>& baseResponse, bool isSuccess) override;

private:
    ProfileUploadState GetUploadState() const;
    void ShowUploadState();
    void Upload(const QImage& square);

    Widget<ProfilePictureUploadButtonLayout> mPpUploadButtonLayout{this, "mPpUploadButtonLayout"};
    View mProfilePicSelectionRef{this, "mProfilePicSelectionRef"};
    View mAvatarRef{this, "mAvatarRef"};
    QPointer<ProfilePictureUploadPopup> mUploadPopup;
};
