// All that a fighter brings to the field. It is his own: nothing that happens there changes the role.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"
#include "battle/skills/battle_skill_model.h"
#include "role/records/role_kinds.h"
#include "script/effects/game_script_trigger_machine.h"

namespace Vellmoor {

class RoleSP;

struct FighterSheet {
    std::string name;
    XiaKeBattleIdentity identity = XiaKeBattleIdentity::Hero;
    BattleWeaponType weapon = BattleWeaponType::QuangZhang;
    float waigong = 0, neigong = 0, qinggong = 0, guanli = 0, zhihui = 0, wuli = 0;
    int32_t fixMaxHp = 0;
    GameScriptTriggerMachine effects = {};
    std::optional<int32_t> hp = {};        // where he isn't whole
    std::optional<float> hpShare = {};     // so the field has it, however he is
    Shared<RoleSP> role = nullptr;         // whom it stands for; a bench has none
    std::vector<std::string> skills = {};  // keys of techniques, each perhaps with its weight: 鹤唳长空#30
    BattleSkillModel::Arts arts = {};      // that they belong to
    bool isMale = true;
};

}  // namespace Vellmoor
