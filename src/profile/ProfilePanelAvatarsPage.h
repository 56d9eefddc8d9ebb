#pragma once
#include "profile/LookPage.h"

class ProfilePictureUploadButtonLayout;
class ProfilePictureUploadPopup;

// The avatars that a player may use and his own photo. On his own profile he chooses one of them, and uploads the photo.
class ProfilePanelAvatarsPage : public LookPage
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const User& user) { SetUser(user); }
    void OnProfileUploadSelected();                     // offers what the player can do for a photo of his own
    void UploadScreen();                                // he chooses one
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
