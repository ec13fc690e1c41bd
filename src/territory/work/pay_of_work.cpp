/*
 * Estimates the earnings of a job from its content tables, without running any day of it.
 * PayOfWork takes the best average among the job's behaviours, which Payday works out by following
 * them down to their events. PayInTenDays scales that by the days at home and by the share of them
 * that ShareOfDaysAtWork expects to be spent on this job. WhoSuits ranks the free members by the
 * result.
 */
#include "territory/work/pay_of_work.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/rounding.h"
#include "game/config/running_config.h"
#include "game/leader.h"
#include "game/random_element_sets.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/behavior_filtrate_table.h"
#include "role/traits/skills.h"
#include "role/xiake_system.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"
#include "territory/work/inclination.h"
#include "territory/work/work_rewards.h"
#include "territory/work/worker_project_system.h"

namespace Vellmoor {

namespace {

// Works out the pay of a behaviour for one worker at fixed levels. It holds the worker by
// reference, so it must not outlive him.
class Payday {
  public:
    Payday(int workLevel, int skillLevel, const RoleSP& worker)
        : workLevel_(workLevel), skillLevel_(skillLevel), worker_(worker) {}

    // A behaviour leads to others, and in the end to events.
    float Of(const std::string& behavior) const {
        // An event ends the descent. It is looked up first, so a key with a row in both tables
        // counts as an event.
        if (auto event = ConfigTable::Get<BehaviorEventTable>(behavior))
            return OfScripts(event->feedbackScripts);
        auto row = ConfigTable::Get<BehaviorFiltrateTable>(behavior);
        if (!row) return 0;
        auto next = RandomElementSets::CreateRandomElementSetsForStr(row->relationSets, behavior);
        float pay = 0, days = 0;
        for (const auto& element : next.randomElenmentSets()) {
            // Nobody does what he did lately, so each event comes up about as often as any other.
            bool isEvent = ConfigTable::Has<BehaviorEventTable>(element->key);
            float often = isEvent ? 1 : static_cast<float>(element->weight);
            // A weighted average over what can follow: an event that pays 30 and a behaviour of
            // weight 3 that averages 10 give (1 * 30 + 3 * 10) / (1 + 3) = 15.
            pay += often * Of(element->key);
            days += often;
        }
        return days > 0 ? pay / days : 0;
    }

  private:
    float OfScripts(const std::string& lines) const {
        constexpr std::string_view money = "BehaviorWorkMoney:";
        float pay = 0;
        for (const auto& line : Split(lines, "\n")) {
            // The prefix includes the colon, so a script whose name merely begins the same way is
            // passed over, as are scripts that give something other than money.
            if (!line.starts_with(money)) continue;
            auto arguments = Split(line.substr(money.size()), ",");
            // For "BehaviorWorkMoney:2,X" the worker's attribute X is looked up and 2 goes in as
            // the last number. A line needs both arguments.
            float attribute = XiaKeExtension::GetXiaKeBaseAttributeNumber(worker_, arguments.at(1));
            pay += static_cast<float>(WorkRewards::ComputeBehaviorWorkMoney(
                workLevel_, skillLevel_, attribute, FromText<float>(arguments[0])));
        }
        return pay;
    }

    int workLevel_, skillLevel_;
    const RoleSP& worker_;
};

// Level 0 stands both for a job that names no skill and for a worker in whom that skill isn't
// found.
int SkillOf(const RoleSP& worker, const WorkProjectTable& row) {
    auto skill =
        row.skillConfig.empty() ? nullptr : XiaKeExtension::GetSkillMatchSkillKey(worker, row.skillConfig);
    return skill ? XiaKeExtension::SkillLevel(*skill) : 0;
}

// On the last day of the ten nobody works any more, and one day in three somebody takes him along into his
// own.
constexpr float daysAtHome = 9 * 0.67f;

// However strong it is now, it says nothing about the other days.
bool IsOverTheNextDay(XiaKeBehavior kind) {
    return kind == XiaKeBehavior::MoodBreakdown || kind == XiaKeBehavior::Inspiration ||
           kind == XiaKeBehavior::BirthdayParty;
}

// The rest of his days he rests, learns, or walks about.
float ShareOfDaysAtWork(const WorkProjectSP& project, const Shared<RoleSP>& worker) {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    if (scenario == nullptr) return 0;
    RandomElementSets days("default");
    for (const auto& kind : scenario->XiaKeBaseBehaviorConfig) {
        if (!IsOverTheNextDay(kind.type)) days.AddElment("", kind.key, kind.weight);
    }
    Inclination inclination(worker, project);
    float atWork = 0, all = 0;
    for (const auto& kind : days.randomElenmentSets()) {
        // The weight is read only after Weigh has had the element, so what it changes there counts
        // in both sums.
        if (auto row = ConfigTable::Get<BehaviorFiltrateTable>(kind->key)) inclination.Weigh(kind, *row);
        all += static_cast<float>(kind->weight);
        // Behaviours to which the project gives a weight count as work. If one of weight 30 is the
        // project's and one of weight 10 is not, the share is 30 / 40 = 0.75.
        if (project.GetBehavioeWeight(kind->key) > 0) atWork += static_cast<float>(kind->weight);
    }
    return all > 0 ? atWork / all : 0;
}

}  // namespace

float PayOfWork(const WorkProjectSP& project, const RoleSP& worker) {
    auto row = project.Table();
    if (!row) return 0;
    Payday payday(System<WorkerProjectSystem>().GetWorkerProjectFinalLv(project), SkillOf(worker, *row),
                  worker);
    float pay = 0;
    for (const auto& line : Split(row->behaviorWeights, "\n")) {
        // A line reads key:weight, and only the key matters here.
        auto behavior = Split(line, ":")[0];
        auto kind = ConfigTable::Get<BehaviorFiltrateTable>(behavior);
        // Keys without a row in this table, and rows with a hierarchy of 0 or less, are passed
        // over. The best one counts, not the sum: averages of 4 and 9 give 9.
        if (kind && kind->hierarchy > 0) pay = std::max(pay, payday.Of(behavior));
    }
    return pay;
}

float PayInTenDays(const WorkProjectSP& project, const Shared<RoleSP>& worker) {
    if (worker->RoleCtrlValue == RoleControlType::UserRole) return 0;
    float pay = PayOfWork(project, *worker);
    // With a share of 0.5 and a pay of 10 this is 9 * 0.67 * 0.5 * 10, about 30. The share is
    // worked out only for a job that pays.
    return pay > 0 ? daysAtHome * ShareOfDaysAtWork(project, worker) * pay : 0;
}

Shared<RoleSP> WhoSuits(const WorkProjectSP& project) {
    auto free = System<XiaKeSystem>().GetCanDoWorkMembers();
    std::erase_if(free, [&](const auto& hero) {
        return hero == Leader() || !System<WorkerProjectSystem>().CanWork(project, *hero);
    });
    auto skill = [&](const Shared<RoleSP>& hero) {
        float sum = 0;
        for (const auto& name : project.GetAboutAttrName())
            sum += XiaKeExtension::GetXiaKBaseAttributeFinalNumber(*hero, name);
        // Pairs compare by pay first, and by the sum of attributes only on a tie. Rounding lets
        // pays that differ by a small fraction tie, so that the attributes decide between them.
        return std::pair(Round(PayInTenDays(project, hero)), sum);
    };
    // Among equals the first in the list wins. An empty list gives end(), which must not be
    // dereferenced.
    auto best = std::ranges::max_element(free, {}, skill);
    return best == free.end() ? nullptr : *best;
}

}  // namespace Vellmoor
