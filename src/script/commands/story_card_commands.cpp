// What a story of the adventure map puts on its card. Most of it only counts while the card is being built;
// the same lines are also run to set up a story that has none.
#include "adventure/stories/adventure_messages.h"
#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/format.h"
#include "base/random.h"
#include "game/config/game_string_key_config.h"
#include "game/random_element_sets.h"
#include "game/tables/element_sets.h"
#include "game/texts/tag_translation.h"
#include "role/xiake_extension.h"
#include "script/commands/all_commands.h"
#include "script/commands/rewards.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"
#include "story/cards/current_car.h"

namespace Vellmoor {

namespace {

using CurrentCar::Demand;
using CurrentCar::Side;
using VellmoorGameUtility::TranslationDescMatchLabel;

XingXiaSystem& Story() {
    return System<XingXiaSystem>();
}

bool BuildsCard(const ScriptCall& call) {
    return call.mode == GameScriptExcuteMode::Story2BuildCar;
}

RoleSP& Needed(const Somebody& somebody) {
    if (!somebody) FailLine("角色为空：" + somebody.key);
    return *somebody.role;
}

void Describe(ScriptCall& call, std::string text) {
    text = TranslationDescMatchLabel(text, call.MainRole());
    if (call.mode == GameScriptExcuteMode::Travail2BuildCar) CurrentCar::AnimationSetDesc(text);
    if (BuildsCard(call)) CurrentCar::SetDesc(text);
}

void AddSelect(ScriptCall& call, Written<"0|1"> side, std::string text) {
    if (!BuildsCard(call) || (side != "0" && side != "1")) return;
    CurrentCar::SetSelect(side == "1" ? Side::Left : Side::Right, side,
                          TranslationDescMatchLabel(text, call.MainRole()));
}

void AutoSelectRole(Somebody somebody) {
    if (!somebody) GameDebug::LogError("自动选人错误（空角色）：" + somebody.key);
    Story().needSelectWorker = Story().autoSelectWorker = true;
    Story().currentWorker = somebody.role;
    Tell(StoryWorkerSelectRefresh());
}

// --- What it costs, and what it brings ---

// So many action points' worth, and a share more.
int32_t MoneyOf(int32_t executions, float extra) {
    return RewardMoney({executions}, 1 + extra);
}

void AddDemand(const ScriptCall& call, Demand::Kind kind, int32_t number, const char* text,
               const std::string& condition = "") {
    if (BuildsCard(call)) CurrentCar::AddDemand({kind, number, Format(text, {number}), condition});
}

void CostExecution(ScriptCall& call, int32_t points) {
    auto condition =
        Format("CDTRoleAttributeNumber:{0},>=,{1}", {GameStringKeyConfig::StringKey().Exection, points});
    AddDemand(call, Demand::Kind::Execution, points, "消耗行动力：{0}", condition);
}

void CostMoney(ScriptCall& call, int32_t executions, float extra) {
    int32_t liang = MoneyOf(executions, extra);
    AddDemand(call, Demand::Kind::CostMoney, liang, "消耗银两：{0}",
              "CDTHallvarMoneyNumber:>=," + std::to_string(liang));
}

// --- What people say ---

void Say(const ScriptCall& call, const char* side, const std::string& speaker, const RoleSP& role,
         const std::string& text) {
    if (!BuildsCard(call)) return;
    Story().AddDialogueConfigData(
        {side, speaker, role.LiHuiData.Get(), TranslationDescMatchLabel(text, Story().currentWorker)});
}

void LetSomebodySay(ScriptCall& call, Somebody somebody, std::string speaker, Written<"left|right"> side,
                    std::string text) {
    const auto& role = Needed(somebody);
    Say(call, side.c_str(), speaker == "[name]" ? role.Name() : speaker, role, text);
}

void LetWorkerSay(ScriptCall& call, std::string text) {
    if (!Story().currentWorker) FailLine("角色为空：");
    const auto& role = *Story().currentWorker;
    Say(call, "right", role.Name(), role, text);
}

// --- Shops ---

constexpr size_t mostGoods = 6;

// The set names articles, some with their count: "甘草*3".
std::vector<Shared<ArticleInstanceSP>> DrawGoods(const std::string& set) {
    auto pool = RandomElementSets::CreateRandomElementSetsForElementSets(set);
    std::vector<Shared<ArticleInstanceSP>> goods;
    while (goods.size() < mostGoods) {
        auto drawn = pool.PopupElement();
        if (!drawn) break;
        auto [key, count] = CutAt(drawn->key, '*');
        auto article = GenerateNativeAriticle(key);
        if (!article) continue;
        if (!count.empty()) article->SetArticleCount(ReadInt(count));
        goods.push_back(article);
    }
    return goods;
}

std::vector<Shared<ArticleInstanceSP>> WhatWorkerSells() {
    if (!Story().currentWorker) return {};
    auto own = XiaKeExtension::GetArticleList(*Story().currentWorker, false);
    SharedRandom().Shuffle(own);
    own.resize(std::min(own.size(), mostGoods));
    return own;
}

void OpenShop(ScriptCall& call, SetOf<ArticleTable> set, float priceFactor,
              std::optional<std::string> buyPrices, std::optional<std::string> salePrices) {
    CurrentCar::Shop shop{DrawGoods(set), WhatWorkerSells(), priceFactor, buyPrices.value_or(""),
                          salePrices.value_or("")};
    if (BuildsCard(call)) CurrentCar::ShopConfig(shop);
}

// The worker is free again.
void ResetWorker() {
    auto& story = Story();
    if (!story.currentWorker) return;
    story.hasCdTime = story.hasWorkerDoing = story.needSelectWorker = story.autoSelectWorker = false;
    story.cdTimeCount = 0;
    story.currentWorker = nullptr;
    System<GameMemorySystem>().RemoveData(GameMemeoryDataSystemKey::XingXiaRole);
    Tell(StoryWorkerDoingOver());
}

// Battles of stories can't be set up by their lines; scenes have AVGBattle.
Command RefusedCombat(std::string name, const char* why) {
    return {std::move(name), [why](ScriptCall& call) { FailLine(why + call.Line().GameScriptToString()); }};
}

}  // namespace

std::vector<Command> StoryCardCommands() {
    return {
        Command("StoryDesc", Describe),
        Command("StorySelect", AddSelect),
        Command("StoryAutoSelect",
                [](ScriptCall& call) {
                    if (BuildsCard(call)) CurrentCar::SetAutoSelect();
                }),
        Command("StorySelectRole",
                [](ScriptCall& call) {
                    Story().needSelectWorker = true;
                    if (BuildsCard(call)) CurrentCar::ShowNoSelectedRole();
                }),
        Command("StoryAutoSelectRole", AutoSelectRole),
        Command("StoryExection", CostExecution),
        Command("SetXXStoryEventCD",
                [](ScriptCall& call, int32_t days) {
                    AddDemand(call, Demand::Kind::CdTime, days, "消耗天数：{0}");
                }),
        Command("StorySpendMoney", CostMoney),
        Command("StoryEarnMoney",
                [](ScriptCall& call, int32_t executions, float extra) {
                    AddDemand(call, Demand::Kind::EarnMoney, MoneyOf(executions, extra), "预期银两收益：{0}");
                }),
        Command("StoryConfigBranchSelect",
                [](ScriptCall& call, std::string text, std::string key) {
                    if (BuildsCard(call)) CurrentCar::ConfigBranchSelect(text, key);
                }),
        Command("StorySomebodySay", LetSomebodySay),
        Command(
            "StoryNpcSay",
            [](ScriptCall& call, Somebody somebody, std::string text) {
                const auto& role = Needed(somebody);
                Say(call, "left", role.Name(), role, text);
            },
            [](ScriptCall& call, Somebody somebody, std::string speaker, std::string text) {
                Say(call, "left", speaker, Needed(somebody), text);
            }),
        Command("StoryDoRoleSay", LetWorkerSay),
        Command("StoryMonologue", [](std::string text) { Tell(StoryWorkerDialogue{text}); }),
        Command("XXShopConfig", OpenShop),
        Command("TransactionCarBuySpendFlag",
                [](std::string flag) { CurrentCar::SetTransactionBuyFlag(flag); }),
        Command("ResetXingXiaRole", ResetWorker),
        RefusedCombat("SingleCombat", "单挑战斗配置错误："),
        RefusedCombat("SingleCombatQieCuo", "单挑切磋配置错误："),
        RefusedCombat("NormalCombat", "普通战配置错误："),
        RefusedCombat("NormalCombatQieCuo", "普通切磋配置错误："),
    };
}

}  // namespace Vellmoor
