// What traits do to their bearers each day, and how states end. The lines that run may give and take traits,
// so both walk over copies.
#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "engine/platform/log.h"
#include "log/game_debug.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"
#include "script/game_script_system.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// Dozens of them run each day. Only what fails is told: the log would say nothing else.
void RunEffects(const Shared<RoleSP>& role, const RoleTrait& row) {
    for (const auto& line : Split(row.dynamicEffect, "\n")) {
        if (line.empty()) continue;
        engine::Guarded("触发角色特性动态效果：" + line, [&] {
            auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
            content.MainRole = role;
            auto result =
                System<GameScriptSystem>().RunGameScriptMethod(content, GameScriptExcuteMode::Normal);
            if (result.excuteResult == ExcuteResult::Failure)
                GameDebug::Log("触发角色特性动态效果：" + line + "\n" + result.ToDesc());
        });
    }
}

void RunTraitsOf(const Shared<RoleSP>& role, RoleTraitStateDurationType durationType) {
    Traits ended;
    for (const auto& trait : Traits(GetRoleTraits(*role))) {
        auto row = TraitData(*trait);
        bool isGone = std::ranges::find(role->RoleTraitList, trait) == role->RoleTraitList.end();
        if (!row || isGone) continue;
        RunEffects(role, *row);
        if (row->DurationType() != durationType) continue;
        trait->Duration = trait->Duration - 1;
        if (trait->Duration <= 0) ended.push_back(trait);
    }
    if (!ended.empty()) RemoveTraits(*role, ended);
}

}  // namespace

void RunRoleTrait(RoleTraitStateDurationType durationType, int /*number*/) {
    auto& people = System<XiaKeSystem>();
    auto roles = people.GetXiaKeMembers();
    for (const auto& more : {people.GetNormalRoleNPCs(), people.GetRoleGods()})
        roles.insert(roles.end(), more.begin(), more.end());
    for (const auto& role : roles) RunTraitsOf(role, durationType);
}

}  // namespace Vellmoor
