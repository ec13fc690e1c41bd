// What the game's own tables must hold together, beyond what each column asks for: the rows that rules look
// up by name, and scenes that can be reached, come to an end, and give what they promise.
#include <gmock/gmock.h>

#include <algorithm>
#include <array>
#include <filesystem>
#include <sstream>

#include "adventure/tables/location_explore_tree_table.h"
#include "adventure/tables/story_event_construction.h"
#include "adventure/tables/xx_map_interaction_table.h"
#include "articles/tables/article_composition_table.h"
#include "articles/tables/article_table.h"
#include "arts/tables/wu_xue_table.h"
#include "base/lines.h"
#include "base/process_wide.h"
#include "content/pack_tables.h"
#include "engine/platform/files.h"
#include "game/tables/element_sets.h"
#include "game/tables/kt_config_table_init_helper.h"
#include "persist/tables/config_table_basic.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/role_state_table.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/role_trait.h"
#include "script/tables/game_script_format.h"
#include "sect/tables/hallvar_state_table.h"
#include "sect/tables/lineage_mission_table.h"
#include "sect/tables/strategy_tree_table.h"
#include "story/tables/game_story_note_table.h"
#include "story/tables/story_group_node.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/territory_build_extension_table.h"
#include "territory/tables/territory_build_feature.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "travel/tables/travel_config.h"
#include "travel/tables/travel_explore_shop_table.h"
#include "travel/tables/travel_task_table.h"

namespace Vellmoor {
namespace {

using testing::Contains;
using testing::HasSubstr;
using testing::StartsWith;
using Scene = Row<StoryEventConstruction>;

// The scene of that name, and all to which its choices and fights lead.
std::vector<Scene> ScenesFrom(std::string_view key) {
    std::vector<Scene> scenes;
    // A word that names no scene gives an empty row and is dropped, so whatever a script contains
    // may be tried here. A scene already in the list isn't added again, which is what ends the
    // search when scenes lead back to each other.
    auto add = [&](std::string_view name) {
        auto scene = ConfigTable::Get<StoryEventConstruction>(name);
        if (scene && std::find(scenes.begin(), scenes.end(), scene) == scenes.end()) scenes.push_back(scene);
    };
    add(key);
    // The list is result and queue at once: add() appends to it while it is walked, and the scenes
    // appended are searched in their turn. Hence the index and the size read anew each time, since
    // push_back may invalidate iterators.
    for (size_t i = 0; i < scenes.size(); ++i) {
        for (const auto& line : Lines(scenes[i]->scripts)) {
            // Each word between commas is tried without what precedes its last colon: "X:a,b"
            // tries "a" and "b". A word without a colon is tried whole, because rfind then gives
            // npos and npos + 1 is 0.
            for (const auto& word : Split(line, ",")) add(word.substr(word.rfind(':') + 1));
        }
    }
    return scenes;
}

// Those that a line of script or a menu of them begins.
std::vector<Scene> ScenesBegunBy(std::string_view script) {
    // Each call is followed on its own, so a scene to which two calls lead stands here twice.
    // Whoever counts the result counts such scenes more than once.
    std::vector<Scene> scenes;
    for (const char* command : {"RunAVGStory:", "RunNormalAVG:"}) {
        auto calls = Split(script, command);
        // The first piece is what stands before the first command, so it is left out. A script
        // without the command has only that piece and begins nothing.
        for (size_t i = 1; i < calls.size(); ++i) {
            // The name of the scene ends at a line break, a "#" or a comma, whichever comes first,
            // or with the script: "RunAVGStory:a#b" begins "a".
            auto begun = ScenesFrom(calls[i].substr(0, calls[i].find_first_of("\n#,")));
            scenes.insert(scenes.end(), begun.begin(), begun.end());
        }
    }
    return scenes;
}

// Nobody is meant when such a line runs, so commands for a hero must say who it is.
void ExpectThatHeroesAreNamed(std::string_view owner, std::string_view script) {
    // The command is what stands before the first colon, or the whole line if there is none. A
    // line whose command has no format is let through by the first check, but the second holds for
    // every line.
    for (const auto& line : Lines(script)) {
        auto format = ConfigTable::Get<GameScriptFormat>(line.substr(0, line.find(':')));
        if (format && format->type == "人物") EXPECT_THAT(line, HasSubstr("@")) << owner;
        EXPECT_THAT(line, testing::Not(HasSubstr("Exp:x,"))) << owner;
    }
}

// Gives each test the tables packed and loaded anew. The constructor names the folder, packs, and
// then loads through ConfigTable, which the tests ask for their rows; the destructor clears what
// is process-wide and deletes the folder.
class TablesInPlay : public testing::Test {
  protected:
    TablesInPlay() {
        // packed_ can be used here although it is declared further down, since members are
        // initialised before the body of the constructor runs.
        engine::SetPackedFolder(packed_);
        std::ostringstream faults;
        // These are EXPECT and not ASSERT because the fatal kind returns from the function, which
        // a constructor doesn't allow. Loading is therefore tried even after packing has failed,
        // and the first failure reported is the one to look at.
        EXPECT_TRUE(PackTables(faults)) << faults.str();
        auto helper = KTConfigTableInitHelper::Create();
        // The loader has to be set before ForceReSync() is called. It captures helper by value,
        // since it stays in ConfigTable when the constructor and its locals are gone.
        ConfigTable::Instance().DoLoadData = [=] { return helper->LoadConfigTableData(); };
        EXPECT_EQ(ConfigTable::Instance().ForceReSync(), LoadStatus::OK);
    }
    ~TablesInPlay() override {
        ClearProcessWide();
        std::filesystem::remove_all(packed_);
    }

    const std::string packed_ = engine::DataFolder() + "/tables-in-play";
};

// A name that a rule looks up in code is seen by no check of the columns, so a row renamed in the
// tables would be missed only in play. A rule that looks up another name needs it added here.
TEST_F(TablesInPlay, HoldTheRowsThatRulesLookUpByName) {
    for (auto trait : {"Travel体虚", "Sys孟德之好", "Sys南子之好", "Sys帽子戏法", "Sys绿帽", "Sys恋爱",
                       "Sys龙阳之好", "Sys百合之好"})
        EXPECT_TRUE(ConfigTable::Has<RoleTrait>(trait)) << trait;
    for (int lv = 1; lv <= 10; ++lv) {
        // The level is appended to the series, so the names run from "Sys饱食L1" to "Sys饱食L10", and
        // likewise for the other series.
        for (std::string series : {"Sys饱食L", "Sys抗药L"})
            EXPECT_TRUE(ConfigTable::Has<RoleTrait>(series + std::to_string(lv))) << series << lv;
    }
    for (auto art : {"乾金剑法", "乾金心法", "乾金步"}) EXPECT_TRUE(ConfigTable::Has<WuXueTable>(art)) << art;
    EXPECT_TRUE(ConfigTable::Has<RoleStructureTable>("SoldierTemplate"));
    for (auto place : {"讲武堂", "通用空地"}) EXPECT_TRUE(ConfigTable::Has<BuildEntity>(place)) << place;
}

TEST_F(TablesInPlay, LetEverySkillGrowFromTheFirstLessonToMastery) {
    for (const auto& trait : ConfigTable::GetAll<RoleTrait>()) {
        if (trait->type != "Skill") continue;
        // The key is cut at its last L: "XL3" gives "X", and then "XL0" to "XL5" must all exist. A
        // single row is thus enough to demand its whole series, and each row of a series repeats
        // the same check.
        auto skill = trait->key.substr(0, trait->key.rfind('L'));
        for (auto lv : {"L0", "L1", "L2", "L3", "L4", "L5"})
            EXPECT_TRUE(ConfigTable::Has<RoleTrait>(skill + lv)) << skill << lv;
    }
}

TEST_F(TablesInPlay, LetEveryStepOfACampaignBeTakenAndWonBack) {
    for (const auto& step : ConfigTable::GetAll<StrategyTreeTable>()) {
        // For the tree T and the node N this is "OpenStrategyTreeNode:T,N", the line that some
        // scene has to run for the step to be taken.
        auto opens = "OpenStrategyTreeNode:" + step->treeKey + "," + step->nodeKey;
        // It is enough that one of the scenes reached from the event opens the step, since the
        // player may also choose to fail or leave. An event that names no scene gives an empty
        // list, and Contains fails on that too.
        auto expectToOpen = [&](const Text& event) {
            std::vector<std::string> lines;
            for (const auto& scene : ScenesFrom(event)) lines.push_back(scene->feedbackScripts);
            EXPECT_THAT(lines, Contains(HasSubstr(opens))) << step->nodeKey << ": " << event;
        };
        // Every step needs this event. All but a Child also need a way to be won back and a
        // battle, and a Root needs a workproject besides.
        expectToOpen(step->openEvent);
        if (step->nodetype == "Child") continue;  // raids never reach these
        expectToOpen(step->reOpenEvent);
        EXPECT_FALSE(step->battleConfig.empty()) << step->nodeKey;
        if (step->nodetype == "Root") EXPECT_FALSE(step->workproject.empty()) << "nobody meets raids";
    }
}

// Only journeys tell stories on cards.
TEST_F(TablesInPlay, PlayOnlyScenesWithDialogueAtPlacesAndInTalks) {
    // The first two tables hold scripts, in which the commands that begin a scene must be found
    // first. The openEvent of a step is itself the name of a scene, so ScenesFrom() takes it
    // directly.
    std::vector<Scene> scenes;
    auto add = [&](const std::vector<Scene>& more) { scenes.insert(scenes.end(), more.begin(), more.end()); };
    for (const auto& row : ConfigTable::GetAll<TerritoryLocationInteractionTable>())
        add(ScenesBegunBy(row->configScripts));
    for (const auto& row : ConfigTable::GetAll<XXMapInteractionTable>())
        add(ScenesBegunBy(row->interactionScripts));
    for (const auto& row : ConfigTable::GetAll<StrategyTreeTable>()) add(ScenesFrom(row->openEvent));
    // If the commands were no longer found in the scripts, the loop below would have nothing to
    // check and would pass. The number counts a scene again for each place that leads to it.
    EXPECT_GT(scenes.size(), 50u);
    for (const auto& scene : scenes) EXPECT_EQ(scene->storyType, "AVG") << scene->key;
}

// The next scene waits for the last line of this one: whatever still stands there is told and asked, too.
// Only the way out for whom no other was open may stand there, since the first way counts.
TEST_F(TablesInPlay, TellNothingMoreWhereTheyMayGoOnToAnotherScene) {
    // The commands are compared as prefixes, so "AVGDesc" covers "AVGDescClick" as well.
    auto isSeen = [](const std::string& line) {
        if (line == "AVGContinue:Over" || line == "AVGContinue:ReturnMenu") return false;
        return std::ranges::any_of(std::array{"AVGDesc", "AVGDialogue", "AVGSelect", "AVGCompetition"},
                                   [&](const char* command) { return line.starts_with(command); });
    };
    for (const auto& scene : ConfigTable::GetAll<StoryEventConstruction>()) {
        // Starts anew for each scene and, once true, stays so to its last line.
        bool mayBeOver = false;
        for (const auto& line : Lines(scene->scripts)) {
            // The line is judged before it is taken into account itself, so only an AVGContinue on
            // an earlier line counts against it. That command is looked for anywhere in the line,
            // not only at its beginning.
            EXPECT_FALSE(mayBeOver && isSeen(line)) << scene->key << ": " << line;
            mayBeOver |= line.find("AVGContinue:") != std::string::npos;
        }
    }
}

TEST_F(TablesInPlay, SayWhomTheirGiftsAreFor) {
    for (const auto& scene : ConfigTable::GetAll<StoryEventConstruction>()) {
        if (scene->storyType == "AVG") ExpectThatHeroesAreNamed(scene->key, scene->feedbackScripts);
    }
    for (const auto& task : ConfigTable::GetAll<TravelTaskTable>()) {
        ExpectThatHeroesAreNamed(task->key, task->bonusEvent);
        ExpectThatHeroesAreNamed(task->key, task->punishEvent);
    }
    for (const auto& shop : ConfigTable::GetAll<TravelExploreShopTable>()) {
        // An item brings its own key, so that a failure names the item and not merely the shop
        // that sells it.
        for (const auto& item : shop->items) ExpectThatHeroesAreNamed(item.key, item.feedbackEvent);
    }
}

TEST_F(TablesInPlay, PlanStoriesFromTheirBeginning) {
    // Counts the stories that were really looked at, as results without one are skipped. Were they
    // all empty, the test would otherwise pass without having checked anything.
    int planned = 0;
    for (const auto& node : ConfigTable::GetAll<StoryGroupNode>()) {
        for (const auto& result : node->ResultList()) {
            if (result.story.empty()) continue;
            ++planned;
            EXPECT_NE(StoryEventConstruction::GetStoryEvent(result.story)->storyType, "Child")
                << result.story;
        }
    }
    EXPECT_GT(planned, 0);
}

// The limit is only looked at when the talk begins, and only what the scenes themselves count is held to it.
TEST_F(TablesInPlay, GiveNothingMoreOftenThanTheyMay) {
    for (const auto& row : ConfigTable::GetAll<TerritoryLocationInteractionTable>()) {
        if (row->attributes.find("EveryInteraction:") == std::string::npos) continue;
        // Counts scenes with the mark, including those that give nothing, so it goes up before
        // these are skipped. If it stayed 0, nothing would ever use up the limit of this talk.
        int counted = 0;
        for (const auto& scene : ScenesBegunBy(row->configScripts)) {
            bool counts = scene->scripts.find("AVGEveryInteractionMark:") != std::string::npos;
            counted += counts;
            // Only the beginning of the feedback is looked at, and the plus sign matters: a script
            // that begins by taking points away is held to the checks below.
            bool givesNothing = scene->feedbackScripts.empty() ||
                                scene->feedbackScripts.starts_with("ChangeLocationInteractionPoint:+");
            if (givesNothing) continue;  // what was spent on it may come back
            // Whatever gives must count and must also end the talk. If the talk went on, the same
            // gift could be had again before the limit is next looked at.
            EXPECT_TRUE(counts) << scene->key;
            EXPECT_THAT(scene->scripts, testing::AnyOf(testing::EndsWith("AVGEnd:Over"),
                                                       testing::ContainsRegex("\nAVGTalk(Together)?:Over,")))
                << scene->key;
        }
        EXPECT_GT(counted, 0) << row->key;
    }
}

TEST_F(TablesInPlay, LetThoseGoWhoWereMetOnTheMap) {
    for (const auto& row : ConfigTable::GetAll<XXMapInteractionTable>()) {
        // A Role is met with a menu, anything else with a story at once. ScenesBegunBy() searches
        // the whole script for its commands, so it finds the scenes of both.
        EXPECT_THAT(row->interactionScripts,
                    StartsWith(row->interactionMode == "Role" ? "[MenuItem]" : "RunAVGStory:"))
            << row->key;
        if (row->attributes.find("InteractionTarget:") == std::string::npos) continue;
        for (const auto& scene : ScenesBegunBy(row->interactionScripts)) {
            // A scene that leads on to another needn't let anybody go yet; the one that ends the
            // encounter must.
            if (scene->scripts.find("AVGEnd:Over") == std::string::npos) continue;
            EXPECT_THAT(scene->feedbackScripts, HasSubstr("ChangeCurXXInteractionRolesDriveState:Idle"))
                << scene->key;
        }
    }
}

// A building without a yield doesn't get one by its features either: what the player paid for would be lost.
TEST_F(TablesInPlay, LetEveryFeatureRaiseWhatItsBuildingYields) {
    // Leads from the name of a yield, as effects write it, to the column that holds the building's
    // own value. A name that isn't listed makes at() throw and so fails the test, which means that
    // a new kind of yield needs its entry here.
    const std::map<std::string_view, Text BuildingStructure::*> yields = {
        {"银两收入", &BuildingStructure::moneyRewardValue},
        {"声望收入", &BuildingStructure::shengwangRewardValue},
        {"修缮开销", &BuildingStructure::maintenanceValue},
        {"人才点", &BuildingStructure::rencaiPointRewardValue},
        {"基础稳定", &BuildingStructure::wendingRewardValue}};
    int raised = 0;
    for (const auto& node : ConfigTable::GetAll<TerritoryBuildExtensionTable>()) {
        // The key begins with the building in brackets: "【A】b" gives "A". The length of the
        // opening bracket is taken from size() because it has more than one byte in UTF-8.
        auto building = node->key.substr(0, node->key.find("】")).substr(std::string_view("【").size());
        // Joined by "#", the two columns are split as one list. A key without a row, such as an
        // empty column may leave behind, counts as a feature without effects.
        for (const auto& key : Split(node->projectFeatures1 + "#" + node->projectFeatures2, "#")) {
            auto feature = ConfigTable::Get<TerritoryBuildFeature>(key);
            for (const auto& effect : Lines(feature ? std::string(feature->effectTriggers) : "")) {
                EXPECT_THAT(effect, testing::Not(StartsWith("TRGT1hallvarAttr")))
                    << "only the sect's states: " << key;
                if (!effect.starts_with("TRGT1BuildEarnings")) continue;
                // The name stands between the first colon and the comma after it:
                // "TRGT1BuildEarnings:人才点,5" gives "人才点".
                auto yield = yields.at(Split(Split(effect, ":")[1], ",")[0]);
                auto structure = ConfigTable::Get<BuildingStructure>(building);
                EXPECT_FALSE(((*structure).*yield).empty()) << building << ": " << key;
                ++raised;
            }
        }
    }
    // Guards against a change in how keys or effects are written, after which no effect would be
    // recognised and nothing checked.
    EXPECT_GT(raised, 20);
}

// Everything that can happen in a game, line by line.
std::set<std::string> AllScripts() {
    // Tests that use this look for whole lines, so a line must match to the last character. A line
    // that several tables share is kept once. A new column of scripts has to be added below, or
    // what only it brings about will be reported as missing.
    std::set<std::string> lines;
    auto add = [&](const Text& script) {
        for (auto& line : Lines(script)) lines.insert(std::move(line));
    };
    for (const auto& set : ConfigTable::GetAll<ElementSets>()) add(set->ValueStr());
    for (const auto& feature : ConfigTable::GetAll<TerritoryBuildFeature>()) add(feature->addFeedbacks);
    for (const auto& node : ConfigTable::GetAll<LocationExploreTreeTable>()) add(node->activeFeedbacks);
    for (const auto& scene : ConfigTable::GetAll<StoryEventConstruction>()) {
        add(scene->scripts);
        add(scene->feedbackScripts);
    }
    for (const auto& event : ConfigTable::GetAll<BehaviorEventTable>()) add(event->feedbackScripts);
    for (const auto& note : ConfigTable::GetAll<GameStoryNoteTable>()) {
        add(note->closeFeedback1);
        add(note->closeFeedback2);
    }
    return lines;
}

TEST_F(TablesInPlay, BringEveryStateOfTheSectAbout) {
    auto scripts = AllScripts();
    for (const auto& state : ConfigTable::GetAll<HallvarStateTable>()) {
        // A state with autoConditions needs no script. Any other needs a line that is exactly the
        // command and its key, with nothing behind it.
        bool comesByItself = !state->autoConditions.empty();
        EXPECT_TRUE(comesByItself || scripts.contains("GainHallvarState:" + state->key)) << state->key;
    }
}

// Some of them win a team of builders or a friend; whoever never meets them can't know. They may come later.
TEST_F(TablesInPlay, OfferEverythingThatCanBeDoneSomewhere) {
    std::set<std::string> offered;
    for (const auto& line : AllScripts()) {
        // The command names the interaction after its last comma:
        // "AddTerritoryInteractionMatchEntity:a,b" offers "b". Other lines are taken up to "^", so
        // "b^2" offers "b" as well. Many of these are no keys at all, which does no harm, because
        // the set is only asked for keys of the table.
        bool isCommand = line.find("AddTerritoryInteractionMatchEntity:") != std::string::npos;
        offered.insert(isCommand ? line.substr(line.rfind(',') + 1) : line.substr(0, line.find('^')));
    }
    for (const auto& feature : ConfigTable::GetAll<TerritoryBuildFeature>()) {
        for (auto& key : Lines(feature->interactionAdd)) offered.insert(std::move(key));
    }
    for (const auto& state : ConfigTable::GetAll<RoleStateTable>()) offered.insert(state->interactionTable);
    for (const auto& row : ConfigTable::GetAll<TerritoryLocationInteractionTable>())
        EXPECT_TRUE(offered.contains(row->key)) << row->key;
}

// What somebody can't stand may well be a sound.
TEST_F(TablesInPlay, HaveSomethingForEverybodyThatHeLikes) {
    // With std::less<>, contains() accepts other kinds of strings, such as views, without making a
    // std::string of them first.
    std::set<std::string, std::less<>> given;
    // Takes the rows of either table, as all it needs of them is a tag, which may hold several
    // lines.
    auto add = [&](const auto& things) {
        for (const auto& thing : things)
            for (auto& tag : Lines(thing->tag)) given.insert(std::move(tag));
    };
    add(ConfigTable::GetAll<ArticleTable>());
    add(ConfigTable::GetAll<ArticleCompositionTable>());
    for (const auto& set : ConfigTable::GetAll<ElementSets>()) {
        if (set->type != "喜好") continue;
        for (const auto& liked : Lines(set->valueStr1)) EXPECT_TRUE(given.contains(liked)) << liked;
    }
    for (const auto& somebody : ConfigTable::GetAll<RoleStructureTable>()) {
        for (const auto& line : Lines(somebody->hobbys)) {
            auto [liked, strength] = CutAt(line, '#');
            // A hobby is written as a name, "#" and its strength. "X#2" is liked and must be the
            // tag of something, while "X#-2" and an "X" without a strength are let through.
            bool isLiked = !strength.empty() && !strength.starts_with('-');
            EXPECT_TRUE(!isLiked || given.contains(liked)) << somebody->key << " likes " << liked;
        }
    }
}

TEST_F(TablesInPlay, LetEveryFriendJoinWhomAMissionAsksFor) {
    auto scripts = AllScripts();
    constexpr std::string_view isMember = "CDTHasXiaKeMember:";
    for (const auto& mission : ConfigTable::GetAll<LineageMissionTable>()) {
        // Only a condition at the very beginning is seen, and all that follows it is taken as the
        // friend: "CDTHasXiaKeMember:X" asks for the line "AddNPCToMember:X".
        if (!mission->conditions.starts_with(isMember)) continue;
        auto joins = "AddNPCToMember:" + mission->conditions.substr(isMember.size());
        EXPECT_TRUE(scripts.contains(joins)) << mission->key;
    }
}

// Who has read the card wants to know how it goes on.
void ExpectThatTheSceneGoesOn(std::string_view card, std::string_view script) {
    constexpr std::string_view tells = "AVGDescClick:";
    for (const auto& line : Lines(script)) {
        // The lookup comes before the command is checked, which does no harm: what isn't a scene
        // gives an empty row, and the line is skipped.
        auto scene = ConfigTable::Get<StoryEventConstruction>(CutAt(line, ':').second);
        if (!line.starts_with("RunAVGStory:") || !scene) continue;
        auto told = scene->scripts.find(tells);
        if (told == scene->scripts.npos) continue;
        // From the first such command to the end of its line, which is the first thing that the
        // scene tells. A scene without one can't repeat the card and has been skipped.
        auto first = Lines(scene->scripts.substr(told)).front();
        // A card that ends with a full stop leaves an empty piece behind it. That would be found
        // in any line, so it has to be excepted.
        for (const auto& sentence : Split(card, "。"))
            EXPECT_TRUE(sentence.empty() || first.find(sentence) == first.npos)
                << scene->key << ": " << first;
    }
}

TEST_F(TablesInPlay, LetNoSceneBeginWithWhatItsCardHasSaid) {
    for (const auto& met : ConfigTable::GetAll<XXMapInteractionTable>())
        ExpectThatTheSceneGoesOn(met->desc, met->interactionScripts);
    for (const auto& offered : ConfigTable::GetAll<TerritoryLocationInteractionTable>())
        ExpectThatTheSceneGoesOn(offered->desc, offered->configScripts);
}

TEST_F(TablesInPlay, ArmWhoeverWantsToJoinWithASwordOnHisBack) {
    // A burden is compared as a whole, so "C*1" doesn't stand for "C*10" and each has to be
    // listed.
    const std::set<std::string> weapons{"C*1", "C*2", "C*4", "C*10", "C*19", "D*1"};  // of scripts/heads
    for (const auto& somebody : ConfigTable::GetAll<RoleStructureTable>()) {
        // Whoever can't become a member may carry a weapon on his back without having one among
        // his equipments.
        bool canJoin = somebody->interactionMachines.find("Member:") != std::string::npos;
        if (canJoin && weapons.contains(somebody->burden))
            EXPECT_THAT(std::string(somebody->equipments), HasSubstr("Weapon:")) << somebody->key;
    }
}

}  // namespace
}  // namespace Vellmoor
