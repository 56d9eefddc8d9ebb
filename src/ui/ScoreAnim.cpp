#include "ui/ScoreAnim.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

ScoreAnim* ScoreAnim::Create(const View& parent)
{
    auto* animation = FromTemplate<ScoreAnim>("Prefabs/Panels/ScoreAnim", parent);
    animation->setObjectName("TextAnimation");
    return animation;
}

void ScoreAnim::SetData(int value, const View& spawnPoint, const View& target, std::function<void()> onCompleted)
{
    mCanvasGroup.SetAlpha(0);
    Tween::Delay(this, 0.5, [=, this] { SpawningAnim(value, spawnPoint, target, onCompleted); });
}

void ScoreAnim::SpawningAnim(int value, const View& spawnPoint, const View& target, std::function<void()> onCompleted)
{
    if (target.IsNull()) {
        View(this).Destroy();
        return;
    }
    textContainer.SetActive(true);
    textContainer.SetScale(0);
    textContainer.SetWorldPosition(spawnPoint.WorldPosition());
    Count(0);

    // An empty item of the same size takes the target's place among its siblings, so that a row or column keeps its gap.
    mTarget = target;
    mGap = View(new QQuickItem(target.Parent().Item()));
    mGap.Item()->setSize(target.Item()->size());
    mGap.Item()->setPosition(target.Item()->position());
    mGap.SetLocalScale(target.LocalScale());
    mGap.PlaceAbove(target);
    mTarget.SetParent(View(this));

    const auto dim = [this](double shown, double darkness) {
        mCanvasGroup.SetAlpha(shown);
        imgBG.SetAlpha(darkness * shown);
    };
    Tween::Value(this, 0, 1, 0.2).Ease(QEasingCurve::OutCubic).OnUpdate([dim](double shown) { dim(shown, 0.5); });
    Tween::Scale(textContainer, 1, 0.2).After(0.2).Ease(QEasingCurve::OutBounce);
    Tween::Delay(this, 0.4, [this] {
        PlaySound(Audio::POPUP_OPEN);
        Tween::MoveY(textContainer, textContainer.LocalPosition().y() - 50, 0.5).Ease(QEasingCurve::OutCubic);
    });
    Tween::Value(this, 0, value, 0.6).After(0.5)
        .OnStart([] { PlaySound(Audio::BOOSTER_2X); })
        .OnUpdate([this](double number) { Count(int(number)); });
    Tween::Delay(this, 1.2, [this] {
        textContainer.SetParent(mTarget);
        Tween::Move(textContainer, {0, 0}, 0.7).Ease(QEasingCurve::InOutCubic);
    });
    Tween::Value(this, 1, 0, 0.2).After(1.9)
        .OnUpdate([this, dim](double shown) {
            dim(shown, 0.35);
            textContainer.SetScale(shown);
        })
        .OnComplete([this, onCompleted] {
            PutTargetBack();
            if (onCompleted)
                onCompleted();
            View(this).Destroy();
        });
}

void ScoreAnim::PutTargetBack()
{
    textContainer.Destroy();        // by now it may lie in the target, and would stay there
    mTarget.SetParent(mGap.Parent());
    mTarget.SetLocalScale(mGap.LocalScale());       // mGap has followed the page, which may have moved or changed its size
    mTarget.SetLocalPosition(mGap.LocalPosition());
    mTarget.PlaceAbove(mGap);
    mGap.Destroy();
}

void ScoreAnim::Stop()
{
    if (mGap)
        PutTargetBack();
    View(this).Destroy();
}

void ScoreAnim::Count(int number)
{
    txtAmount.SetText((number < 0 ? "" : "+") + QString::number(number));
    txtAmount.SetColor(number < 0 ? negativeColor : positiveColor);
}

QML_CLASS(ScoreAnim)
#include "moc_ScoreAnim.cpp"
