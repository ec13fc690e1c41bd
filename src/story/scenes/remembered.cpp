/*
 * Turns a line of script into its hint: a flag on a role names whoever is met, and a flag of the
 * game is looked up in a set of notes.
 */
#include "story/scenes/remembered.h"

#include "base/format.h"
#include "base/utf8.h"
#include "game/tables/element_sets.h"
#include "role/records/role_sp.h"
#include "script/script_values.h"
#include "story/scenes/scene_memory.h"

namespace Vellmoor {

std::string WhoWillRemember(std::string_view line) {
    auto [command, arguments] = CutAt(line, ':');
    if (command == "AddRoleFlagNormal") {
        auto role = GetInteractionNPC();
        return role ? Format("{0}会记得。", {role->Name()}) : "";
    }
    if (command != "AddGameFlagNormal") return "";
    auto flag = CutAt(arguments, ',').first;
    for (const auto& memory : Split(ElementSets::GetElementSetsStrValue("有人会记得"), "\n")) {
        // A note reads flag#words; the first with exactly this flag wins.
        auto [noted, words] = CutAt(memory, '#');
        if (noted == flag) return std::string(words);
    }
    return "";
}

}  // namespace Vellmoor
