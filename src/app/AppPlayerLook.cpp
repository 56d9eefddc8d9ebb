/*
 * Brings confirmed changes of name, links and look into the player's record and tells the screens.
 * Where the client takes a price off itself, the cost comes from the app's parameters and the
 * balance stops at zero. Links and pictures are sent from here as well, and the record changes
 * only when their answer arrives.
 */
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Strings.h"
#include "protocol/ApiMessages.h"
#include "protocol/ProfileMessages.h"
#include "ui/AlertPopup.h"

// Changes of the player's name, links and look.

void AppPlayer::Wear(ItemType type, int id)
{
    // Changes the record without telling anyone; OnPurchased() does that afterwards with
    // SetAndShow(). Item types not named here leave the look alone.
    CustomizationData& look = GetMyUser().customization;
    if (type == ItemType::COVER_IMAGE) {
        look.cover_image = id;
    } else if (type == ItemType::EMOTE_PACK) {
        look.emote_pack = id;
    } else if (type == ItemType::AVATAR) {
        look.avatar_id = id;
        // Without this a player who shows a photo would go on showing it after getting a new
        // avatar.
        look.profile_img_type = ProfileImageType::AVATAR;
    }
}

void AppPlayer::ShowProfileImage(ProfileImageType type)
{
    ChangeMyUser([type](User& user) { user.customization.profile_img_type = type; });
}

void AppPlayer::OnCoverChanged(const ChangeCoverImageResponse& reply)
{
    ChangeMyUser([&reply](User& user) { user.customization.cover_image = reply.customization.cover_image; });
}

void AppPlayer::OnNicknameChanged(const ChangeNicknameResponse& reply)
{
    const int cost = AppConfig::Instance()->GetParams().nickname_change_cost;
    AnalyticsManager::Instance()->VirtualCurrencyChanged(false, cost, CurrencyType::GEM, "nickname_change");
    ChangeMyUser([&reply, cost](User& user) {
        user.nickname = reply.nickname;
        user.gemCount = qMax(0, user.gemCount - cost);
    });
    // Comes after the price is off the record, since it may have the profile read again to settle
    // a price counted twice.
    OnPriceBooked();
}

void AppPlayer::ChangeSocials(const Socials& socials)
{
    // Kept until OnSocialsChanged() copies them into the record.
    mRequestedSocials = socials;
    ChangeSocialsRequest request;
    request.value = socials;
    BaseUtilityController::SendWebSocketData(request);
}

void AppPlayer::OnSocialsChanged()
{
    ChangeMyUser([this](User& user) { user.customization.socials = mRequestedSocials; });
}

void AppPlayer::UploadPicture(const QImage& picture)
{
    UploadProfileRequest request;
    request.id = GetMyUser().uid;
    request.token = App::Instance()->GetSessionKey();
    request.profileImage = picture;
    mIsUploadingPicture = true;
    // Clears the mark of an earlier upload, so that it speaks only of profiles that come during
    // this one.
    mIsUploadOvertaken = false;
    BaseUtilityController::SendRequest(request);
}

// After a verdict that came later, with a profile, the next picture costs gems; after one that comes with this reply it is free.
void AppPlayer::OnPictureUploaded(const UplooadProfileResponse& reply)
{
    User& user = GetMyUser();
    CustomizationData& look = user.customization;
    // Has to look at the state from before this upload, so it must stay above the lines that
    // overwrite it. With a cost of 50, a player with 120 gems keeps 70.
    if (look.profile_upload_state == ProfileUploadState::REJECTED || look.profile_upload_state == ProfileUploadState::APPROVED) {
        const int cost = AppConfig::Instance()->GetParams().profile_change_cost;
        user.gemCount = qMax(0, user.gemCount - cost);
        AnalyticsManager::Instance()->VirtualCurrencyChanged(false, cost, CurrencyType::GEM, "profile_upload_second");
    }
    if (reply.profile_upload_state == ProfileUploadState::PENDING) {
        look.profile_upload_state = ProfileUploadState::PENDING;
        AlertPopup::ShowMessage(BaseUtilityController::GetString(Strings::PROFILE_UPLOAD_ALERT_PENDING));
    } else if (reply.profile_upload_state == ProfileUploadState::REJECTED) {
        // AVAILABLE, not REJECTED, is what makes the next picture free: the check above charges
        // for REJECTED and APPROVED. The approved case below does the same.
        look.profile_upload_state = ProfileUploadState::AVAILABLE;
        AlertPopup::ShowMessage(BaseUtilityController::GetString(Strings::PROFILE_UPLOAD_ALERT_REJECTED));
    } else if (reply.profile_upload_state == ProfileUploadState::APPROVED) {
        look.profile_upload_state = ProfileUploadState::AVAILABLE;
        look.profile_img_type = ProfileImageType::PROFILE_PICTURE;
        look.profile_url = reply.profile_url;
        AlertPopup::ShowMessage(BaseUtilityController::GetString(Strings::PROFILE_UPLOAD_ALERT_APPROVED));
    }
    TellMyUser();
}
