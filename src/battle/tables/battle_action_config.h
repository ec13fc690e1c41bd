// How a move of battle looks with each kind of weapon.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class BattleActionConfig : public KeyedPojo {
  public:
    FORM_FIELD("{text}:{text}\n...", Text, configSword);
    FORM_FIELD("{text}:{text}\n...", Text, configKnif);
    FORM_FIELD("{text}:{text}\n...", Text, configDagger);
    FORM_FIELD("{text}:{text}\n...", Text, configSpear);
    FORM_FIELD("{text}:{text}\n...", Text, configCudgel);
    FORM_FIELD("{text}:{text}\n...", Text, configScourge);
    FORM_FIELD("{text}:{text}\n...", Text, configShield);
    FORM_FIELD("{text}:{text}\n...", Text, configQuangZhang);
    FORM_FIELD("{text}:{text}\n...", Text, configLeg);
    FORM_FIELD("{text}:{text}\n...", Text, configBow);
    FORM_FIELD("{text}:{text}\n...", Text, configHurl);
    FORM_FIELD("{text}:{text}\n...", Text, configLute);

    static Row<BattleActionConfig> GetTable(std::string_view key) {
        return ConfigTable::Get<BattleActionConfig>(key);
    }
};

}  // namespace Vellmoor
