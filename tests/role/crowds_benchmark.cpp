// How long it takes to work out what a large sect is worth, and to make people for a battle.
#include <benchmark/benchmark.h>

#include <chrono>
#include <iostream>

#include "arts/records/wu_xue_sp.h"
#include "role/people.h"
#include "role/tables/role_trait.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

// Runs the work seven times and prints the shortest run, since other load on the machine can only
// lengthen a run. The start value of 1e9 ms is above any time expected here. The work is repeated
// on whatever the run before left behind, so it has to be repeatable.
template <class Work>
void Measure(const char* what, Work work) {
    double best = 1e9;
    for (int i = 0; i < 7; ++i) {
        auto start = std::chrono::steady_clock::now();
        work();
        std::chrono::duration<double, std::milli> taken = std::chrono::steady_clock::now() - start;
        best = std::min(best, taken.count());
    }
    std::cout << what << ": " << best << " ms\n";
}

// Adds nothing to People; GoogleTest names the suite after the fixture class, so this gives the
// timings a suite of their own.
class Crowds : public People {};

TEST_F(Crowds, AreWorkedOutWithinAFrame) {
    std::vector<std::string> talents;
    for (const auto& row : ConfigTable::GetAll<RoleTrait>()) {
        // Talents without scripts are left out, so that the traits handed out below bring effects
        // to work out.
        if (!row->effectScripts.empty()) talents.push_back(row->key);
    }
    XiaKeSystem::Roles sect;
    for (size_t i = 0; i < 60; ++i) {
        auto hero = roles().CreateRoleInstanceRandomCustom("采药人");
        SetRoleCtrlType(*hero, RoleControlType::Member);
        for (const char* art : {"鹤影剑法", "听松诀", "踏叶步"})
            SetEquipWuXueState(*hero, AddWuXue(*hero, art), WuXueSPState::FirstPos);
        // Counts the traits the hero has, not the calls, so those he brought along count towards
        // the ten. Beginning at i gives neighbours different talents, and the modulo wraps round
        // at the end of the list.
        for (size_t at = i; hero->RoleTraitList.size() < 10; ++at)
            AddTrait(*hero, talents[at % talents.size()], RoleTraitPermission::Public);
        sect.push_back(hero);
    }
    // Nothing is asserted about the times; they are printed for somebody to read.
    Measure("60 members with ten traits and three arts refreshed", [&] {
        for (const auto& hero : sect) RefreshTriggerMachine(*hero);
    });
    Measure("100 people made", [&] {
        for (int i = 0; i < 100; ++i) roles().CreateRoleInstanceFromXml("采药人");
    });
}

}  // namespace
}  // namespace Vellmoor

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}
