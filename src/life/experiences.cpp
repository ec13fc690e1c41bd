#include "life/experiences.h"

#include "base/field_text.h"
#include "game/records/game_runtime_data.h"
#include "role/tables/xia_ke_experience_select_table.h"
#include "script/conditions.h"

namespace Vellmoor {

namespace {

std::string MarkOf(std::string_view key) {
    return std::string("OnlyOneExperience_").append(key);
}

}  // namespace

RandomElementSets GetMatchXiaKeExperienceSelectSets(const Shared<RoleSP>& xiake) {
    RandomElementSets fitting("default");
    for (const auto& row : ConfigTable::GetAll<XiaKeExperienceSelectTable>()) {
        bool fits = ConditionsHold(row->conditions, xiake);
        if (fits) fitting.AddElment("", row->key, FromText<int32_t>(row->weight));
    }
    return fitting;
}

void SetExperienceOnlyOneMark(std::string_view key) {
    GameRuntimeData::Instance()->KeyValues->Set(MarkOf(key), true);
}

bool HasOnlyOneExperience(std::string_view key) {
    return GameRuntimeData::Instance()->KeyValues->GetOrInit(MarkOf(key), false);
}

}  // namespace Vellmoor
