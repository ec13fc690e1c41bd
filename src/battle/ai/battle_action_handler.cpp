/*
 * Carries out the actions of a fighter: standing, searching, walking, striking, suffering, fleeing
 * and dying. Enter starts an action and usually registers waits, Execute advances those that move,
 * and OnComplete reports the end, either at once or from a wait. The handlers pass results to one
 * another through the fighter, mainly his target, TargetPos and the attack plan, and through facts
 * such as NEAR_TARGET set on the agent. An attack is prepared in AttackIdleHandler and struck in
 * AttackHandler.
 */
#include "battle/ai/battle_action_handler.h"

#include "battle/field/battle_field.h"
#include "battle/skills/battle_skill_excute.h"

namespace Vellmoor {

using enum StateKeyEnum;

// --- What they share ---

void BattleBaseActionHandler::Enter() {
    GOAPActionHandler::Enter();
    owner_.CurrentAction = Label();
}

void BattleBaseActionHandler::Exit() {
    GOAPActionHandler::Exit();
    // The calls capture the handler, so a wait that outlived the action would act on the fighter
    // in the middle of his next one. Waits that have already fired are still in the list and are
    // destroyed here as well.
    for (auto& wait : waits_) owner_.Timer().DestroyTimer(wait);
    waits_.clear();
}

// Goes through After, so an action that ends sooner takes its pending completion with it.
void BattleBaseActionHandler::WaiteToComplete(float seconds) {
    After(seconds, [this] { OnComplete(); });
}
void BattleBaseActionHandler::Repeat(float seconds, std::function<void()> call) {
    waits_.push_back(owner_.Timer().CallBackOfIntervalTimer(seconds, std::move(call)));
}
void BattleBaseActionHandler::After(float seconds, std::function<void()> call) {
    waits_.push_back(owner_.Timer().DelayCallBack(seconds, std::move(call)));
}

// --- Standing and looking around ---

void IdleHandler::Enter() {
    BattleBaseActionHandler::Enter();
    owner_.ExitMove();
    owner_.Show(BattleMove::Idle);
    owner_.LookAt(owner_.TargetPos);
    // Nothing to wait for: the action is complete within its own Enter.
    OnComplete();
}

void AlertHandler::Enter() {
    constexpr float pause = 0.5f;
    BattleBaseActionHandler::Enter();
    owner_.Show(BattleMove::Idle);
    Repeat(pause, [this] { FindEnemy(); });
}

void AlertHandler::FindEnemy() {
    // A target he already has is only checked. If he no longer lives, he is replaced by null and
    // the action goes on; the search for another is left to a later call.
    if (owner_.CurrentTarget() != nullptr) {
        auto* living = owner_.LivingTarget();
        owner_.ChangeTargetEnemy(living);
        if (living != nullptr) OnComplete();
        return;
    }
    auto& field = owner_.Field();
    // The count rises only when somebody is found, so FindAttackEnemyStart is used until the first
    // success, however many calls that takes.
    auto* found = alertCount_ == 0 ? field.FindAttackEnemyStart(owner_) : field.FindAttackEnemy(owner_);
    if (found == nullptr) return;
    ++alertCount_;
    owner_.ChangeTargetEnemy(found);
    OnComplete();
}

// Asking changes the answer: a yes sets inRevenge_, and further questions get a no until Exit
// clears it. The base is asked first, so its no leaves the flag alone.
bool RevengeHandler::CanPerformAction() {
    return BattleBaseActionHandler::CanPerformAction() && !std::exchange(inRevenge_, true);
}

void RevengeHandler::Enter() {
    constexpr float pause = 0.2f;
    BattleBaseActionHandler::Enter();
    owner_.Show(BattleMove::Idle);
    // Lets go of the old enemy before the search, so that he has no target until FindEnemy
    // succeeds.
    owner_.ChangeTargetEnemy(nullptr);
    Repeat(pause, [this] { FindEnemy(); });
}

void RevengeHandler::FindEnemy() {
    auto* found = owner_.Field().FindAttackEnemy(owner_);
    if (found == nullptr) return;
    owner_.ChangeTargetEnemy(found);
    OnComplete();
}

void RevengeHandler::Exit() {
    BattleBaseActionHandler::Exit();
    inRevenge_ = false;
}

// --- Walking ---

void MoveHandler::Enter() {
    constexpr float pause = 1;
    BattleBaseActionHandler::Enter();
    // Already there: returns before any wait or movement is started.
    if (owner_.CheackArriveTarget()) return OnComplete();
    auto isHeld = [this] { return owner_.States().HasBSE(BattleStateKey::CBF_DING_SHEN); };
    // Both start alike, so that the first Execute sees no change and does not start or stop the
    // movement a second time.
    wasRooted_ = isRooted_ = isHeld();
    comesFrom_ = owner_.Place();
    standsFor_ = 0;
    if (!isRooted_) owner_.EnterMove(owner_.TargetPos, true);
    // The state is polled once a second, not on each step. Execute acts on isRooted_, so he may
    // react to being held or freed up to a second late.
    Repeat(pause, [this, isHeld] { isRooted_ = isHeld(); });
}

void MoveHandler::Execute() {
    BattleBaseActionHandler::Execute();
    auto* target = owner_.CurrentTarget();
    auto place = target != nullptr ? target->Place() : owner_.TargetPos;
    // Follows a target that moves. Without a target the place stays as it was, and he walks there.
    owner_.TargetPos = place;
    // True only in the step where the state changes: exchange returns the old value and stores the
    // new one. So ExitMove or EnterMove is called once for each change.
    if (std::exchange(wasRooted_, isRooted_) != isRooted_) {
        isRooted_ ? owner_.ExitMove() : owner_.EnterMove(place, true);
        if (isRooted_) owner_.Show(BattleMove::Idle);
    }
    // Tested before the return for the rooted, so one who cannot walk still completes when his
    // enemy comes within reach.
    if (owner_.CheackAttackEffectivityDistance(target, false)) return OnComplete();
    if (isRooted_) return;
    if (target == nullptr && owner_.Navigation().CheackArrive()) return OnComplete();
    owner_.Moving(place);
    // The && keeps the clock of IsHeldUp from running without a target, and the return above keeps
    // it from running while he is rooted.
    if (target != nullptr && IsHeldUp()) owner_.Hostility().Remove(*target);
}

// Others may stand around his enemy so closely that nobody gets through. Then he forgets him for somebody
// else.
bool MoveHandler::IsHeldUp() {
    constexpr float patience = 2, aStep = 0.3f;
    standsFor_ += BattleField::stepSeconds;
    // Measured from the last place that counted, not from step to step, so slow progress adds up:
    // at 0.1 a step he passes 0.3 after a few steps, and the clock starts again.
    if (owner_.Distance(comesFrom_) > aStep) {
        comesFrom_ = owner_.Place();
        standsFor_ = 0;
    }
    return standsFor_ >= patience;
}

void MoveHandler::Exit() {
    BattleBaseActionHandler::Exit();
    owner_.ExitMove();
}

engine::Vector2 EscapeHandler::GetEscapePos() const {
    constexpr float farEnough = 8;
    constexpr int mostDraws = 100;
    auto& field = owner_.Field();
    auto place = field.Ground().GetRandomNavMeshLocation(field.Chance());
    // Draws again until the place is more than 8 away, at most 100 times. After that the last draw
    // is taken even if it is near, so a small field cannot hang the battle.
    for (int i = 0; i < mostDraws && owner_.Distance(place) <= farEnough; ++i)
        place = field.Ground().GetRandomNavMeshLocation(field.Chance());
    return place;
}

void EscapeHandler::Enter() {
    constexpr float seconds = 2;
    BattleBaseActionHandler::Enter();
    owner_.Field().Log(owner_.NameID(), "转身就跑");
    owner_.EnterMove(GetEscapePos(), true);
    owner_.InjuriesTag = false;
    owner_.Field().ChangeHostilityWhitWhoAttackMe(owner_, Sign::Minus, owner_.IsHero() ? 20 : 10);
    // Time alone ends the flight here; Execute does not complete on arrival.
    WaiteToComplete(seconds);
}

void EscapeHandler::Execute() {
    constexpr float nearlyThere = 4;
    BattleBaseActionHandler::Execute();
    // Picks the next place before he gets there, so that he keeps running for the whole time
    // instead of stopping at the first one.
    if (owner_.Distance(owner_.TargetPos) <= nearlyThere) owner_.TargetPos = GetEscapePos();
    owner_.Moving(owner_.TargetPos);
}

void EscapeHandler::Exit() {
    BattleBaseActionHandler::Exit();
    owner_.ExitMove();
}

// --- Striking ---

// Two who are alike would strike in step, like clockwork: each pause is drawn anew.
void AttackIdleHandler::Enter() {
    BattleBaseActionHandler::Enter();
    owner_.Show(BattleMove::AttackIdle);
    // With a GetAttackIdleTimes of 2, the pause lies between 1 and 3 seconds.
    auto pause = static_cast<float>(owner_.Field().Chance().Real(0.5, 1.5)) * owner_.GetAttackIdleTimes();
    After(pause, [this] { WaiteToAttack(); });
}

void AttackIdleHandler::WaiteToAttack() {
    auto* target = owner_.LivingTarget();
    if (target == nullptr) {
        owner_.ChangeTargetEnemy(nullptr);
        // Both facts are withdrawn: without a living target he has neither found an enemy nor is
        // near one. When the enemy is merely out of reach, only NEAR_TARGET goes. Either way the
        // facts are set before OnComplete, so that what follows finds them current.
        agent_.Set({{NEAR_TARGET, false}, {FIND_ENEMY, false}});
    } else {
        owner_.TargetPos = target->Place();
        bool isNear = owner_.CheackAttackEffectivityDistance(target, true);
        isNear ? Prepare(*target) : agent_.Set(NEAR_TARGET, false);
    }
    OnComplete();
}

// A sweep reaches up to four. What an arrow does shows when it arrives.
void AttackIdleHandler::Prepare(BattleUnit& target) {
    constexpr size_t mostSwept = 4;
    auto& plan = owner_.Performer().SelectAttackPlan(false);
    plan.mainTarget = &target;
    if (plan.IsSweep()) {
        auto near =
            owner_.Field().FindNearbyDistanceBattleUnit(owner_, owner_.GetAttackEffectivityDistance(true));
        // Friends and the dead go before the list is cut, or they would take up places: of seven
        // units with two friends and one dead, all four enemies are swept.
        std::erase_if(near, [this](BattleUnit* unit) { return !owner_.IsEnemy(*unit) || unit->IsDead(); });
        if (near.size() > mostSwept) near.resize(mostSwept);
        for (auto* enemy : near) owner_.Performer().GenerateAttackPlan(*enemy, plan);
    } else if (owner_.Profession() != BattleProfession::Shooter) {
        owner_.Performer().GenerateAttackPlan(target, plan);
    }
    owner_.LookAt(target.Place());
}

void AttackHandler::Enter() {
    constexpr float atOnce = 0.02f;
    BattleBaseActionHandler::Enter();
    owner_.ExitMove();
    // Exit reads this flag, so the success of an earlier attack must not carry over.
    effectSuccess_ = false;
    auto* target = owner_.CurrentTarget();
    if (target != nullptr) owner_.TargetPos = target->Place();
    bool isNear = owner_.CheackAttackEffectivityDistance(target, true);
    if (!isNear) agent_.Set(NEAR_TARGET, false);
    auto* plan = owner_.Performer().CurrentPlan();
    // Out of reach or without a plan he strikes nothing, and the action ends after 0.02 seconds,
    // by a wait and not inside Enter.
    isNear&& plan != nullptr ? Strike(*plan) : WaiteToComplete(atOnce);
}

void AttackHandler::Strike(const BattlePlan& plan) {
    float seconds = owner_.GetAttackTimes();
    owner_.Show(plan.IsSweep() ? BattleMove::HuanZhan : BattleMove::Attack, seconds);
    if (owner_.Profession() == BattleProfession::Shooter) {
        // The behavior is copied because the plan is completed right below, long before the arrow
        // flies. TargetPos is read only at the shot. An attack of 2 seconds shoots at 1.8, while a
        // blow falls at 1.4.
        After(seconds * 0.9f,
              [this, behavior = plan.behavior] { owner_.AttackShoot(owner_.TargetPos, behavior); });
        owner_.Performer().CompletePlan(true, true);
    } else {
        After(seconds * 0.7f, [this] { AttackEffect(); });
    }
    WaiteToComplete(seconds);
}

void AttackHandler::AttackEffect() {
    // Reach is tested again at the moment of the blow, since the target may have died or stepped
    // away since Enter.
    effectSuccess_ = owner_.CheackAttackEffectivityDistance(owner_.LivingTarget(), true);
    if (effectSuccess_) owner_.Performer().CompletePlan(true, true);
}

void AttackHandler::Exit() {
    BattleBaseActionHandler::Exit();
    // Reached with the flag still false when the target got away, or when the action ended before
    // the blow fell.
    if (!effectSuccess_) owner_.Performer().CompletePlan(false, false);
}

// --- Suffering ---

// Whoever is asked has answered: his injury is no longer pending. One that throws him about comes before a
// stun, which returns by itself for as long as it lasts.
bool InjureHandler::CanPerformAction() {
    auto& pending = owner_.PendingInjuries;
    auto bit = [](ActionEnum injury) { return static_cast<size_t>(injury); };
    constexpr auto stun = ActionEnum::INJURE_XUANYUN, interruption = ActionEnum::INJURE_BREAK,
                   blow = ActionEnum::INJURE_REPEL;
    // Reads the bit before it is cleared below. One class serves three injuries, and Label tells
    // which of them is being asked.
    bool can = BattleBaseActionHandler::CanPerformAction() && pending[bit(Label())];
    // The order of asking does not matter. With stun and interruption pending, the stun is refused
    // and cleared if asked first, and the interruption then gets its yes; if the interruption is
    // asked first, it clears the stun, which then finds its bit gone.
    if ((pending[bit(stun)] && pending[bit(interruption)]) || pending[bit(blow)]) {
        pending.reset(bit(stun));
        can = can && Label() != stun;
    }
    pending.reset(bit(Label()));
    constexpr int usual = 100;
    // A refusal gives 100, a stun 101, and an interruption or a blow 102, so the priority is set
    // anew with each question.
    ChangePriority(!can ? usual : Label() == stun ? usual + 1 : usual + 2);
    return can;
}

void InjureHandler::Enter() {
    BattleBaseActionHandler::Enter();
    owner_.Field().Excute(owner_.Side()).OnInjured(owner_);
    const auto& rules = TheBattleRules();
    if (Label() == ActionEnum::INJURE_XUANYUN) return BeStunned();
    if (Label() == ActionEnum::INJURE_BREAK) return BeThrownBack(BattleMove::Hit, 2, rules.hitSeconds);
    BeThrownBack(BattleMove::Repulsed, 5, rules.repulsedSeconds);
}

void InjureHandler::BeThrownBack(BattleMove move, float distance, float seconds) {
    owner_.Field().Log(owner_.NameID(), move == BattleMove::Hit ? "被打断了" : "被震退了");
    owner_.Show(move, seconds);
    auto from = owner_.LastResult.senderPos;
    owner_.LookAt(from);
    // Facing is read after LookAt, so that its reverse points away from the sender. From (0, 0)
    // with a facing of (1, 0) and a distance of 5, TargetPos becomes (-5, 0).
    auto away = owner_.Facing() * -1;
    owner_.TargetPos = owner_.Place() + away * distance;
    owner_.Navigation().OpenNavigation();
    owner_.Navigation().SetHeading(away);
    WaiteToComplete(seconds);
}

void InjureHandler::BeStunned() {
    constexpr float pause = 0.1f;
    auto isOver = [this] { return !owner_.States().HasBSE(BattleStateKey::CBF_XUAN_YUN); };
    // The effect may have run out before the action began; then nothing is logged or shown.
    if (isOver()) return OnComplete();
    owner_.Field().Log(owner_.NameID(), "被打晕了");
    owner_.Show(BattleMove::XuanYun);
    // A stun has no length of its own here: it lasts as long as the state does, polled every 0.1
    // seconds.
    Repeat(pause, [this, isOver] {
        if (isOver()) OnComplete();
    });
}

void InjureHandler::Execute() {
    constexpr float backSpeed = 8;
    BattleBaseActionHandler::Execute();
    // The stunned stay where they are; only those thrown back are moved.
    if (Label() == ActionEnum::INJURE_XUANYUN) return;
    owner_.Navigation().SetTargetPoint(owner_.TargetPos, backSpeed);
    owner_.Navigation().Step(BattleField::stepSeconds * owner_.TimeSpeedPercent(), false);
}

void InjureHandler::Exit() {
    BattleBaseActionHandler::Exit();
    // TargetPos still holds the point he was thrown towards. Left in place, a walk without a
    // target would head for it.
    owner_.TargetPos = owner_.Place();
    owner_.ExitMove();
}

// dead_ is never cleared, so the handler says yes once in its life. The base is asked first, and
// its no does not use up that one yes.
bool DeadHandler::CanPerformAction() {
    return BattleBaseActionHandler::CanPerformAction() && !std::exchange(dead_, true);
}

void DeadHandler::Enter() {
    constexpr float pause = 0.25f;
    BattleBaseActionHandler::Enter();
    After(pause, [this] {
        owner_.Dead();
        OnComplete();
    });
}

}  // namespace Vellmoor
