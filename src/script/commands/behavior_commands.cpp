// What heroes do to each other of their own accord, and what they come home with.
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "life/xiake_behavior_system.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "script/commands/all_commands.h"
#include "script/game_memeory_data_system_key.h"
#include "story/game_avg_system.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

XiaKeBehaviorSystem& Life() {
    return System<XiaKeBehaviorSystem>();
}

void NeedBoth(const Somebody& first, const Somebody& second) {
    if (first && second) return;
    GameDebug::LogError("行为角色为空：" + first.key + "：" + second.key);
    FailLine("行为角色为空：" + first.key + "：" + second.key);
}

int32_t GiveArticle(const Somebody& giver, const Somebody& receiver, const Shared<ArticleInstanceSP>& article,
                    GiftValues values) {
    if (!article) return 0;
    article->IsPrivate() = true;
    return Life().BehaviorGift(giver.role, receiver.role, article, values);
}

// What is given: what the giver can spare or one of them likes, what the player has just handed over, or a new
// article of that key.
int32_t Give(const Somebody& giver, const Somebody& receiver, const std::string& what, GiftValues values) {
    if (what == "Useless" || what == "MyFavorite" || what == "TargetFavorite")
        return Life().BehaviorGift(giver.role, receiver.role, what, values);
    if (what != GameMemeoryDataSystemKey::SubmitArticle)
        return GiveArticle(giver, receiver, System<ArticleSystem>().GenerateNativeAriticle(what, true), values);
    auto& scene = System<GameAVGSystem>();
    int32_t number = GiveArticle(giver, receiver, scene.GetSubmitArticle(), values);
    scene.RemoveSubmitArticle();
    return number;
}

}  // namespace

std::vector<Command> BehaviorCommands() {
    return {
        Command("BehaviorGift",
                [](ScriptCall& call, Somebody giver, Somebody receiver, std::string what, float baijin, float hobby,
                   float balance) {
                    NeedBoth(giver, receiver);
                    int32_t number = Give(giver, receiver, what, {baijin, hobby, balance});
                    call.Tell({receiver.role->Name(), giver.role->Name(),
                               VellmoorGameUtility::StringNumber(number)});
                }),
        Command("BehaviorPurchase",
                [](KeyOf<ElementSets> set, float price) { Life().BehaviorPurchase(set, price); }),
        Command("BehaviorSell", [](std::string what, float price) { Life().BehaviorSell(what, price); }),
        Command("BehaviorTheft",
                [](Somebody thief, Somebody victim) {
                    NeedBoth(thief, victim);
                    Life().BehaviorTheft(thief.role, victim.role);
                }),
        Command("BehaviorBuildingDemolisher", [](Amount count) { Life().BehaviorBuildingDemolisher(count); }),
        Command("BehaviorRandomTrait", [](KeyOf<ElementSets> set) { Life().BehaviorRandomTrait(set); }),
        Command("BehaviorRandomArticle", [](KeyOf<ElementSets> set) { Life().BehaviorRandomArticle(set); }),
    };
}

}  // namespace Vellmoor
