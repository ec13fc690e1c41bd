/*
 * Deals out things to do, and guests to meet, over the places of the land. Config makes two
 * passes: first each given place draws from the sets of its own building and may invite guests,
 * then SpreadCommon hands out common errands by type. One Placement serves both, and its offered_
 * set keeps a key from being given twice. What can't be offered is skipped without being counted,
 * so draws go on until the wanted number is reached or nothing is left to draw.
 */
#include "territory/happenings/interaction_placement.h"

#include <set>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/lines.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/config/vellmoor_game_config.h"
#include "game/random_element_sets.h"
#include "game/tables/element_sets.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "places/location_interactions.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "sect/hallvar_system.h"
#include "sect/records/faction_sp.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using Place = GameTerritorySystem::Location;
using Places = GameTerritorySystem::Locations;

int FameLevel() {
    return System<HallvarSystem>().GetShengWangLv();
}

// How many things, or people, a place takes this time.
int DrawCount(const BuildEntity& entity) {
    // No text means 0, so the place gets nothing. The key that is drawn is the number itself: "2"
    // gives 2. Things and guests each call this, so the two numbers of a place are drawn apart.
    if (entity.fixGetCountNumber.empty()) return 0;
    auto counts =
        RandomElementSets::CreateRandomElementSetsForStr(entity.fixGetCountNumber, entity.key + "【Count】");
    auto drawn = counts.GetRandomElement();
    int count = drawn ? FromText<int32_t>(drawn->key) : 0;
    GameDebug::Log("随机抽取数量：" + std::to_string(count));
    return count;
}

// --- People who can be met ---

// One of the faction's who has nothing else to do.
Shared<RoleSP> IdleMember(std::string_view factionKey) {
    auto faction = System<GameWorldSystem>().GetFaction(factionKey);
    if (!faction) return nullptr;
    // Shuffled as a local list, so the first idle one found is a random one. The result is null
    // when nobody is idle.
    auto members = faction->FactionRoles.Get();
    SharedRandom().Shuffle(members);
    auto idle = std::ranges::find_if(members, [](const auto& role) {
        return XiaKeExtension::GetRoleDriveState(*role) == RoleDriveState::Idle;
    });
    return idle == members.end() ? nullptr : *idle;
}

// "Role:石敢,2" or "Faction:顺远镖局": who comes, and for how many periods. False when nobody does.
bool InviteGuest(const std::string& entry) {
    // "Role:石敢,2" becomes "Role" and "石敢,2", and that becomes the key and the periods.
    auto parts = Split(entry, ":");
    if (parts.size() != 2) return false;
    auto target = Split(parts[1], ",");
    Shared<RoleSP> role;
    if (parts[0] == "Faction") role = IdleMember(target[0]);
    if (parts[0] == "Role") role = System<XiaKeSystem>().GetGlobalXiaKeForKey(target[0], false);
    if (!role || System<XiaKeSystem>().HasXiaKeMember(role->Key)) return false;  // he has moved up here
    // From here on he isn't Idle, so IdleMember won't pick him for another place. Without a number
    // in the entry, his reset times stay as they were.
    XiaKeExtension::SetRoleDriveState(*role, RoleDriveState::InteractionNPC);
    if (target.size() > 1) role->RoleDriveStateResetTimes = FromText<int32_t>(target[1]);
    GameDebug::Log("建筑交互NPC抽取（设置为交互驱动）：" + role->Key);
    return true;
}

// The sets go by the sect's fame; the last one also serves for more of it.
void InviteGuests(const BuildEntity& entity) {
    if (entity.fixInteractionNPCSets.empty()) return;
    auto sets = Split(entity.fixInteractionNPCSets, "\n");
    auto index = std::min(static_cast<size_t>(FameLevel()), sets.size() - 1);
    auto guests = RandomElementSets::CreateRandomElementSetsForElementSets(sets[index]);
    int count = DrawCount(entity);
    // Somebody who can't come doesn't lower the count, so another is drawn for him. It ends early
    // when the set is empty.
    while (count > 0) {
        auto drawn = guests.PopupElement();
        if (!drawn) return;
        if (InviteGuest(drawn->key)) --count;
    }
}

// --- Things to do ---

// The more famous the sect, the more people want something of it.
int CountOfErrands() {
    // Fame counts from 1: with five entries, level 2 reads index 1, and level 9 reads the last,
    // index 4. For level 0 or an empty list the subtraction wraps round and at() throws.
    const auto& byFame = GetVellmoorGameConfig().normalLocationInteractionCount;
    return byFame.at(std::min(static_cast<size_t>(FameLevel()), byFame.size()) - 1);
}

// One kind of errand, and where it can happen.
struct Kind {
    RandomElementSets things, weights{"places"};
    std::map<std::string, Place> places;  // by the keys of their weights

    void Add(const Place& place, int weight) {
        // The Id goes into the weights as the key and comes back from the draw, which is how
        // PlaceOne finds the place. With the building as key, two equal houses would overwrite
        // each other in the map.
        auto key = std::to_string(place->Id());  // several places can have the same building
        weights.AddElment(place->BuildEntityKey.Get(), key, weight);
        places[key] = place;
    }
};

// Each thing can be done at one place at a time.
class Placement {
  public:
    // Starts from what the places offer already, so it has to be built before anything is drawn.
    Placement() {
        for (const auto& place : System<GameTerritorySystem>().GetTerritoryMapList()) {
            for (const auto& interaction : place->InteractionTables)
                offered_.insert(interaction->InteractionTableKey.Get());
        }
    }

    void DrawForPlace(TerritoryLocationSP& place, const BuildEntity& entity);
    void SpreadCommon();

  private:
    // The row, when it may be offered now; empty when not.
    Row<TerritoryLocationInteractionTable> Possible(const std::string& key) const;
    // Doesn't check anything itself: the key must have come through Possible just before.
    void Offer(TerritoryLocationSP& place, const Text& key);
    bool PlaceOne(Kind& kind);

    // Only grows while the Placement lives: what was there at its start and what Offer added
    // since.
    std::set<std::string, std::less<>> offered_;
};

// Null has four causes: the key is offered somewhere, has no row, its mode isn't enabled, or its
// conditions don't hold.
Row<TerritoryLocationInteractionTable> Placement::Possible(const std::string& key) const {
    if (offered_.contains(key)) return nullptr;
    auto row = TerritoryLocationInteractionTable::GetTable(key);
    if (!row || !CheackInteractionHappenModeEnable(*row)) return nullptr;
    const auto& conditions = row->happenConditions;
    bool isPossible = ConditionsHold(conditions);
    return isPossible ? row : nullptr;
}

void Placement::Offer(TerritoryLocationSP& place, const Text& key) {
    AddTerritoryLocationInteraction(place, key);
    MarkDisplyStory(key);
    // Without this the same key could go to a second place in the same run.
    offered_.insert(key);
    GameDebug::Log("添加交互：" + place.BuildEntityKey + "  -  " + key);
}

void Placement::DrawForPlace(TerritoryLocationSP& place, const BuildEntity& entity) {
    if (entity.fixInteractionSets.empty()) return;
    std::vector<std::string> lines;
    for (const auto& key : Lines(entity.fixInteractionSets)) {
        if (auto set = ElementSets::GetElementSets(key)) lines.push_back(set->ValueStr());
    }
    // All sets of the building become one pool, so the count holds for them together and not for
    // each set.
    auto pool = RandomElementSets::CreateRandomElementSetsForStr(Join(lines, "\n"), entity.key);
    int count = DrawCount(entity);
    // With a count of 2 and the draws A, B, C, where A is offered elsewhere, B and C are placed.
    while (count > 0) {
        auto drawn = pool.PopupElement();
        if (!drawn) return;
        auto row = Possible(drawn->key);
        if (!row) continue;
        Offer(place, row->key);
        --count;
    }
}

bool Placement::PlaceOne(Kind& kind) {
    while (auto drawn = kind.things.PopupElement()) {
        auto row = Possible(drawn->key);
        if (!row) continue;
        // Drawn only once there is something to place. The place stays among the weights, so it
        // can get several errands. No place at all gives false, and the caller gives up the type.
        auto place = kind.weights.GetRandomElement();
        if (!place) return false;
        Offer(*kind.places.at(place->key), row->key);
        return true;
    }
    return false;
}

// The errands of the land: by type, at any place that takes that type. A type that has none left, or no
// place, isn't drawn again.
void Placement::SpreadCommon() {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    if (scenario == nullptr || scenario->territoryConfigNormalInteractionSets.empty())
        return GameDebug::LogWarning("---------没有设置通用交互集合（跳过配置）---------");

    RandomElementSets types("default");
    std::map<std::string, Kind, std::less<>> kinds;
    for (const auto& pair : scenario->territoryConfigNormalInteractionSets) {
        // "A^3" is type A with weight 3; without "^" the weight is 1. If a type comes twice,
        // try_emplace keeps its first set of things.
        auto type = Split(pair.strKey, "^");
        types.AddElment(pair.strKey, type[0], type.size() > 1 ? FromText<int32_t>(type[1]) : 1);
        kinds.try_emplace(type[0],
                          Kind{RandomElementSets::CreateRandomElementSetsForElementSets(pair.strValue)});
    }
    for (const auto& place : System<GameTerritorySystem>().GetTerritoryMapList()) {
        auto entity = place->GetBuildEntity();
        // A building names one type, so its place takes errands of that type alone. One without an
        // entity or with an unknown type takes none.
        auto kind = entity ? kinds.find(entity->commonInteractionSets) : kinds.end();
        if (kind != kinds.end()) kind->second.Add(place, FromText<int32_t>(entity->commonInteractionWeight));
    }

    std::set<std::string> exhausted;
    // Each round either places an errand or closes a type, so the loop ends. With 3 to place and
    // two types of one thing each, two are placed, both types are closed, and the next draw finds
    // none.
    for (int left = CountOfErrands(); left > 0;) {
        auto type = types.GetRandomElement(exhausted);
        if (!type) return GameDebug::Log("抽空目标类型集合");
        if (PlaceOne(kinds.at(type->key)))
            --left;
        else
            exhausted.insert(type->key);
    }
}

void Config(const Places& places, bool hasGuests) {
    Placement placement;
    GameDebug::Log("---------开始配置固有交互---------");
    for (const auto& place : places) {
        auto entity = place->GetBuildEntity();
        if (!entity) continue;
        // Comes before the common errands, so the buildings' own sets have the first pick of a key
        // that is in both.
        placement.DrawForPlace(*place, *entity);
        if (hasGuests) InviteGuests(*entity);
    }
    GameDebug::Log("---------开始配置通用交互抽取---------");
    placement.SpreadCommon();
}

}  // namespace

void ConfigLocationInteraction() {
    Config(System<GameTerritorySystem>().GetTerritoryMapList(), true);
}

// Only the first pass keeps to the scene, and it invites nobody. SpreadCommon still goes over the
// list that is fetched without a scene.
void ConfigLocationInteraction(std::string_view independentScene) {
    Config(System<GameTerritorySystem>().GetTerritoryMapList(independentScene), false);
}

}  // namespace Vellmoor
