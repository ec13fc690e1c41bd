/*
 * Works out how much one behaviour weighs for one person in a random draw. Weigh() first runs the
 * row's scripts with the element, then adds what character and job contribute, and applies bans
 * last. The job is held by a plain pointer, so it must outlive the Inclination.
 */
#include "work/inclination.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/records/role_sp.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/behavior_filtrate_table.h"
#include "script/game_script_system.h"
#include "territory/records/work_project_sp.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

Inclination::Inclination(const Shared<RoleSP>& role) : role_(role) {
    // In any other state work_ stays null and no job counts.
    if (role->BehaviorStateValue.Get() == XiaKeBehaviorState::Working)
        work_ = System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(role->Key).Get();
}

void Inclination::Weigh(const Element& element, const BehaviorFiltrateTable& row) const {
    // Without a tag OwnWeight() skips that part.
    Weigh(element, row, "");
}
void Inclination::Weigh(const Element& element, const BehaviorEventTable& row) const {
    Weigh(element, row, row.tag);
}

template <class Row>
void Inclination::Weigh(const Element& element, const Row& row, const std::string& tag) const {
    for (const auto& line : Split(row.weightScripts, "\n")) {
        if (line.empty()) continue;
        auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
        content.MainRole = role_;
        content.randomElement = element;
        System<GameScriptSystem>().ExcuteGameScript(content);
    }
    // Not by ChangeWeight(), which leaves readers a small chance of what he never does.
    element->weight = std::max(0, element->weight + OwnWeight(row.key, tag));
    // Comes last, so that no script or bonus can lift a banned behaviour above 0.
    if (XiaKeExtension::XiaKeAttr(*role_).IsBehaviorDisable(row.key)) element->weight = 0;
}

// May be negative: 5 from the character, 20 from the job and -30 from the tag make -5, which takes
// a weight of 3 down to 0 in Weigh().
int32_t Inclination::OwnWeight(const Text& key, const std::string& tag) const {
    const auto& character = XiaKeExtension::XiaKeAttr(*role_);
    int32_t weight = character.GetBehaviorWeight(key);
    if (work_) weight += work_->GetBehavioeWeight(key);
    if (!tag.empty()) weight += character.GetBehaviorTagWeight(tag);
    return weight;
}

}  // namespace Vellmoor
