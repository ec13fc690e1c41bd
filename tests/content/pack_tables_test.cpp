/*
 * Writes small tables and settings into a package folder, packs them and compares the faults that
 * are reported. One test loads the packed file the way the game does; most of the others plant
 * mistakes among correct rows and look for each by file, line, row and column. Many also count the
 * lines of the report, so that a correct row that is wrongly refused shows up as well. The last
 * test turns the question round and checks that the columns declared in the code ask only for
 * kinds the checker knows.
 */
#include "content/pack_tables.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <sstream>

#include "articles/tables/article_table.h"
#include "base/process_wide.h"
#include "content/cell_form.h"
#include "content/cell_kinds.h"
#include "content/content_names.h"
#include "engine/platform/files.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/vellmoor_game_config.h"
#include "game/tables/element_sets.h"
#include "game/tables/kt_config_table_init_helper.h"
#include "persist/tables/bean_node_map.h"
#include "persist/tables/config_table_basic.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;

// A package with a few tables of its own.
class Packer : public testing::Test {
  protected:
    // The folders have to be set before anything is packed or loaded, as both sides look there:
    // tables and key file in the package folder, the result in packed.
    Packer() {
        engine::SetPackageFolder(folder_);
        engine::SetPackedFolder(folder_ + "/packed");
        engine::WriteFile(folder_ + "/pack.key", "wuxia-key\n");
    }
    ~Packer() override {
        // Tables that were loaded are kept for the whole process and would otherwise be seen by
        // the next test.
        ClearProcessWide();
        std::filesystem::remove_all(folder_);
    }

    void Write(const std::string& table, const std::string& rows) {
        engine::WriteFile(folder_ + "/tables/" + table + ".xml", "<rows>\n" + rows + "\n</rows>\n");
    }
    // Empty when they were packed.
    std::string FaultsOfTables() {
        std::ostringstream faults;
        EXPECT_EQ(PackTables(faults), faults.str().empty());
        return faults.str();
    }

    // The process id keeps test programs that run at the same time out of each other's folders.
    const std::string folder_ =
        std::filesystem::temp_directory_path() / ("vellmoor-content-" + std::to_string(getpid()));
};

TEST_F(Packer, MakesTheFileThatTheGameLoads) {
    // A column may be an attribute or an element of its own. The element is for text of several
    // lines, whose indentation must go while the blank line in the middle stays.
    Write("element_sets", R"(<element_sets key="去处" valueStr2="客栈">
                                 <valueStr1>
                                     酒馆
                                     茶楼

                                     后院
                                 </valueStr1>
                             </element_sets>)");
    Write("article_table", R"(<article_table key="酒" type="Consumable" worth="3"/>)");
    EXPECT_EQ(FaultsOfTables(), "");

    auto helper = KTConfigTableInitHelper::Create();
    // The table asks this function for its data when it syncs. The lambda copies helper, so the
    // helper lives as long as the function does.
    ConfigTable::Instance().DoLoadData = [=] { return helper->LoadConfigTableData(); };
    EXPECT_EQ(ConfigTable::Instance().ForceReSync(), LoadStatus::OK);
    // The values of the set are joined by line breaks in the order of their columns: the four
    // lines of valueStr1, then valueStr2.
    EXPECT_EQ(ElementSets::GetElementSetsStrValue("去处"), "酒馆\n茶楼\n\n后院\n客栈");
    EXPECT_EQ(ArticleTable::GetArticleTable("酒")->worth, "3");
    // A column that was not written is told apart from one that is empty.
    EXPECT_TRUE(ArticleTable::GetArticleTable("酒")->name.IsMissing());
}

TEST_F(Packer, TakesTheRowsOfATableFromAllFilesInItsFolder) {
    Write("article_table/drinks", R"(<article_table key="酒"/>)");
    Write("article_table/tools", R"(<article_table key="酒"/>)");
    // Finding the key twice proves that both files feed one table. The fault goes to the file that
    // is read later, tools after drinks.
    EXPECT_EQ(FaultsOfTables(), "tables/article_table/tools.xml:2: 酒 is there twice\n");
}

TEST_F(Packer, KnowsTheAmountsThatCommandsDraw) {
    // A number is one whole amount or a range such as 5-8, without a sign. Fractions are left to
    // realNumber, and a range needs exactly two ends.
    const auto& isAmount = GameCellKinds().at("number").fits;
    for (auto amount : {"5", "5-8", "0"}) EXPECT_TRUE(isAmount(amount)) << amount;
    for (auto none : {"-5", "2.5", "5-", "1-2-3", "", "x"}) EXPECT_FALSE(isAmount(none)) << none;
    EXPECT_TRUE(GameCellKinds().at("realNumber").Has("0.5-2.5"));
}

TEST_F(Packer, NamesFileRowAndColumnOfWhatIsWrong) {
    // Each row carries mistakes of different sorts: an unknown column, a reference to nothing, a
    // repeated key and a bad number after the ^. The third row has no key and gives showName both
    // as attribute and as element, so it is named by its showName.
    Write("build_entity", R"(<build_entity key="酒馆" structure="楼" colour="红"/>
                             <build_entity key="酒馆" fixGetCountNumber="2^三"/>
                             <build_entity showName="无名"><showName>有名</showName></build_entity>)");
    Write("travel_config", R"(<travel_config key="官道" lengthPart1="三里"/> <build_entity key="茶楼"/>)");
    Write("no_table", "<no_table/>");
    // The quotes don't match, so this file can't be parsed at all. The wording then belongs to the
    // parser, and only the place is checked below.
    Write("role_trait", "<role_trait key='a>");
    auto faults = FaultsOfTables();
    for (auto fault : {"tables/build_entity.xml:2: 酒馆, colour: there is no such column\n",
                       "tables/build_entity.xml:2: 酒馆, structure: building_structure has no \"楼\"\n",
                       "tables/build_entity.xml:3: 酒馆 is there twice\n",
                       "tables/build_entity.xml:3: 酒馆, fixGetCountNumber: \"三\" is no whole number\n",
                       "tables/build_entity.xml:4: 无名, showName: is there twice\n",
                       "tables/build_entity.xml:4: a row without a key\n",
                       "tables/travel_config.xml:2: 官道, lengthPart1: \"三里\" is no number\n",
                       "tables/travel_config.xml:2: <build_entity> does not belong in this file\n",
                       "tables/no_table.xml:2: there is no table no_table\n", "tables/role_trait.xml:2: "}) {
        EXPECT_THAT(faults, HasSubstr(fault));
    }
    // Ten faults are listed above; an eleventh line would mean that something correct was refused.
    EXPECT_EQ(std::count(faults.begin(), faults.end(), '\n'), 10);
}

TEST_F(Packer, ChecksRecordsInsideOfRows) {
    // The nodes are records inside one row. Their columns are checked like those of the row
    // itself, including the reference in parent.
    Write("travel_explore_rate", R"(<travel_explore_rate key="西岭">
                                        <nodes parent="西岭" needRate="30" unlockDesc="寻得古道"/>
                                        <nodes parent="东岭" needRate="一半"/>
                                    </travel_explore_rate>)");
    // A number that can't be read is placed at the line of its node, 4. A reference that leads
    // nowhere is placed at the line where the row begins, 2. 东岭 is close enough to 西岭 for a
    // suggestion.
    EXPECT_EQ(FaultsOfTables(),
              "tables/travel_explore_rate.xml:4: 西岭, needRate: \"一半\" is no number\n"
              "tables/travel_explore_rate.xml:2: 西岭, parent: travel_explore_rate has no \"东岭\"; is it "
              "\"西岭\"?\n");
}

TEST_F(Packer, ChecksLinesOfScriptByTheFormatOfTheirCommand) {
    // The formats come from a table too and are checked themselves: "Wrong" asks for a kind that
    // doesn't exist. format1 and format2 are two ways to write the same command. TRGTStrong has no
    // format, so its arguments are taken as they come.
    Write("game_script_format",
          R"(<game_script_format commandKey="Give" format1="{ArticleTable}" format2="{int},{ArticleTable}"/>
                                   <game_script_format commandKey="CDTIsRich" format1="{comparison},{int}"/>
                                   <game_script_format commandKey="When" format1="{condition}#{script}"/>
                                   <game_script_format commandKey="Wrong" format1="{Nothing}"/>
                                   <game_script_format commandKey="Say" format1="{word}"/>
                                   <game_script_format commandKey="Show" format1="{word}" format2="{art/map/~.png},{word}"/>
                                   <game_script_format commandKey="TRGTStrong"/>)");
    Write("article_table", R"(<article_table key="酒">
                                  <effects>
                                      Give:酒
                                      Give:2,酒@[$Default]
                                      Give:2,酒@[$Guest]
                                      [$Cup]=!Give:酒
                                      When*CDTIsRich:>=,5#Give:酒
                                      !CDTIsRich:=,5|CDTIsRich:&lt;,2*TRGTStrong:任意,文字
                                      Give:茶
                                      When*CDTIsRich:大于,5#Give:酒
                                      When*Give:酒#Give:酒
                                      Steal:酒
                                      Say:慢走，不送
                                      Say:慢走,不送
                                      Say:他说:慢走
                                      Show:渡口,水涨了
                                      喝
                                  </effects>
                              </article_table>)");
    auto faults = FaultsOfTables();
    // Each fault names the command, the word that doesn't fit and what it takes; one inside a
    // condition names the outer command first, as in "When: CDTIsRich". In the format of Show the
    // ~ stands for the argument, so 渡口 is looked for as art/map/渡口.png.
    for (auto fault : {"Wrong, format1: there is nothing called Nothing\n",
                       "tables/article_table.xml:10: 酒, effects: Give: article_table has no \"茶\"; there "
                       "is 酒; it takes "
                       "{ArticleTable} or {int},{ArticleTable}\n",
                       "effects: When: CDTIsRich: \"大于\" is no comparison; there is < <= = > >=; it takes "
                       "{comparison},{int}\n",
                       "effects: When: \"Give:酒\" does something: it is no condition; it takes "
                       "{condition}#{script}\n",
                       "there is no command \"Steal\"\n",
                       "Say: \"慢走,不送\" is no text without a comma; it takes {word}\n",
                       "effects: Show: there is no Assets/art/map/渡口.png; it takes ",
                       "\"Say:他说:慢走\" is only read up to 他说\n", "effects: \"喝\" is no script\n",
                       "effects: Give@: \"[$Guest]\" is no role\n"}) {
        EXPECT_THAT(faults, HasSubstr(fault));
    }
    // Nine faults come from the script and one from the format of Wrong.
    EXPECT_EQ(std::count(faults.begin(), faults.end(), '\n'), 10) << faults;
}

TEST_F(Packer, ChecksWhatReachesOtherRowsInOtherWays) {
    Write("article_table", R"(<article_table key="酒"/>)");
    Write("role_trait", R"(<role_trait key="锻造L1"/>)");
    // The column holds a skill without its level, and the row looked for is the one of level 1: 锻造
    // finds 锻造L1, while 烹饪L1 isn't there.
    Write("work_project_table", R"(<work_project_table key="看炉子" skillConfig="锻造"/>
                                   <work_project_table key="掌勺" skillConfig="烹饪"/>)");
    // The type of a set can be a form that its values have to fit, and then 茶^2 is looked up as an
    // article. 杂谈 is just a word and no form, so the values of that set may be anything.
    Write("element_sets", R"(<element_sets key="喜好" type="杂谈" valueStr1="什么都行"/>
                             <element_sets key="货色" type="{ArticleTable}(^{int})?" valueStr1="酒^2" valueStr4="茶^2"/>)");
    EXPECT_EQ(FaultsOfTables(),
              "tables/element_sets.xml:3: 货色, valueStr4: article_table has no \"茶\"; there is 酒\n"
              "tables/work_project_table.xml:3: 掌勺, skillConfig: role_trait has no \"烹饪L1\"\n");
}

TEST_F(Packer, ChecksTheRowsThatSettingsName) {
    Write("faction_table", R"(<faction_table key="镖局"/>)");
    auto file = folder_ + "/BuildSource/ScriptObject/GameScreenPlayConfig/江湖.xml";
    // Two factions are named in one attribute, parted by a space, and only the second is unknown.
    // "typ" is a misspelt field, and roleKey leads to a table without rows.
    engine::WriteFile(file,
                      R"(<GameScreenPlayConfig screenFactionConfig="镖局 山寨" newGameBeginState="GuanLi">
                                   <gameGodRoles typ="God_Luck" roleKey="山神"/>
                               </GameScreenPlayConfig>)");
    engine::WriteFile(folder_ + "/GameSetting.xml", R"(<GameSetting IS_SILENCE="也许"/>)");
    // The theme is no settings record: its unknown attribute brings no fault, as the exact
    // comparison below shows.
    engine::WriteFile(folder_ + "/theme/theme.xml", "<theme colour='red'/>");
    // A field that doesn't exist is found while reading and has a line. References from settings
    // are reported with file and field only.
    EXPECT_EQ(FaultsOfTables(),
              "BuildSource/ScriptObject/GameScreenPlayConfig/江湖.xml:2: RoleGodConfig has no typ; is it "
              "\"type\"?\n"
              "GameSetting.xml: IS_SILENCE cannot be \"也许\"\n"
              "BuildSource/ScriptObject/GameScreenPlayConfig/江湖.xml, screenFactionConfig: faction_table "
              "has no \"山寨\"; there is 镖局\n"
              "BuildSource/ScriptObject/GameScreenPlayConfig/江湖.xml, roleKey: role_structure_table has no "
              "\"山神\"\n");
}

TEST_F(Packer, ListsEveryTable) {
    Write("role_trait", R"(<role_trait key="过目不忘"/><role_trait key="体弱"/>)");
    std::ostringstream output, faults;
    EXPECT_TRUE(ListTables(output, faults));
    // Each table is listed with the number of its rows and then their keys, and a table without
    // rows appears with 0.
    EXPECT_THAT(output.str(), HasSubstr("\nrole_trait 2\n    过目不忘\n    体弱\nbehavior_event_table 0\n"));

    // This replaces the file written above, now with a row that is never closed, so that listing
    // has to fail and say where.
    Write("role_trait", "<role_trait key='过目不忘'>");
    EXPECT_FALSE(ListTables(output, faults));
    EXPECT_THAT(faults.str(), HasSubstr("tables/role_trait.xml:"));
}

TEST_F(Packer, LetsNobodyBeCaughtInAScene) {
    // The check for dead ends works by the names of these commands. They need a format here, or
    // they would be reported as unknown and spoil the count.
    Write("game_script_format", R"(<game_script_format commandKey="AVGSelect" format1="{word}"/>
                                   <game_script_format commandKey="AVGSelectOne" format1="{word}"/>
                                   <game_script_format commandKey="AVGDescClick" format1="{word}"/>
                                   <game_script_format commandKey="RunTheater" format1="{word}"/>
                                   <game_script_format commandKey="StoryDesc" format1="{word}"/>
                                   <game_script_format commandKey="StoryDoRoleSay" format1="{word}"/>
                                   <game_script_format commandKey="RepeatRunCommand" format1="{int}#{script}"/>
                                   <game_script_format commandKey="AddDelayGameScript" format1="{word}#{script}"/>
                                   <game_script_format commandKey="AVGEnd" format1="Over"/>)");
    // Three ways to get stuck, next to one that is right. 问路 offers a single choice of the kind
    // that may be closed, while 喝茶 adds an AVGSelect and so can always go on. 雨 has ended its
    // scene, yet its feedback still waits for a click. 钟 repeats a line that needs a click, and
    // also puts one off until no scene is open. 卡 and 场 mix up cards and scenes: each uses a
    // command that only the other understands.
    Write("storyevent_construction",
          R"(<storyevent_construction key="问路" storyType="AVG" scripts="AVGSelectOne:问"/>
                                        <storyevent_construction key="喝茶" storyType="AVG">
                                            <scripts>
                                                AVGDescClick:茶凉了。
                                                AVGSelectOne:续上
                                                AVGSelect:走吧
                                            </scripts>
                                        </storyevent_construction>
                                        <storyevent_construction key="雨" storyType="AVG" scripts="AVGEnd:Over" feedbackScripts="AVGDescClick:下雨了。"/>
                                        <storyevent_construction key="钟" storyType="AVG">
                                            <scripts>
                                                RepeatRunCommand*2#AVGDescClick:当。
                                                AddDelayGameScript*钟#AVGDescClick:当。
                                            </scripts>
                                        </storyevent_construction>
                                        <storyevent_construction key="卡" storyType="Ostrel">
                                            <scripts>
                                                StoryDoRoleSay:谁？
                                                AVGEnd:Over
                                            </scripts>
                                        </storyevent_construction>
                                        <storyevent_construction key="场" storyType="AVG">
                                            <scripts>
                                                StoryDesc:？
                                                AVGEnd:Over
                                            </scripts>
                                        </storyevent_construction>)");
    // 戏台 is of the type Theater and may run one. 掌柜 is a Role and may not, and the only entry of
    // its menu doesn't let the player leave.
    Write("territory_location_interaction_table",
          R"(<territory_location_interaction_table key="戏台" type="Theater" configScripts="RunTheater:戏"/>
             <territory_location_interaction_table key="掌柜" type="Role" configScripts="[MenuItem]#听戏#RunTheater:戏"/>)");
    auto faults = FaultsOfTables();
    // The texts begin at "xml:" to stay short. Since two tables are involved, the key of the row
    // tells which one is meant.
    for (auto fault : {"xml:2: 问路, scripts: no choice is always open",
                       "xml:10: 雨, feedbackScripts: waits for the player",
                       "xml:13: 钟, scripts: where no condition holds nothing follows",
                       "xml:13: 钟, scripts: nobody reads what comes several times",
                       "xml:14: 钟, scripts: no scene is open when this line comes",
                       "xml:19: 卡, scripts: this card can't show who speaks",
                       "xml:20: 卡, scripts: only a scene understands this",
                       "xml:25: 场, scripts: only a card understands this",
                       "xml:3: 掌柜, configScripts: nobody can leave this menu",
                       "xml:3: 掌柜, configScripts: only an interaction of the type Theater"}) {
        EXPECT_THAT(faults, HasSubstr(fault));
    }
    EXPECT_EQ(std::count(faults.begin(), faults.end(), '\n'), 10) << faults;
}

TEST_F(Packer, ChecksTheWordsOfTheGame) {
    // The words for attributes, terrains and relations are not fixed in the code but come from
    // this file. Here 智慧 is an attribute, 平地 and 沼泽 are terrains and 相识 is a relation.
    engine::WriteFile(folder_ + "/BuildSource/ScriptObject/Configs/GameStringKeyConfig.xml",
                      "<GameStringKeyConfig ZhiHui='智慧' Plain='平地' Marsh='沼泽' Relation_Met='相识'/>");
    Write("build_entity", R"(<build_entity key="酒馆"/>)");
    // In each pair the first row uses a word from the settings and the second one that isn't
    // there. Only the part before # or ^ is looked up, so 水性#2 is reported as 水性.
    Write("wuxue_table", R"(<wuxue_table key="识字" practiceAttribute="智慧#2"/>
                            <wuxue_table key="水性" practiceAttribute="水性#2"/>)");
    Write("geographical_structure", R"(<geographical_structure key="芦荡" mainTerrian="沼泽^1"/>
                                       <geographical_structure key="闹市" mainTerrian="闹市^1"/>)");
    // composeConfigs counts members by the names that teamCompose gives them. 刀手 is defined there
    // as the role 喽啰, while 弓手 is used without being defined.
    Write("battle_team_config_table", R"(<battle_team_config_table key="巡哨" composeConfigs="刀手*2,弓手*1">
                                             <teamCompose>刀手*喽啰</teamCompose>
                                         </battle_team_config_table>)");
    Write("role_structure_table", R"(<role_structure_table key="喽啰" relationTableList="主角#相熟#5"/>)");
    auto faults = FaultsOfTables();
    for (auto fault :
         {"practiceAttribute: \"水性\" is no attribute", "mainTerrian: \"闹市\" is no terrain",
          "composeConfigs: \"弓手\" is not in teamCompose", "relationTableList: \"相熟\" is no relation"}) {
        EXPECT_THAT(faults, HasSubstr(fault));
    }
    // With exactly four faults, the rows that use the right words have passed.
    EXPECT_EQ(std::count(faults.begin(), faults.end(), '\n'), 4) << faults;
}

TEST_F(Packer, ChecksWhatASetIsMadeOf) {
    Write("role_structure_table", R"(<role_structure_table key="伙计"/>)");
    Write("article_table", R"(<article_table key="酒"/>)");
    // What a set is made of is told by the kind in its type. The optional count after ^ makes no
    // difference, so 人手 is still a set of roles.
    Write("element_sets",
          R"(<element_sets key="人手" type="{RoleStructureTable}(^{int})?" valueStr1="伙计^1"/>
                             <element_sets key="货色" type="{ArticleTable}" valueStr1="酒"/>)");
    // randomRoles wants a set of roles. 甲 names one, 乙 names the same with @1 behind it, and both
    // pass. 丙 names a set that exists but is made of articles, so it isn't enough that the key is
    // found.
    Write("faction_table", R"(<faction_table key="甲" randomRoles="人手"/>
                              <faction_table key="乙" randomRoles="人手@1"/>
                              <faction_table key="丙" randomRoles="货色"/>)");
    EXPECT_EQ(FaultsOfTables(),
              "tables/faction_table.xml:4: 丙, randomRoles: \"货色\" is no set of RoleStructureTable\n");
}

TEST_F(Packer, ChecksWhereStoriesBelong) {
    Write("game_script_format", R"(<game_script_format commandKey="AddStoryGroup" format1="{word}"/>)");
    // The story 断弦 has no row of its own; it exists because a script begins it.
    Write("element_sets", R"(<element_sets key="开局" type="{script}" valueStr1="AddStoryGroup:断弦"/>)");
    Write("storyevent_construction", R"(<storyevent_construction key="琴女"/>)");
    // A head can be a story that some script adds, as 断弦, or a row of storyevent_construction, as
    // 琴女. 称 is neither.
    Write("story_group_node", R"(<story_group_node nodeEventKey="起" headNodeEventKey="断弦"/>
                                 <story_group_node nodeEventKey="承" headNodeEventKey="琴女"/>
                                 <story_group_node nodeEventKey="转" headNodeEventKey="称"/>)");
    EXPECT_THAT(FaultsOfTables(),
                testing::StartsWith("tables/story_group_node.xml:4: 转, headNodeEventKey: "));
}

TEST_F(Packer, RefusesTextsThatTheGameCannotFill) {
    // {0} is where the game puts the amount. The second text never closes its brace, so filling it
    // would fail while the game is running; it has to be caught while packing.
    Write("gamekey_value_config_table", R"(<gamekey_value_config_table key="得银" value="得银{0}两"/>
                                           <gamekey_value_config_table key="失银" value="失银{0两"/>)");
    EXPECT_EQ(FaultsOfTables(),
              "tables/gamekey_value_config_table.xml:3: 失银, value: \"失银{0两\" is no text that can be "
              "filled: mind its braces\n");
}

TEST_F(Packer, RefusesSettingsWithWhichNoGameCanBegin) {
    auto settings = folder_ + "/BuildSource/ScriptObject/";
    // The name is one sign away from the file written next, 江湖, so the setting leads to no file.
    engine::WriteFile(settings + "Configs/VellmoorGameConfigSetting.xml",
                      "<VellmoorGameConfigSetting vellmoorGameCofigFile='江胡'/>");
    // This file is checked although the setting above fails to name it. 初七 is compared with the
    // screenKey of the scenarios, and 初起 is close enough to be suggested.
    engine::WriteFile(settings + "VellmoorGameConfig/江湖.xml",
                      "<VellmoorGameConfig defaultTestScreenPly='初七'/>");
    engine::WriteFile(settings + "GameScreenPlayConfig/初起.xml", "<GameScreenPlayConfig screenKey='初起'/>");
    auto faults = FaultsOfTables();
    // Only parts of the report are compared, as settings this bare may give rise to other faults.
    EXPECT_THAT(faults, HasSubstr("vellmoorGameCofigFile: there is no "));
    EXPECT_THAT(faults,
                HasSubstr("defaultTestScreenPly: \"初七\" is no GameScreenPlayConfig; is it \"初起\"?"));
}

TEST_F(Packer, OnlyCountsPicturesThatAreMissing) {
    // The content is no real picture: all that counts is that the file exists.
    engine::WriteFile(folder_ + "/art/map/wine-spring.png", "painted");
    // An icon is only part of a file name: wine is looked for as art/map/wine-spring.png and tea
    // as art/map/tea-spring.png.
    Write("xxMap_location_table",
          R"(<xxMap_location_table key="酒" icon="wine"/> <xxMap_location_table key="茶" icon="tea"/>)");
    std::ostringstream said, toMend;
    // A missing picture doesn't stop the packing. The call succeeds, and what it says is a count
    // and no fault.
    EXPECT_TRUE(PackTables(said));
    EXPECT_THAT(said.str(), testing::StartsWith("to mend: 1;"));
    ListWhatToMend(toMend);
    // The missing file comes first and below it, indented, the place that asks for it.
    EXPECT_EQ(toMend.str(),
              "there is no Assets/art/map/tea-spring.png\n"
              "    tables/xxMap_location_table.xml:2: 茶, icon\n");
}

TEST(Columns, SayOnlyWhatTheCheckerUnderstands) {
    KTConfigTableInitHelper helper;
    BeanNodeMap::ColdBind(helper.XMLBeanMaps());
    // Only the kinds matter here and not the rows behind them, so it is made without content.
    const ContentNames names({}, {});
    // Kinds that ContentNames need not know. A new kind of this sort has to be added here, or each
    // column that uses it fails.
    const std::set<std::string> others = {"script", "condition", "effect", "form"};
    // A std::function because it calls itself by name, which a lambda held in auto could not do.
    std::function<void(const Fields&)> check = [&](const Fields& columns) {
        for (const auto& column : columns) {
            for (auto kind : CellForm(column.form).Kinds()) {
                // A leading ? is no part of the kind's name and has to go before the lookup:
                // "?int" is looked up as "int".
                if (kind.starts_with('?')) kind.erase(0, 1);
                // A kind that starts with = is accepted without a lookup.
                bool isKnown = names.Knows(kind) || others.contains(kind) || kind.starts_with("=");
                EXPECT_TRUE(isKnown) << columns.Owner() << "." << column.key << ": " << kind;
            }
            const auto* list = column.type.list;
            // Follows lists of records into their own columns, like the nodes of
            // travel_explore_rate. It keeps no note of where it has been, so it relies on no
            // record type containing a list of itself.
            if (list != nullptr && list->item().record != nullptr) check(list->item().record->fields());
        }
    };
    for (const auto& type : helper.ProtoBufTypes()) check(type.fields());
    // The settings are not among the types of the helper and have to be checked one by one; a
    // further settings type needs its own line here.
    check(FieldsOf<VellmoorGameConfig>());
    check(FieldsOf<GameScreenPlayConfig>());
}

}  // namespace
}  // namespace Vellmoor
