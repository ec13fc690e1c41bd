/*
 * Answers questions about one place from the keys that its record stores. Building, structure and
 * geography are looked up in their tables at each call, so a changed key takes effect at once, and
 * a missing row gives an empty result. Features, interactions, theaters and transactions are
 * searched in the place's own lists. Extension records share the KeyValues store, where a prefix
 * tells the two kinds apart.
 */
#include "territory/records/territory_location_sp.h"

#include "base/find.h"
#include "base/utf8.h"
#include "sect/records/transaction_table_sp.h"
#include "story/records/theater_sp.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/geographical_structure.h"

namespace Vellmoor {

namespace {

// These prefixes are part of the stored keys: after a change, records written under the old one
// are no longer found. Neither may begin with the other, or the searches by prefix would mix them.
constexpr std::string_view inTree = "[ExtensionTable]:", finished = "[ExtensionFinishRecord]:";

std::string Entry(std::string_view kind, std::string_view extensionKey) {
    return std::string(kind).append(extensionKey);
}

}  // namespace

// Contains the building, so the id changes when another building stands here, and equal buildings
// in one group share it.
std::string TerritoryLocationSP::LocationID() const {
    return SceneKey + "#" + GroupKey + "#" + BuildEntityKey;
}

// The sect's buildings have two texts: as they are, and as a ruin that no team has repaired.
static std::string TextOf(const TerritoryLocationSP& location, const Text& own, const Text& ofEntity) {
    // A text of the place's own comes first; the word "None" counts as not set.
    if (!own.empty() && own != "None") return own;
    auto structure = location.GetBuildingStructure();
    if (!structure || structure->StructureType() != BuildingStructureType::Hallvar) return ofEntity;
    auto texts = Split(ofEntity, "/");
    const Text& team = location.CurrentBuildTeamKey;
    // Both tests matter: a missing key means that nothing is known of a team, and then the normal
    // text is shown.
    bool isRuin = team.empty() && !team.IsMissing();
    // For "A/B" a ruin shows B and a repaired building A. With any other number of parts the first
    // is shown.
    return texts.size() == 2 && isRuin ? texts[1] : texts[0];
}

std::string TerritoryLocationSP::ShowName() const {
    auto entity = GetBuildEntity();
    return TextOf(*this, SecondName, entity ? entity->showName : Text(""));
}

std::string TerritoryLocationSP::Desc() const {
    auto entity = GetBuildEntity();
    return TextOf(*this, SecondDesc, entity ? entity->desc : Text(""));
}

Shared<const BuildEntity> TerritoryLocationSP::GetBuildEntity() const {
    return BuildEntity::GetBuildEntity(BuildEntityKey);
}

// Takes two steps, from the building's row to its structure key and then to that row.
Shared<const BuildingStructure> TerritoryLocationSP::GetBuildingStructure() const {
    auto entity = GetBuildEntity();
    return entity ? BuildingStructure::GetBuildingStructure(entity->structure) : nullptr;
}

Shared<const GeographicalStructure> TerritoryLocationSP::GetGeographicalStructure() const {
    const Text& key = GeographicalStructureKey;  // a building that was placed alone has none
    return key.empty() ? nullptr : GeographicalStructure::GetGeographicalStructure(key);
}

Shared<TerritoryBuildFeatureSP> TerritoryLocationSP::GetFeature(std::string_view key) const {
    return FindFirst(FeatureList, [key](const auto& feature) { return feature.FeatureKey.Get() == key; });
}

Shared<TerritoryLocationInteractionSP> TerritoryLocationSP::GetInteractionMatchTableKey(
    std::string_view tableKey) const {
    return FindFirst(InteractionTables, [tableKey](const auto& interaction) {
        return interaction.InteractionTableKey.Get() == tableKey;
    });
}

Shared<TheaterSP> TerritoryLocationSP::GetTheater(std::string_view key) const {
    return FindByKey(TheaterList, key);
}

// Doesn't look for a theater with that key, so callers that want one of each ask GetTheater first.
Shared<TheaterSP> TerritoryLocationSP::CreateTheater(std::string_view key) {
    auto theater = MakeShared<TheaterSP>();
    theater->Key = Text(key);
    TheaterList.push_back(theater);
    return theater;
}

Shared<TransactionTableSP> TerritoryLocationSP::GetTransaction(std::string_view key) const {
    return FindByKey(TransactionTableList, key);
}

void TerritoryLocationSP::RemoveTransaction(std::string_view key) {
    TransactionTableList.Remove(GetTransaction(key));
}

void TerritoryLocationSP::AddExtensionTableRecord(std::string_view extensionKey, std::string_view nodeType) {
    KeyValues->Set(Entry(inTree, extensionKey), Text(nodeType));
}

// Returns the bare extension keys with the prefix cut off; the node types stay behind.
std::vector<std::string> TerritoryLocationSP::GetExtensionTableRecord() {
    std::vector<std::string> keys;
    for (const auto& [key, value] : *KeyValues) {
        if (std::string_view(key).starts_with(inTree)) keys.emplace_back(key.substr(inTree.size()));
    }
    return keys;
}

void TerritoryLocationSP::AddExtensionFinishRecord(std::string_view extensionKey, int scaleNumber,
                                                   std::string_view features) {
    // The first record stands; a later call with another number or other features changes nothing.
    if (HasExtensionFinishRecord(extensionKey)) return;
    // Scale 2 with the features "F" is stored as "Number:2/Features:F".
    KeyValues->Set(Entry(finished, extensionKey),
                   Text("Number:" + std::to_string(scaleNumber) + "/Features:" + std::string(features)));
}

bool TerritoryLocationSP::HasExtensionFinishRecord(std::string_view extensionKey) {
    return KeyValues->ContainsKey(Entry(finished, extensionKey));
}

std::string TerritoryLocationSP::GetExtensionFinishRecordProject(std::string_view extensionKey) {
    return KeyValues->Get(Entry(finished, extensionKey));
}

// Drops both kinds of extension record and leaves other entries in KeyValues alone.
void TerritoryLocationSP::ClearExtensionRecords() {
    // The names are copied out first, because removing entries inside the loop would disturb the
    // walk over the store.
    std::vector<std::string> keys;
    for (const auto& [key, value] : *KeyValues) {
        std::string_view name = key;
        if (name.starts_with(inTree) || name.starts_with(finished)) keys.emplace_back(name);
    }
    for (const auto& key : keys) KeyValues->Remove(key);
}

}  // namespace Vellmoor
