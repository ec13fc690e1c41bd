/*
 * Draws and reckons what one fighter's attacks do, and makes him bear what others did to him.
 * SelectAttackPlan begins a plan, the two Generate methods add results to it for one target at a
 * time, and CompletePlan either drops it or hands each result to its receiver's performer. There
 * ExcuteReceivePlanResult works off those that wait, and Bear turns them into lost hp, hostility
 * and states. Within an Attack the order is fixed: first the draws, then the output, then what is
 * taken of it, since each reads the marks that the earlier ones set.
 */
#include "battle/units/general_battle_performer.h"

#include <cmath>

#include "base/numbers.h"
#include "battle/field/battle_field.h"
#include "game/config/game_string_key_config.h"

namespace Vellmoor {

using Key = BattleResultStateKey;

namespace {

int32_t Rounded(float number) {
    // Halves go to the even number in the usual rounding mode: 2.5 becomes 2, and 3.5 becomes 4.
    return static_cast<int32_t>(std::lrint(number));
}
int32_t More(int32_t damage, float share) {
    // The share is added to the whole: 100 with 0.2 gives 120, with -0.5 it gives 50.
    return Rounded((share + 1) * static_cast<float>(damage));
}

// Everything that is drawn and reckoned for one attack.
class Attack {
  public:
    Attack(BattleUnit& attacker, BattleUnit& target, BattlePlan& plan)
        : attacker_(attacker),
          target_(target),
          a_(attacker.Attributes()),
          t_(target.Attributes()),
          plan_(plan),
          random_(attacker.Field().Chance()) {
        // An attack has two sides. The attacker is the receiver of `dealt`, too, for it is his own
        // record; `suffered` is what goes to the target.
        dealt.receiver = dealt.sender = suffered.sender = &attacker;
        suffered.receiver = &target;
        suffered.senderPos = attacker.Place();
    }

    BattleResult dealt, suffered;

    // 身手 against 身法 gives another chance: to hit well, or to dodge.
    void DrawHit() {
        dealt.Set(Key::BAO_JI, Test(a_.GetBaoJiProb() - t_.GetKangBaoJiDamage()));
        // However nimble the target is, this draw leaves one blow in ten to hit: 120 against 10
        // would be 110, and becomes 90.
        suffered.Set(Key::SHAN_BI, Test(std::min(90, t_.GetShanBiProb() - a_.GetMingZhonProb())));
        int32_t ahead = a_.GetShenShou() - t_.GetShenFa(), behind = t_.GetShenShou() - a_.GetShenFa();
        // A second draw comes only where the first one failed, and at most one of the two is made.
        // With 身手 50 against 身法 30 the attacker is 20 ahead and may draw again for 暴击; only if
        // that branch isn't taken can the target draw again for his dodge.
        if (ahead >= 1 && !dealt.Is(Key::BAO_JI))
            dealt.Set(Key::BAO_JI,
                      Test(BattleAtrribute::GetBaoJiProb_ShenShou(ahead) - t_.GetKangBaoJiDamage()));
        else if (behind >= 1 && !suffered.Is(Key::SHAN_BI))
            suffered.Set(Key::SHAN_BI,
                         Test(BattleAtrribute::GetShanBiProb_ShenFa(behind) - a_.GetMingZhonProb()));
    }

    void DrawEffects() {
        auto action = target_.CurrentAction;
        // Whoever is walking or fleeing is interrupted twice as easily: 25 against 10 gives 30
        // percent instead of 15.
        int caught = action == ActionEnum::MOVE || action == ActionEnum::ESCAPE ? 2 : 1;
        dealt.Set(Key::JI_TUI, EffectTest(a_.GetJiTuiProb() - t_.GetKangJiTuiProb()));
        dealt.Set(Key::DA_DUAN, EffectTest(caught * (a_.GetDaDuanProb() - t_.GetKangDaDuanProb())));
        dealt.Set(Key::XUAN_YUN, EffectTest(a_.GetJiYunProb() - t_.GetKangJiYunProb()));
        dealt.Set(Key::DING_SHENG, EffectTest(a_.GetDinShenProb() - t_.GetKangDinShenProb()));
        dealt.Set(Key::JIAN_SU, EffectTest(a_.GetJianSuProb() - t_.GetKangJianSuProb()));
        suffered.Set(Key::GE_DANG, EffectTest(t_.GetGeDangProb() - a_.GetKangGeDangProb()));
        // Inflicted already here and not in BearStates, because ReckonWhatIsTaken asks his states
        // for BF_GE_DANG in this same attack. Who dodges has nothing to parry.
        if (!suffered.Is(Key::SHAN_BI) && suffered.Is(Key::GE_DANG)) target_.States().SysCBF_GeDan();
        suffered.Set(Key::ZHON_DU, EffectTest(a_.GetZhonDuProb() - t_.GetKangZhonDuProb()));
        if (plan_.IsDouble()) dealt.Set(Key::LIAN_JI);
    }

    void Bring(const std::vector<Key>& brought) {
        // Poison is marked on the target's side, as in DrawEffects. The others go to `dealt`, from
        // where ReckonWhatIsTaken copies them if he doesn't dodge.
        for (auto key : brought) (key == Key::ZHON_DU ? suffered : dealt).Set(key);
        // This changes the plan as a whole and not only this target's part of it, so CompletePlan
        // announces the double blow.
        if (dealt.Is(Key::LIAN_JI)) plan_.behavior = BattlePlanBehavior::LIAN_JI;
    }

    // `aoyi` is what a secret technique makes of it; 0 for a common blow.
    void ReckonOutput(float aoyi) {
        // Each step works on the rounded result of the one before, so another order may give
        // another number. A bare blow of 100 with 0.1 is 110, with 0.2 for a warrior 132, with a
        // 暴击 of 150 percent 198, and with an `aoyi` of 2 it ends at 396.
        int32_t output = More(Rounded(a_.BareBlow()), a_.GetDamagePer());
        output = More(output, IsShooter() ? a_.GetShooterDamagePer() : a_.GetWarriorDamagePer());
        if (aoyi > 0) output = More(output, a_.GetAoYiDamagePer());
        if (dealt.Is(Key::BAO_JI))
            output = Rounded(static_cast<float>(a_.GetBaoJiDamage()) * 0.01f * static_cast<float>(output));
        if (aoyi > 0) output = Rounded(static_cast<float>(output) * aoyi);
        dealt.damage = std::max(0, output);
        // The mark on `dealt` is read when the damage taken is reckoned, the one on `suffered` in
        // Bear, for the size of the text.
        dealt.Set(Key::AOYI_ATTACK, aoyi > 0);
        suffered.Set(Key::AOYI_ATTACK, aoyi > 0);
    }

    void ReckonWhatIsTaken() {
        // Who dodges gets no damage reckoned, and none of the marks of `dealt` are copied to him.
        if (suffered.Is(Key::SHAN_BI)) return;
        using enum BattleAtrribute::Effects;
        bool isAoYi = dealt.Is(Key::AOYI_ATTACK);
        // Armour helps less the more there is of it, and never holds off everything: 20 makes 100
        // / 200 and lets half through, 60 makes 300 / 400 and lets a quarter through.
        auto armour = 5 * static_cast<float>(t_.GetGangJia());
        int32_t taken = TruncateToInt((1 - armour / (armour + 100)) * static_cast<float>(dealt.damage));
        taken = More(taken, t_.GetHitDamagePer(Own));
        taken = More(taken, IsShooter() ? t_.GetHitShooterDamagePer(Own) : t_.GetHitWarriorDamagePer(Own));
        if (isAoYi) taken = More(taken, t_.GetHitAoYiDamagePer(Own));
        auto& states = target_.States();
        if (states.HasBSE(BattleStateKey::BF_GE_DANG))
            taken = More(taken, -states.GetBF_EffectValue(BattleStateKey::BF_GE_DANG));
        // A fixed number comes off after the shares and before the half for a sweep: 100 less 20
        // is 80, and beside the sweep 40.
        taken -= t_.GetGuDinJianShang();
        if (IsBesideTheSweep()) taken = Rounded(static_cast<float>(taken) * 0.5f);
        // A blow that hits takes at least 1 up to here, even where the fixed number was greater
        // than the damage.
        taken = std::max(1, taken);

        const auto& keys = GameStringKeyConfig::StringKey();
        // The shares above were asked for with Own; his states have their turn only now. As this
        // comes after the limit of 1, they can still bring the damage down to 0.
        taken = states.ComputeHitDamagePerState(taken, keys.BattleAttr_HitDamagePer);
        taken = states.ComputeHitDamagePerState(
            taken, IsShooter() ? keys.BattleAttr_HitShooterDamagePer : keys.BattleAttr_HitWarriorDamagePer);
        if (isAoYi) taken = states.ComputeHitDamagePerState(taken, keys.BattleAttr_HitAoYiDamagePer);
        suffered.damage = std::max(0, taken);
        // Only `suffered` reaches the target, so whatever he has to bear or show must stand on it.
        // Parry and poison are there already.
        for (auto key : {Key::BAO_JI, Key::DA_DUAN, Key::JI_TUI, Key::LIAN_JI, Key::XUAN_YUN, Key::DING_SHENG,
                         Key::JIAN_SU})
            suffered.Set(key, dealt.Is(key));
    }

  private:
    bool Test(int32_t percent) {
        return random_.Chance(static_cast<double>(static_cast<float>(percent) * 0.01f));
    }
    // Whoever is stronger brings such things about more easily. The weakest don't bring about the opposite.
    bool EffectTest(int32_t percent) {
        // Twenty points of 武力 are worth the whole chance once more: 10 ahead makes 30 percent into
        // 45, and 20 or more behind makes it 0. Without the limit the factor would become
        // negative.
        float factor = std::max(0.f, (a_.GetWuLi() - t_.GetWuLi()) / 20 + 1);
        return random_.Chance(static_cast<double>(factor * static_cast<float>(percent) * 0.01f));
    }
    bool IsShooter() const { return attacker_.Profession() == BattleProfession::Shooter; }
    // A sweep alone is weaker for all; with a double blow its main target gets the whole.
    bool IsBesideTheSweep() const {
        if (plan_.behavior == BattlePlanBehavior::HUAN_ZHAN) return true;
        // Without a main target, a double sweep halves nothing for anybody.
        return plan_.behavior == BattlePlanBehavior::HUAN_ZHAN_AND_LIAN_JI && plan_.mainTarget != nullptr &&
               plan_.mainTarget != &target_;
    }

    BattleUnit &attacker_, &target_;
    BattleAtrribute &a_, &t_;
    BattlePlan& plan_;
    Random& random_;
};

void Show(BattleUnit& unit, const BattleResult& result, Key key) {
    if (result.Is(key)) unit.AddFeedbackText(result.sender, NameOf(key), 1);
}

// 「暴击、连击」, for whoever reads how it went.
std::string InWords(const BattleResult& result) {
    static constexpr std::pair<Key, const char*> words[] = {
        {Key::BAO_JI, "暴击"},  {Key::LIAN_JI, "连击"},  {Key::JI_TUI, "震退"},
        {Key::DA_DUAN, "打断"}, {Key::XUAN_YUN, "击晕"}, {Key::DING_SHENG, "定身"},
        {Key::JIAN_SU, "减速"}, {Key::GE_DANG, "格挡"},  {Key::ZHON_DU, "中毒"}};
    std::string text;
    for (auto [key, word] : words) {
        // The first word opens the bracket and the later ones follow a 、, in the order of the
        // table; without any word the text stays empty, and no bracket is closed.
        if (result.Is(key)) text += (text.empty() ? "（" : "、") + std::string(word);
    }
    return text.empty() ? text : text + "）";
}

}  // namespace

// --- His own blows ---

BattlePlan& GeneralBattlePerformer::SelectAttackPlan(bool isAoYi) {
    auto& random = owner_.Field().Chance();
    bool isDouble = random.Chance(owner_.Attributes().GetLianJiProb() * 0.01);
    bool canSweep = !isAoYi && owner_.Profession() != BattleProfession::Shooter;
    // Where no sweep is possible, nothing is drawn for it, so the chance isn't used up.
    bool isSweep = canSweep && random.Chance(owner_.Attributes().GetHuanZhanProb() * 0.01);
    using enum BattlePlanBehavior;
    auto behavior = isSweep    ? (isDouble ? HUAN_ZHAN_AND_LIAN_JI : HUAN_ZHAN)
                    : isDouble ? LIAN_JI
                               : NORMAL_ATTACK;
    // Replaces a plan that was never completed. The reference holds only until CompletePlan takes
    // the plan out or the next one is selected.
    return plan_.emplace(BattlePlan{&owner_, nullptr, behavior, {}});
}

void GeneralBattlePerformer::GenerateAttackPlan(BattleUnit& target, BattlePlan& plan) {
    Attack attack(owner_, target, plan);
    attack.DrawHit();
    attack.DrawEffects();
    attack.ReckonOutput(0);
    attack.ReckonWhatIsTaken();
    plan.results.push_back(attack.dealt);
    plan.results.push_back(attack.suffered);
}

void GeneralBattlePerformer::GenerateAoYiAttack(BattleUnit& target, float damage,
                                                const std::vector<Key>& brings, BattlePlan& plan) {
    Attack attack(owner_, target, plan);
    attack.DrawHit();
    attack.DrawEffects();
    // After the draws, so it adds to what they gave; before the output, so that a 暴击 that the
    // technique brings also raises the damage.
    attack.Bring(brings);
    attack.ReckonOutput(damage);
    attack.ReckonWhatIsTaken();
    plan.results.push_back(attack.suffered);
}

void GeneralBattlePerformer::CompletePlan(bool success, bool displyFeedback) {
    // Taken out before anything else, so a plan that failed is gone as well and can't be delivered
    // later.
    auto plan = std::exchange(plan_, std::nullopt);
    if (!plan || !success) return;
    if (displyFeedback && plan->IsSweep()) owner_.AddFeedbackText(nullptr, NameOf(Key::HUANG_ZHANG), 1);
    if (displyFeedback && plan->IsDouble()) owner_.AddFeedbackText(nullptr, NameOf(Key::LIAN_JI), 1);
    Deliver(*plan);
}

void GeneralBattlePerformer::Deliver(const BattlePlan& plan) {
    for (const auto& result : plan.results) result.receiver->Performer().ReceivePlanResult(result);
}

// Only soldiers and those who strike from afar ever flee. They count whoever strikes at them from near by.
bool GeneralBattlePerformer::WantsToEscape() const {
    constexpr float near = 6;
    int heroes = 0, soldiers = 0;
    for (const auto* attacker : owner_.Field().FindWhoAttackMeDistance(owner_, near)) {
        // Attackers who shoot count for neither number, however near they are.
        if (attacker->Profession() != BattleProfession::Shooter) ++(attacker->IsHero() ? heroes : soldiers);
    }
    float hp = owner_.GetHpPercent();
    bool isShooter = owner_.Profession() == BattleProfession::Shooter;
    if (owner_.IsHero()) return isShooter && hp <= 0.5f && (heroes >= 1 || soldiers >= 3);
    // One soldier beside him is borne from 70 percent of hp upwards; a second one, or a hero,
    // drives him off even when he is whole.
    if (isShooter) return (soldiers >= 1 && hp < 0.7f) || soldiers >= 2 || heroes >= 1;
    if (owner_.Profession() == BattleProfession::Tank) return false;
    // At 60 percent he stands against two soldiers, but flees from three or from one hero.
    return (soldiers >= 2 && hp < 0.5f) || ((soldiers >= 3 || heroes >= 1) && hp < 0.7f);
}

// --- What others do to him ---

void GeneralBattlePerformer::ExcuteReceivePlanResult() {
    // The count is taken beforehand, so what arrives while he bears these waits for the next call.
    for (size_t count = received_.size(); count > 0; --count) {
        // A copy, taken off the queue before Bear runs, so that nothing which Bear sets off can
        // pull it away.
        auto result = received_.front();
        received_.pop_front();
        owner_.LastResult = result;
        if (!result.IsAttacker()) Bear(result);
    }
}

void GeneralBattlePerformer::Bear(const BattleResult& result) {
    auto& sender = *result.sender;
    if (result.Is(Key::SHAN_BI))
        owner_.Field().Log(owner_.NameID(), "闪开了", sender.NameID());
    else
        owner_.Field().Log(sender.NameID(), "打中", owner_.NameID(), "，", std::to_string(result.damage),
                           InWords(result));
    float scale = result.Is(Key::AOYI_ATTACK) ? 2.5f : 1.f;
    if (result.damage > 0) {
        owner_.Injuries(&sender, result.damage, scale);
        owner_.Hostility().ChangeNormalAttackHostility(sender);
        // A double blow is the same damage once more: 40 costs 80 in all, and the shield is asked
        // each time. Hostility grows only once, and the log names the 40.
        if (result.Is(Key::LIAN_JI)) owner_.Injuries(&sender, result.damage, scale);
    }
    if (result.Is(Key::SHAN_BI)) {
        owner_.AddFeedbackText(&sender, NameOf(Key::SHAN_BI), scale);
    } else {
        Show(owner_, result, Key::BAO_JI);
        // While he performs a technique he loses hp, but is neither thrown back nor interrupted,
        // and gets none of the states below.
        if (owner_.CurrentAction != ActionEnum::Exercise_SKILL) BearStates(result);
    }
    bool isFallen = owner_.CurrentHp() < 1;
    // While he lives this stays null. The first result after which he has no hp left names its
    // sender, and later ones don't replace him, so the one who felled him is kept.
    if (!isFallen || owner_.LastAttacker == nullptr) owner_.LastAttacker = isFallen ? &sender : nullptr;
}

// Who is thrown back isn't also interrupted.
void GeneralBattlePerformer::BearStates(const BattleResult& result) {
    // Only a mark; the injury itself is played elsewhere. The bitset has 16 places and throws for
    // a higher one, so each injury's number has to stay below 16.
    auto mark = [&](ActionEnum injury) { owner_.PendingInjuries.set(static_cast<size_t>(injury)); };
    auto& states = owner_.States();
    if (result.Is(Key::JI_TUI)) {
        mark(ActionEnum::INJURE_REPEL);
        Show(owner_, result, Key::JI_TUI);
    } else if (result.Is(Key::DA_DUAN)) {
        mark(ActionEnum::INJURE_BREAK);
        Show(owner_, result, Key::DA_DUAN);
    }
    if (result.Is(Key::XUAN_YUN)) {
        mark(ActionEnum::INJURE_XUANYUN);
        states.SysCBF_XuanYun();
    }
    if (result.Is(Key::DING_SHENG)) states.SysCBF_DingShen();
    if (result.Is(Key::JIAN_SU)) states.SysCBF_JianSu();
    if (result.Is(Key::ZHON_DU)) states.SysCBF_ZhongDu();
    // Parry appears only here, as text, since its state was inflicted when the attack was drawn.
    for (auto key : {Key::XUAN_YUN, Key::DING_SHENG, Key::JIAN_SU, Key::GE_DANG, Key::ZHON_DU})
        Show(owner_, result, key);
}

}  // namespace Vellmoor
