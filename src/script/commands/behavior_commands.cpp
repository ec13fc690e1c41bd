// What heroes do to each other of their own accord, and what they come home with.
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "game/tables/element_sets.h"
#include "life/behavior_operations.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "script/commands/all_commands.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

using Gift = Written<"Useless|MyFavorite|TargetFavorite|[$SubmitArticle]|{ArticleTable}">;

// Runs the commands by which roles give to or steal from one another, and those by which things
// are bought, sold or gained. Gift and theft first pass through this check, which logs and fails
// the line with both keys when either person is unset, so the code behind it uses both roles
// without asking again. A gift takes the longest way: Give decides what the written word stands
// for, GiveArticle marks an actual article as private, and the resulting number is told with both
// names.
void NeedBoth(const Somebody& first, const Somebody& second) {
    if (first && second) return;
    GameDebug::LogError("行为角色为空：" + first.key + "：" + second.key);
    FailLine("行为角色为空：" + first.key + "：" + second.key);
}

int32_t GiveArticle(const Somebody& giver, const Somebody& receiver, const Shared<ArticleInstanceSP>& article,
                    const GiftValues& values) {
    // Without an article nothing is handed over and the number is 0, which the gift command still
    // tells.
    if (!article) return 0;
    // The mark is set before the article is passed on, so the operation already receives it as
    // private.
    article->SetIsPrivate(true);
    return BehaviorGift(giver.role, receiver.role, article, values);
}

// What is given: what the giver can spare or one of them likes, what the player has just handed over, or a
// new article of that key.
int32_t Give(const Somebody& giver, const Somebody& receiver, const std::string& what,
             const GiftValues& values) {
    // These three words are passed on unresolved: this overload of BehaviorGift takes the word
    // itself in place of an article.
    if (what == "Useless" || what == "MyFavorite" || what == "TargetFavorite")
        return BehaviorGift(giver.role, receiver.role, what, values);
    if (what != GameMemeoryDataSystemKey::SubmitArticle)
        return GiveArticle(giver, receiver, GenerateNativeAriticle(what), values);
    auto handedOver = FindArticle(what);
    // The memory lets go of the article before it is given, so a later line can't hand over the
    // same one from there. The local pointer still holds it for the call below.
    if (handedOver) System<GameMemorySystem>().RemoveData(what);
    return GiveArticle(giver, receiver, handedOver, values);
}

}  // namespace

std::vector<Command> BehaviorCommands() {
    return {
        Command("BehaviorGift",
                [](ScriptCall& call, Somebody giver, Somebody receiver, Gift what, float baijin, float hobby,
                   float balance) {
                    NeedBoth(giver, receiver);
                    int32_t number = Give(giver, receiver, what, {baijin, hobby, balance});
                    // The order matters to the text that is filled in: receiver, giver, number.
                    call.Tell({receiver.role->Name(), giver.role->Name(),
                               VellmoorGameUtility::StringNumber(number)});
                }),
        Command("BehaviorPurchase",
                [](SetOf<ArticleTable> set, float price) { BehaviorPurchase(set, price); }),
        Command("BehaviorSell", [](std::string what, float price) { BehaviorSell(what, price); }),
        Command("BehaviorTheft",
                [](Somebody thief, Somebody victim) {
                    NeedBoth(thief, victim);
                    BehaviorTheft(thief.role, victim.role);
                }),
        Command("BehaviorBuildingDemolisher", [](Amount count) { BehaviorBuildingDemolisher(count); }),
        Command("BehaviorRandomTrait",
                [](Written<"{ElementSets of RoleTrait}(@{int})?"> set) { BehaviorRandomTrait(set); }),
        Command("BehaviorRandomArticle", [](SetOf<ArticleTable> set) { BehaviorRandomArticle(set); }),
    };
}

}  // namespace Vellmoor
