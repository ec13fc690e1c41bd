/*
 * Finds the pasts that fit a newcomer, puts their effects into words for the player, and keeps the
 * marks of those that happen once in a game. The marks lie in the runtime data's key values under
 * a prefixed key. The pool doesn't look at them, so whoever draws from it must ask
 * HasOnlyOneExperience himself.
 */
#include "life/experiences.h"

#include "articles/effect_descriptions.h"
#include "arts/tables/wu_xue_table.h"
#include "base/field_text.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"
#include "role/tables/role_trait.h"
#include "role/tables/xia_ke_experience_select_table.h"
#include "script/conditions.h"
#include "script/game_script.h"

namespace Vellmoor {

namespace {

std::string MarkOf(std::string_view key) {
    return std::string("OnlyOneExperience_").append(key);
}

std::string TellTrait(const GameScript& script) {
    auto trait = RoleTrait::GetTrait(script.GetParamString(0));
    auto effects = VellmoorGameUtility::DescribeGameScriptTrigger(Split(trait->effectScripts, "\n"));
    auto told = script.ToDescText({"", trait->name});
    // The effects follow in brackets, parted by "，". A trait without any is told without brackets.
    return effects.empty() ? told : told + "（" + Join(effects, "，") + "）";
}

// Some commands begin with whom it happened to. Here everybody knows.
std::string TellLine(std::string_view line) {
    GameScript script(line, GameScriptType::NormalCommand);
    const auto& command = script.ScriptName;
    if (command == "XiaKeGainTrait") return TellTrait(script);
    // The parameter holds a key, so the shown name is looked up and told instead.
    if (command == "XiaKeGainWuXue")
        return script.ToDescText({"", WuXueTable::GetTable(script.GetParamString(0))->showName});
    if (command == "ChangeXiaKeBaseAttribute")
        return script.ToDescText(
            {"", script.GetParamString(0), script.GetParamString(1), script.GetParamString(2)});
    // Commands not named above are told with the values they carry themselves.
    return script.ToDescText();
}

}  // namespace

RandomElementSets GetMatchXiaKeExperienceSelectSets(const Shared<RoleSP>& xiake) {
    RandomElementSets fitting("default");
    for (const auto& row : ConfigTable::GetAll<XiaKeExperienceSelectTable>()) {
        // The conditions are checked for this one person, so the pool holds for him as he is at
        // the time of the call.
        bool fits = ConditionsHold(row->conditions, xiake);
        if (fits) fitting.AddElment("", row->key, FromText<int32_t>(row->weight));
    }
    return fitting;
}

std::string TellWhatItBrings(const XiaKeExperienceSelectTable& experience) {
    std::vector<std::string> told;
    for (const auto& line : Lines(experience.feedbacks)) told.push_back(TellLine(line));
    return Join(told, "\n");
}

void SetExperienceOnlyOneMark(std::string_view key) {
    GameRuntimeData::Instance()->KeyValues->Set(MarkOf(key), true);
}

bool HasOnlyOneExperience(std::string_view key) {
    return GameRuntimeData::Instance()->KeyValues->GetOrInit(MarkOf(key), false);
}

}  // namespace Vellmoor
