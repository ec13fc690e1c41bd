/*
 * Estimates what a worker earns on a day of a job from the tables alone, without running any
 * event. PayOfWork takes the behaviours named by the job and asks Payday for the mean pay of each.
 * Payday follows a behaviour down through its weighted successors until it meets events, and reads
 * the money lines in their scripts. The best of the behaviours is the answer.
 */
#include "round/developers/pay_of_work.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/behavior_filtrate_table.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"
#include "territory/work/work_rewards.h"
#include "territory/work/worker_project_system.h"

namespace Vellmoor {

namespace {

class Payday {
  public:
    Payday(int workLevel, const RoleSP& worker) : workLevel_(workLevel), worker_(worker) {}

    // A behaviour leads to others, and in the end to events.
    float Of(const std::string& behavior) const {
        // An event ends the walk, so its key is not looked up as a behaviour any more. The tables
        // must not lead a behaviour back to itself, as the walk ends only at events and at keys
        // that lead nowhere.
        if (auto event = ConfigTable::Get<BehaviorEventTable>(behavior))
            return OfScripts(event->feedbackScripts);
        auto row = ConfigTable::Get<BehaviorFiltrateTable>(behavior);
        if (!row) return 0;
        float pay = 0, weights = 0;
        auto next = RandomElementSets::CreateRandomElementSetsForStr(row->relationSets, behavior);
        for (const auto& element : next.randomElenmentSets()) {
            pay += Of(element->key) * static_cast<float>(element->weight);
            weights += static_cast<float>(element->weight);
        }
        // The mean by weight: successors that pay 10 and 40 with weights 3 and 1 give (30 + 40) /
        // 4 = 17.5. One that pays nothing still counts with its weight and lowers the mean.
        return weights > 0 ? pay / weights : 0;
    }

  private:
    float OfScripts(const std::string& lines) const {
        constexpr std::string_view money = "BehaviorWorkMoney:";
        float pay = 0;
        for (const auto& line : Split(lines, "\n")) {
            if (!line.starts_with(money)) continue;
            // The first argument is a number, the second the name of an attribute. Without a
            // second one at() throws.
            auto arguments = Split(line.substr(money.size()), ",");
            float attribute = XiaKeExtension::GetXiaKeBaseAttributeNumber(worker_, arguments.at(1));
            pay += static_cast<float>(WorkRewards::ComputeBehaviorWorkMoney(workLevel_, 0, attribute,
                                                                            FromText<float>(arguments[0])));
        }
        return pay;
    }

    int workLevel_;
    // Only a reference: a Payday must not outlive the worker it was made for.
    const RoleSP& worker_;
};

}  // namespace

float PayOfWork(const WorkProjectSP& project, const RoleSP& worker) {
    auto row = project.Table();
    if (!row) return 0;
    Payday payday(System<WorkerProjectSystem>().GetWorkerProjectFinalLv(project), worker);
    float pay = 0;
    for (const auto& line : Split(row->behaviorWeights, "\n")) {
        auto behavior = Split(line, ":")[0];
        auto filter = ConfigTable::Get<BehaviorFiltrateTable>(behavior);
        // Takes the largest, not the sum: behaviours worth 12 and 20 give 20. Those of hierarchy 0
        // or without a row are passed over.
        if (filter && filter->hierarchy != 0) pay = std::max(pay, payday.Of(behavior));
    }
    return pay;
}

}  // namespace Vellmoor
