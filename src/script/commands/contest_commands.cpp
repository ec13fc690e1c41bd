// Contests: a hero's skill and his luck with dice against a target, on a card or in a scene.
#include "adventure/cards/building_cars.h"
#include "adventure/stories/xingxia_system.h"
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/texts/tag_translation.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "script/commands/rewards.h"
#include "script/commands/scene_arguments.h"
#include "script/commands/scene_of_line.h"
#include "sect/hallvar_system.h"
#include "story/com_competition_system.h"
#include "story/competition_system.h"
#include "story/scenes/scene_memory.h"
#include "story/scenes/scene_view.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

using Role = Shared<RoleSP>;

// Runs contests in three ways. On a card, Announce sets up the competition system with the current
// worker and a target, and writes what the card shows. A quick contest is decided within the call
// by RunQuickly, and its result string is stored in the script's result; in a scene RunInScene
// also reads that string, picks one of two outcomes and leaves it to TellOutcome to show it.
// AVGCompetition opens rounds for the player and waits for the key of the scene that follows.
CompetitionSystem& Contest() {
    return System<CompetitionSystem>();
}
XingXiaSystem& Story() {
    return System<XingXiaSystem>();
}

// --- On a card: it is announced, and begins when the player chooses it ---

struct Announced {
    AttributeName attribute;
    std::string tag;
    // The command lambdas leave this at 0; AnnounceTarget or AnnounceOpponent fills it in before
    // calling Announce.
    float target;
    Executions executions = {1};
    float expFactor = 1;
};

std::string ShownNumber(float number) {
    return Format("{0:0.0}", {number});
}

void Announce(ScriptCall& call, const Announced& contest, float ourNumber) {
    const auto& worker = Story().currentWorker;
    // This comes before the competition system is touched, and the lines below use the worker
    // without asking again.
    if (!worker) FailLine("没有人比拼。");
    Contest().ResetInit();
    Contest().ConfigCompetitionInfo(CompetitionMode::Story, contest.attribute, contest.target, contest.tag);
    Contest().CofigExp(contest.executions.number, contest.expFactor);
    Contest().BindSelectRole(worker);
    // The contest is set up in whatever mode the script runs, but the text on the card is written
    // in this mode alone.
    if (call.mode != GameScriptExcuteMode::Story2BuildCar) return;
    std::string title = contest.attribute;
    // Attribute 外功 with the tag x is titled "外功.x"; without a tag there is no dot.
    if (!contest.tag.empty()) title += "." + contest.tag;
    CurrentCar().contest = {title, ShownNumber(ourNumber), worker->Name(), ToText(contest.target)};
}

void AnnounceTarget(ScriptCall& call, Announced contest, int32_t base) {
    contest.target = static_cast<float>(
        CompetitionSystem::ComputeCompetitionTargetValue(Story().GetCurrentStoryProgressLevel(), base));
    const auto& worker = Story().currentWorker;
    // Without a worker this is 0, so that Announce is still reached and fails with its own
    // message.
    float ours = worker ? XiaKeExtension::GetXiaKeAttributeNumberForChinese(*worker, contest.attribute) : 0;
    Announce(call, contest, ours);
}

// Somebody whom a memory holds, or a new one from his template.
void AnnounceOpponent(ScriptCall& call, Announced contest, const std::string& opponent) {
    auto number = [&](const Role& role) {
        // Both sides are measured with this same function, so that the opponent's number and the
        // worker's can be compared. A missing role counts as 0.
        return role ? XiaKeExtension::GetXiaKeBaseAttributeNumber(*role, contest.attribute) : 0;
    };
    auto role = VellmoorGameUtility::IsMemeoryDataTag(opponent)
                    ? FindRole(opponent)
                    : System<XiaKeSystem>().CreateRoleInstanceFromXml(opponent);
    contest.target = number(role);
    Announce(call, contest, number(Story().currentWorker));
}

// --- At once ---

std::string RunQuickly(const ScriptCall& call, int32_t level, const AttributeName& attribute, int32_t base,
                       const std::string& tag, const Role& substitute) {
    // The role of the script call goes before the substitute, who steps in when the call has none.
    auto role = call.MainRole();
    auto target = static_cast<float>(CompetitionSystem::ComputeCompetitionTargetValue(level, base));
    return Contest().QuickCompetition(attribute, target, tag, role ? role : substitute);
}

// What is told, with which picture, and what follows it.
struct Outcome {
    std::string text, picture;
    SceneKey next;
};

engine::Routine TellOutcome(Outcome outcome) {
    // Both hides are asked for without waiting. The routine suspends at the description, and the
    // next scene is set before that, so it is already in place when the wait ends.
    Ask(HideDialogue());
    Ask(HideRoleHead());
    Scene().SetNextStoryKey(outcome.next);
    co_await Ask(DisplayDesc{VellmoorGameUtility::TranslationDescMatchLabel(outcome.text, GetWorker()),
                             outcome.picture});
}

// This is no coroutine itself: the contest is decided and its result stored before a routine is
// returned. The two outcomes are references to temporaries of the calling lambda, so the chosen
// one is copied and passed by value to TellOutcome, whose frame keeps it through the wait.
engine::Routine RunInScene(ScriptCall& call, AttributeName attribute, int32_t base, const std::string& tag,
                           const Outcome& won, const Outcome& lost) {
    // In a scene the level for the target comes from GetShengWangLv, while QuickCompetition takes
    // the progress level of the story.
    auto result =
        RunQuickly(call, System<HallvarSystem>().GetShengWangLv(), attribute, base, tag, GetWorker());
    call.result.SetEffectDesc(result);
    auto fields = Split(result, ",");
    // The fifth field is read below, so a shorter result fails the line, with the raw string in
    // the message.
    if (fields.size() < 5) FailLine("比拼结果错误：" + result);
    auto outcome = fields[4] == "1" ? won : lost;
    // The first two fields are joined, and the fourth stands before the third. From "a,b,12,15,1"
    // the fifth field picks the won outcome, and its text W becomes "W(ab：15/12)".
    outcome.text = Format("{0}({1}：{2}/{3})", {outcome.text, fields[0] + fields[1], fields[3], fields[2]});
    return TellOutcome(outcome);
}

// --- With rounds from which the player chooses: "1#断弦之谜", what follows and the round ---

engine::Routine OpenContest(std::vector<Written<"{word}#{word}">> lines) {
    auto& scene = Scene();
    auto roles = WhoTakesPart();
    // The first line goes into the message to show which contest failed; an empty list must not be
    // indexed for it.
    if (roles.empty()) FailLine("没有参与比拼的角色：" + (lines.empty() ? std::string() : lines[0]));
    OpenSceneCompetition contest;
    std::vector<std::string> keys;
    for (const auto& line : lines) {
        // "1#断弦之谜" is cut into the value 1 and the key 断弦之谜. The round takes the key first, and
        // the keys alone are gathered in the same order for the competition system.
        auto [value, key] = CutAt(line, '#');
        contest.rounds.push_back({std::string(key), std::string(value)});
        keys.emplace_back(key);
    }
    Ask(HideDialogue());
    Ask(HideDesc{.keepsPicture = true});
    // Keys, roles and level are handed over before the contest is opened, since the wait below
    // lasts until the contest has answered.
    System<ComCompetitionSystem>().ConfigCompetition(keys, roles, scene.AVGLv());
    auto next = co_await Ask(contest);
    // The answer is the key of the scene to follow. Without one there is nowhere to go, so the
    // error is logged and the scene ended.
    if (next && !next->empty()) co_return scene.SetNextStoryKey(*next);
    GameDebug::LogError("跳转节点为空，自动结束AVG");
    scene.OverAVG();
}

}  // namespace

std::vector<Command> ContestCommands() {
    return {
        Command(
            "StoryCompetition",
            [](ScriptCall& call, AttributeName attribute, int32_t base) {
                // The members that aren't named keep their defaults: no tag, one execution and an
                // experience factor of 1.
                AnnounceTarget(call, {.attribute = attribute}, base);
            },
            [](ScriptCall& call, AttributeName attribute, int32_t base, Executions executions, float factor) {
                AnnounceTarget(call, {attribute, "", 0, executions, factor}, base);
            },
            [](ScriptCall& call, AttributeName attribute, int32_t base, std::string tag,
               Executions executions, float factor) {
                AnnounceTarget(call, {attribute, tag, 0, executions, factor}, base);
            }),
        Command(
            "StoryCompetitionWithRole",
            [](ScriptCall& call, AttributeName attribute, RoleKey opponent) {
                AnnounceOpponent(call, {.attribute = attribute}, opponent);
            },
            [](ScriptCall& call, AttributeName attribute, RoleKey opponent, Executions executions,
               float factor) {
                AnnounceOpponent(call, {attribute, "", 0, executions, factor}, opponent);
            },
            [](ScriptCall& call, AttributeName attribute, RoleKey opponent, std::string tag,
               Executions executions, float factor) {
                AnnounceOpponent(call, {attribute, tag, 0, executions, factor}, opponent);
            }),
        // Only with all five arguments the third one is a tag; the last two are for contests on cards.
        Command(
            "QuickCompetition",
            [](ScriptCall& call, AttributeName attribute, int32_t base, std::optional<std::string>,
               std::optional<std::string>) {
                // The two optional arguments are accepted but not used, so a line with three or
                // four arguments still runs without a tag.
                call.result.SetEffectDesc(RunQuickly(call, Story().GetCurrentStoryProgressLevel(), attribute,
                                                     base, "", Story().currentWorker));
            },
            [](ScriptCall& call, AttributeName attribute, int32_t base, std::string tag, Executions, float) {
                call.result.SetEffectDesc(RunQuickly(call, Story().GetCurrentStoryProgressLevel(), attribute,
                                                     base, tag, Story().currentWorker));
            }),
        Command(
            "AVGQuickCompetition",
            [](ScriptCall& call, AttributeName attribute, int32_t base, std::string wonText,
               PictureName wonPicture, SceneKey wonNext, std::string lostText, PictureName lostPicture,
               SceneKey lostNext) {
                return RunInScene(call, attribute, base, "", {wonText, wonPicture, wonNext},
                                  {lostText, lostPicture, lostNext});
            },
            [](ScriptCall& call, AttributeName attribute, int32_t base, std::string tag, std::string wonText,
               PictureName wonPicture, SceneKey wonNext, std::string lostText, PictureName lostPicture,
               SceneKey lostNext) {
                return RunInScene(call, attribute, base, tag, {wonText, wonPicture, wonNext},
                                  {lostText, lostPicture, lostNext});
            }),
        Command("AVGCompetition", OpenContest),
    };
}

}  // namespace Vellmoor
