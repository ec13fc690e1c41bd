// The sect's soldiers, as a battle needs them: disciples of its schools, and those who come to help a hero.
#include "app/core/systems/zr_game_system_manager.h"
#include "arts/records/wu_xue_sp.h"
#include "base/field_text.h"
#include "places/game_territory_system.h"
#include "role/attributes/base_attributes.h"
#include "role/attributes/trigger_machine.h"
#include "role/condition/execution_points.h"
#include "role/records/role_sp.h"
#include "role/requests.h"
#include "role/soldiers/soldier_strength.h"
#include "role/traits/traits.h"
#include "role/wuxue/martial_arts.h"
#include "role/xiake_system.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"

namespace Vellmoor {

using namespace XiaKeExtension;
using Role = XiaKeSystem::Role;

namespace {

// All five attributes get the same number, which replaces whatever the template had set.
void Strengthen(RoleSP& soldier, const Role& hero) {
    float number = ComputeLiuPaiSoldierAttribute(hero);
    for (const char* attribute : {"zhihui", "guanli", "waigong", "neigong", "qinggong"})
        ForceSetXiaKeBaseAttribute(soldier, attribute, number);
}

// The soldier gets the hero's exported triggers as temporary ones. Without a hero he gets none.
void Follow(RoleSP& soldier, const Role& hero) {
    if (hero) AddTemporaryTrigger(soldier, ExportSoldierTriggers(*hero));
}

}  // namespace

// The base is 1, plus 15% of the hero's guanli and 0.05 for each level of the hall. With guanli 40
// and level 3 that is 1 + 6 + 0.15 = 7.15; without a hero it is 1.15.
float ComputeLiuPaiSoldierAttribute(const Role& hero) {
    float led = hero ? GetXiaKBaseAttributeFinalNumber(*hero, "guanli") * 0.15f : 0;
    return 1 + led + 0.05f * static_cast<float>(System<GameTerritorySystem>().GetJiangWuTangScaleLevel());
}

Role XiaKeSystem::CreateRoleInstanceFromSoldierTemplate(const Role& hero,
                                                        const HallvarLiuPaiTemplateSP& liupai, int lv) {
    // For school 2 at level 3 the key is the hero's key followed by "#Soldier#2#3", and without a
    // hero it starts at "#Soldier#". The same hero, school and level give the same key again.
    auto key = (hero ? hero->Key.Get() : "") + "#Soldier#" + std::to_string(liupai.LiuPaiIndex) + "#" +
               std::to_string(lv);
    const auto &name = liupai.Name.Get(), &model = liupai.BattleModel.Get();
    // A single 'f' anywhere in the model's name makes the soldier a woman, so this letter can't be
    // used in the name of a man's model.
    int sex = model.find('f') == model.npos ? 1 : 0;
    auto soldier = CreateRoleInstanceCustom(SOLDIER_SYSTEM_TEMPLATE, key, name, name, sex, "");
    if (!soldier) return nullptr;
    soldier->XiaKeBattleIdentityValue = XiaKeBattleIdentity::Soldier;
    // This has to follow the creation, which leaves the model empty.
    soldier->BattleModel = model;

    Strengthen(*soldier, hero);
    // A school may lack any of the three arts. Those it has are learnt and put in first position
    // at once.
    for (const auto* art : {&liupai.WaiGongKey, &liupai.NeiGongKey, &liupai.QingGongKey}) {
        if (!art->Get().empty())
            SetEquipWuXueState(*soldier, AddWuXue(*soldier, *art), WuXueSPState::FirstPos);
    }
    Follow(*soldier, hero);
    // When nobody answers the request, the soldier simply gets no traits from the school.
    for (const auto& trait : AskNow(TraitsOfSchool{liupai.LiuPaiIndex}).value_or(std::vector<std::string>()))
        GainTrait(*soldier, trait, RoleTraitPermission::Public);
    // The creation has restored him once already, but attributes, arts, triggers and traits have
    // changed since then.
    RestoreXiaKeXingXia(*soldier);
    return soldier;
}

// Here the key names a template, not the finished soldier. Without a hero he keeps the attributes
// of that template, whereas a school's soldier is given the computed number even then.
Role XiaKeSystem::CreateRoleInstanceForSoldierSupport(std::string_view key, const Role& hero) {
    auto soldier = CreateRoleInstanceFromXml(key);
    if (!soldier) return nullptr;
    soldier->XiaKeBattleIdentityValue = XiaKeBattleIdentity::Soldier;
    if (hero) Strengthen(*soldier, hero);
    Follow(*soldier, hero);
    RestoreXiaKeXingXia(*soldier);
    return soldier;
}

}  // namespace Vellmoor
