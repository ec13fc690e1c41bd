// What forty fighters cost who are seen: how long their doors stay shut, and the longest frames from when
// they open until the fight is over.
//     taskset -c 0 build/release/battle_benchmark
#include "app/core/requests/request.h"
#include "battle/field/battle_field.h"
#include "battle/field/watch_battle.h"
#include "engine/painters/painted_memory.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "round/new_game.h"
#include "ui/screens/battle/battle_ui.h"
#include "ui/screens/battle/ui_battle_loading_panel.h"
#include "ui/screens/measured_screens.h"

namespace Vellmoor {

class BattleOnScreen : public MeasuredScreens {
  public:
    static void Fight() {
        isMeasured = true;
        // The constructor puts the fighters on the field and readies it, so the first measurement
        // has a complete field that nobody has set in motion.
        BattleOnScreen battle;
        battle.Measure("nobody does anything", 1, {});
        battle.Measure("the doors close", 1, [&] {
            // The field is passed as a parameter and not captured. A coroutine keeps its
            // parameters in its own frame, whereas this lambda is gone at the end of the
            // statement, and its captures would be gone with it while the routine still runs.
            engine::StartRoutine([](std::shared_ptr<BattleField> field) -> engine::Routine {
                co_await Ask(WatchBattle{field, ConfigTable::Get<BattleFieldConfigTable>("断雁寨门前")});
            }(battle.field_));
        });
        battle.MeasureShutDoors();
        battle.Measure("they open", 1, {});
        // At most six stretches of four seconds, and fewer if the fight is decided earlier. That
        // is checked between stretches, so the last one may run on past the end.
        for (int second = 0; second < 24 && !battle.field_->IsOver(); second += 4)
            battle.Measure("from second " + std::to_string(second), 4, {});
    }

  private:
    BattleOnScreen() {
        ConfigNewGameData();
        // Three heroes and 14 soldiers stand against three heroes and 20 soldiers, which makes the
        // forty. The heroes are gathered by side as they are added, and so have to be complete
        // before the groups are configured below.
        for (const char* hero : {"顾长亭", "秋白露", "石敢"}) Add(hero, 101, XiaKeBattleIdentity::Hero, 1);
        for (const char* hero : {"乌啸川", "梁七", "葛三娘"}) Add(hero, 301, XiaKeBattleIdentity::Hero, 1);
        Add("镖师", 101, XiaKeBattleIdentity::Soldier, 14);
        Add("断雁寨喽啰", 301, XiaKeBattleIdentity::Soldier, 12);
        Add("断雁寨弓手", 302, XiaKeBattleIdentity::Soldier, 8);
        for (auto side : {BattleSide::Ours, BattleSide::Enemies})
            field_->ConfigMainBattleUnitGroup(side, heroes_[static_cast<size_t>(side)]);
        field_->BattleReady();
    }

    void Add(std::string_view key, int team, XiaKeBattleIdentity identity, int count) {
        auto row = ConfigTable::Get<RoleStructureTable>(key);
        // One role is made per call and shared by its fighters, so 14 guards point to the same
        // record, while each gets a sheet of its own.
        auto role = MakeShared<RoleSP>();
        role->SurName = Text(key);
        role->LiHuiData = row->fixLiHui1;
        role->BattleModel = row->fixBattleModel;
        auto weapon = BattleTools::WuXueFeatureMatchWeaponType(row->fightsWith);
        // Decides on the reach that is added below: 8 for a shooter and 2 for anybody else.
        bool isFar = BattleTools::WeaponTypeToBattleProfession(weapon) == BattleProfession::Shooter;
        for (int i = 0; i < count; ++i) {
            FighterSheet sheet{
                .name = std::string(key), .identity = identity, .weapon = weapon, .role = role};
            sheet.effects.AddTriggerLines(
                {"TRGT1roleBattleAttrAdd:攻击强度,60", "TRGT1roleBattleAttrAdd:攻击速度,100",
                 isFar ? "TRGT1roleBattleAttrAdd:攻击距离,8" : "TRGT1roleBattleAttrAdd:攻击距离,2"});
            auto& unit = field_->Add(team, std::move(sheet), field_->GetStart(team), 0);
            // The side serves as the index, so the two sides must have the values 0 and 1.
            // Soldiers are on the field but not in the main group.
            if (unit.IsHero()) heroes_[static_cast<size_t>(unit.Side())].push_back(&unit);
        }
    }

    // Runs frames until the flower on the loading panel is switched off, and reports two times: by
    // the clock, and what this thread worked itself. The gap between them is time the thread spent
    // waiting or off the processor. The loading panel must already be open, since it is used
    // without a check.
    void MeasureShutDoors() {
        auto start = std::chrono::steady_clock::now();
        double worked = WorkedFor();
        int frames = 0;
        auto flower = Windows().GetUI<UIBattleLoadingPanel>()->GetNode().Find("roundFolwer");
        for (; flower->IsActive(); ++frames) Pass(1.f / 60);
        std::chrono::duration<double> took = std::chrono::steady_clock::now() - start;
        // WorkedFor counts in milliseconds, hence the division to print seconds.
        std::cout << std::fixed << std::setprecision(2) << took.count() << " s of " << frames
                  << " frames behind shut doors, " << (WorkedFor() - worked) / 1e3 << " s of this thread\n";
        // Drawings that are unfinished now can still cost frames once the doors are open.
        std::cout << engine::PaintingsUnderWay() << " drawings are still being painted" << std::endl;
    }

    // Shared, because the routine that watches the fight holds the field as well. The lists below
    // point to units on this field.
    std::shared_ptr<BattleField> field_ =
        std::make_shared<BattleField>(BattleGround(TheBattleRules().GroundNamed("Ridge")), 1);
    std::array<BattleField::Units, 2> heroes_;
};

}  // namespace Vellmoor

int main() {
    Vellmoor::BattleOnScreen::Fight();
}
