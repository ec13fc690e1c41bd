// Teaching, trade and crafts: what opens a window from a scene, and leads back to it.
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "script/commands/scene_arguments.h"
#include "sect/money/shops.h"
#include "sect/records/faction_sp.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/tables/transaction_table.h"
#include "sect/workshop/known_recipes.h"
#include "story/game_avg_system.h"
#include "story/scenes/scene_memory.h"
#include "story/scenes/scene_windows.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "travel/travel_system.h"
#include "world/faction_queries.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using Next = std::optional<SceneKey>;
using Shop = Shared<TransactionTableSP>;
using ShopKey = RowKey<TransactionTable>;
using ShopOwner = Written<"{BuildEntity}|{FactionTable}|{RoleStructureTable}">;

using engine::Routine;

// Shops and workshops open beside scenes, too: then nothing follows.
void GoOn(const Next& next) {
    // A missing key and an empty one are treated alike: nothing is set. IsOpen is asked as well
    // because a key only makes sense for a scene that is still open to follow it.
    auto& scene = System<GameAVGSystem>();
    if (next && !next->empty() && scene.IsOpen()) scene.SetNextStoryKey(*next);
}

// The result may be null, and the callers decide what that means: TeachAt falls back to level 1,
// ShopOf fails the line.
Shared<TerritoryLocationSP> LocationOf(const std::string& building) {
    return System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(building);
}

// Whoever goes to a teacher, or is called back, has a word with him. One of them speaks for all.
Routine Teach(RowKey<RoleTrait> skill) {
    // The coroutine rests here until the player has answered, so everything below works on the
    // finished decision.
    auto decided = co_await Ask(LearnSkillFrom{skill, GetInteractionNPC()});
    // The answer is tested before it is read. No answer, or one in which nobody is sent and nobody
    // called back, goes straight back to the menu; past this test at least one of the two lists
    // has an entry, which makes the index 0 below valid.
    if (!decided || (decided->sent.empty() && decided->calledBack.empty()))
        co_return GoOn(SceneKey{"ReturnMenu"});
    // Sending wins over calling back. If two are sent and one is called back, the first of those
    // sent speaks and the story for sending runs; the one called back gets no story of his own
    // here.
    bool isSent = !decided->sent.empty();
    AddSelectWoker(isSent ? decided->sent[0] : decided->calledBack[0]);
    System<GameAVGSystem>().RunAVGStory(isSent ? "学艺·送去" : "学艺·叫回来", nullptr);
}

// A larger place teaches more.
Routine TeachAt(SkillKey skill, RowKey<BuildEntity> building) {
    auto location = LocationOf(building);
    // A building without a location still teaches, at level 1. Otherwise the level comes from the
    // final scale of the place.
    int32_t level =
        location ? GameConfigSystem::Instance().ComputeTerritorySkillTeachLv(FinalScaleLv(*location)) : 1;
    // The level becomes part of the row key: a skill "X" at level 3 is looked up as "XL3". A row
    // has to exist for each level that the place can reach.
    return Teach({skill + "L" + std::to_string(level)});
}

// --- Trade. The owner keeps his shop; the first visit opens it ---

template <class List>
Shop FindOrOpen(Shop shop, List& shops, const ShopKey& key, const std::string& owner) {
    // The caller has already searched and hands in what it found, null on a first visit. A new
    // shop is added to the owner's list, so that the next search finds the same one instead of
    // opening another.
    if (shop) return shop;
    shop = CreateTransaction(key, owner);
    shops.push_back(shop);
    return shop;
}

// The row of the shop decides how the owner's text is read: as a building, as a faction, or, for
// every other type, as a role. Each branch returns only when it has found its owner.
Shop ShopOf(const ShopKey& key, const std::string& owner) {
    auto row = TransactionTable::GetTable(key);
    // The code below reads the row without a further test, so it relies on FailLine not coming
    // back.
    if (!row) FailLine("没有这家商店：" + key);
    auto type = FromText<OwnerType>(row->ownerType);
    if (type == OwnerType::Territory) {
        if (auto location = LocationOf(owner)) {
            auto shop = ShopOfPlace(*location, key);
            // The prices of places and factions are refreshed at every visit, also for a shop that
            // was open before. The shop of a role is returned as it stands.
            RefreshTransactionPrice(*location, *shop);
            return shop;
        }
    } else if (type == OwnerType::Faction) {
        if (auto faction = System<GameWorldSystem>().GetFaction(owner)) {
            auto shop = FindOrOpen(GetTransaction(*faction, key), faction->TransactionTableList, key, owner);
            RefreshTransactionPrice(*faction, *shop);
            return shop;
        }
    } else if (auto role = FindRole(owner)) {
        // A new shop is registered under the key of the role that was found, not under the text by
        // which it was asked for.
        return FindOrOpen(XiaKeExtension::GetTransaction(*role, key), role->TransactionTableList, key,
                          role->Key);
    }
    // Reached from all three branches when the owner does not exist.
    FailLine("商店主人为空：" + owner);
}

// The arguments are taken by value because the coroutine outlives the call that started it;
// references could point at nothing once the window is closed.
Routine Trade(ShopKey key, std::string owner, Shared<RoleSP> buyer, Next next) {
    // Tells the window whether the scene continues after the trade. With "ReturnMenu" this is
    // false, yet GoOn still sets that key below; only a missing or empty key leaves nothing to
    // follow.
    bool goesOn = next && !next->empty() && *next != "ReturnMenu";
    // ShopOf is evaluated first, so a wrong shop or owner fails the line before a window opens.
    co_await Ask(TradeWith{ShopOf(key, owner), buyer, goesOn});
    GoOn(next);
}

// Unlike Trade, the buyer is the travelling role and the window is told in every case that
// something follows, since the journey itself goes on.
Routine TradeOnTheWay(ShopKey key, ShopOwner owner, Next next) {
    auto& travel = System<TravelSystem>();
    co_await Ask(TradeWith{ShopOf(key, owner), travel.TravelRole(), true});
    GoOn(next);
    // Must come after the wait, or the journey would continue while the player is still trading.
    // It runs with or without a following key.
    travel.DoTravelInteractionAfterExcute();
}

// --- Crafts ---

Routine Craft(Manufacture work, Next next) {
    co_await Ask(work);
    // Only the way back to the menu is followed from here; any other key is not set.
    if (next && *next == "ReturnMenu") GoOn(next);
}

// "会这门手艺的：任长风、柳衡".
std::string WhoKnows(ArticleCompositionTableType craft, const std::vector<Shared<RoleSP>>& roles) {
    // A role knows the craft if at least one recipe of that type matches. An empty list of roles
    // gives the same sentence as a list in which nobody knows it.
    std::vector<std::string> names;
    for (const auto& role : roles) {
        if (!GetMatchCompositionTable(*role, craft).empty()) names.push_back(role->Name());
    }
    return names.empty() ? "眼下没有人会这门手艺。" : "会这门手艺的：" + Join(names, "、");
}

// Nobody where nobody knows anything of it.
PickRoles::Answer WhoKnowsMost(ArticleCompositionTableType craft, const std::vector<Shared<RoleSP>>& roles) {
    auto known = [craft](const auto& role) { return GetMatchCompositionTable(*role, craft).size(); };
    // Compares the roles by their number of matching recipes. The first of equals wins: with 2, 5
    // and 5 recipes the second role is suggested.
    auto best = std::ranges::max_element(roles, {}, known);
    // The test for the end comes first, because with no roles there is nothing to dereference.
    return best == roles.end() || known(*best) == 0 ? PickRoles::Answer() : PickRoles::Answer{*best};
}

// One of those who have nothing else to do.
Routine LetPlayerChooseMaker(Manufacture work, Next next) {
    // One list serves the choice, the title and the suggestion, so the names told and the role
    // suggested are among those who can be picked.
    auto idle = System<XiaKeSystem>().GetNoCdMembers();
    auto picked = co_await Ask(PickRoles{.selectRoles = idle,
                                         .infoType = PickRolesInfo::Custom,
                                         .title = WhoKnows(work.type, idle),
                                         .suggestions = WhoKnowsMost(work.type, idle)});
    // Closing the window without a choice ends the line here: no work is started and the following
    // key is not set.
    if (!picked || picked->empty()) co_return;
    // Only the first of those picked does the work. The order is this coroutine's own copy, so
    // filling in the maker touches nobody else's.
    work.maker = picked->front();
    co_await Craft(work, next);
}

Routine CraftForSect(Written<"Select|{role}"> maker, ArticleCompositionTableType type, std::string title,
                     Next next, std::optional<float> moneyFactor) {
    // The maker stays empty until one of the two ways below fills it in. This form has no points
    // and passes 0 for them; a missing money factor becomes 0 too.
    Manufacture work{nullptr, type, true, title, 0, moneyFactor.value_or(0)};
    if (maker == "Select") return LetPlayerChooseMaker(work, next);
    work.maker = FindRole(maker);
    // Checked before Craft is called, so that the window never opens without a maker.
    if (!work.maker) FailLine("角色为空：" + maker);
    return Craft(work, next);
}

Routine CraftForHimself(Somebody maker, ArticleCompositionTableType type, std::string title, int32_t points,
                        Next next) {
    if (!maker) FailLine("角色为空：" + maker.key);
    // The third field is false here and true in the two sect forms. No money factor is given, so
    // that field keeps its default.
    return Craft({maker.role, type, false, title, points}, next);
}

}  // namespace

// The trade commands differ in the buyer: RunTransaction takes the current worker,
// RunSomebodyTransaction the role named in the line, RunTravelTransaction the one who travels.
// RunSkillTeach has two forms, with the level already in the key or worked out from a building.
std::vector<Command> SceneTradeCommands() {
    return {
        Command("RunSkillTeach", Teach, TeachAt),
        Command("RunTransaction", [](ShopKey shop, ShopOwner owner,
                                     Next next) { return Trade(shop, owner, GetWorker(), next); }),
        Command("RunSomebodyTransaction", [](ShopKey shop, ShopOwner owner, Somebody buyer,
                                             Next next) { return Trade(shop, owner, buyer.role, next); }),
        Command("RunTravelTransaction", TradeOnTheWay),
        Command("RunManufacture", CraftForSect),
        Command("RunManufactureCustom",
                [](ArticleCompositionTableType type, std::string title, int32_t points, Next next) {
                    // The maker is left empty because the player's choice fills it in; there is no
                    // form with a named maker under this command.
                    return LetPlayerChooseMaker({nullptr, type, true, title, points}, next);
                }),
        Command("RunSomebodyManufacture", CraftForHimself),
    };
}

}  // namespace Vellmoor
