/*
 * Acts out a technique for the fighter who holds the trigger. Enter finds the model by its key and
 * starts the first action; a move books its own end with After, a command ends at once, and
 * FinishCurrentAction goes on to the next until the queue is done. The first move also books the
 * moment of RunSkill, where the technique takes effect. Execute carries him along way_ meanwhile,
 * and Exit clears up, however he leaves.
 */
#include "battle/skills/skill_action_handle.h"

#include <cmath>

#include "base/field_text.h"
#include "battle/field/battle_field.h"
#include "battle/skills/battle_skill_excute.h"

namespace Vellmoor {

using engine::Vector2;

// The request is taken, whatever the answer.
bool SkillActionHandle::CanPerformAction() {
    // Taken on a line of its own: behind the && it would be skipped when the base says no, and the
    // old request would still stand later.
    bool isAsked = std::exchange(owner_.SkillTrigger.SkillTrigger, false);
    return BattleBaseActionHandler::CanPerformAction() && isAsked;
}

void SkillActionHandle::Enter() {
    BattleBaseActionHandler::Enter();
    owner_.ExitMove();
    auto found = std::ranges::find(owner_.Skills, owner_.SkillTrigger.SkillName, &BattleSkillModel::SkillKey);
    skillModel_ = found == owner_.Skills.end() ? nullptr : &*found;
    // With an unknown key he is done before anything reads skillModel_.
    if (skillModel_ == nullptr) return OnComplete();
    hitPos_ = owner_.SkillTrigger.HitPos;
    actionIndex_ = 0;
    attackEffectRuned_ = false;
    FaceTarget();
    ExecuteAction();
}

Vector2 SkillActionHandle::HitPoint() const {
    return hitPos_.value_or(owner_.Place());
}

// What strikes at once strikes where he looks.
void SkillActionHandle::FaceTarget() {
    if (hitPos_)
        owner_.LookAt(*hitPos_);
    else if (auto* target = owner_.LivingTarget())
        owner_.LookAt(target->Place());
}

// Action, AttackEffect and GenAttackAnimationEffect all end up in Act.
void SkillActionHandle::ExecuteAction() {
    const auto& action = skillModel_->ActionQueue.actionList[actionIndex_];
    if (action.AType == BattleSkillActionType::FlyAction)
        Fly(action);
    else if (action.AType == BattleSkillActionType::RollAction)
        Roll(action);
    else if (action.AType == BattleSkillActionType::CommandAction)
        Command(action);
    else
        Act(action);
}

void SkillActionHandle::Act(const BattleSkillAction& action) {
    float seconds = action.Seconds();
    // He turns again at each such move, as the target may have walked on during the one before.
    FaceTarget();
    auto& watcher = owner_.Field().Watcher();
    watcher.OnSkillAction(owner_, action.AnimationName, seconds);
    if (!action.Effect.empty())
        watcher.OnEffect(action.Effect, action.EffectDestroyTime > 0 ? action.EffectDestroyTime : seconds,
                         &owner_, {});
    ScheduleEffects(seconds);
    After(seconds, [this] { FinishCurrentAction(); });
}

// He hangs in the air for as long as the way is longer than the move. Everybody else is slow meanwhile.
void SkillActionHandle::Fly(const BattleSkillAction& action) {
    constexpr float shortWay = 2, start = 0.45f, landing = 0.5f, slow = 0.5f;
    float clip = action.Seconds(), distance = owner_.Distance(HitPoint());
    // With a clip of 1.5 seconds, a way of 12 and a speed of 4, the flight takes 3 seconds. A way
    // of 2 or less counts as one second, so there the clip decides if it is longer.
    float seconds = std::max(clip, distance <= shortWay ? 1 : distance / owner_.GetMoveSpeed());
    FaceTarget();
    owner_.Field().Watcher().OnSkillAction(owner_, action.AnimationName, seconds + landing);
    isFly_ = true;
    owner_.Field().ChangeBattleTimePercent(BattleUnit::SlowedBy::Leap, slow, &owner_);
    // Both ends of the way are read when he leaves the ground. He arrives at start + seconds, 3.45
    // in the example, and the action ends at 3.5; were start longer than landing, he would be cut
    // off before he arrived.
    After(start, [this, seconds] { way_ = Way{owner_.Place(), HitPoint(), seconds, 0, true}; });
    // The others get their speed back when as much time is left as the clip lasts, after 1.5
    // seconds in the example. The later call from FinishCurrentAction then does nothing.
    After(seconds - clip, [this] { EndFlight(); });
    ScheduleEffects(seconds + landing);
    After(seconds + landing, [this] { FinishCurrentAction(); });
}

// Backwards, with his face to the foe, and no farther than there is ground.
void SkillActionHandle::Roll(const BattleSkillAction& action) {
    constexpr float start = 0.2f, pace = 0.25f;
    float seconds = action.Seconds();
    Vector2 to = owner_.Place(), back = owner_.Facing() * -1;
    // Tried in steps of 0.25 up to the first gap, so he doesn't roll across a hole to ground
    // behind it. With a MoveDistance of 1 and no ground at 0.75 he stops at 0.5.
    for (float far = pace; far <= action.MoveDistance; far += pace) {
        auto next = owner_.Place() + back * far;
        if (!owner_.Field().Ground().Map().IsGround(next)) break;
        to = next;
    }
    owner_.Field().Watcher().OnSkillAction(owner_, action.AnimationName, seconds);
    After(start, [this, to, seconds] {
        // At least 0.1, because a clip no longer than start would leave Execute dividing by zero
        // or less.
        way_ = Way{owner_.Place(), to, std::max(0.1f, seconds - start), 0, false};
    });
    ScheduleEffects(seconds);
    After(seconds, [this] { FinishCurrentAction(); });
}

void SkillActionHandle::Command(const BattleSkillAction& action) {
    auto& field = owner_.Field();
    const auto& args = action.CommandArgs;
    // A missing argument makes at() throw; a sign that can't be read counts as Plus.
    auto sign = [&](size_t index) { return ReadSign(args.at(index)).value_or(Sign::Plus); };
    auto number = [&](size_t index) { return FromText<int32_t>(args.at(index)); };
    if (action.CommandName == "HostilityWhoAttackMe") {
        field.ChangeHostilityWhitWhoAttackMe(owner_, sign(0), number(1));
    } else if (action.CommandName == "HostilityAroundMe") {
        field.ChangeHostilityWhitHostilityAroundMe(owner_, FromText<float>(args.at(0)), sign(1), number(2));
    } else if (action.CommandName == "HostilityToTarget") {
        if (auto* target = owner_.CurrentTarget())
            owner_.Hostility().ChangeHostility(*target, sign(0), number(1));
    } else if (action.CommandName == "GenAnimaEffect") {
        // The place is settled now, even if a fourth argument puts off the showing: he may have
        // moved by then.
        auto place = args.at(0) == "HitPoint" ? HitPoint() : owner_.Place();
        auto show = [this, file = args.at(1), seconds = FromText<float>(args.at(2)), place] {
            owner_.Field().Watcher().OnEffect(file, seconds, nullptr, {place.x, 0, place.y});
        };
        args.size() > 3 ? After(FromText<float>(args[3]), show) : show();
    }
    // A command takes no time, so the next action begins within this same call. It doesn't
    // schedule the effects either, which leaves them to the first real move.
    FinishCurrentAction();
}

// By the first move that takes time.
void SkillActionHandle::ScheduleEffects(float seconds) {
    // Later moves return here, so one technique strikes once. A first move of 2 seconds with the
    // usual 0.8 strikes after 1.6; for a flight the landing is counted in.
    if (std::exchange(attackEffectRuned_, true)) return;
    const auto& queue = skillModel_->ActionQueue;
    if (queue.attackEffectTimePercent > 0)
        After(seconds * queue.attackEffectTimePercent, [this] { AttackEffectRun(); });
    else
        AttackEffectRun();
    // The default of -1 meets neither condition, and nothing is shown.
    float start = queue.GenAttackAnimationEffectStarTime;
    if (start == 0) GenAttackAnimationEffect();
    if (start > 0) After(seconds * start, [this] { GenAttackAnimationEffect(); });
}

void SkillActionHandle::AttackEffectRun() {
    // The targets are gathered within this call, so whoever has left the area since the aiming is
    // missed.
    owner_.Field().Excute(owner_.Side()).RunSkill(owner_, hitPos_);
}

void SkillActionHandle::GenAttackAnimationEffect() {
    const auto& queue = skillModel_->ActionQueue;
    auto place = queue.GenAttackAnimationEffectTarget == "HitPoint" ? HitPoint() : owner_.Place();
    owner_.Field().Watcher().OnSkillEffect(owner_, queue.GenAttackAnimationEffectFile,
                                           queue.GenAttackAnimationEffectDuration, place);
}

void SkillActionHandle::Execute() {
    BattleBaseActionHandler::Execute();
    if (!way_) return;
    // Counted in his own time: at half speed the way takes twice as long.
    way_->passed += BattleField::stepSeconds * owner_.TimeSpeedPercent();
    float part = std::min(way_->passed / way_->seconds, 1.f), left = 1 - part;
    constexpr float top = 12;
    // Height is 0 at both ends and flat in between: halfway it is 12 * (1 - 0.0625 - 0.0625) =
    // 10.5.
    float height = way_->isFlight ? top * (1 - std::pow(part, 4.f) - std::pow(left, 4.f)) : 0;
    owner_.SetPosition(Between(way_->from, way_->to, part), height);
    // The min above gives exactly 1 at the end, so comparing for equality is enough.
    if (part == 1) way_.reset();
}

void SkillActionHandle::FinishCurrentAction() {
    EndFlight();
    // A way that isn't finished is dropped, not completed: the next action starts from where he
    // has got to.
    way_.reset();
    owner_.SetPosition(owner_.Place());
    if (++actionIndex_ < skillModel_->ActionQueue.actionList.size()) return ExecuteAction();
    OnComplete();
}

void SkillActionHandle::EndFlight() {
    // The slowness of a leap is set on the whole field. isFly_ makes sure that he lifts it only if
    // he brought it about, and once.
    if (std::exchange(isFly_, false)) owner_.Field().ChangeBattleTimePercent(BattleUnit::SlowedBy::Leap, 1);
}

// Whatever took him away from it: nothing of it comes any more, and the next technique can be chosen.
void SkillActionHandle::Exit() {
    EndFlight();
    way_.reset();
    owner_.SetPosition(owner_.Place());
    // He stays where the technique has left him instead of heading for an older goal.
    owner_.TargetPos = owner_.Place();
    // If the technique is still the current one of his side, this releases it and starts its wait;
    // otherwise it changes nothing.
    owner_.Field().Excute(owner_.Side()).SkillOver(owner_);
    BattleBaseActionHandler::Exit();
}

}  // namespace Vellmoor
