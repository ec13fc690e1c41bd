/*
 * Lists the orders that can be given to a member and carries one out. The lists come from element
 * sets named in the config; orders for posts are thinned to those whose post is free. Carrying out
 * an order looks up its event by key, tests the conditions, and puts the member into the game
 * memory, where the script lines find him. The lines then run one by one, and he is taken out of
 * the memory again at the end.
 */
#include "sect/member_orders.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "game/config/running_config.h"
#include "game/config/vellmoor_game_config.h"
#include "game/random_element_sets.h"
#include "game/tables/element_sets.h"
#include "log/game_debug.h"
#include "role/records/role_kinds.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "script/memory/game_memeory_data_create.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"
#include "story/tables/global_action_event.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

std::vector<std::string> KeysOf(const std::string& set) {
    std::vector<std::string> keys;
    auto pool = RandomElementSets::CreateRandomElementSetsForElementSets(set);
    for (const auto& element : pool.randomElenmentSets()) keys.push_back(element->key);
    return keys;
}

// Its key ends with the post that it gives: "门规-任职-ShuWu".
bool IsPostFree(const std::string& order) {
    // A key with fewer than three parts, or whose third part names no post, counts as not free and
    // so drops out of the list.
    auto parts = Split(order, "-");
    auto post = parts.size() < 3 ? std::nullopt : EnumFrom<XiaKeHallvarPost>(parts[2]);
    // None has no holder to look for, so the order that takes a post away stays on offer.
    return post && (*post == XiaKeHallvarPost::None || !System<XiaKeSystem>().GetXiaKeMemberWithPost(*post));
}

}  // namespace

std::vector<std::string> ExpelOrders() {
    return KeysOf(GetVellmoorGameConfig().RegulatorExpelCtrActions);
}

std::vector<std::string> PostOrders() {
    auto orders = KeysOf(GetVellmoorGameConfig().RegulatorPostCtrActions);
    // Who holds a post is looked up at this moment; after an order is carried out the list has to
    // be asked for again.
    std::erase_if(orders, [](const auto& order) { return !IsPostFree(order); });
    return orders;
}

bool CanCarryOut(const GlobalActionEvent& order, const Shared<RoleSP>& member) {
    return ConditionsHold(order.happenConditions, member);
}

void CarryOutOrder(const Shared<RoleSP>& member, std::string_view order) {
    auto event = GlobalActionEvent::GetEvent(order);
    // An unknown key, an event without actions and failed conditions all end here, before the
    // memory is touched. The conditions are tested again even if the caller has done so.
    if (!event || event->happenActions.empty() || !CanCarryOut(*event, member)) return;
    auto& memory = System<GameMemorySystem>();
    auto& scripts = System<GameScriptSystem>();
    // This must come before the first line runs, because the lines know the member only by this
    // key.
    memory.SetData(GameMemeoryDataCreate::CreateRole(GameMemeoryDataSystemKey::RegulatorRoleKey, member),
                   GameMemorySaveType::Save);
    for (const auto& line : Split(event->happenActions, "\n")) {
        // A failed line is skipped together with its message, and the loop goes on with the next
        // one.
        if (!scripts.ExcuteGameScript(line)) continue;
        auto effect = scripts.CurrentExcuteResult()->GetEffectDesc();
        if (effect.empty()) continue;
        GameDebug::Log(effect);
        UIUtility::DisplyPopUpText(effect);
    }
    // The loop has no way out of the function, so failed lines don't keep this from being reached.
    memory.RemoveData(GameMemeoryDataSystemKey::RegulatorRoleKey);
}

}  // namespace Vellmoor
