#include "startup/AccountItemLayout.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "ui/AvatarView.h"

AccountItemLayout* AccountItemLayout::AddListener(IAccountItemEvent* listener)
{
    mListener = listener;
    return this;
}

void AccountItemLayout::SetData(const QString& uid, const QString& nickname, const CustomizationData& customization, int trophyCount, int coinCount, SocialPlatformType platformType)
{
    mUid = uid;
    mPlatformType = platformType;
    txtNickname.SetText(nickname);
    avatarView->SetData(customization);
    txtTrophyCount.SetText(Extension::GetCurrencyFormattedValue(trophyCount));
    txtCoinCount.SetText(Extension::GetCurrencyFormattedValue(coinCount));
}

void AccountItemLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnConnect, [this] {
        if (mListener)
            mListener->OnAccountConnectClicked(mUid, mPlatformType);
    });
}

QML_CLASS(AccountItemLayout)
#include "moc_AccountItemLayout.cpp"
