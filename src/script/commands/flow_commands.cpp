// Lines that run others: under a condition, several times, later, or as strongly as an article works.
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_effects.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "log/game_debug.h"
#include "role/xiake_extension.h"
#include "script/commands/all_commands.h"
#include "script/conditions.h"
#include "script/delayed_scripts.h"
#include "script/effects/trigger_sums.h"
#include "script/game_script_system.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"
#include "script/script_values.h"
#include "story/scenes/scene_memory.h"
#include "util/container/ordered_map.h"

namespace Vellmoor {

namespace {

// Runs script lines from within another line: if conditions hold, several times, for those who
// take part in a scene, later, or with an article's strength written into them. Inner lines run
// through the same GameScriptSystem as outer ones, and whoever needs their outcome reads the
// system's current result right after the run. What is to reach the player must then be copied
// into the outer call's result.
GameScriptSystem& Scripts() {
    return System<GameScriptSystem>();
}

using StrengthKind = Written<"Number|Percent">;
// With places for the strength and its sign: "ChangeXiaKeHp:{fuhao},{number}".
using LinePattern = Written<"{text}">;

// With everybody whom the outer line knows. What it tells the player is passed on.
bool RunInner(ScriptCall& call, const std::string& line, const Shared<RoleSP>& mainRole = nullptr) {
    // A copy, so that the other script and main role set below don't carry over to the outer line,
    // which may still run this for further people.
    auto content = call.content;
    if (mainRole) content.MainRole = mainRole;
    content.gameScript = GameScriptSystem::CreateGameScriptFromString(line);
    if (!content.gameScript) FailLine("脚本创建错误：" + line);
    return Scripts().ExcuteGameScript(content, call.mode);
}

void RunIf(ScriptCall& call, const ConditionText& conditions, const ScriptText& line) {
    // The conditions are joined by '&' and judged for the main role of the outer line. If they
    // don't hold, the outer result stays as it was.
    if (!JudgeConditionList(CreateConditionList(conditions, '&'), call.content.MainRole)) return;
    RunInner(call, line);
    const auto& inner = *Scripts().CurrentExcuteResult();
    // If the inner line has to wait, the outer one takes over both the state and the work waited
    // for; otherwise its caller couldn't tell that something is still going on.
    if (inner.excuteResult == ExcuteResult::Waite) {
        call.result.excuteResult = ExcuteResult::Waite;
        call.result.work = inner.work;
    }
    call.result.SetEffectDesc(inner.GetEffectDesc());
}

// What follows is a whole line, perhaps with a condition of its own. What is the same for several is told
// once.
void RunForEachWhoTakesPart(ScriptCall& call, const std::vector<ScriptText>&) {
    // The parsed arguments go unused, since the inner line may hold separators of its own. Its
    // text is cut from the raw line behind the '*'.
    auto line = std::string(CutAt(call.Line().InitString, '*').second);
    OrderedMap<int> told;
    for (const auto& role : WhoTakesPart()) {
        RunInner(call, line, role);
        auto effect = Scripts().CurrentExcuteResult()->GetEffectDesc();
        if (effect.empty()) continue;
        // An effect enters with 0 and is raised at once, so its first teller makes it 1. If two
        // people bring about A and one B, the player reads A（2人） and B without a number.
        if (told.Find(effect) == nullptr) told.Add(effect, 0);
        ++*told.Find(effect);
    }
    std::vector<std::string> effects;
    for (const auto& [effect, people] : told)
        effects.push_back(people > 1 ? Format("{0}（{1}人）", {effect, people}) : effect);
    call.result.SetEffectDesc(Join(effects, "，"));
}

int32_t PercentOf(const std::string& mark, GameScriptTriggerMachine& article) {
    return GetTRGT1AttributeAddPerMarkSumNumber(article, mark) -
           GetTRGT1AttributeDecrPerMarkSumNumber(article, mark);
}

// What another mark of the article, or the hero's own body, adds to its strength, in percent.
int32_t MoreByMark(const std::string& mark, GameScriptTriggerMachine& article, const Shared<RoleSP>& role) {
    // These two marks read the hero's body, not the article, and so need a role; other marks do
    // without. Both values are negated: a satiation of 20 gives -20 and takes a fifth off the
    // strength.
    bool isFood = mark == "Sys饱食", isMedicine = mark == "Sys抗药";
    if ((isFood || isMedicine) && !role) FailLine("角色为空！");
    if (isFood) return -XiaKeExtension::GetSatiationValue(*role);
    if (isMedicine) return -XiaKeExtension::GetDrugResistanceValue(*role);
    return PercentOf(mark, article);
}

int32_t ArticleStrength(const std::string& marks, const std::string& kind, const Shared<RoleSP>& role) {
    auto article = System<GameMemorySystem>().GetArticle(GameMemeoryDataSystemKey::UsingArticle);
    GameScriptTriggerMachine machine;
    machine.AddTriggerLines(ArticleEffects::GetAllEffectScript(*article));

    // The first mark gives the strength itself, the others change it by percentages.
    auto all = Split(marks, "&");
    int32_t strength = 0;
    if (kind == "Number")
        strength = GetTRGT1AttributeAddMarkSumNumber(machine, all[0]) -
                   GetTRGT1AttributeDecrMarkSumNumber(machine, all[0]);
    if (kind == "Percent") strength = PercentOf(all[0], machine);
    // The percentages work one after another on a result that is rounded each time, so they don't
    // simply add up. A strength of 5 with +10 gives 5.5, rounded to 6, and a further -50 makes it
    // 3.
    for (size_t i = 1; i < all.size(); ++i)
        strength = TruncateToInt(RoundHalfToEven((1 + 0.01 * MoreByMark(all[i], machine, role)) * strength));
    return strength;
}

void RunArticleFeedback(ScriptCall& call, const std::string& marks, const StrengthKind& kind, bool tells,
                        const LinePattern& pattern) {
    int32_t strength = ArticleStrength(marks, kind, call.MainRole());
    // Size and sign have places of their own in the pattern, so the number goes in without its
    // minus: -12 becomes "-" and "12". A strength of 0 gets "+".
    auto line = Join(Split(pattern, "{number}"), std::to_string(std::abs(strength)));
    line = Join(Split(line, "{fuhao}"), strength < 0 ? "-" : "+");

    // Unlike RunInner this starts from a new content and hands on the main role alone, and it runs
    // in the normal mode whatever the outer one is.
    auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
    content.MainRole = call.MainRole();
    if (!Scripts().ExcuteGameScript(content, GameScriptExcuteMode::Normal))
        return GameDebug::Log("方法调用失败：" + call.Line().GameScriptToString());
    if (tells) call.result.SetEffectDesc(Scripts().CurrentExcuteResult()->GetEffectDesc());
}

}  // namespace

std::vector<Command> FlowCommands() {
    return {
        Command("ConditionRunCommand", RunIf),
        Command("RepeatRunCommand",
                [](ScriptCall& call, int32_t count, ScriptText line) {
                    // A run that fails doesn't stop the following ones, and a count of 0 or less
                    // runs nothing.
                    for (int32_t i = 0; i < count; ++i) RunInner(call, line);
                }),
        Command("EveryWorkerRunCommand", RunForEachWhoTakesPart),
        Command("AddDelayGameScript",
                [](std::string key, DelayType unit, int32_t count, ScriptText line) {
                    AddGameScriptDelayMachine(key, unit, count, line);
                }),
        Command("RemoveDelayGameScript", RemoveGameScriptDelayMachine),
        Command("RunArticleFeedback", RunArticleFeedback),
    };
}

}  // namespace Vellmoor
