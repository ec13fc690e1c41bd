// Runs every line of script that the content has in a new game, with everybody in memory whom it asks for. It
// must do its work.
#include <set>

#include "adventure/explore_trees.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/records/xx_map_interaction_sp.h"
#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/story_events.h"
#include "adventure/stories/story_progress.h"
#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "base/utf8.h"
#include "content/cell_kinds.h"
#include "content/content_tables.h"
#include "game/parts_by_name.h"
#include "game/random_element_sets.h"
#include "online/accounts/local_save_data.h"
#include "places/game_territory_system.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "round/game_over.h"
#include "script/memory/game_memeory_data_create.h"
#include "script/memory/game_memory_system.h"
#include "sect/records/faction_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/sect_requests.h"
#include "sect/standing/strategy_trees.h"
#include "story/read_scenes.h"
#include "story/scenes/hand_in.h"
#include "story/scenes/scene_memory.h"
#include "story/scenes/scene_windows.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "travel/travel_requests.h"
#include "work/worker_project_system.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

// Where any word won't do.
const std::map<std::string, std::string> meaningfulLines = {
    {"AVGSelectCondition", "AVGSelectCondition:看看,Over,1,"},
    {"AddNPCCustom", "AddNPCCustom:采药人,渡客,周#阿大,,"},
    {"AddNPCXML", "AddNPCXML:梁七,鹤鸣殿,"},
    {"AddNativeAffixAriticleMatchLv", "AddNativeAffixAriticleMatchLv:ShengWangLv,折扇,WareHouse"},
    {"AddXiaKeMemberCustom", "AddXiaKeMemberCustom:采药人,新人,赵#小满"},
    {"AddXiaKeMemberRandomCustom", "AddXiaKeMemberRandomCustom:药庄人手"},
    {"CDTFightsWith", "CDTFightsWith:剑,刀"},
    {"CDTStrategyNodeState", "CDTStrategyNodeState:断雁寨之战,断雁寨之战·起,0"},
    {"ChangeSkillExp", "ChangeSkillExp:锻造,手艺,1"},
    {"ChangeSkillExpG1", "ChangeSkillExpG1:锻造,0.5"},
    {"ChangeTerritoryRelation", "ChangeTerritoryRelation:鹤鸣殿,+,1"},
    {"CreateRoleCustom", "CreateRoleCustom:采药人,来客,Random,[$Sample]"},
    {"FinishExploreTree", "FinishExploreTree:断雁寨虚实"},
    {"RunManufacture", "RunManufacture:主角,Cooking,下厨"},
    {"RunTravelTransaction", "RunTravelTransaction:柳溪杂货铺,柳溪茶馆"},
    {"RunSomebodyTransaction", "RunSomebodyTransaction:柳溪杂货铺,柳溪茶馆,主角"},
    {"UpgreatHallvarState", "UpgreatHallvarState:人心,人心,1,3"},
};
// Gathers lines from the content tables, makes up samples for the commands those don't use, and
// runs them all through FaultOf. They share one game, so what a line changes is still there for
// the next. That is why FaultOf sees to the scene, the story and the work again before each line,
// and why the windows get their answers once, in the constructor.
class EveryLine : public ReadScenes {
  protected:
    EveryLine() {
        // The choices have to be filled in before ConfigNewGameData makes the game.
        auto& choices = LocalSaveData::NewGame();
        choices.NewGameLineageUserRoleTemplate = "游侠出身";
        choices.NewGameUserNameFirst = "李";
        choices.NewGameUserNameLast = "青山";
        ConfigNewGameData();
        LoseEveryCampaign();
        for (const auto& row : ConfigTable::GetAll<LocationExploreTreeTable>()) {
            if (row->coords == "0,0") OpenExploreTree(row->nodeKey, 9);
        }
        AddSelectWoker(Hero());
        // Answers stand ready before the interaction on the map is entered, so a window opened
        // there would find one.
        AnswerWindows();
        MeetSomebodyOnTheMap();
        AddPartsByName();
    }

    // Some lines take a step back from those who hold it.
    static void LoseEveryCampaign() {
        for (const auto& row : ConfigTable::GetAll<StrategyTreeTable>()) {
            // A tree has a row for each of its nodes. Going by the roots handles each tree once;
            // its other nodes are opened from the tree itself.
            if (row->nodetype != "Root") continue;
            OpenStrategyTree(row->nodeKey);
            auto& tree = *GetStrategyTree(row->treeKey);
            for (const auto& step : TreeNodes(tree)) OpenStrategyNode(row->treeKey, step->nodeKey);
            for (const auto& raider : System<GameWorldSystem>().GenFaction(tree.FactionKey)->FactionRoles) {
                // One raider at a time, and his XiJi is removed before the next is created, so
                // each of the faction's roles has been through a lost one.
                CreateXiJi(tree, 1, {raider});
                RemoveXiJi(tree, true);
            }
        }
    }

    static void MeetSomebodyOnTheMap() {
        auto& map = System<XingXiaGoSystem>();
        auto robbery = map.CreateXXMapInteraction("断雁寨劫道", 0, false);
        // A failed ASSERT_TRUE leaves only this function: the interaction isn't entered, but the
        // constructor goes on.
        ASSERT_TRUE(map.ConfigInteractionTarget(robbery));
        map.EnterInteraction(robbery);
    }

    // At once, so that each line is tried to its end.
    static void AnswerWindows() {
        AnswerTo<OpenSceneCompetition>([](const OpenSceneCompetition&) { return std::string("Over"); });
        AnswerTo<SimpleSelectRole>([](const SimpleSelectRole&) {});
        AnswerTo<CustomSelectXiaKe>([](const CustomSelectXiaKe& asked) { return asked.overKey; });
        AnswerTo<TradeWith>([](const TradeWith&) {});
        AnswerTo<Manufacture>([](const Manufacture&) {});
        AnswerTo<LearnSkillFrom>([](const LearnSkillFrom&) { return LearnSkillFrom::Answer{{Hero()}, {}}; });
        AnswerTo<PickArticle>([](const PickArticle& asked) {
            // With nothing on offer there is no first article to take, so the answer stays empty.
            return asked.articles.empty() ? PickArticle::Answer() : PickArticle::Answer{asked.articles[0]};
        });
        AnswerTo<HandInArticles>([](const HandInArticles& asked) { return asked.articles; });
        AnswerTo<ShowShengWangUpgrade>([](const ShowShengWangUpgrade&) {});
        AnswerTo<ShowGameOver>([](const ShowGameOver&) {});
        AnswerTo<ShowExploreShop>([](const ShowExploreShop&) {});
    }

    // Lines of a scene need one, or at least somebody's menu.
    static void OpenScene() {
        // A line may close the scene, and then the next one gets a new scene. One that is still
        // open is kept, but the hero is added to it either way.
        if (!Scenes().IsOpen()) Scenes().RunInteractionMenuAVG("", "", "[MenuItem]#告辞#AVGEnd:Over", 1);
        AddInteractionRole(Hero());
    }

    // Those of a card need a story with somebody who lives it.
    static void MeetStory() {
        System<XingXiaSystem>().currentWorker = Hero();
        // A story under way is kept. Only once a line has ended it does another begin, with the
        // worker already set.
        if (!StoryProgress::Current()) StoryProgress::Begin(StoryEvents::Make("不当班·过招"), false);
    }

    // Some lines are about what a hero does at work.
    static void FindWork() {
        auto& work = System<WorkerProjectSystem>();
        // A hero who still has work keeps it, so the project is added only when an earlier line
        // has taken him off his duty.
        if (work.GetWorkProjectSPMatchWorker(Hero()->Key)) return;
        auto place = System<GameTerritorySystem>().GetHallvarLocationList().front();
        work.AddWorkProject("看炉子", *place, 1, -1, 3);
        work.AddWorkerToWorkProject(work.GetWorkeProject("看炉子", *place), *Hero());
    }

    static GameScriptSystem& Scripts() { return System<GameScriptSystem>(); }

    static bool IsCommand(const std::string& line) {
        // Script columns may hold other text as well. What has no script type, can't be parsed or
        // names no known command is passed over, not reported as a fault.
        if (GameScriptSystem::CheackAndGetScriptType(line) == GameScriptType::None) return false;
        auto script = GameScriptSystem::CreateGameScriptFromString(line);
        return script && Scripts().Commands().Find(script->ScriptName) != nullptr;
    }

    // The record must be of the type that the columns describe, because each column finds its
    // value inside an untyped pointer. The set keeps one copy of a line, however many rows use it.
    static void CollectFrom(const Fields& columns, void* record, std::set<std::string>& lines) {
        for (const auto& column : columns) {
            // The check of the kind also guards the cast below, which is right only for a column
            // that holds Text.
            if (column.form.find("{script}") == std::string::npos || column.type.kind != FieldKind::Text)
                continue;
            for (const auto& line : Split(*static_cast<const Text*>(column.In(record)), "\n")) {
                if (IsCommand(line)) lines.insert(line);
            }
        }
    }

    static std::set<std::string> LinesOfContent() {
        std::set<std::string> lines;
        auto content = ReadContentTables(engine::PackageFolder());
        for (const auto& row : content.rows) CollectFrom(row.type.fields(), row.row.Get(), lines);
        return lines;
    }

    // A line for each way in which a command can be called, out of what its arguments may be.
    static std::vector<std::string> SamplesOf(const Command& command) {
        // A line written by hand stands for all the ways of its command; nothing is made up beside
        // it.
        if (auto line = meaningfulLines.find(command.Name()); line != meaningfulLines.end())
            return {line->second};
        std::vector<std::string> samples;
        for (const auto& way : command.Ways()) {
            std::vector<std::string> arguments;
            for (const auto& argument : way.arguments) arguments.push_back(SampleOf(argument.form));
            // A script among the arguments has colons and commas of its own, so the outer line is
            // then split by other signs. Arguments {condition} and {script} give
            // "Name*CDTRandom:1#AddGameFlagNormal:K", while {comparison} and {int} give
            // "Name:>=,1".
            bool isAction = std::ranges::any_of(way.arguments, &IsWholeLine);
            samples.push_back(command.Name() + (isAction ? "*" : ":") +
                              Join(arguments, isAction ? "#" : ","));
        }
        return samples;
    }
    // The form must be exactly this. One that offers a script beside something else, as
    // "{script}|{word}" would, keeps the colon and the commas.
    static bool IsWholeLine(const Command::Argument& argument) { return argument.form == "{script}"; }

    static std::string SampleOf(std::string form) {
        // Of several alternatives only the first is tried: "{int}|{word}" is cut to "{int}" and
        // gives "1". A form without braces is a fixed word and stands for itself.
        form = form.substr(0, form.find_first_of("|&("));
        auto begin = form.find('{');
        if (begin == form.npos) return form;
        // What surrounds the braces is dropped, so "+{int}" gives "1" and not "+1".
        auto kind = form.substr(begin + 1, form.find('}') - begin - 1);
        static const std::map<std::string, std::string> samples = {{"int", "1"},
                                                                   {"real", "0.5"},
                                                                   {"number", "2"},
                                                                   {"realNumber", "0.5"},
                                                                   {"word", "词"},
                                                                   {"comparison", ">="},
                                                                   {"change", "+"},
                                                                   {"role", "主角"},
                                                                   {"article", "折扇"},
                                                                   {"attribute", "智慧"},
                                                                   {"memory", "[$Sample]"},
                                                                   {"condition", "CDTRandom:1"},
                                                                   {"script", "AddGameFlagNormal:K"},
                                                                   {"relation", "好友"},
                                                                   {"baseAttribute", "外功"}};
        // Fixed samples go first, then the kinds of cells, and last the tables. A kind of cell is
        // looked up by its full name, before anything after a space is cut off, and must have at
        // least one member.
        if (auto sample = samples.find(kind); sample != samples.end()) return sample->second;
        if (auto named = GameCellKinds().find(kind); named != GameCellKinds().end())
            return *named->second.members.begin();
        // What is left names a table: "ArticleTable key" becomes "Vellmoor.ArticleTable", and the
        // key of its first row is the sample.
        kind = kind.substr(0, kind.find(' '));
        auto rows = ConfigTable::GetAll("Vellmoor." + kind);
        // This marks the test as failed without leaving it, so the other samples are still made
        // and run.
        if (rows.empty()) ADD_FAILURE() << "nothing is known of " << kind;
        return rows.empty() ? "" : rows.front()->PK();
    }

    static void Remember(const std::string& key) {
        auto& memory = System<GameMemorySystem>();
        // A key that has data keeps it, so what an earlier line stored there isn't replaced.
        if (memory.HasData(key)) return;
        // The name of the key decides what it holds: "[$UsingArticle]" gets a fan,
        // "[$BehaviorSponsor]" gets the hero. Both are kept as Story, which the clearing of Local
        // in FaultOf leaves alone.
        if (key.find("Article") != key.npos) {
            memory.AddData(GameMemeoryDataCreate::CreateArticle(key, GenerateNativeAriticle("折扇")),
                           GameMemorySaveType::Story);
        } else {
            memory.AddData(GameMemeoryDataCreate::CreateRole(key, Hero()), GameMemorySaveType::Story);
        }
    }
    // Asked for anew each time, so it is whoever stands first among the members by then. There
    // must be at least one.
    static Shared<RoleSP> Hero() { return System<XiaKeSystem>().GetXiaKeMembers().front(); }

    static std::string Told() { return Scripts().CurrentExcuteResult()->GetEffectDesc(); }
    // The player reads a sentence, not the pattern of one.
    static bool IsToldWell() {
        // Left-over braces mean that a pattern wasn't filled in, and the two fixed texts count as
        // no description. An empty text passes: a line may have nothing to tell.
        return Told().find_first_of("{}") == std::string::npos && Told() != "???" && Told() != "不可描述";
    }

    // Nothing, or why the line failed.
    static std::string FaultOf(const std::string& line) {
        OpenScene();
        MeetStory();
        FindWork();
        System<GameMemorySystem>().ClearData(GameMemorySaveType::Local);
        for (const char* key : {"[$UsingArticle]", "[$BehaviorSponsor]"}) Remember(key);
        // Each key that the line mentions is remembered before it runs. In "X:[$A],1" the bracket
        // opens at 2 and closes at 5, so 5 - 2 + 1 = 4 characters are taken, "[$A]". The search
        // goes on one further, so later keys are found, too.
        for (size_t begin = line.find("[$"); begin != line.npos; begin = line.find("[$", begin + 1))
            Remember(line.substr(begin, line.find(']', begin) - begin + 1));
        auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
        content.MainRole = Hero();
        content.randomElement = MakeShared<RandomElement>();
        // Declared before the listener, which writes to it, so that it outlives the listener. A
        // window without an answer is only logged, and this turns the message into a fault even if
        // the line itself succeeds.
        std::string unanswered;
        engine::LogListener log([&](const engine::LogLine& said) {
            if (said.message.starts_with("nobody answers")) unanswered = line + ": " + said.message;
        });
        // A line that fails gives its own reason first. Only one that succeeds is judged by its
        // text, and then by the windows it left unanswered.
        if (!Scripts().ExcuteGameScript(content)) return Scripts().CurrentExcuteResult()->ToDesc();
        return IsToldWell() ? unanswered : line + " tells " + Told();
    }
};

TEST_F(EveryLine, DoesItsWork) {
    auto lines = LinesOfContent();
    // Without content the loops below would have little or nothing from the tables to try, and the
    // test would pass for the wrong reason.
    EXPECT_GT(lines.size(), 100u);
    std::set<std::string> used;
    // The result needs no check for null here, since IsCommand has already parsed each of these
    // lines.
    for (const auto& line : lines)
        used.insert(GameScriptSystem::CreateGameScriptFromString(line)->ScriptName);
    for (const auto& [name, command] : Scripts().Commands().All()) {
        // Samples only fill gaps. A command that the content uses even once is tried just as the
        // content writes it.
        if (used.contains(name)) continue;
        for (const auto& line : SamplesOf(command)) lines.insert(line);
    }
    // EXPECT_EQ goes on after a failure, so one run names every line that has a fault. The set is
    // sorted, so they come in the same order each time and meet the same changes by earlier lines.
    for (const auto& line : lines) EXPECT_EQ(FaultOf(line), "");
    Errors();
}

}  // namespace
}  // namespace Vellmoor
