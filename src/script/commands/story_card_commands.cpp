// What a story of the adventure map puts on its card. Most of it only counts while the card is being built;
// the same lines are also run to set up a story that has none.
#include "adventure/cards/building_cars.h"
#include "adventure/cards/car_shop.h"
#include "adventure/stories/adventure_messages.h"
#include "adventure/stories/story_progress.h"
#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/random.h"
#include "battle/fight.h"
#include "game/random_element_sets.h"
#include "game/tables/attribute_lines.h"
#include "game/tables/element_sets.h"
#include "game/texts/tag_translation.h"
#include "role/xiake_extension.h"
#include "script/commands/all_commands.h"
#include "script/commands/rewards.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"

namespace Vellmoor {

namespace {

using Demand = CarDemand::Kind;
using Side = StoryCar::Side;
using VellmoorGameUtility::TranslationDescMatchLabel;

XingXiaSystem& Story() {
    return System<XingXiaSystem>();
}

// CurrentCar() is touched in this file only after this test has held. A new command that writes to
// the card has to keep to that, as the same lines also run when there is no card.
bool BuildsCard(const ScriptCall& call) {
    return call.mode == GameScriptExcuteMode::Story2BuildCar;
}

// Fails in every mode, not only while a card is built, because the callers ask for the role before
// Say looks at the mode.
RoleSP& Needed(const Somebody& somebody) {
    if (!somebody) FailLine("角色为空：" + somebody.key);
    return *somebody.role;
}

void Describe(ScriptCall& call, std::string text) {
    // The labels are filled in for the main role of the call in either mode, but only a card keeps
    // the result.
    text = TranslationDescMatchLabel(text, call.MainRole());
    if (BuildsCard(call)) CurrentCar().desc = text;
}

void AddSelect(ScriptCall& call, Written<"0|1"> side, std::string text) {
    // Any other side is passed over in silence, without failing the line.
    if (!BuildsCard(call) || (side != "0" && side != "1")) return;
    // "1" is the left side and "0" the right. The same text is also stored as the result of that
    // choice.
    CurrentCar().On(side == "1" ? Side::Left : Side::Right) = {
        TranslationDescMatchLabel(text, call.MainRole()), side};
}

void AutoSelectRole(Somebody somebody) {
    if (!somebody) GameDebug::LogError("自动选人错误（空角色）：" + somebody.key);
    // Works with or without a card, since the worker belongs to the story. Flags and worker are
    // set before the message goes out, so that whoever receives it finds them in place.
    Story().needSelectWorker = Story().autoSelectWorker = true;
    Story().currentWorker = somebody.role;
    Tell(StoryWorkerSelectRefresh());
}

// --- What it costs, and what it brings ---

// So many action points' worth, and a share more.
int32_t MoneyOf(int32_t executions, float extra) {
    // The extra is a share on top of the full price: 0.5 gives a factor of 1.5, and 0 leaves the
    // plain worth of the points.
    return RewardMoney({executions}, 1 + extra);
}

void AddDemand(const ScriptCall& call, Demand kind, int32_t number) {
    if (!BuildsCard(call)) return;
    auto& demands = CurrentCar().demands;
    // A card holds at most one demand of each kind. A second one is logged and dropped, and the
    // first keeps its number; the numbers are not added up.
    bool isKnown = std::ranges::count(demands, kind, &CarDemand::kind) > 0;
    if (isKnown) return GameDebug::LogError("卡牌条件重复：" + call.Line().GameScriptToString());
    demands.push_back({kind, number});
}

// --- What people say ---

void Say(const ScriptCall& call, const char* side, const std::string& speaker, const RoleSP& role,
         const std::string& text) {
    // The dialogue is stored with the story and not on the card, but it too is collected only
    // while a card is built. Running the line again for the set-up would otherwise add it twice.
    if (!BuildsCard(call)) return;
    // The picture always comes from the role, even if another speaker's name is shown. Labels are
    // filled in for the current worker here, while Describe uses the main role.
    Story().AddDialogueConfigData(
        {side, speaker, role.LiHuiData.Get(), TranslationDescMatchLabel(text, Story().currentWorker)});
}

void LetSomebodySay(ScriptCall& call, Somebody somebody, std::string speaker, Written<"left|right"> side,
                    std::string text) {
    const auto& role = Needed(somebody);
    // "[name]" stands for the role's own name; any other text is shown as it is.
    Say(call, side.c_str(), speaker == "[name]" ? role.Name() : speaker, role, text);
}

void LetWorkerSay(ScriptCall& call, std::string text) {
    // Tested in both modes, because the role is dereferenced before Say decides whether there is
    // anything to do.
    if (!Story().currentWorker) FailLine("角色为空：");
    const auto& role = *Story().currentWorker;
    Say(call, "right", role.Name(), role, text);
}

// Nobody would get what is bought or won.
void NeedWorker() {
    // OpenShop and Combat call this only after the test for the card, so a set-up run needs no
    // worker. WhatWorkerSells relies on it having been called.
    if (!Story().currentWorker) FailLine("没有人办这件事。");
}

// --- Shops ---

// The set names articles, some with their count: "甘草*3".
std::vector<Shared<ArticleInstanceSP>> DrawGoods(const std::string& set) {
    auto pool = RandomElementSets::CreateRandomElementSetsForElementSets(set);
    std::vector<Shared<ArticleInstanceSP>> goods;
    // Ends when the shop is full or the pool has nothing more to draw, so a small set gives a shop
    // with fewer goods.
    while (goods.size() < CarShop::mostGoods) {
        auto drawn = pool.PopupElement();
        if (!drawn) break;
        // "甘草*3" is cut into the key "甘草" and the count "3". Without a star the count is empty and
        // the article keeps the number it was generated with.
        auto [key, count] = CutAt(drawn->key, '*');
        auto article = GenerateNativeAriticle(key);
        // An article that cannot be generated uses up a draw but no place in the shop; the loop
        // goes on to the next.
        if (!article) continue;
        if (!count.empty()) article->SetArticleCount(ReadInt(count));
        goods.push_back(article);
    }
    return goods;
}

std::vector<Shared<ArticleInstanceSP>> WhatWorkerSells() {
    // A copy of the list, so shuffling and cutting it leave the worker's own order alone. The
    // articles themselves are shared with him.
    auto own = XiaKeExtension::GetArticleList(*Story().currentWorker, false);
    SharedRandom().Shuffle(own);
    // Shuffled first and cut afterwards, which makes it a random selection. The smaller of the two
    // sizes is taken because resize would fill up a short list with empty entries.
    own.resize(std::min(own.size(), CarShop::mostGoods));
    return own;
}

void OpenShop(ScriptCall& call, SetOf<ArticleTable> set, float priceFactor,
              std::optional<std::string> buyPrices, std::optional<std::string> salePrices) {
    if (!BuildsCard(call)) return;
    // Has to come before the goods are gathered, since the worker's articles are read without
    // another test.
    NeedWorker();
    // Price texts left out of the line are passed on as empty ones.
    CarShop::Prices prices{priceFactor, buyPrices.value_or(""), salePrices.value_or("")};
    CurrentCar().shop = std::make_shared<CarShop>(DrawGoods(set), WhatWorkerSells(), prices);
}

// The worker is free again.
void ResetWorker() {
    auto& story = Story();
    // Without a worker there is nothing to free, and no message is sent either.
    if (!story.currentWorker) return;
    story.hasCdTime = story.hasWorkerDoing = story.needSelectWorker = story.autoSelectWorker = false;
    story.cdTimeCount = 0;
    story.currentWorker = nullptr;
    // The memory of the worker is cleared together with the story's fields, so that the two agree
    // before the message below announces the end.
    System<GameMemorySystem>().RemoveData(GameMemeoryDataSystemKey::XingXiaRole);
    Tell(StoryWorkerDoingOver());
}

// "EnemyTeam:山道拦路" in the attributes of its row says where it is fought, and against whom.
Command Combat(std::string name, const char* why) {
    // The prefix is kept as a bare pointer for as long as the command exists, so it must be a
    // literal, as in the four calls below. Those four differ only in their name and this prefix.
    return {std::move(name), [why](ScriptCall& call) {
                auto story = StoryProgress::CurrentRow();
                auto field = story ? AttributeLines(story->attributes).Argument("EnemyTeam", 0) : "";
                // Tested before the mode, so a row without an enemy team already fails when the
                // story is set up, not only when its card is built.
                if (field.empty()) FailLine(why + call.Line().GameScriptToString());
                if (!BuildsCard(call)) return;
                NeedWorker();
                CurrentCar().battleField = field;
                // The opponents are chosen for the level that the story has now, and stay on the
                // card as they are.
                CurrentCar().opponents = OpponentsOn(field, StoryProgress::Level());
            }};
}

}  // namespace

std::vector<Command> StoryCardCommands() {
    return {
        Command("StoryDesc", Describe),
        Command("StorySelect", AddSelect),
        Command("StoryAutoSelect",
                [](ScriptCall& call) {
                    if (!BuildsCard(call)) return;
                    CurrentCar().isAutoSelect = true;
                    // The same values as in AddSelect, left "1" and right "0", but without any
                    // text for the sides.
                    CurrentCar().On(Side::Left).result = "1";
                    CurrentCar().On(Side::Right).result = "0";
                }),
        Command("StorySelectRole",
                [](ScriptCall& call) {
                    // The story needs a worker in either mode; only showing him is a matter for
                    // the card.
                    Story().needSelectWorker = true;
                    if (BuildsCard(call)) CurrentCar().showsWorker = true;
                }),
        Command("StoryAutoSelectRole", AutoSelectRole),
        Command("StoryExection",
                [](ScriptCall& call, int32_t points) { AddDemand(call, Demand::Execution, points); }),
        Command("SetXXStoryEventCD",
                [](ScriptCall& call, int32_t days) { AddDemand(call, Demand::CdTime, days); }),
        Command("StorySpendMoney",
                [](ScriptCall& call, int32_t executions, float extra) {
                    // Costs and earnings use the same formula, so equal arguments cost exactly
                    // what they would bring.
                    AddDemand(call, Demand::CostMoney, MoneyOf(executions, extra));
                }),
        Command("StoryEarnMoney",
                [](ScriptCall& call, int32_t executions, float extra) {
                    AddDemand(call, Demand::EarnMoney, MoneyOf(executions, extra));
                }),
        Command("StoryConfigBranchSelect",
                [](ScriptCall& call, std::string text, RowKey<StoryEventConstruction> story) {
                    if (!BuildsCard(call)) return;
                    // Only a card of the branching type may have these choices; on any other the
                    // line fails.
                    if (CurrentCar().type != CarType::BranchStory) FailLine("多分支选项配置：");
                    // Choices beyond the limit are left out without an error, so the order of the
                    // lines decides which ones are shown.
                    if (auto& ways = CurrentCar().branches; ways.size() < StoryCar::mostBranches)
                        ways.push_back({TranslationDescMatchLabel(text, call.MainRole()), story});
                }),
        Command("StorySomebodySay", LetSomebodySay),
        Command(
            "StoryNpcSay",
            [](ScriptCall& call, Somebody somebody, std::string text) {
                const auto& role = Needed(somebody);
                // Somebody else always speaks from the left, the worker from the right.
                Say(call, "left", role.Name(), role, text);
            },
            [](ScriptCall& call, Somebody somebody, std::string speaker, std::string text) {
                // The speaker is shown as written: "[name]" is replaced only by StorySomebodySay.
                Say(call, "left", speaker, Needed(somebody), text);
            }),
        Command("StoryDoRoleSay", LetWorkerSay),
        Command("StoryMonologue", [](std::string text) { Tell(StoryWorkerDialogue{text}); }),
        Command("XXShopConfig", OpenShop),
        Command("TransactionCarBuySpendFlag",
                [](ScriptCall& call, std::string flag) {
                    if (!BuildsCard(call)) return;
                    // The shop must exist already, so XXShopConfig has to stand before this
                    // command in the script.
                    if (!CurrentCar().shop) FailLine("不是商店卡牌：" + flag);
                    CurrentCar().shop->TransactionBuyFlag = flag;
                }),
        Command("ResetXingXiaRole", ResetWorker),
        Combat("SingleCombat", "单挑战斗配置错误："),
        Combat("SingleCombatQieCuo", "单挑切磋配置错误："),
        Combat("NormalCombat", "普通战配置错误："),
        Combat("NormalCombatQieCuo", "普通切磋配置错误："),
    };
}

}  // namespace Vellmoor
