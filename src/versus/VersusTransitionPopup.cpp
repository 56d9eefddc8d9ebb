#include "versus/VersusTransitionPopup.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void VersusTransitionPopup::SetListeners()
{
    BaseLayout::SetListeners();
    for (const Button& button : {btnSkip, btnUseBoosters})
        WhenClicked(button, [this] { ClosingAnim(); });
}

void VersusTransitionPopup::SetData(VersusTransitionPopupType type, std::function<void()> onBoosterButtonClick)
{
    mOnBoosterButtonClick = std::move(onBoosterButtonClick);
    if (type != VersusTransitionPopupType::NONE)
        Fill(type);
    OpeningAnim();
}

void VersusTransitionPopup::Fill(VersusTransitionPopupType type)
{
    using enum VersusTransitionPopupType;
    const bool isTurn = type == TURN_CHANGE, isLost = type == ROUND_LOSE;
    txtMain.SetText(GetString(isTurn ? Strings::VERSUS_TRANSITION_POPUP_TURN_COMPLETE_TITLE
        : isLost ? Strings::VERSUS_TRANSITION_POPUP_ROUND_LOST_TITLE : Strings::VERSUS_TRANSITION_POPUP_ROUND_WON_TITLE));
    txtInfo.SetText(GetString(isTurn ? Strings::VERSUS_TRANSITION_POPUP_TURN_COMPLETE_DESC
        : isLost ? Strings::VERSUS_TRANSITION_POPUP_ROUND_LOST_DESC : Strings::VERSUS_TRANSITION_POPUP_ROUND_WON_DESC));
    btnSkip.SetActive(isTurn);
    btnUseBoosters.SetActive(!isTurn);
    bgWon.SetActive(!isLost);
    bgLose.SetActive(isLost);
    goParticles.SetActive(!isLost);
}

void VersusTransitionPopup::SetBackgroundScale(double scale)
{
    bgWon.SetScale(scale);
    bgLose.SetScale(scale);
}

void VersusTransitionPopup::SetButtonScale(double scale)
{
    btnSkip.SetScale(scale);
    btnUseBoosters.SetScale(scale);
}

void VersusTransitionPopup::OpeningAnim()
{
    Tween::CancelAll(this);
    for (const View& view : QList<View>{txtMain, txtInfo, goParticles})
        Tween::CancelAll(view.Item());
    mIsClosing = false;
    imgOverlay.SetAlpha(0);
    SetBackgroundScale(0);
    SetButtonScale(0);
    txtMain.SetScale(0);
    txtInfo.SetScale(1);
    txtInfo.SetLocalPositionX(-1000);
    goParticles.SetScale(0);

    const QEasingCurve curve = QEasingCurve::OutCubic;
    Tween::Value(this, 0, 1, 0.2).Ease(curve).OnUpdate([this](double shown) {
        imgOverlay.SetAlpha(shown);
        SetBackgroundScale(shown);
    }).OnComplete([this] {
        PlaySound(Audio::PANEL_OPEN);
        IdleAnim();
    });
    Tween::Scale(txtMain, 1, 0.2).Ease(curve).After(0.1);
    Tween::Scale(goParticles, 1, 0.2).Ease(curve).After(0.15);
    Tween::MoveX(txtInfo, 0, 0.3).Ease(curve).After(0.15);
    Tween::Value(this, 0, 1, 0.2).Ease(curve).After(0.2).OnUpdate([this](double shown) { SetButtonScale(shown); });
}

void VersusTransitionPopup::IdleAnim()
{
    Tween::Value(this, 0, 360, 10).Loop().OnUpdate([this](double degrees) {
        for (const View& stripe : goStripes)
            stripe.SetRotation(degrees);
    });
}

void VersusTransitionPopup::ClosingAnim()
{
    if (std::exchange(mIsClosing, true))
        return;
    Tween::CancelAll(this);
    Tween::Value(this, 1, 0, 0.15).OnUpdate([this](double shown) {
        SetBackgroundScale(shown);
        SetButtonScale(shown);
        txtMain.SetScale(shown);
        txtInfo.SetScale(shown);
        goParticles.SetScale(1 + (1 - shown) * 3);      // the particles fly apart while the card shrinks
        goParticles.SetAlpha(shown);
    });
    Tween::Value(this, 1, 0, 0.2).OnUpdate([this](double shown) { imgOverlay.SetAlpha(shown); }).OnComplete([this] {
        goParticles.SetAlpha(1);
        if (const auto action = std::exchange(mOnBoosterButtonClick, {}))
            action();
    });
}

QML_CLASS(VersusTransitionPopup)
#include "moc_VersusTransitionPopup.cpp"
