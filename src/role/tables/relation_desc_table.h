// How a relation between two roles is told, in seven bands from hatred to devotion.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class RelationDescTable : public BasePojo {
  public:
    FIELD(int32_t, id);
    FORM_FIELD("{relation}", Text, relation);  // the word for the relation, by which the rows are grouped
    FORM_FIELD("{condition}\n...", Text, targetMatchCondition);
    FORM_FIELD("{condition}\n...", Text, myMatchCondition);
    FORM_FIELD("{int}", Text, power);  // the weight among the rows that fit
    FIELD(Text, descRange1);
    FIELD(Text, descRange2);
    FIELD(Text, descRange3);
    FIELD(Text, descRange4);
    FIELD(Text, descRange5);
    FIELD(Text, descRange6);
    FIELD(Text, descRange7);

    std::string PK() const override { return std::to_string(id); }

    // For that relation number.
    const Text& GetDescRange(int32_t number) const {
        const Text* bands[] = {&descRange1, &descRange2, &descRange3, &descRange4,
                               &descRange5, &descRange6, &descRange7};
        constexpr int32_t warmer[] = {-70, -40, -10, 11, 41, 71};
        return *bands[std::ranges::count_if(warmer, [&](int32_t least) { return number >= least; })];
    }

    static Row<RelationDescTable> GetTable(std::string_view key) {
        return ConfigTable::Get<RelationDescTable>(key);
    }
};

}  // namespace Vellmoor
