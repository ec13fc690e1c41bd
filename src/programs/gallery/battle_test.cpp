/*
 * Sets up a battle from the fighters listed in the layout and shows it in the battle window.
 * MakeField turns each enabled item into units: SomebodyLike makes a role from the template row,
 * and SheetOf gives it its fighting values. OnOpen hides the other windows, builds the scene on
 * that field and binds the battle window to it before the scene begins. OnClose closes that
 * window, destroys the scene and brings the others back.
 */
#include "programs/gallery/battle_test.h"

#include "base/field_text.h"
#include "battle/field/battle_field.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/battle/battle_ui.h"

namespace Vellmoor {

using namespace engine;

namespace {

Shared<RoleSP> SomebodyLike(const RoleStructureTable& row) {
    auto role = MakeShared<RoleSP>();
    role->XmlRoleKey = Text(row.key);
    // A row without a surname shows its key instead, so the name isn't left blank.
    role->SurName = row.surname.empty() ? Text(row.key) : row.surname;
    role->SuffixName = row.suffixName;
    role->LiHuiData = row.fixLiHui1;
    role->BattleModel = row.fixBattleModel;
    return role;
}

FighterSheet SheetOf(const BattleTestItem& item, const Shared<RoleSP>& role, const Text& weapon) {
    // One number serves for all four values: an item with wuli 10 gets 10 in each.
    auto wuli = static_cast<float>(item.wuli);
    FighterSheet sheet{.name = role->Name(),
                       .identity = item.isMainRole ? XiaKeBattleIdentity::Hero : XiaKeBattleIdentity::Soldier,
                       .weapon = BattleTools::WuXueFeatureMatchWeaponType(weapon),
                       .waigong = wuli,
                       .neigong = wuli,
                       .qinggong = wuli,
                       .wuli = wuli,
                       .role = role};
    // The weapon decides the reach: the last line below adds 8 for a shooter and 2 for any other
    // profession.
    bool isFar = BattleTools::WeaponTypeToBattleProfession(sheet.weapon) == BattleProfession::Shooter;
    sheet.effects.AddTriggerLines(
        {"TRGT1roleBattleAttrAdd:攻击强度,100", "TRGT1roleBattleAttrAdd:攻击速度,100",
         isFar ? "TRGT1roleBattleAttrAdd:攻击距离,8" : "TRGT1roleBattleAttrAdd:攻击距离,2"});
    for (const auto& skill : item.skills) sheet.skills.emplace_back(skill);
    return sheet;
}

}  // namespace

std::shared_ptr<BattleField> BattleTest::MakeField() const {
    auto field = std::make_shared<BattleField>(BattleGround(TheBattleRules().GroundNamed(ground)), 1);
    // Indexed by the side's enumeration value, so the two sides must be 0 and 1.
    std::array<BattleField::Units, 2> leaders;
    for (const auto& one : item) {
        auto row = ConfigTable::Get<RoleStructureTable>(one->xml);
        // An item that is switched off, or whose key has no row, adds nobody. With a count of 3 it
        // adds three units, each with a role and a sheet of its own.
        for (int i = 0; one->enable && row && i < one->count; ++i) {
            auto& unit = field->Add(one->teamId, SheetOf(*one, SomebodyLike(*row), row->fightsWith),
                                    field->GetStart(one->teamId), one->isMainRole ? 100 : 0);
            // Each copy of a main role becomes a leader, not just the first. The pointers are used
            // after more units were added, so Add must not move earlier ones.
            if (one->isMainRole) leaders[static_cast<size_t>(unit.Side())].push_back(&unit);
        }
    }
    for (auto side : {BattleSide::Ours, BattleSide::Enemies})
        field->ConfigMainBattleUnitGroup(side, leaders[static_cast<size_t>(side)]);
    // Comes after all units and both groups of leaders are in place.
    field->BattleReady();
    return field;
}

void BattleTest::OnOpen() {
    auto& windows = ZRUIManager::Instance();
    windows.HideOtherUI(UIName());
    WhileInUse(closeBtn->clicked, [this] { Close(); });
    auto& ui = windows.OpenUI<BattleUI>();
    scene_ = &BattleScene::Build(MakeField(), ground, ui);
    ui.Bind(*scene_, ground);
    scene_->Begin();
}

void BattleTest::OnClose() {
    auto& windows = ZRUIManager::Instance();
    windows.CloseUI<BattleUI>(false);
    if (scene_) scene_->GetNode().Destroy();
    windows.ShowOtherUI(UIName());
}

}  // namespace Vellmoor
