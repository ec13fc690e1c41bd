// How a relation between two roles is told, in seven bands from hatred to devotion.
#pragma once

#include <algorithm>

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

    // From 1 for hatred to 7 for devotion.
    static int32_t BandOf(int32_t number) {
        constexpr int32_t highest[] = {-71, -41, -11, 10, 40, 70};
        return static_cast<int32_t>(std::ranges::lower_bound(highest, number) - std::begin(highest)) + 1;
    }

    // How the pair is told while they think so much of each other.
    const Text& GetDescRange(int32_t number) const {
        const Text* ranges[] = {&descRange1, &descRange2, &descRange3, &descRange4,
                                &descRange5, &descRange6, &descRange7};
        return *ranges[BandOf(number) - 1];
    }

    static Row<RelationDescTable> GetTable(std::string_view key) {
        return ConfigTable::Get<RelationDescTable>(key);
    }
};

}  // namespace Vellmoor
