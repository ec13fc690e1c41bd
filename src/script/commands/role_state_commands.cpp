// What changes what people are about: the states that they live through, who drives them, their posts, flags,
// traits and health.
#include "adventure/map/xingxia_go_system.h"
#include "adventure/records/xx_map_interaction_sp.h"
#include "adventure/tables/xx_map_interaction_table.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/texts/tag_translation.h"
#include "log/game_debug.h"
#include "places/location_interactions.h"
#include "role/memory/great_days.h"
#include "role/memory/lines_in_turn.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/tables/role_state_line.h"
#include "role/tables/role_state_table.h"
#include "role/tables/role_trait.h"
#include "role/tables/simple_behavior_event_table.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "script/flags/record_flag_list.h"
#include "story/scenes/scene_memory.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

using StateKey = RowKey<RoleStateTable>;
using LineKey = RowKey<RoleStateLine>;

XiaKeSystem& Roles() {
    return System<XiaKeSystem>();
}

// An NPC of the same key goes before a member. Perhaps there is nobody.
Shared<RoleSP> Npc(const ScriptCall& call) {
    return call.MainRole(true);
}
// For commands that make no sense without a role. Those that may quietly do nothing use Npc and
// check for themselves.
Shared<RoleSP> NeededNpc(const ScriptCall& call) {
    auto role = Npc(call);
    if (!role) FailLine("角色为空！");
    return role;
}

// Does nothing when either the role or the state is missing, so callers may pass on what Npc
// returned without a check.
void EnterState(const Shared<RoleSP>& role, const StateKey& key) {
    auto state = RoleStateTable::GetStateTable(key);
    if (role && state) Roles().ChangeRoleInteractionState(role, state);
}

bool IsOnLine(RoleSP& role, const LineKey& line) {
    return role.RoleStateMachine->CurrentStateLineKey() == line;
}

// On another line the role goes on with that state when it comes back to this one.
void SetStateOfLine(ScriptCall& call, LineKey line, StateKey state) {
    auto role = NeededNpc(call);
    // The line he is on now must change through ChangeRoleInteractionState, which is what
    // EnterState calls. For another line the state is just stored in his machine.
    if (IsOnLine(*role, line)) return EnterState(role, state);
    role->RoleStateMachine->SetStateLineCurrentState(line, state);
}

void SetDriveState(const Shared<RoleSP>& role, RoleDriveState state) {
    // Has to be worked out before the next call, since afterwards the old state can no longer be
    // read from the role.
    bool changes = role->RoleDriveStateValue != state;
    XiaKeExtension::SetRoleDriveState(*role, state);
    // The lines below are for a real change into one of these two states. Setting InteractionNPC
    // on somebody who already has it stops here, and so does a change to another state.
    if (!changes || (state != RoleDriveState::UserXiaKe && state != RoleDriveState::InteractionNPC)) return;
    // In old saves there are people who had nowhere to stand when they were made.
    if (!role->RoleStateMachine.Find()) Roles().InitNpcInteractionMachine(role);
    // Comes after the check for a machine, because the refresh is about the state line that the
    // machine holds.
    Roles().RefreshRoleInteractionStateLine(role);
    RefreshTerritoryLocationRoleInteraction(*role);
}

// All whom an event of the adventure map is about.
ExcuteResult SetDriveStateOfTargets(ScriptCall& call, const Shared<XXMapInteractionSP>& interaction,
                                    RoleDriveState state) {
    if (!interaction) {
        GameDebug::LogError("当前交互为空，设置失败");
        call.result.AddDesc("当前交互为空，设置失败");
        // Tells the caller that the line was passed over, not carried out; the reason goes into
        // both the log and the line's result.
        return ExcuteResult::Skip;
    }
    const auto& target = interaction->TargetValue.Get();
    std::vector<std::string> keys;
    // A "Role" target is a single key, a "Team" target has one key per line of text: "甲\n乙" gives
    // two. With another type the list stays empty, nobody changes, and the command still counts as
    // a success.
    if (interaction->TargetType.Get() == "Role") keys = {target};
    if (interaction->TargetType.Get() == "Team") keys = Split(target, "\n");
    for (const auto& key : keys) {
        // A key for which nobody is found is skipped, so the rest of the team still gets the
        // state.
        if (auto role = FindRole(key)) XiaKeExtension::SetRoleDriveState(*role, state);
    }
    return ExcuteResult::Success;
}

RecordFlagList FlagsOf(RoleSP& role) {
    return {role.GameRecordFlagList, "角色"};
}

// By its name and by all that it counts as: 收过·檀木梳, 收过·檀香.
void RememberArticle(RoleSP& role, std::string flag, Something what, int32_t days) {
    // A missing article leaves no flags and doesn't fail the line.
    if (!what) return;
    auto names = ArticleFacts::Tags(*what.article);
    // The names are a local copy, so adding the article's own key leaves its tags alone. An
    // article with two tags thus leaves three flags, all given the same number of days.
    names.push_back(what.article->SourceKey());
    for (const auto& name : names) FlagsOf(role).AddGameFlagAfterDay(flag + "·" + name, days);
}

// [name] is whom the player has met there.
std::string InThisScene(const std::string& words) {
    return VellmoorGameUtility::TranslationDescMatchLabel(words, GetInteractionNPC());
}

// Each in other words. The leader has his own.
void LetMembersRemember(std::string occasion) {
    // The next line is fetched inside the loop, once per member, which is what gives them
    // different words. Fetching it before the loop would make them all remember the same sentence.
    for (const auto& member : Roles().GetXiaKeMembers()) {
        if (member == Leader()) continue;
        auto line = NextInTurn(occasion + "·");
        // Content must have a line for the occasion, or the command fails as soon as the first
        // member other than the leader needs one.
        if (!line) FailLine("没有人知道怎么说：" + occasion);
        RememberGreatDay(*member, line->desc);
    }
}

// Whoever has the trait already is left as he is, and nothing is told. Otherwise it is told just
// when GainTrait reports success, so the player doesn't read of a trait that wasn't taken on.
void GainTrait(ScriptCall& call, RoleSP& role, RowKey<RoleTrait> trait, Written<"-1|0|1"> permission) {
    if (XiaKeExtension::HasTrait(role, trait)) return;
    // The form of the argument admits -1, 0 and 1 alone, which is why the number can be cast to
    // the enum without a check of its range.
    if (XiaKeExtension::GainTrait(role, trait, static_cast<RoleTraitPermission>(ReadInt(permission))))
        call.Tell({role.Name(), RoleTrait::GetTrait(trait)->name});
}

void LoseTrait(ScriptCall& call, RoleSP& role, RowKey<RoleTrait> trait) {
    // Checked before the removal, so that no loss is told of a trait he never had.
    if (!XiaKeExtension::HasTrait(role, trait)) return;
    XiaKeExtension::RemoveTrait(role, trait);
    call.Tell({role.Name(), RoleTrait::GetTrait(trait)->name});
}

// Works on traits he already has; it doesn't grant one. The log is written whether or not
// something was revealed, while the popup needs both the line's wish to tell and a trait that came
// back from RevealTrait.
void RevealTrait(ScriptCall& call, RoleSP& role, RowKey<RoleTrait> key, bool tells) {
    if (!XiaKeExtension::HasTrait(role, key)) return;
    bool isRevealed = XiaKeExtension::RevealTrait(role, key) != nullptr;
    GameDebug::Log("揭示角色天赋：" + role.Name() + "@" + key);
    if (tells && isRevealed)
        UIUtility::DisplyPopUpText(call.Line().ToDescText({role.Name(), RoleTrait::GetTrait(key)->name}));
}

}  // namespace

std::vector<Command> RoleStateCommands() {
    return {
        Command("ChangeRoleState", [](ScriptCall& call, StateKey state) { EnterState(Npc(call), state); }),
        Command("ChangeRoleStateMatchLine",
                [](ScriptCall& call, LineKey line, StateKey state) {
                    auto role = Npc(call);
                    // Unlike SetRoleStateLineCurrentState, this keeps nothing for later: when he
                    // is on another line, the state is simply dropped.
                    if (role && IsOnLine(*role, line)) EnterState(role, state);
                }),
        Command("ChangeRoleStateLine",
                [](ScriptCall& call, LineKey key) {
                    auto role = Npc(call);
                    auto line = RoleStateLine::GetStateLine(key);
                    // An unknown role or line makes the command do nothing, as in EnterState.
                    if (role && line) Roles().ChangeRoleInteractionStateLine(role, line, false);
                }),
        Command("SetRoleStateLineCurrentState", SetStateOfLine),
        Command("ChangeRoleDriveState",
                [](ScriptCall& call, RoleDriveState state) { SetDriveState(NeededNpc(call), state); }),
        Command("ChangeCurXXInteractionRolesDriveState",
                [](ScriptCall& call, RoleDriveState state) {
                    // Returns the result, because SetDriveStateOfTargets may skip. This command
                    // takes the interaction under way, the next one looks it up by key.
                    return SetDriveStateOfTargets(call, System<XingXiaGoSystem>().CurrentInteraction(),
                                                  state);
                }),
        Command("ChangeXXInteractionRolesDriveState",
                [](ScriptCall& call, RowKey<XXMapInteractionTable> key, RoleDriveState state) {
                    return SetDriveStateOfTargets(call, System<XingXiaGoSystem>().GetXXMapInteraction(key),
                                                  state);
                }),
        Command("ChangeXiaKePost",
                [](ScriptCall& call, XiaKeHallvarPost post) {
                    if (auto role = Npc(call)) XiaKeExtension::SetXiaKeHallvarPost(*role, post);
                }),
        Command("AddRoleFlagNormal",
                [](RoleSP& role, std::string flag) { FlagsOf(role).AddGameFlagNormal(flag, 1); }),
        Command("AddRoleFlagAfterMonth",
                [](RoleSP& role, std::string flag, int32_t months) {
                    FlagsOf(role).AddGameFlagAfterMonth(flag, months);
                }),
        Command("AddRoleFlagAfterDay", [](RoleSP& role, std::string flag,
                                          int32_t days) { FlagsOf(role).AddGameFlagAfterDay(flag, days); }),
        Command("AddRoleFlagWithSb",
                [](RoleSP& role, std::string flag, Somebody other, int32_t days) {
                    // The key is built just as CDTHasRoleFlagWithSb reads it: the flag, the dot,
                    // then the other's key. It is set on this role alone, so the other one needs a
                    // line of his own.
                    if (other) FlagsOf(role).AddGameFlagAfterDay(flag + "·" + other.role->Key, days);
                }),
        Command("AddRoleFlagsOfArticle", RememberArticle),
        Command("RemoveRoleFlag",
                [](RoleSP& role, std::string flag, std::optional<int32_t> count) {
                    FlagsOf(role).RemoveGameFlagKey(flag, count.value_or(-1));
                }),
        Command("RememberGreatDay",
                [](RoleSP& role, std::string words) { RememberGreatDay(role, InThisScene(words)); }),
        Command("AllMemberRememberGreatDay", LetMembersRemember),
        Command("XiaKeGainTrait", GainTrait),
        Command("XiaKeRemoveTrait", LoseTrait),
        Command("XiaKeRevealTrait", RevealTrait),
    };
}

}  // namespace Vellmoor
