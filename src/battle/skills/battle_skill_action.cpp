/*
 * Reads the text that describes a skill and makes a list of actions from it.
 * BattleSkillActionQueue takes one line at a time, as type and body around a colon; some types
 * only set values of the queue, the others become a BattleSkillAction, either a command or a row
 * of the action table in the version for the weapon. Text that doesn't fit ends in a FormatError.
 */
#include "battle/skills/battle_skill_action.h"

#include "base/errors.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "battle/tables/battle_action_config.h"
#include "battle/tables/battle_clip_table.h"

namespace Vellmoor {

namespace {

std::string Part(const std::vector<std::string>& parts, size_t index) {
    if (index >= parts.size()) throw FormatError("something is missing behind " + Join(parts, ":"));
    return parts[index];
}

// The columns must stand in the order of the values of BattleWeaponType, which serve as index. A
// value beyond the twelve makes at() throw.
const Text& ConfigFor(BattleWeaponType weapon, const BattleActionConfig& row) {
    const std::array columns{&row.configSword,  &row.configKnif,    &row.configDagger, &row.configSpear,
                             &row.configCudgel, &row.configScourge, &row.configShield, &row.configQuangZhang,
                             &row.configLeg,    &row.configBow,     &row.configHurl,   &row.configLute};
    return *columns.at(static_cast<size_t>(weapon));
}

}  // namespace

BattleSkillAction::BattleSkillAction(BattleSkillActionType type, const std::string& name,
                                     std::string_view config)
    : AType(type), ActionName(name) {
    for (const auto& line : Split(config, "\n")) {
        if (line.empty()) continue;
        auto parts = Split(line, ":");
        // Only the first value counts: "MoveDistance:2,5" gives 2. Keys that aren't known below
        // are passed over, but a line without a colon throws.
        auto key = parts[0], value = Split(Part(parts, 1), ",")[0];
        if (key == "AnimationName") AnimationName = value;
        if (key == "Effect") Effect = value;
        if (key == "EffectDestroyTime") EffectDestroyTime = FromText<float>(value);
        if (key == "MoveDistance") MoveDistance = FromText<float>(value);
    }
}

BattleSkillAction BattleSkillAction::Command(std::string_view command) {
    BattleSkillAction action;
    action.AType = BattleSkillActionType::CommandAction;
    action.CommandArgs = Split(command, ",");
    // "a,b,c" becomes the command a with the arguments b and c; the name has to be copied before
    // it is erased from the list.
    action.CommandName = action.CommandArgs.front();
    action.CommandArgs.erase(action.CommandArgs.begin());
    return action;
}

float BattleSkillAction::Seconds() const {
    // Stands in for the length of a clip that isn't in the table.
    constexpr float unknown = 1;
    auto clip = ConfigTable::Get<BattleClipTable>(AnimationName);
    return clip ? FromText<float>(clip->seconds) : unknown;
}

BattleSkillActionQueue::BattleSkillActionQueue(std::string_view config, BattleWeaponType weapon) {
    for (const auto& line : Split(config, "\n")) {
        auto parts = Split(line, ":");
        auto type = EnumFrom<BattleSkillActionType>(parts[0]);
        if (!type) throw FormatError("there is no such action: " + line);
        auto body = Part(parts, 1);
        auto values = Split(body, ",");
        // This type and GenAttackAnimationEffect add no action. If one of them comes twice, the
        // later line wins.
        if (*type == BattleSkillActionType::AttackEffect) {
            attackEffectTimePercent = FromText<float>(body);
        } else if (*type == BattleSkillActionType::CommandAction) {
            actionList.push_back(BattleSkillAction::Command(body));
        } else if (*type == BattleSkillActionType::GenAttackAnimationEffect) {
            // Four values in fixed order: target, file, duration and start. Fewer throw in Part.
            GenAttackAnimationEffectTarget = Part(values, 0);
            GenAttackAnimationEffectFile = Part(values, 1);
            GenAttackAnimationEffectDuration = FromText<float>(Part(values, 2));
            GenAttackAnimationEffectStarTime = FromText<float>(Part(values, 3));
        } else {
            // Here the body is a key of the table, and the weapon picks which of the row's texts
            // is read.
            auto row = BattleActionConfig::GetTable(body);
            if (!row) throw FormatError("there is no action " + body);
            actionList.emplace_back(*type, body, ConfigFor(weapon, *row));
        }
    }
    // Lines that only set values aren't enough: at least one real action is needed.
    if (actionList.empty()) throw FormatError("nothing is done: " + std::string(config));
}

}  // namespace Vellmoor
