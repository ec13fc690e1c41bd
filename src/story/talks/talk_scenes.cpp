/*
 * Turns a drawn talk into playable scenes: each thought becomes one script line, its kind chosen
 * by the mark it begins with, and the lines are joined into rows built in memory. ScenesOf may
 * first draw a second talk to put in front, then adds the talk's own lines, and ends with either a
 * choice for each usable answer or a single continuation. A choice and the scene that replies to
 * it share one key. Building has an effect of its own, since drawing the second talk marks it as
 * said.
 */
#include "story/talks/talk_scenes.h"

#include <algorithm>

#include "adventure/tables/story_event_construction.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/tables/element_sets.h"
#include "game/texts/tag_translation.h"
#include "role/records/role_sp.h"
#include "story/scenes/scene_memory.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talks.h"

namespace Vellmoor {

namespace {

constexpr std::string_view otherSays = "[name]：", guestSays = "客人：", told = "（", toldEnd = "）";
constexpr std::string_view nextThought = " / ";  // within an answer, which is one line
constexpr char later[] = "后来";

// Where the player is with one alone, what is told is about him. In a scene it is about whoever was sent
// there.
std::string WithHisName(const std::string& thought, const Talk& said) {
    bool isMet = said.row->topic.empty() || said.row->topic == later;
    bool isOfHimAlone = !said.other && (isMet || !GetWorker());
    return isOfHimAlone ? VellmoorGameUtility::TranslationDescMatchLabel(thought, said.speaker) : thought;
}

// A picture, or who does what is told. The leader himself isn't looked at.
std::string WhatIsSeen(const std::string& text, const Talk& said) {
    if (!said.row->picture.empty() || said.speaker == Leader()) return "AVGDescClick:" + said.row->picture;
    bool isAboutOther = said.other && text.starts_with("[name]");
    return isAboutOther ? "AVGDescRoleClick:[$InteractionWorker]" : "AVGDescRoleClick:[$InteractionRole]";
}

std::string LineOf(const std::string& thought, const Talk& said) {
    const auto& talk = *said.row;
    std::string about = said.other ? "[$InteractionWorker]" : "主角";
    if (thought.starts_with(told) && thought.ends_with(toldEnd)) {
        // Sizes are in bytes, and a full-width bracket takes three in UTF-8: （他笑） has 12, so 6 are
        // taken from the third on.
        auto text = thought.substr(told.size(), thought.size() - told.size() - toldEnd.size());
        return WhatIsSeen(text, said) + "," + WithHisName(text, said);
    }
    if (thought.starts_with(otherSays))
        return "AVGDialogueClick:[$InteractionWorker],[name],[$InteractionRole]," +
               thought.substr(otherSays.size());
    // Without a guest in the row, the line falls through and the speaker says it, mark included.
    if (thought.starts_with(guestSays) && !talk.guest.empty())
        return Format("AVGDialogueLiHuiClick:{0},{0},{1}", {talk.guest, thought.substr(guestSays.size())});
    return "AVGDialogueClick:[$InteractionRole],[name]," + about + "," + InHisWords(thought, *said.speaker);
}

std::vector<std::string> LinesOf(const std::vector<std::string>& thoughts, const Talk& said) {
    std::vector<std::string> lines;
    for (const auto& thought : thoughts) {
        if (!thought.empty()) lines.push_back(LineOf(thought, said));
    }
    return lines;
}

std::string FeedbackOf(const RoleTalkTable& talk) {
    // Liking is kept for each direction, so a closer of 3 adds two lines, one each way.
    if (talk.closer == 0) return talk.feedbackScripts;
    auto closer = std::to_string(talk.closer);
    auto lines = Lines(talk.feedbackScripts);
    lines.push_back("ChangRelationNumberWithSb:[$InteractionWorker],+," + closer + "@[$InteractionRole]");
    lines.push_back("ChangRelationNumberWithSb:[$InteractionRole],+," + closer + "@[$InteractionWorker]");
    return Join(lines, "\n");
}

// A chapter of his own is no answer to what he was asked, and seldom happens where he was met. One that tells
// where it does needs nothing before it.
std::vector<std::string> LaterThatDay(const Talk& said) {
    bool isFarAway = said.row->chapter && !said.row->says.starts_with(told);
    // Asked only when it is needed, since NextTalk remembers what it gives as said today. Of that
    // talk only the thoughts are used, not its answers or feedback.
    auto evening = isFarAway ? NextTalk(said.speaker, later) : std::nullopt;
    return evening ? LinesOf(Split(evening->row->says, "\n"), *evening) : std::vector<std::string>();
}

}  // namespace

Row<StoryEventConstruction> SceneOfLines(const std::string& key, const std::vector<std::string>& lines,
                                         const std::string& feedback) {
    auto scene = MakeShared<StoryEventConstruction>();
    scene->key = Text(key);
    // The last part of the key names it: 口渴·喝茶 becomes 闲谈-喝茶.
    scene->bookName = Text("闲谈-" + Split(key, "·").back());
    scene->storyType = Text(NameOf(StoryEventConstructionType::AVG));
    scene->scripts = Text(Join(lines, "\n"));
    scene->feedbackScripts = Text(feedback);
    return scene;
}

std::string AsInHisHills(const std::string& words, const RoleSP& speaker) {
    auto fromTheHills = Lines(ElementSets::GetElementSetsStrValue("开口是俺"));
    bool isFromThere = std::ranges::count(fromTheHills, speaker.XmlRoleKey.Get()) > 0;
    // Every 我 is replaced, so 我们 turns into 俺们 as well.
    return isFromThere ? Replaced(words, "我", "俺") : words;
}

std::string InHisWords(const std::string& thought, const RoleSP& speaker) {
    constexpr int elder = 50;
    return AsInHisHills(speaker.Age >= elder ? Replaced(thought, "您", "你") : thought, speaker);
}

bool LetsOtherSpeak(const RoleTalkTable& talk) {
    // The same mark by which LineOf gives a line to the other, so whoever is chosen for the talk
    // fits how it is played.
    return std::ranges::any_of(Split(talk.says, "\n"),
                               [](const std::string& thought) { return thought.starts_with(otherSays); });
}

std::vector<Row<StoryEventConstruction>> ScenesOf(const Talk& said, const std::string& ending) {
    const auto& talk = *said.row;
    auto lines = LaterThatDay(said);
    std::ranges::copy(LinesOf(Split(talk.says, "\n"), said), std::back_inserter(lines));
    auto feedback = FeedbackOf(talk);
    // The scripts stand in the scene's own column, and this line calls them. It comes before the
    // choices, so it holds for whichever answer is given.
    if (!feedback.empty()) lines.push_back("AVGRunFeedback:1");
    // The first place is kept free, as the opening scene is complete only after all choices have
    // been added to its lines.
    std::vector<Row<StoryEventConstruction>> scenes(1);
    for (const auto& answer : Split(talk.answers, "\n")) {
        auto parts = Split(answer, "#");
        // An answer needs its text and a reply; an empty line or one without # offers no choice.
        if (parts.size() < 2) continue;
        // He remembers it under the same name that the scene has.
        auto key = std::string(talk.key) + "·" + parts[0];
        lines.push_back("AVGSelect:" + parts[0] + "," + key);
        auto reply = LinesOf(Split(parts[1], nextThought), said);
        reply.push_back("AddRoleFlagNormal:" + key + "@" + said.speaker->Key.Get());
        // 喝茶#多谢 goes on with the ending, 喝茶#多谢#甲 with 甲.
        reply.push_back("AVGContinue:" + (parts.size() > 2 ? parts[2] : ending));
        scenes.push_back(SceneOfLines(key, reply));
    }
    // No usable answer was found, so the talk itself must lead on. Where there are answers, each
    // reply does that and the talk's own scene isn't used.
    if (scenes.size() == 1)
        lines.push_back("AVGContinue:" + (talk.scene.empty() ? ending : std::string(talk.scene)));
    scenes[0] = SceneOfLines("闲谈·" + std::string(talk.key), lines, feedback);
    return scenes;
}

}  // namespace Vellmoor
