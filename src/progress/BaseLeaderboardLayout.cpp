#include "progress/BaseLeaderboardLayout.h"
#include "engine/QmlClass.h"

void BaseLeaderboardLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnProfile, [this] {
        if (mListener && mData.profile)
            mListener->OnLeaderboardItemClicked(mData.profile->uid);
    });
    WhenClicked(imgBox, [this] {
        if (mListener)
            mListener->OnBoxClicked(mData, imgBox);
    });
}

void BaseLeaderboardLayout::ShowBox(bool isShown)
{
    imgBox.SetActive(isShown);
    imgBox.SetInteractable(mData.reward.content_type != VXContentType::NONE);
}

QML_CLASS(BaseLeaderboardLayout)
#include "moc_BaseLeaderboardLayout.cpp"
