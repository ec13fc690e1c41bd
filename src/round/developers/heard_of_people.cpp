/*
 * Writes down what a player would see and hear of his people, and lets the talks have their
 * effects without showing them. ComeHome notes what those at home do and say and then fetches the
 * news, from which HearOfDay takes the lines of the present day. So ComeHome has to run before the
 * first day for its news to appear. Both append to the same text.
 */
#include "round/developers/heard_of_people.h"

#include "adventure/tables/story_event_construction.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/texts/tag_translation.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "script/game_script_system.h"
#include "story/scenes/scene_memory.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talk_scenes.h"
#include "story/talks/talks.h"
#include "territory/happenings/seen_doing.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// What a scene changes, without its words.
void LetHappen(const Text& scripts) {
    for (const auto& line : Lines(scripts))
        if (!line.starts_with("AVG")) System<GameScriptSystem>().ExcuteGameScript(line);
}

}  // namespace

void HeardOfPeople::ComeHome() {
    for (const auto& member : PeopleAtHome()) {
        if (auto doing = SeenDoing(member->Key); !doing.empty())
            text_ += "    【" + member->Name() + "】" + doing + "\n";
        if (auto greeting = NextGreeting(member); !greeting.empty())
            text_ += "    " + member->Name() + "，" + greeting + "\n";
        if (auto talk = NextTalk(member)) Listen(*talk);
    }
    // Fetched after the loop, when the talks have already changed what they change.
    news_ = NewsFromHome(PeopleAtHome());
}

void HeardOfPeople::HearOfDay() {
    // A report may have several lines; only the first is told.
    for (const auto& lived : XiaKeExtension::ReportsOfDay(*Leader(), GameYear(), GameMonth(), GameDay()))
        text_ += System<GameWorldSystem>().CurrentTime() + "  掌门：" + Split(lived->Desc, "\n")[0] + "\n";
    for (const auto& line : news_.OfDay(GameYear(), GameMonth(), GameDay(), 1))
        text_ += System<GameWorldSystem>().CurrentTime() + "  " + line + "\n";
}

void HeardOfPeople::Listen(const Talk& talk) {
    // Speaker and partner are entered before the labels are translated and the scripts run, and
    // removed at the end, so that they don't linger into the next talk.
    AddInteractionRole(talk.speaker);
    if (talk.other) AddSelectWoker(talk.other);
    auto said = Replaced(talk.row->says, "\n", " / ");
    text_ += "    " + talk.speaker->Name() + "：" +
             VellmoorGameUtility::TranslationDescMatchLabel(said, talk.other ? talk.other : talk.speaker) +
             "\n";

    auto scenes = ScenesOf(talk, "");  // the talk itself, and one for each answer
    LetHappen(scenes[0]->feedbackScripts);
    if (scenes.size() > 1) {
        // The talk itself has had its effect, so it is taken out before the draw: of 4 scenes, one
        // of the 3 answers is chosen by chance. A talk without answers skips this.
        scenes.erase(scenes.begin());
        LetHappen(SharedRandom().Element(scenes)->scripts);
    }
    RemoveWorker();
    RemoveInteractionRole();
}

}  // namespace Vellmoor
