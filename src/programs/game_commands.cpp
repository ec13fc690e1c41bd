/*
 * Registers the text commands by which a driver steers the running game. Each takes its arguments
 * as one string and returns text; what goes wrong is raised as an error. Commands with nothing to
 * tell pass through the local wrapper add, which returns empty text for them. Plays over many days
 * go to driver.Finish, while read, deal, roam and journey hand the driver on and play through its
 * other commands. Registering also turns the opening and the battle display off, until a command
 * turns them on.
 */
#include "programs/game_commands.h"

#include <sys/resource.h>

#include <csignal>

#include "base/field_text.h"
#include "base/format.h"
#include "base/random.h"
#include "base/utf8.h"
#include "driver/driver.h"
#include "engine/platform/files.h"
#include "game/config/formula_table.h"
#include "game/settings/common_setting.h"
#include "programs/journey_walker.h"
#include "programs/road_reader.h"
#include "programs/wanderer.h"
#include "round/developers/diagnostics.h"
#include "round/developers/feelings_among_members.h"
#include "round/developers/gm_tool.h"
#include "round/developers/heard_of_people.h"
#include "round/developers/measured_fights.h"
#include "round/developers/played_year.h"
#include "round/developers/role_sheets.h"
#include "round/developers/run_as_text.h"
#include "round/developers/test_fun_tool.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/battle/battle_scene_manager.h"

namespace Vellmoor {

namespace {

// The count has to match exactly: "3 4" raises an error where one number is wanted, and so does a
// single number where two are. Callers can therefore index the result without checking its size.
std::vector<int32_t> Numbers(std::string_view text, size_t count) {
    std::vector<int32_t> numbers;
    for (const auto& word : Split(text, " ")) numbers.push_back(FromText<int32_t>(word));
    if (numbers.size() != count) throw FormatError("it takes numbers, so many: " + std::to_string(count));
    return numbers;
}

// As on a disk that is full: no file grows any more.
void SetDiskFull(bool isFull) {
    // By default this signal ends the process when a write goes beyond the limit. Ignored, it lets
    // the write fail with an error instead, which the game can then handle.
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit limit;
    getrlimit(RLIMIT_FSIZE, &limit);
    // Only the soft limit moves. The hard one stays as it is, because a process without privileges
    // can't raise it again, and it is the value to return to.
    limit.rlim_cur = isFull ? 0 : limit.rlim_max;
    setrlimit(RLIMIT_FSIZE, &limit);
}

// In the data folder, so that what was remembered outlives the program.
void AddMemory(Driver& driver) {
    auto fileOf = [](std::string_view name) {
        return engine::DataFolder() + "/remembered/" + std::string(name) + ".txt";
    };
    // The helper is captured by value, since the commands run long after AddMemory has returned.
    driver.Add("remember", [fileOf](std::string_view name) {
        engine::WriteFile(fileOf(name), RunAsText());
        return std::string();
    });
    driver.Add("same", [fileOf](std::string_view name) {
        auto remembered = engine::ReadFile(fileOf(name));
        // A name that was never remembered is an error of its own, so it can't pass for a game
        // that is the same.
        if (!remembered) throw FormatError("nothing was remembered as " + std::string(name));
        auto difference = Difference(*remembered, RunAsText());
        if (!difference.empty()) throw Error("the game differs:\n" + difference);
        return std::string();
    });
}

void AddDiagnostics(Driver& driver) {
    driver.Add("MemoryStatus", [](auto) { return Diagnostics::MemoryStatus(); });
    driver.Add("FreeMemory", [](auto) { return Diagnostics::FreeMemory(); });
    driver.Add("FindLogs", [](auto text) { return Diagnostics::FindLogs(std::string(text)); });
    driver.Add("Switches", [](auto change) { return Diagnostics::Switches(change); });
}

void AddStories(const std::function<void(std::string, std::function<void(std::string_view)>)>& add) {
    add("EnterStoryTest", [](auto) { GMTool::EnterStoryTest(); });
    add("EnterStoryGameTest", [](auto) { GMTool::EnterStoryGameTest(); });
    add("EnterStoryAdventure", [](auto) { GMTool::EnterStoryAdventure(); });
    add("OverStoryGameTestMode", [](auto) { GMTool::OverStoryGameTestMode(); });
    add("RunOneTestStory", [](auto key) { GMTool::RunOneTestStory(std::string(key)); });
    add("RunAVGStory", [](auto key) { GMTool::RunAVGStory(std::string(key)); });
}

// "断雁寨门前 1000 沈映雪 秋白露 : 顾长亭", after a colon whom they meet. "plain" stands for no techniques.
FightsToMeasure ReadFights(std::string_view text) {
    auto words = Split(text, " ");
    if (words.size() < 2) throw FormatError("it takes a battlefield and how often");
    FightsToMeasure fights{.field = words[0], .count = FromText<int32_t>(words[1])};
    // Names go to the side this points at. A colon turns it to theirs for the rest of the line,
    // and "plain" may stand anywhere after the count. "F 1000 A B : C plain" gives ours A and B,
    // theirs C, 1000 fights and no techniques.
    auto* team = &fights.ours;
    for (size_t i = 2; i < words.size(); ++i) {
        if (words[i] == ":")
            team = &fights.theirs;
        else if (words[i] == "plain")
            fights.withTechniques = false;
        else
            team->push_back(words[i]);
    }
    return fights;
}

}  // namespace

void AddGameCommands(Driver& driver) {
    // The command is moved into the stored function, so it lives as long as the driver keeps that.
    auto add = [&](std::string name, std::function<void(std::string_view)> command) {
        driver.Add(std::move(name), [command = std::move(command)](std::string_view arguments) {
            command(arguments);
            return std::string();
        });
    };
    add("open", [](auto window) { ZRUIManager::Instance().OpenUI(std::string(window)); });
    // A negative number wraps around in the conversion: -1 becomes the largest 64-bit value. It is
    // still the same seed each time.
    add("seed", [](auto number) { SharedRandom().Seed(static_cast<uint64_t>(Numbers(number, 1)[0])); });
    AddMemory(driver);
    AddDiagnostics(driver);
    // Any other word than "full", or none, lifts the limit again.
    add("disk", [](auto state) { SetDiskFull(state == "full"); });
    // Most of what is tried begins in the yard.
    CommonSetting::TELLS_OPENING = false;
    add("opening", [](auto) { CommonSetting::TELLS_OPENING = true; });
    // And few stories are about how a fight looks.
    BattleSceneManager::Instance().showsBattles = false;
    add("battles", [](auto) { BattleSceneManager::Instance().showsBattles = true; });
    driver.Add("formulas", [](std::string_view) { return FormulaTable(); });
    driver.Add("role", [](std::string_view key) { return key.empty() ? MemberSheets() : RoleSheet(key); });
    driver.Add("RunGameScript", [](auto line) { return GMTool::RunGameScript(line) + "\n"; });
    // The separator is a backslash followed by the letter n, two characters and not a line break,
    // so that a whole collection fits into one line.
    driver.Add("RunGameScriptCollection",
               [](auto lines) { return GMTool::RunGameScriptCollection(Split(lines, "\\n")) + "\n"; });
    driver.Add("RunConditionScript", [](auto text) {
        return GMTool::RunConditionScript(text) ? "条件通过！\n" : "条件不通过！\n";
    });
    // Tests the same condition as RunConditionScript, but raises an error when it fails, where the
    // other only reports the outcome as text.
    add("holds", [](auto text) {
        if (!GMTool::RunConditionScript(text)) throw FormatError("条件不通过！");
    });
    add("GM_ChangeMoney", [](auto number) { GMTool::GM_ChangeMoney(number); });
    add("GM_ChangeBirthday", [](auto date) { GMTool::GM_ChangeBirthday(date); });
    add("GM_ChnageShengWang", [](auto number) { GMTool::GM_ChnageShengWang(Numbers(number, 1)[0], true); });
    add("GM_FinishAllBuild", [](auto) { GMTool::GM_FinishAllBuild(); });
    add("GM_BattleSuccess", [](auto) { GMTool::GM_BattleSuccess(); });
    add("GM_BattleFailure", [](auto) { GMTool::GM_BattleFailure(); });
    add("GM_ForceGameOver", [](auto) { GMTool::GM_ForceGameOver(); });
    add("ReMatchRoleState", [](auto key) { GMTool::ReMatchRoleState(std::string(key)); });
    AddStories(add);
    add("EnterCustomBehaviorTest", [](auto) { GMTool::EnterCustomBehaviorTest(); });

    add("ComputeSupplySumPrice", [](auto text) {
        auto numbers = Numbers(text, 3);
        TestFunTool{.travelTest = {numbers[0], numbers[1], numbers[2]}}.ComputeSupplySumPrice();
    });
    add("GetRandomDicePointForLv", [](auto text) {
        auto numbers = Numbers(text, 2);
        TestFunTool{.dicePoint = {static_cast<float>(numbers[0]), numbers[1]}}.GetRandomDicePointForLv();
    });
    add("days", [&driver](auto count) { driver.Finish(PassDays(Numbers(count, 1)[0])); });
    // The first three words are read by position: seed, idle periods, periods. Flags therefore
    // belong after them, as "7 2 12 saves hard" shows: seed 7, 2 idle periods, 12 periods, saving
    // on and world level 1.
    driver.Add("year", [&driver](std::string_view text) {
        auto words = Split(text, " ");
        YearToPlay year{.seed = static_cast<uint64_t>(FromText<int32_t>(words[0]))};
        if (words.size() > 1) year.idlePeriods = FromText<int32_t>(words[1]);
        if (words.size() > 2) year.periods = FromText<int32_t>(words[2]);
        // Compares whole words, so "hardest" doesn't count as "hard" too. Where both are given,
        // the level is 2.
        auto has = [&](std::string_view word) { return std::ranges::count(words, word) > 0; };
        year.travels = has("travels");
        year.saves = has("saves");
        year.fights = has("fights");
        year.worldLevel = has("hardest") ? 2 : has("hard") ? 1 : 0;
        std::string report;
        // The report is filled through a reference while the year is played, so it is read only
        // after Finish has returned.
        driver.Finish(PlayYear(year, report));
        return report;
    });
    // Takes two ranges, bounds included: the first two numbers limit the mean, the last two limit
    // both the fond and the hostile share. With "-5 20 0 40", a mean of 20 passes, and a hostile
    // share of 41 fails.
    add("feelings", [](auto text) {
        auto limits = Numbers(text, 4);
        auto feelings = FeelingsAmongMembers();
        auto isWithin = [](int number, int low, int high) { return number >= low && number <= high; };
        if (!isWithin(feelings.mean, limits[0], limits[1]) ||
            !isWithin(feelings.fond, limits[2], limits[3]) ||
            !isWithin(feelings.hostile, limits[2], limits[3]))
            throw FormatError(Format("on average {0}, fond {1}%, hostile {2}%",
                                     {feelings.mean, feelings.fond, feelings.hostile}));
    });
    driver.Add("heard", [&driver](std::string_view text) {
        auto words = Split(text, " ");
        if (words.size() < 2) throw FormatError("it takes a seed and how many periods");
        // The year writes into this through the pointer below, so it has to outlive Finish. Its
        // text is the answer, and the report of the year is dropped.
        HeardOfPeople heard;
        YearToPlay year{.seed = static_cast<uint64_t>(FromText<int32_t>(words[0])),
                        .periods = FromText<int32_t>(words[1]),
                        .heard = &heard};
        // The order differs from that of "year": here the periods come second and the idle periods
        // third.
        if (words.size() > 2) year.idlePeriods = FromText<int32_t>(words[2]);
        std::string report;
        driver.Finish(PlayYear(year, report));
        return heard.Text();
    });
    driver.Add("fight", [](auto text) { return MeasureFights(ReadFights(text)); });
    // Lets the answer be left out: an empty text counts as 0, the first choice.
    auto number = [](std::string_view text) { return text.empty() ? 0 : FromText<int32_t>(text); };
    driver.Add("read", [&driver, number](auto answer) { return ReadScene(driver, number(answer)); });
    driver.Add("deal", [&driver, number](auto answer) { return DealCards(driver, number(answer)); });
    driver.Add("roam", [&driver, number](auto answer) { return RoamTheMap(driver, number(answer)); });
    // A last cell of 0, which is also what a missing second word gives, means that the journey is
    // walked to its end.
    driver.Add("journey", [&driver, number](std::string_view text) {
        auto words = Split(text, " ");
        return WalkTheJourney(driver, words.empty() ? 0 : number(words[0]),
                              words.size() > 1 ? number(words[1]) : 0);
    });
    driver.Add("wander", [&driver](auto text) {
        auto numbers = Numbers(text, 2);
        return Wander(driver, static_cast<uint64_t>(numbers[0]), numbers[1]);
    });
    add("TimeStringTest", [](auto) { TestFunTool::TimeStringTest(); });
}

}  // namespace Vellmoor
