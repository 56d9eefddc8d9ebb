#include "profile/ProfilePanelCoversPage.h"
#include "app/AppConfig.h"
#include "engine/QmlClass.h"
#include "profile/CoverSelectionLayout.h"
#include "protocol/Owned.h"
#include "protocol/ProfileMessages.h"

void ProfilePanelCoversPage::UpdateUI()
{
    const int current = mUserData.customization.cover_image;
    QList<CoverImageData> covers = GetOwned(mUserData, ItemType::COVER_IMAGE, AppConfig::Instance()->GetCoverImagesData().cover_images);
    const auto place = [current](const CoverImageData& cover) { return cover.id == current ? 0 : !cover.is_free && cover.cover_type == CoverImageType::PREMIUM ? 1 : 2; };
    std::stable_sort(covers.begin(), covers.end(), [&place](const CoverImageData& one, const CoverImageData& other) { return place(one) < place(other); });
    for (const CoverImageData& cover : covers) {
        Add<CoverSelectionLayout>(mCoverRef)->SetData(mIsMe, cover, cover.id == current, [](int id) {
            ChangeCoverImageRequest request;
            request.id = id;
            SendWebSocketData(request);
        });
    }
}

QML_CLASS(ProfilePanelCoversPage)
#include "moc_ProfilePanelCoversPage.cpp"
