/*
 * Estimates what a job brings a given worker in ten days. The constructor follows the job's
 * behaviours through the tables once and keeps, for each way to work, how often each payment comes
 * up. OnADay() prices these by the worker's skill and attributes, and InTenDays() multiplies that
 * by the share of days he would spend at work. WhoSuits() uses the estimate to choose among those
 * who are free.
 */
#include "work/pay_of_work.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/rounding.h"
#include "game/config/running_config.h"
#include "game/leader.h"
#include "game/random_element_sets.h"
#include "role/attributes/base_attributes.h"
#include "role/condition/illness.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/behavior_filtrate_table.h"
#include "role/traits/skills.h"
#include "role/xiake_system.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"
#include "work/inclination.h"
#include "work/work_rewards.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

namespace {

constexpr std::string_view money = "BehaviorWorkMoney:";

// 0 if the job names no skill or none is found for the worker.
int SkillOf(const RoleSP& worker, const std::string& skillKey) {
    auto skill = skillKey.empty() ? nullptr : XiaKeExtension::GetSkillMatchSkillKey(worker, skillKey);
    return skill ? XiaKeExtension::SkillLevel(*skill) : 0;
}

// One day in four somebody takes him along into his own.
constexpr float daysAtHome = 10 * 0.73f;

// However strong it is now, it says nothing about the other days.
bool IsOverTheNextDay(XiaKeBehavior kind) {
    return kind == XiaKeBehavior::MoodBreakdown || kind == XiaKeBehavior::Inspiration ||
           kind == XiaKeBehavior::BirthdayParty;
}

// The rest of his days he rests, learns, or walks about.
float ShareOfDaysAtWork(const WorkProjectSP& project, const Shared<RoleSP>& worker) {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    if (scenario == nullptr) return 0;
    Inclination inclination(worker, project);
    float atWork = 0, all = 0;
    for (const auto& kind : scenario->XiaKeBaseBehaviorConfig) {
        if (IsOverTheNextDay(kind.type)) continue;
        // A fresh element each time, so that weighing doesn't touch the scenario's own numbers.
        auto day = MakeShared<RandomElement>(RandomElement{.key = kind.key, .weight = kind.weight});
        if (auto row = ConfigTable::Get<BehaviorFiltrateTable>(kind.key)) inclination.Weigh(day, *row);
        all += static_cast<float>(day->weight);
        // A kind counts as work if the project adds weight to it. With 30 for such kinds and 100
        // for all, the share is 0.3.
        if (project.GetBehavioeWeight(kind.key) > 0) atWork += static_cast<float>(day->weight);
    }
    return all > 0 ? atWork / all : 0;
}

}  // namespace

PayOfWork::PayOfWork(const WorkProjectSP& project)
    : project_(project), level_(System<WorkerProjectSystem>().GetWorkerProjectFinalLv(project)) {
    auto row = project.Table();
    if (!row) return;
    skill_ = row->skillConfig;
    for (const auto& line : Split(row->behaviorWeights, "\n")) {
        auto behavior = Split(line, ":")[0];
        auto kind = ConfigTable::Get<BehaviorFiltrateTable>(behavior);
        // A behaviour without a table row, or with a hierarchy of 0, opens no way to work.
        if (kind && kind->hierarchy > 0) Gather(behavior, 1, waysToWork_.emplace_back());
    }
}

// A behaviour leads to others, and in the end to events.
void PayOfWork::Gather(const std::string& behavior, float often, Payments& payments) {
    // An event or an unknown key ends the walk, so the tables must not lead a behaviour back to
    // itself.
    if (auto event = ConfigTable::Get<BehaviorEventTable>(behavior)) {
        for (const auto& line : Split(event->feedbackScripts, "\n")) {
            if (!line.starts_with(money)) continue;
            auto arguments = Split(line.substr(money.size()), ",");
            // The script gives the factor first and the attribute second; the key holds them the
            // other way round. The same payment reached by several paths adds up its shares.
            payments[{arguments.at(1), FromText<float>(arguments[0])}] += often;
        }
        return;
    }
    auto row = ConfigTable::Get<BehaviorFiltrateTable>(behavior);
    if (!row) return;
    auto next = RandomElementSets::CreateRandomElementSetsForStr(row->relationSets, behavior);
    // Nobody does what he did lately, so each event comes up about as often as any other.
    auto weight = [](const auto& element) {
        return ConfigTable::Has<BehaviorEventTable>(element->key) ? 1 : static_cast<float>(element->weight);
    };
    float all = 0;
    for (const auto& element : next.randomElenmentSets()) all += weight(element);
    // With two events and a behaviour of weight 2, all is 4: each event gets a quarter of often,
    // and the behaviour half, which it splits further. A sum of 0 passes nothing on and avoids the
    // division.
    for (const auto& element : next.randomElenmentSets())
        if (all > 0) Gather(element->key, often * weight(element) / all, payments);
}

float PayOfWork::OnADay(const RoleSP& worker) const {
    int skill = SkillOf(worker, skill_);
    float most = 0;
    for (const auto& payments : waysToWork_) {
        float pay = 0;
        for (const auto& [payment, often] : payments) {
            const auto& [attribute, factor] = payment;
            float ability = XiaKeExtension::GetXiaKeBaseAttributeNumber(worker, attribute);
            // An expected value: 10 in half of the cases and 4 in the other half make 7.
            pay += often *
                   static_cast<float>(WorkRewards::ComputeBehaviorWorkMoney(level_, skill, ability, factor));
        }
        // The ways aren't added up; the best one stands for the day.
        most = std::max(most, pay);
    }
    return most;
}

float PayOfWork::InTenDays(const Shared<RoleSP>& worker) const {
    if (worker->RoleCtrlValue == RoleControlType::UserRole) return 0;
    float pay = OnADay(*worker);
    // Finding the share means running scripts, so it is asked for only if there is pay. A share of
    // 0.5 and a daily pay of 4 give 7.3 * 0.5 * 4 = 14.6.
    return pay > 0 ? daysAtHome * ShareOfDaysAtWork(project_, worker) * pay : 0;
}

float PayOfWork::OfItsWorkers() const {
    float pay = 0;
    for (const auto& worker : project_.Workers) {
        // Workers whose key finds nobody add nothing.
        if (auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(worker->WorkerKey.Get(), false))
            pay += InTenDays(role);
    }
    return pay;
}

Shared<RoleSP> WhoSuits(const WorkProjectSP& project) {
    auto free = System<XiaKeSystem>().GetCanDoWorkMembers();
    std::erase_if(free, [&](const auto& hero) {
        return hero == Leader() || XiaKeExtension::IllnessOf(*hero) ||
               !System<WorkerProjectSystem>().CanWork(project, *hero);
    });
    PayOfWork pay(project);
    auto skill = [&](const Shared<RoleSP>& hero) {
        float sum = 0;
        for (const auto& name : project.GetAboutAttrName())
            sum += XiaKeExtension::GetXiaKeBaseAttributeNumber(*hero, name);
        // Pairs compare by pay first. As it is rounded, 6.2 and 5.9 are equal, and the sum of the
        // job's attributes decides.
        return std::pair(Round(pay.InTenDays(hero)), sum);
    };
    auto best = std::ranges::max_element(free, {}, skill);
    // Nobody may be left once the unsuited are gone.
    return best == free.end() ? nullptr : *best;
}

}  // namespace Vellmoor
