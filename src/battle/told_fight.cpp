#include "battle/told_fight.h"

#include "adventure/tables/story_event_construction.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "battle/tables/battle_field_config_table.h"
#include "battle/weapon_in_hand.h"
#include "game/texts/tag_translation.h"
#include "role/records/role_sp.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talk_scenes.h"
#include "story/talks/talks.h"

namespace Vellmoor {

namespace {

constexpr int halfAYear = 180;

std::string AboutHim(const std::string& text, const Shared<RoleSP>& fighter) {
    auto named = VellmoorGameUtility::TranslationDescMatchLabel(text, fighter);
    named = Replaced(named, "[weapon]", WeaponOf(*fighter).name);
    return Replaced(named, "[art]", NameOfOuterArt(*fighter));
}

}  // namespace

// Whoever has fought much reads less of it: what has been told within half a year is left out, except for how
// it was decided.
Row<StoryEventConstruction> SceneOfFight(const BattleFieldConfigTable& field, const BattleSystem::Team& ours,
                                         const std::string& result) {
    auto topics = Lines(field.told);
    std::vector<std::string> lines;
    for (size_t i = 0; i < topics.size(); ++i) {
        const auto& fighter = ours[i % ours.size()];
        auto topic = TopicWithNews(fighter, topics[i], halfAYear);
        bool isDecided = i + 1 == topics.size();
        if (!isDecided && !HasSomethingNewToSay(fighter, topic, halfAYear)) continue;
        auto talk = NextTalk(fighter, topic);
        if (!talk) continue;
        for (const auto& told : Lines(talk->row->says))
            lines.push_back(Format("AVGDescClick:{0},{1}", {field.picture, AboutHim(told, fighter)}));
    }
    if (lines.empty()) return nullptr;
    lines.push_back("AVGContinue:" + result);
    return SceneOfLines("交手·" + std::string(field.key), lines);
}

std::string NextLineOfFight(const Shared<RoleSP>& fighter, const std::string& topic) {
    if (!HasSomethingNewToSay(fighter, topic, halfAYear)) return "";
    auto talk = NextTalk(fighter, topic);
    return talk ? AboutHim(talk->row->says, fighter) : "";
}

}  // namespace Vellmoor
