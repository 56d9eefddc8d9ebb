/*
 * Plays the part of an ad service on a desktop. Loading succeeds after a fixed wait, and showing
 * opens a card whose buttons choose the result. The callback given to Show() moves into the card,
 * and End() calls it for whichever comes first: a button, the hiding of the card or its
 * destruction.
 */
#include "platform/AdCard.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include <QCoreApplication>

namespace {
constexpr double LOADING_TIME = 3;

class DesktopAds : public AdService
{
public:
    void Launch(const Configuration&) override {}

    void Load(AdType type, std::function<void(bool)> onAnswer) override
    {
        Tween::Delay(qApp, LOADING_TIME, [this, type, onAnswer] {
            mIsReady[int(type)] = true;
            onAnswer(true);
        });
    }
    bool IsReady(AdType type) const override { return mIsReady[int(type)]; }

    void Show(AdType type, const QString& tag, std::function<void(AdResult)> onEnded) override
    {
        // A shown ad is used up: IsReady() stays false for this type until another Load() has
        // finished.
        mIsReady[int(type)] = false;
        onImpression({"desktop", tag, 0, "USD"}, type);
        AdCard::Open(type, tag, std::move(onEnded));
    }

private:
    bool mIsReady[2]{};
};
}

AdService& AdService::Get()
{
    static DesktopAds sDesktopAds;
    return sReplacement ? *sReplacement : sDesktopAds;
}

void AdCard::Open(AdType type, const QString& tag, std::function<void(AdResult)> onEnded)
{
    auto* card = CreatePopup<AdCard>(true);
    card->txtTag.SetText(tag);
    card->btnWatched.SetActive(type == AdType::REWARDED);
    card->mOnEnded = std::move(onEnded);
}

void AdCard::SetListeners()
{
    Popup::SetListeners();
    btnWatched.OnClick([this] { End(AdResult::WATCHED); });
    btnClosed.OnClick([this] { End(AdResult::CLOSED_EARLY); });
    btnFailed.OnClick([this] { End(AdResult::FAILED); });
}

void AdCard::End(AdResult result)
{
    // The callback is taken out before Hide(), because OnHide() calls End() too. That inner call
    // finds nothing to call and can't report CLOSED_EARLY in place of the chosen result.
    if (const auto onEnded = std::exchange(mOnEnded, {})) {
        Hide();
        onEnded(result);
    }
}

// The advertisement also ends when its scene is destroyed.
void AdCard::OnDestroyed()
{
    End(AdResult::CLOSED_EARLY);
    Popup::OnDestroyed();
}

QML_CLASS(AdCard)
#include "moc_AdCard.cpp"
