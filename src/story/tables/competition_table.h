// A contest that heroes enter with one of their attributes, against a fixed target or against somebody.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class CompetitionTable : public KeyedPojo {
  public:
    FIELD(Text, tag);  // what the player reads where nobody stands against him: 挡路的石头
    FORM_FIELD("Event|Role", Text, type);
    FORM_FIELD("{attribute}#{text}", Text, attribute);  // 0 for its base value
    // What each level of a skill adds, and what else counts under which condition and name. Lines that many
    // contests share stand in a set.
    FORM_FIELD("{RoleTrait ~L1}#{int}\n...", Text, skills);
    FORM_FIELD("({ElementSets of condition}|{condition}#{real}#{text})\n...", Text, projects);
    FORM_FIELD("{int}|{role}", Text, target);
    FORM_FIELD("{RoleTrait ~L1}#{int}\n...", Text, targetSkill);
    FORM_FIELD("({ElementSets of condition}|{condition}#{real}#{text})\n...", Text, targetProjects);
    FORM_FIELD("{real}#{real}#{real}", Text, expConfigs);
    // The scenes that follow; those of a victory by how great it is.
    KEY_FIELD(StoryEventConstruction, Text, loseResult);
    KEY_FIELD(StoryEventConstruction, Text, winResult1);
    KEY_FIELD(StoryEventConstruction, Text, winResult2);
    KEY_FIELD(StoryEventConstruction, Text, winResult3);
    // The stranger who stands against the player, where it is one; otherwise the scene's picture is shown.
    KEY_FIELD(LiHuiConfigTable, Text, face);

    static Row<CompetitionTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<CompetitionTable>(key, GameDebug::LogError, "比拼配置为空：");
    }
};

}  // namespace Vellmoor
