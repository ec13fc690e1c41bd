// Another power of the martial world: a clan, a gang, a rival school.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class FactionTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FORM_FIELD("{FactionType}", Text, type);
    FORM_FIELD("{FactionRelation}", Text, relation);
    FORM_FIELD("{int}", Text, level);
    FORM_FIELD("{int}", Text, strength);
    FIELD(Text, character);
    FIELD(Text, manor);
    FORM_FIELD("{RoleStructureTable}\n...", Text, screenRoles);
    FORM_FIELD("{ElementSets of RoleStructureTable}(@{int})?", Text,
               randomRoles);  // fill its ranks up to the population
    FORM_FIELD("{int}", Text, population);
    FORM_FIELD("{script}\n...", Text, genScripts);

    static Row<FactionTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<FactionTable>(key, GameDebug::LogError, "势力为空：");
    }
};

}  // namespace Vellmoor
