#pragma once
#include "core/BaseLayout.h"
#include "protocol/SocialPlatform.h"

class AvatarView;
struct CustomizationData;

class IAccountItemEvent
{
public:
    virtual ~IAccountItemEvent() = default;
    virtual void OnAccountConnectClicked(const QString& uid, SocialPlatformType platformType) = 0;
};

// A card with one of the accounts between which the player chooses.
class AccountItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    AccountItemLayout* AddListener(IAccountItemEvent* listener);
    void SetData(const QString& uid, const QString& nickname, const CustomizationData& customization, int trophyCount, int coinCount, SocialPlatformType platformType);

protected:
    void SetListeners() override;

private:
    Widget<AvatarView> avatarView{this, "avatarView"};
    Label txtNickname{this, "txtNickname"};
    Label txtTrophyCount{this, "txtTrophyCount"};
    Label txtCoinCount{this, "txtCoinCount"};
    Button btnConnect{this, "btnConnect"};
    IAccountItemEvent* mListener = nullptr;
    QString mUid;
    SocialPlatformType mPlatformType = SocialPlatformType::NONE;
};
