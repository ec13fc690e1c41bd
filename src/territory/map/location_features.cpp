/*
 * Adds features to a location and takes them away, together with the interactions, jobs and
 * scripts that their rows name. The initial features come from the building structure first and
 * then from the build entity, and all of them pass through AddTerritoryLocationFeature. The flag
 * configWork decides whether jobs are added at once or left for InitNewLocationWorkConfig. For a
 * Hallvar structure the code also picks one head node for each position of the extension tree and
 * records it.
 */
#include "territory/map/location_features.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/lines.h"
#include "base/random.h"
#include "base/utf8.h"
#include "log/game_debug.h"
#include "places/location_interactions.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/territory_build_extension_table.h"
#include "territory/tables/territory_build_feature.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

namespace {

using Node = Row<TerritoryBuildExtensionTable>;

// "看炉子#1#-1#2": a job with its level, its duration and its places.
void AddWork(TerritoryLocationSP& location, const std::string& line) {
    auto parts = Split(line, "#");
    // The check comes before any part is read. Jobs from earlier lines of the same text have been
    // added by then and stay.
    if (parts.size() != 4) throw FormatError("not a job with its level, duration and places: " + line);
    System<WorkerProjectSystem>().AddWorkProject(parts[0], location, FromText<int32_t>(parts[1]),
                                                 FromText<int32_t>(parts[2]), FromText<int32_t>(parts[3]));
}

void AddWorkOf(TerritoryLocationSP& location, const TerritoryBuildFeature& row) {
    for (const auto& line : Lines(row.workAdd)) {
        AddWork(location, line);
        GameDebug::Log(location.ShowName() + "@" + row.key + "@添加建筑特性附带差事：" + line);
    }
}

void AddFeatures(TerritoryLocationSP& location, const std::string& text, bool configWork) {
    for (const auto& key : GetBuildStructInitFeatures(text))
        AddTerritoryLocationFeature(location, key, configWork);
}

// Of the nodes that can stand first at one position, the most important one whose conditions hold.
Node ChooseHead(const std::vector<Node>& heads) {
    Node chosen;
    for (const auto& head : heads) {
        // Equal priority doesn't skip, so among equals the later node wins. With priorities 5, 5
        // and 3 whose conditions all hold, the second 5 is chosen and the conditions of the 3
        // aren't even looked at.
        if (chosen && head->PriorityNumber() < chosen->PriorityNumber()) continue;
        const auto& conditions = head->conditions;
        if (ConditionsHold(conditions)) chosen = head;
    }
    return chosen;
}

// The nodes that a tree can begin with, by position.
std::vector<std::vector<Node>> ClassifyExtensionTableHead(const std::vector<Node>& nodes) {
    std::vector<std::vector<Node>> positions;
    for (const auto& node : nodes) {
        auto type = node->NodeType();
        if (type != ExtensionTableNodeType::Root && type != ExtensionTableNodeType::Single) continue;
        // A group is created with its first node in it, so front() always exists. Groups keep the
        // order in which their positions first appear.
        auto samePlace = std::ranges::find_if(
            positions, [&](const auto& heads) { return heads.front()->posID == node->posID; });
        samePlace == positions.end() ? positions.push_back({node}) : samePlace->push_back(node);
    }
    return positions;
}

bool StandsFromTheStart(const TerritoryBuildExtensionTable& node) {
    // The text is compared, not numbers: "3,0" matches, while "0,3" and "3,10" don't.
    return node.NodeType() == ExtensionTableNodeType::Root && node.posID.ends_with(",0");
}

}  // namespace

std::vector<std::string> GetBuildStructInitFeatures(std::string_view text) {
    std::vector<std::string> keys;
    for (const auto& line : Lines(text)) {
        auto parts = Split(line, "#");
        // Without "#" the whole line is the key. Lines of any other form than these two add
        // nothing and raise no error.
        if (parts.size() == 1) keys.push_back(line);
        if (parts.size() == 3 && parts[0] == "Random")
            keys.push_back(SharedRandom().Chance(0.5) ? parts[1] : parts[2]);
    }
    return keys;
}

void InitTerritoryLocationFeature(TerritoryLocationSP& location, bool configWork) {
    if (auto structure = location.GetBuildingStructure())
        AddFeatures(location, structure->initFeatures, configWork);
    if (auto entity = location.GetBuildEntity()) AddFeatures(location, entity->initFeatures, configWork);
}

// Meant for a location whose features were added with configWork false. After an addition with
// true, this would ask for the same jobs a second time.
void InitNewLocationWorkConfig(TerritoryLocationSP& location) {
    for (const auto& feature : location.FeatureList) {
        if (auto row = TerritoryBuildFeature::GetTerritoryBuildFeature(feature->FeatureKey))
            AddWorkOf(location, *row);
    }
}

Row<TerritoryBuildFeature> AddTerritoryLocationFeature(TerritoryLocationSP& location,
                                                       std::string_view featureKey, bool configWork) {
    auto row = TerritoryBuildFeature::GetTerritoryBuildFeature(featureKey);
    // A feature that is already there ends the call here, so its interactions, jobs and scripts
    // aren't added or run again.
    if (!row || location.HasFeature(featureKey)) return nullptr;
    auto feature = MakeShared<TerritoryBuildFeatureSP>();
    feature->FeatureKey = row->key;
    // The feature is listed before its scripts run, so a script that looks at this location's
    // features finds it.
    location.FeatureList.push_back(feature);
    GameDebug::Log(location.ShowName() + "成功添加特性：" + row->key);

    for (const auto& line : Lines(row->interactionAdd)) {
        AddTerritoryLocationInteraction(location, line);
        GameDebug::Log(location.ShowName() + "@" + row->key + "@添加建筑特性附带交互：" + line);
    }
    if (configWork) AddWorkOf(location, *row);
    for (const auto& line : Lines(row->addFeedbacks)) {
        System<GameScriptSystem>().ExcuteGameScript(line);
        GameDebug::Log(location.ShowName() + "@" + row->key + "@添加建筑特性反馈：" + line);
    }
    return row;
}

void RemoveTerritoryLocationFeature(TerritoryLocationSP& location,
                                    const Shared<TerritoryBuildFeatureSP>& feature) {
    // A feature whose row can't be found is still taken off the list below; only the interactions
    // and jobs are skipped. What addFeedbacks did when it was added isn't undone.
    if (auto row = TerritoryBuildFeature::GetTerritoryBuildFeature(feature->FeatureKey)) {
        for (const auto& line : Lines(row->interactionRemove)) {
            RemoveInteractionMatchTableKey(location, line);
            GameDebug::Log(location.ShowName() + "@" + row->name + "@移除建筑特性附带交互：" + line);
        }
        for (const auto& line : Lines(row->workRemove)) {
            System<WorkerProjectSystem>().RemoveWorkProject(line, location);
            GameDebug::Log(location.ShowName() + "@" + row->key + "@移除建筑特性附带差事：" + line);
        }
    }
    location.FeatureList.Remove(feature);
}

std::vector<Node> GetExtensionTableMatchKey(std::string_view key) {
    auto nodes = ConfigTable::GetAll<TerritoryBuildExtensionTable>();
    // The brackets are part of the search, so the key "ab" finds "【ab】" but not "【abc】".
    std::erase_if(nodes, [mark = "【" + std::string(key) + "】"](const auto& node) {
        return node->key.find(mark) == std::string::npos;
    });
    return nodes;
}

void InitTerritoryLocationExtensionTableRecord(TerritoryLocationSP& location, bool configWork) {
    auto structure = location.GetBuildingStructure();
    if (!structure || structure->StructureType() != BuildingStructureType::Hallvar) return;
    if (structure->extensionConfig.empty()) return;
    for (const auto& heads :
         ClassifyExtensionTableHead(GetExtensionTableMatchKey(structure->extensionConfig))) {
        auto head = ChooseHead(heads);
        if (!head) continue;
        // Each chosen head gets a record, but only one that stands from the start is also recorded
        // as finished and brings its feature.
        location.AddExtensionTableRecord(head->key, head->nodeType);
        if (!StandsFromTheStart(*head)) continue;
        location.AddExtensionFinishRecord(head->key, 0, head->projectFeatures1);
        if (!head->projectFeatures1.empty())
            AddTerritoryLocationFeature(location, head->projectFeatures1, configWork);
    }
}

}  // namespace Vellmoor
