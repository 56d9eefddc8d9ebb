#include "profile/ProfilePictureUploadButtonLayout.h"
#include "engine/QmlClass.h"
#include "protocol/CustomizationData.h"

void ProfilePictureUploadButtonLayout::SetData(ProfileUploadState state, const Sprite& pendingPicture)
{
    const bool isPending = state == ProfileUploadState::PENDING;
    const bool isFilled = isPending && !pendingPicture.IsNull();
    filledImage.SetSprite(pendingPicture);
    filledObj.SetActive(isFilled);
    emptyObj.SetActive(!isFilled);
    pendingObject.SetActive(isPending);
    lockIcon.SetActive(state == ProfileUploadState::NOT_AVAILABLE);
    gemIcon.SetActive(state == ProfileUploadState::REJECTED || state == ProfileUploadState::APPROVED);
}

QML_CLASS(ProfilePictureUploadButtonLayout)
#include "moc_ProfilePictureUploadButtonLayout.cpp"
