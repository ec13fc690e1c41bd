// What changes how people stand to each other.
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/config/game_string_key_config.h"
#include "game/texts/display_texts.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"

namespace Vellmoor {

namespace {

using namespace XiaKeExtension;

RoleSP& Needed(const Shared<RoleSP>& role, const std::string& key) {
    if (!role) FailLine("没有找到作用的对象角色：" + key);
    return *role;
}
RoleSP& Needed(const Somebody& somebody) {
    return Needed(somebody.role, somebody.key);
}
// Whoever has left was only made anew for this line, and is gone once nobody holds him.
Shared<RoleSP> NeededMain(const ScriptCall& call) {
    auto role = call.MainRole();
    Needed(role, call.Line().TargetValueKey);
    return role;
}

// The player may send a hero to meet himself. Nobody is anything to himself.
bool IsHimself(const RoleSP& role, const RoleSP& other) {
    return &role == &other;
}

// Whoever didn't know the other has met him by now.
void MeetBack(RoleSP& role, const RoleSP& other) {
    if (GetRelationTable(role, other.Key)) return;
    ChangeRelationShip(role, other.Key, GameStringKeyConfig::StringKey().Relation_Met);
    ChangeRelationNumber(role, other.Key, Sign::Becomes, 0);
}

// What a member thinks of his leader is his loyalty, as the album has it.
void TellOpinion(ScriptCall& call, const RoleSP& role, const RoleSP& other, Sign sign, int32_t number) {
    bool isLoyalty =
        role.RoleCtrlValue == RoleControlType::Member && other.RoleCtrlValue == RoleControlType::UserRole;
    if (!isLoyalty) return call.Tell({role.Name(), other.Name(), TextOf(sign), number});
    call.result.SetEffectDesc(Format("{0}忠诚{1}{2}", {role.Name(), TextOf(sign), number}));
}

void BecomeRelated(ScriptCall& call, Somebody somebody, RelationKind kind, std::optional<int32_t> number) {
    auto held = NeededMain(call);
    auto& role = *held;
    auto& other = Needed(somebody);
    if (IsHimself(role, other)) return;
    ChangeRelationShip(role, other.Key, kind);
    if (number) ChangeRelationNumber(role, other.Key, Sign::Becomes, *number);
    call.Tell({role.Name(), other.Name(), kind});
}

void ThinkDifferentlyOf(ScriptCall& call, Somebody somebody, Sign sign, Amount number) {
    auto& other = Needed(somebody);
    auto held = NeededMain(call);
    auto& role = *held;
    if (IsHimself(role, other)) return;
    ChangeRelationNumber(role, other.Key, sign, number);
    MeetBack(other, role);
    TellOpinion(call, role, other, sign, number.number);
}

// A god's favour is told as what it does for the hero.
void BeSeenDifferentlyBy(ScriptCall& call, Somebody somebody, Sign sign, Amount number) {
    auto& other = Needed(somebody);
    auto held = NeededMain(call);
    auto& role = *held;
    if (IsHimself(role, other)) return;
    MeetBack(role, other);
    ChangeRelationNumber(other, role.Key, sign, number);
    if (other.RoleGodValue == RoleGodType::None) return TellOpinion(call, other, role, sign, number.number);
    call.result.SetEffectDesc(VellmoorGameUtility::GodTypeRelationToAttrChinese(other.RoleGodValue) +
                              std::string(TextOf(sign)) + std::to_string(number));
}

void AllThinkDifferentlyOf(ScriptCall& call, RoleKey key, Sign sign, Amount number) {
    auto target = FindRole(key, call.MainRole());
    if (!target) return;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (member->Key == target->Key) continue;
        ChangeRelationNumber(*member, target->Key, sign, number);
        MeetBack(*target, *member);
    }
    call.Tell({target->Name(), TextOf(sign), number.number});
}

}  // namespace

std::vector<Command> RelationCommands() {
    return {
        Command("ChangeRelationShipWithSb", BecomeRelated),
        Command("RemoveRelationShipWithSb",
                [](ScriptCall& call, Somebody other, RelationKind kind) {
                    RemoveRelationShip(*NeededMain(call), Needed(other).Key, kind);
                }),
        Command("ChangRelationNumberWithSb", ThinkDifferentlyOf),
        Command("ChangRelationNumberFromSb", BeSeenDifferentlyBy),
        Command("AllMemberChangRelationNumberToTarget", AllThinkDifferentlyOf),
    };
}

}  // namespace Vellmoor
