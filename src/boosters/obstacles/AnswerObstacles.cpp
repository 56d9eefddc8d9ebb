/*
 * Lays obstacles over the answer buttons and decides when each button can be pressed.
 * CheckUsedBoosters queues them in mComing, and each frame throws one until the queue is empty;
 * removing an option, removing obstacles or disabling input throws the rest at once.
 * SetAnswerButtonsInteractable turns the queue, the explosion, the ice and the quiet timers into
 * the state of the buttons. ClearBoosters has to run between two questions, since it resets the
 * removed option and the mirrors.
 */
#include "boosters/obstacles/AnswerObstacles.h"
#include "core/BaseUtilityController.h"
#include "engine/Frame.h"

namespace {
constexpr int ICE_TAPS = 3;
constexpr double ICE_STEP = 12;             // how much higher a second block lies
constexpr double QUIET_TIME = 0.25;         // seconds without a tap after the ice broke: until then a tap is still meant for the ice
constexpr double UPPER_PLACE = 105, LOWER_PLACE = -105;

// Flowers get the lowest rank and the others follow by id; the stable sort keeps equal ones in
// their order.
int Rank(const UsedBoosterData& used)
{
    return used.boosterType == BoosterType::FLOWER ? 0 : used.boosterType.GetId();
}
}

// The list must not be empty, as the container is taken from the first button.
AnswerObstacles::AnswerObstacles(const QList<AnswerButtonLayout*>& answerButtons)
    : mAnswerButtons(answerButtons), mAnswerButtonsContainer(View(answerButtons.first()).Parent())
{
    for (AnswerButtonLayout* button : mAnswerButtons)
        button->AddListener(this);
    // One obstacle a frame spreads the creation of the layouts over several frames.
    Frame::EachFrame(this, Frame::UPDATE, [this] {
        if (!mComing.isEmpty())
            ThrowNext();
    });
}

// ---- What is thrown

void AnswerObstacles::CheckUsedBoosters(QList<UsedBoosterData> usedBoosterDatas)
{
    usedBoosterDatas.removeIf([](const UsedBoosterData& used) { return !used.boosterType.IsObstacle() && used.boosterType != BoosterType::REMOVE_OPTION; });
    std::stable_sort(usedBoosterDatas.begin(), usedBoosterDatas.end(), [](const auto& a, const auto& b) { return Rank(a) < Rank(b); });
    mComing = usedBoosterDatas;
    mIsOver = false;
    SetAnswerButtonsInteractable();
}

void AnswerObstacles::ThrowNext()
{
    // Taken out before it is thrown: ApplyRemoveOptionBooster calls ThrowRest, which would
    // otherwise meet the same entry again.
    const UsedBoosterData used = mComing.takeFirst();
    if (used.boosterType == BoosterType::REMOVE_OPTION)
        ApplyRemoveOptionBooster(used.removedOptionIndex, 0);
    else
        Throw(used.boosterType);
    if (!mComing.isEmpty())
        return;
    // Only now are all shakes added up and the removed option known.
    ApplyShakes();
    SetAnswerButtonsInteractable();
}

// Called before anything that concerns all obstacles.
void AnswerObstacles::ThrowRest()
{
    while (!mComing.isEmpty())
        ThrowNext();
}

void AnswerObstacles::Throw(const BoosterType& boosterType)
{
    if (boosterType == BoosterType::ICE) {
        ThrowIce();
    } else if (boosterType == BoosterType::MUD) {
        ThrowMug();
    } else if (boosterType == BoosterType::BOMB) {
        ThrowBomb();
    } else if (boosterType == BoosterType::FLOWER) {
        ThrowFlower();
    } else if (boosterType == BoosterType::SHAKE) {
        for (AnswerButtonLayout* button : mAnswerButtons)
            button->AddShake();
    } else if (boosterType == BoosterType::MIRROR) {
        for (AnswerButtonLayout* button : mAnswerButtons)
            mIsUsedDoubleMirror ? button->DoubleMirrorOn() : button->MirrorOn();
        // Already set by the first mirror, so the second and any later one calls DoubleMirrorOn.
        mIsUsedDoubleMirror = true;
    }
}

void AnswerObstacles::ThrowIce()
{
    BaseUtilityController::PlaySound(Audio::BOOSTER_ICE);
    // Whole division counts the full layers: with 3 buttons and 3 blocks lying, 3 / 3 = 1 puts the
    // new ones 12 higher, with 6 blocks 24.
    const double height = ICE_STEP * double(mIceBoosters.size() / mAnswerButtons.size());
    for (int option = 0; option < mAnswerButtons.size(); ++option) {
        IceBooster* ice = IceBooster::Create(mAnswerButtonsContainer)->SetClickLife(ICE_TAPS)->AddListener(this);
        View(ice).SetLocalPosition(View(mAnswerButtons[option]).LocalPosition() + QPointF(0, height));
        mIceBoosters.append({ice, option});
    }
}

void AnswerObstacles::ThrowMug()
{
    BaseUtilityController::PlaySound(Audio::BOOSTER_MUD);
    if (mMugBooster) {
        mMugBooster->AddMug();
        return;
    }
    mMugBooster = Widget<MugBooster>(View(MugBooster::Create(mAnswerButtonsContainer)->AddListener(this)));
    for (const Ice& ice : std::as_const(mIceBoosters))
        ice.block->SetMugBooster(true);
    for (AnswerButtonLayout* button : mAnswerButtons)
        button->SetMugObject(mMugBooster);
}

void AnswerObstacles::ThrowFlower()
{
    BaseUtilityController::PlaySound(Audio::BOOSTER_COMMON_NEGATIVE);
    if (mFlowerBooster) {
        mFlowerBooster->AddFlower();
        return;
    }
    mFlowerBooster = Widget<FlowerBooster>(View(FlowerBooster::Create(mAnswerButtonsContainer)->AddListener(this)));
    for (AnswerButtonLayout* button : mAnswerButtons)
        button->SetFlowerObject(mFlowerBooster);
}

void AnswerObstacles::ThrowBomb()
{
    BaseUtilityController::PlaySound(Audio::BOOSTER_BOMB);
    mBombBoosters.append(BombBooster::Create(mAnswerButtonsContainer)->AddListener(this));
}

// Neighbours shake against each other.
void AnswerObstacles::ApplyShakes()
{
    int sign = 1;
    for (int option = 0; option < mAnswerButtons.size(); ++option) {
        // The sign turns only at buttons that remain: without option 1 of three, option 0 gets 1
        // and option 2 gets -1.
        if (option != mRemovedOptionIndex)
            mAnswerButtons[option]->ApplyShake(std::exchange(sign, -sign));
    }
}

// ---- What the player has bought against obstacles

void AnswerObstacles::ApplyRemoveOptionBooster(int removedOptionIndex, double time)
{
    // Obstacles still queued have to lie on the buttons before these move, or they would miss the
    // move.
    ThrowRest();
    // The first valid removal counts; a second one or an index out of range changes nothing.
    if (mIsOver || mRemovedOptionIndex != NO_OPTION || removedOptionIndex < 0 || removedOptionIndex >= mAnswerButtons.size())
        return;
    mRemovedOptionIndex = removedOptionIndex;
    double place = UPPER_PLACE;
    for (int option = 0; option < mAnswerButtons.size(); ++option) {
        const bool isRemoved = option == removedOptionIndex;
        // What lies on a button moves by the same way, so offsets stay: a button going from 0 to
        // 105 takes a block at 12 to 117. Of three options with 0 removed, 1 goes to 105 and 2 to
        // -105.
        const double way = place - View(mAnswerButtons[option]).LocalPosition().y();
        const auto follow = [=](const View& view) {
            if (isRemoved)
                view.Destroy();
            else if (view)
                Tween::MoveY(view, view.LocalPosition().y() + way, time).Ease(QEasingCurve::OutQuad);
        };
        for (const Ice& ice : std::as_const(mIceBoosters)) {
            if (ice.option == option)
                follow(View(ice.block));
        }
        QList<ObstacleLayout*> layouts(mBombBoosters.cbegin(), mBombBoosters.cend());
        layouts << mMugBooster.Get() << mFlowerBooster.Get();
        for (const ObstacleLayout* layout : std::as_const(layouts)) {
            if (layout)
                follow(layout->GetRow(option));
        }
        if (isRemoved) {
            mAnswerButtons[option]->FadeOut(time * 0.6);
            // The blocks were destroyed above, so their entries must go before anything uses the
            // pointers.
            mIceBoosters.removeIf([option](const Ice& ice) { return ice.option == option; });
        } else {
            follow(View(mAnswerButtons[option]));
            place = LOWER_PLACE;
        }
    }
}

void AnswerObstacles::ApplyRemoveObstaclesBooster()
{
    ThrowRest();
    if (mMugBooster)
        mMugBooster->GetCleaned([mud = View(mMugBooster)] { mud.Destroy(); });
    if (mFlowerBooster)
        mFlowerBooster->GetCleaned([flowers = View(mFlowerBooster)] { flowers.Destroy(); });
    // OnIceCleaned erases from mIceBoosters, so the loop runs over a copy.
    for (const Ice& ice : QList(mIceBoosters))
        ice.block->SetClickLife(0)->OnBoosterClick(true);
    DestroyBombs();
    for (AnswerButtonLayout* button : mAnswerButtons) {
        button->MirrorOff();
        button->ShakeOff();
    }
    SetAnswerButtonsInteractable();
}

void AnswerObstacles::ClearBoosters()
{
    mComing.clear();
    for (const Ice& ice : std::exchange(mIceBoosters, {}))
        View(ice.block).Destroy();
    DestroyBombs();
    mMugBooster.Destroy();
    mFlowerBooster.Destroy();
    // A timer left running could reach into the next question.
    for (const TweenId timer : std::exchange(mQuietTimers, {}))
        Tween::Cancel(timer);
    for (AnswerButtonLayout* button : mAnswerButtons) {
        button->MirrorOff();
        button->ShakeOff();
        if (mRemovedOptionIndex != NO_OPTION)
            button->CleanRemoveOptionBooster();
    }
    // Reset after the loop, which still needs it to decide on the cleaning.
    mRemovedOptionIndex = NO_OPTION;
    mIsUsedDoubleMirror = false;
    mIsOver = true;
}

// ---- Which answers can be pressed

bool AnswerObstacles::IsFrozen(int option) const
{
    return std::any_of(mIceBoosters.cbegin(), mIceBoosters.cend(), [option](const Ice& ice) { return ice.option == option; });
}

void AnswerObstacles::SetAnswerButtonsInteractable()
{
    // While mIsOver is set the buttons keep the state they have.
    for (int option = 0; option < mAnswerButtons.size() && !mIsOver; ++option) {
        if (option != mRemovedOptionIndex)
            mAnswerButtons[option]->SetInteractable(mComing.isEmpty() && !mIsExploding && !IsFrozen(option) && !mQuietTimers.contains(option), false);
    }
}

void AnswerObstacles::DisableInteractions()
{
    // Both calls must precede mIsOver: with it set, a queued option removal and
    // SetBombsInteractable return at once.
    ThrowRest();
    SetBombsInteractable(false);
    mIsOver = true;
    for (const Ice& ice : std::as_const(mIceBoosters))
        ice.block->SetInteractable(false);
}

void AnswerObstacles::EnableInteractions()
{
    // Cleared first, because SetBombsInteractable and SetAnswerButtonsInteractable do nothing
    // while it is set.
    mIsOver = false;
    SetBombsInteractable(true);
    for (const Ice& ice : std::as_const(mIceBoosters))
        ice.block->SetInteractable(true);
    SetAnswerButtonsInteractable();
}

void AnswerObstacles::OnIceCleaned(IceBooster* iceBooster)
{
    const auto broken = std::find_if(mIceBoosters.cbegin(), mIceBoosters.cend(), [iceBooster](const Ice& ice) { return ice.block == iceBooster; });
    const int option = broken->option;
    mIceBoosters.erase(broken);
    CLEANING_EVENT.Send();
    // Several blocks may lie on one answer; it opens only after the last.
    if (IsFrozen(option))
        return;
    mAnswerButtons[option]->SetIceCleaned();
    WaitForQuiet(option);
}

void AnswerObstacles::WaitForQuiet(int option)
{
    Tween::Cancel(mQuietTimers.value(option));
    const double lag = 2 * Frame::Delta();      // a slow phone feels this tap late, and the next one too
    // With frames of 0.02 the button opens 0.04 + 0.25 = 0.29 after the last tap. The entry stays
    // in mQuietTimers through both delays, which keeps the button closed, and holds the id of the
    // running one, so that a new tap can cancel it.
    mQuietTimers[option] = Tween::Delay(this, lag, [this, option] {
        mQuietTimers[option] = Tween::Delay(this, QUIET_TIME, [this, option] {
            mQuietTimers.remove(option);
            SetAnswerButtonsInteractable();
        });
    });
}

void AnswerObstacles::OnAnswerButtonClickButNotInteractable(AnswerButtonLayout* answerButtonLayout)
{
    const int option = int(mAnswerButtons.indexOf(answerButtonLayout));
    // A tap during the quiet time starts it over; on a button that is closed only for another
    // reason it changes nothing.
    if (mQuietTimers.contains(option))
        WaitForQuiet(option);
}

// ---- Bombs

void AnswerObstacles::SetBombsInteractable(bool isInteractable)
{
    if (mIsOver || mIsExploding)
        return;
    for (BombBooster* bomb : std::as_const(mBombBoosters))
        bomb->SetInteractable(isInteractable);
}

void AnswerObstacles::OnBombClick(BombBooster* bombBooster)
{
    // Comes before mIsExploding, which makes SetBombsInteractable return without doing anything.
    SetBombsInteractable(false);
    mIsExploding = true;
    View(bombBooster).SetAsLastSibling();
    BaseUtilityController::PlaySound(Audio::BOMB_EXPLOSION);
    SetAnswerButtonsInteractable();
}

void AnswerObstacles::OnExplosionAnimationOver()
{
    // One explosion takes all bombs with it, not just the tapped one.
    DestroyBombs();
    SetAnswerButtonsInteractable();
}

void AnswerObstacles::DestroyBombs()
{
    for (BombBooster* bomb : std::exchange(mBombBoosters, {}))
        View(bomb).Destroy();
    // The buttons can open again, but only once the caller refreshes them.
    mIsExploding = false;
}
