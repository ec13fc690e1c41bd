// How a move of battle looks with each kind of weapon.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

// Keeps one table row of battle moves, with a text cell for each kind of weapon. The lines of a
// cell share one form, naming a clip, a distance, an effect and a time. Nothing is taken apart
// here: whoever gets a row through GetTable receives the cells as plain text.
class BattleActionConfig : public KeyedPojo {
    static constexpr char actionForm[] =
        "(AnimationName:{BattleClipTable}|MoveDistance:{real}|Effect:{BattleEffect}|EffectDestroyTime:{real})\n...";

  public:
    FORM_FIELD(actionForm, Text, configSword);
    FORM_FIELD(actionForm, Text, configKnif);
    FORM_FIELD(actionForm, Text, configDagger);
    FORM_FIELD(actionForm, Text, configSpear);
    FORM_FIELD(actionForm, Text, configCudgel);
    FORM_FIELD(actionForm, Text, configScourge);
    FORM_FIELD(actionForm, Text, configShield);
    FORM_FIELD(actionForm, Text, configQuangZhang);
    FORM_FIELD(actionForm, Text, configLeg);
    FORM_FIELD(actionForm, Text, configBow);
    FORM_FIELD(actionForm, Text, configHurl);
    FORM_FIELD(actionForm, Text, configLute);

    static Row<BattleActionConfig> GetTable(std::string_view key) {
        return ConfigTable::Get<BattleActionConfig>(key);
    }
};

}  // namespace Vellmoor
