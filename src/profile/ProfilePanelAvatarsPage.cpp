#include "profile/ProfilePanelAvatarsPage.h"
#include "app/App.h"
#include "engine/QmlClass.h"
#include "platform/Gallery.h"
#include "platform/ImageCropper.h"
#include "profile/AvatarSelectionLayout.h"
#include "profile/ProfileEvents.h"
#include "profile/ProfilePictureUploadButtonLayout.h"
#include "profile/ProfilePictureUploadPopup.h"
#include "protocol/Owned.h"
#include "protocol/ProfileMessages.h"
#include <QBuffer>
#include <QPainter>

namespace {
constexpr int PICTURE_SIDE = 640;           // in pixels

// Transparent parts become white, as the server gets a picture without transparency.
QImage ResizeTexture(const QImage& source)
{
    QImage resized(PICTURE_SIDE, PICTURE_SIDE, QImage::Format_RGB32);
    resized.fill(Qt::white);
    QPainter(&resized).drawImage(0, 0, source.scaled(resized.size(), Qt::IgnoreAspectRatio, Qt::SmoothTransformation));
    return resized;
}

QString ConvertTextureToString(const QImage& texture)
{
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    texture.save(&file, "PNG");
    return QString::fromLatin1(file.data().toBase64());
}

QImage ConvertStringToTexture(const QString& base64Texture)
{
    return QImage::fromData(QByteArray::fromBase64(base64Texture.toLatin1()), "PNG");
}
}

void ProfilePanelAvatarsPage::SetListeners()
{
    LookPage::SetListeners();
    WhenClicked(mPpUploadButtonLayout->btnItem, [this] { OnProfileUploadSelected(); });
}

void ProfilePanelAvatarsPage::UpdateUI()
{
    const CustomizationData& look = mUserData.customization;
    const bool isPhotoShown = look.profile_img_type == ProfileImageType::PROFILE_PICTURE;
    mPpUploadButtonLayout.SetActive(mIsMe && ProfilePictureUploadPopup::GetProduct());
    if (mIsMe)
        ShowUploadState();
    if (mIsMe && !look.profile_url.isEmpty())
        Add<AvatarSelectionLayout>(mProfilePicSelectionRef)->SetPhoto(look.profile_url, isPhotoShown, [](int) { SendWebSocketData(SelectProfileRequest()); });

    // First the avatar that the player has chosen last, then those that not everybody has.
    QList<Avatar> avatars = GetOwned(mUserData, ItemType::AVATAR, AppConfig::Instance()->GetAvatarsData().avatars);
    const auto place = [&look](const Avatar& avatar) { return std::tuple(avatar.id != look.avatar_id, avatar.is_free, avatar.id); };
    std::sort(avatars.begin(), avatars.end(), [&place](const Avatar& one, const Avatar& other) { return place(one) < place(other); });
    for (const Avatar& avatar : avatars) {
        Add<AvatarSelectionLayout>(mAvatarRef)->SetData(mIsMe, avatar, avatar.id == look.avatar_id && !isPhotoShown, [](int id) {
            ChangeAvatarRequest request;
            request.id = id;
            SendWebSocketData(request);
        });
    }
}

// ---- The player's own photo

ProfileUploadState ProfilePanelAvatarsPage::GetUploadState() const
{
    if (App::Instance()->IsUploadingPicture())
        return ProfileUploadState::PENDING;
    return App::Instance()->GetMyUser().customization.profile_upload_state;
}

void ProfilePanelAvatarsPage::ShowUploadState()
{
    const ProfileUploadState state = GetUploadState();
    Sprite picture;
    if (state == ProfileUploadState::PENDING && !App::Instance()->IsUploadingPicture())
        picture = Sprite(ConvertStringToTexture(PreferenceHelper::GetString(PreferenceKey::PENDING_PROFILE_TEXTURE)));
    mPpUploadButtonLayout->SetData(state, picture);
    if (mUploadPopup)
        mUploadPopup->SetData(state, this);
}

void ProfilePanelAvatarsPage::OnProfileUploadSelected()
{
    View(mUploadPopup).Destroy();
    mUploadPopup = ProfilePictureUploadPopup::Create()->SetCancelable(true);
    mUploadPopup->SetData(GetUploadState(), this);
    mUploadPopup->Show();
}

void ProfilePanelAvatarsPage::UploadScreen()
{
    Gallery::PickImage([page = QPointer(this)](const QImage& picture) {
        if (!page)
            return;                             // the page was closed meanwhile
        ImageCropper::Open(picture, [page](const QImage& square) {
            if (page)
                page->Upload(square);
        });
    });
}

void ProfilePanelAvatarsPage::Upload(const QImage& square)
{
    if (App::Instance()->IsUploadingPicture())
        return;
    const QImage picture = ResizeTexture(square);
    PreferenceHelper::SetString(PreferenceKey::PENDING_PROFILE_TEXTURE, ConvertTextureToString(picture));
    App::Instance()->UploadPicture(picture);
    ShowUploadState();
}

void ProfilePanelAvatarsPage::OnApiResponseReceive(ApiMethod method, const std::shared_ptr<BaseResponse>& baseResponse, bool isSuccess)
{
    LookPage::OnApiResponseReceive(method, baseResponse, isSuccess);
    if (method == ApiMethod::UPLOAD_PROFILE_PICTURE && mIsMe)
        ShowUploadState();
}

void ProfilePanelAvatarsPage::OnEventReceive(int e, const QVariantList& datas)
{
    LookPage::OnEventReceive(e, datas);
    if (e != ProfileEvents::PROFILE_UPLOAD_PURCHASED || !mIsMe)
        return;
    View(mUploadPopup).Destroy();
    UploadScreen();
}

QML_CLASS(ProfilePanelAvatarsPage)
#include "moc_ProfilePanelAvatarsPage.cpp"
