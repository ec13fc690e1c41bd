/*
 * Puts places on the map from short text lines. A scene's row lists groups and a group's row lists
 * lines; each line reaches GroupLines::Run, where the word before the colon picks the handler. The
 * functions that add one structure or building write such a line themselves, so they take the same
 * path. PlaceGeneration makes the places, then the handler appends them on the right of their
 * group and sets up their work; a missing scene or group is made on the way. The display functions
 * change places that are already there and then send one message.
 */
#include "territory/map/territory_map.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/random_element_sets.h"
#include "game/records/game_runtime_data.h"
#include "game/tables/element_sets.h"
#include "game/texts/display_texts.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "places/territory_messages.h"
#include "script/game_script_system.h"
#include "sect/hallvar_system.h"
#include "territory/map/location_features.h"
#include "territory/map/place_generation.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/location_group_table.h"
#include "territory/tables/territory_scene_table.h"

namespace Vellmoor {

namespace {

using Place = Shared<TerritoryLocationSP>;
using Arguments = std::vector<std::string>;

// A new scene goes straight into the runtime data's list, even before it has a group.
Shared<TerritoryLocationSceneSP> SceneOf(std::string_view sceneKey) {
    if (auto scene = System<GameTerritorySystem>().GetTerritoryLocationScene(sceneKey)) return scene;
    auto scene = MakeShared<TerritoryLocationSceneSP>();
    scene->SceneKey = Text(sceneKey);
    GameRuntimeData::Instance()->TerritorySceneList.push_back(scene);
    return scene;
}

// Appends without looking for a group with the same key. AddToMap looks first, because
// GetTerritoryGroup returns the first match and a second group would stay hidden behind it.
Shared<TerritoryLocationGroupSP> AddGroup(TerritoryLocationSceneSP& scene, std::string_view groupKey) {
    auto group = MakeShared<TerritoryLocationGroupSP>();
    group->GroupKey = Text(groupKey);
    scene.TerritoryGroupList.push_back(group);
    return group;
}

void BelongToSect(TerritoryLocationSP& place) {
    place.ParentLocationKey = "Hallvar";
    place.StructureType = TerritoryStructureType::FactionChild;
}

// Reads the lines of one group, and puts what they bring on the map.
class GroupLines {
  public:
    GroupLines(std::string_view sceneKey, std::string_view groupKey)
        : sceneKey_(sceneKey), groupKey_(groupKey) {}

    void Run(const std::string& line) const;

  private:
    void AddCentre(const Arguments& arguments) const;
    void AddBuilding(const Arguments& arguments) const;
    void AddSets(const Arguments& arguments) const;
    bool AddStructure(std::string_view structureKey) const;
    void AddToMap(const Place& place) const;
    // Used for places out of a structure. AddBuilding takes the property from its own line
    // instead.
    TerritoryPropertyType Property() const {
        return groupKey_ == GameTerritorySystem::HALLVAR_GROUP_KEY ? TerritoryPropertyType::Hallvar
                                                                   : TerritoryPropertyType::ZhouBian;
    }

    std::string sceneKey_, groupKey_;
};

// The result refers into the arguments, so it must not outlive them.
const std::string& Required(const Arguments& arguments, size_t index) {
    if (index >= arguments.size()) throw FormatError("生成地形缺少参数：" + Join(arguments, ","));
    return arguments[index];
}

// The build team is the last of so many arguments.
std::string Optional(const Arguments& arguments, size_t index, const std::string& missing = "") {
    // The count must match exactly: for "set,2,1" and index 2 the size is 3, so "1" comes back.
    // With a fourth argument the flag would be passed over and the default returned.
    return arguments.size() == index + 1 ? arguments[index] : missing;
}

// Cuts at the first colon, so "LocationSets:A,2,1" gives the kind LocationSets and the arguments
// A, 2 and 1. A line without a colon throws, but an unknown kind is passed over without a word.
void GroupLines::Run(const std::string& line) const {
    auto at = line.find(':');
    if (at == std::string::npos) throw FormatError("生成地形的配置错误：" + line);
    auto kind = line.substr(0, at);
    auto arguments = Split(line.substr(at + 1), ",");
    if (kind == "InitBuildEntityID") {
        GameDebug::Log("初始化地形中心建筑：" + line);
        AddCentre(arguments);
    } else if (kind == "BuildEntityID") {
        GameDebug::Log("添加建筑实例：" + line);
        AddBuilding(arguments);
    } else if (kind == "Location") {
        // A structure that yields no place is logged and the next line still runs, whereas a
        // building that can't be made throws.
        if (AddStructure(arguments[0]))
            GameDebug::Log("添加指定地块结构：" + arguments[0]);
        else
            GameDebug::LogError("添加指定地块结构失败：" + arguments[0]);
    } else if (kind == "LocationSets") {
        AddSets(arguments);
    }
}

// The sect's hall begins a group of its own.
void GroupLines::AddCentre(const Arguments& arguments) const {
    // The line's own scene and group keys play no part here: the centre goes to the fixed Hallvar
    // scene and group.
    PlaceGeneration generation(GameTerritorySystem::HALLVAR_SCENE_KEY, GameTerritorySystem::HALLVAR_GROUP_KEY,
                               TerritoryPropertyType::Hallvar);
    auto scene = SceneOf(GameTerritorySystem::HALLVAR_SCENE_KEY);
    auto terrain = VellmoorGameUtility::TerritoryTerrainChineseToType(Required(arguments, 1));
    auto place = generation.CreateTerritoryLocation(terrain, arguments[0]);
    if (!place) throw Error("初始化地图失败：" + arguments[0]);
    BelongToSect(*place);
    // An omitted team is still assigned, as an empty text. The place's TextOf tells an empty key
    // from a missing one, so this isn't the same as leaving the field alone.
    place->CurrentBuildTeamKey = Text(Optional(arguments, 2));
    // Goes round AddToMap, so the centre's finish script isn't run.
    AddGroup(*scene, GameTerritorySystem::HALLVAR_GROUP_KEY)->AddLocationRight(place);
    InitNewLocationWorkConfig(*place);
    LogTerritoryMapString(GameTerritorySystem::HALLVAR_SCENE_KEY);
}

// The arguments are property, building, terrain and perhaps a team. Both Required calls come
// before arguments[1] is read, and the one for index 2 proves that it exists.
void GroupLines::AddBuilding(const Arguments& arguments) const {
    auto property = VellmoorGameUtility::TerritoryPropertyChineseToType(Required(arguments, 0));
    auto terrain = VellmoorGameUtility::TerritoryTerrainChineseToType(Required(arguments, 2));
    auto place =
        PlaceGeneration(sceneKey_, groupKey_, property).CreateTerritoryLocation(terrain, arguments[1]);
    if (!place) throw Error("地图实例生成失败：" + arguments[1]);
    // The finish script is handed over inside this call, when the place is in its group but has no
    // sect parent, team or work setup from the steps below.
    AddToMap(place);
    if (property == TerritoryPropertyType::Hallvar) {
        BelongToSect(*place);
        // A fourth argument counts for the sect's property alone; for others it is ignored.
        place->CurrentBuildTeamKey = Text(Optional(arguments, 3));
    }
    InitNewLocationWorkConfig(*place);
}

bool GroupLines::AddStructure(std::string_view structureKey) const {
    auto places =
        PlaceGeneration(sceneKey_, groupKey_, Property()).GenerateTerritoryLocationList(structureKey);
    // Read once before the loop, so all places of the structure start from the same fame, even if
    // a finish script changes it in between.
    int fame = System<HallvarSystem>().GetShengWangLv();
    for (const auto& place : places) {
        // Scale and structure key are set before AddToMap, so a finish script that runs there
        // already finds them.
        place->CurrentScaleLv = GameConfigSystem::ComputeTerritoryLocationInitScaleLv(fame);
        place->ScaleUpgradeExp = 0;
        place->GeographicalStructureKey = Text(structureKey);
        AddToMap(place);
        if (Property() == TerritoryPropertyType::Hallvar) BelongToSect(*place);
        InitNewLocationWorkConfig(*place);
    }
    LogTerritoryMapString(sceneKey_);
    return !places.empty();
}

// So many structures out of a set; with the flag "1" each can come again.
void GroupLines::AddSets(const Arguments& arguments) const {
    constexpr int mostTries = 100;  // for one place, where none of the set may be possible
    auto text = ElementSets::GetElementSetsStrValue(arguments[0]);
    GameDebug::Log("地块结构随机集合：" + text);
    auto pool = RandomElementSets::CreateRandomElementSetsForStr(text, "default");
    // With two arguments the flag falls back to "0", and each structure is drawn at most once.
    bool canRepeat = Optional(arguments, 2, "0") == "1";
    // A count of zero or less adds nothing. A count of 3 that can repeat makes at most 3 × 100 =
    // 300 draws.
    for (int count = FromText<int32_t>(Required(arguments, 1)); count > 0; --count) {
        for (int tries = 0; tries < mostTries; ++tries) {
            auto drawn = canRepeat ? pool.GetRandomElement() : pool.PopupElement();
            // An empty draw ends the whole line, not just this place, since later rounds would
            // draw from the same pool.
            if (!drawn) return;
            // A structure that can't be placed costs one try. After 100 of them this round is
            // given up and the next begins.
            if (!AddStructure(drawn->key)) continue;
            GameDebug::Log("添加随机集合地块结构：" + drawn->key);
            break;
        }
    }
}

void GroupLines::AddToMap(const Place& place) const {
    auto scene = SceneOf(sceneKey_);
    auto group = scene->GetTerritoryGroup(groupKey_);
    (group ? group : AddGroup(*scene, groupKey_))->AddLocationRight(place);
    // Looked up from the place after it has joined its group, so the script can already count on
    // it being there.
    auto entity = place->GetBuildEntity();
    if (entity && !entity->finishScript.empty())
        System<GameScriptSystem>().ExecuteGameScriptCollectionProgress(Lines(entity->finishScript));
}

// Gives the word that AddBuilding turns back into a type, so it must stay one that
// TerritoryPropertyChineseToType knows.
std::string PropertyOf(std::string_view groupKey) {
    if (groupKey == GameTerritorySystem::HALLVAR_GROUP_KEY) return "门派";
    return groupKey == GameTerritorySystem::HOUSHAN_GROUP_KEY ? "后山" : "周边";
}

}  // namespace

void GenerateTerritoryScene(std::string_view sceneKey) {
    auto row = TerritorySceneTable::GetTable(sceneKey);
    if (!row) return;
    // The same key serves twice: it finds the group's row and names the group on the map.
    for (const auto& group : Lines(row->configs)) GenerateTerritoryGroup(sceneKey, group, group);
}

// The row and the target group are separate keys, so one row's lines can be put into a group of
// another name. An unknown row does nothing.
void GenerateTerritoryGroup(std::string_view sceneKey, std::string_view configGroupKey,
                            std::string_view groupKey) {
    auto row = LocationGroupTable::GetTable(configGroupKey);
    if (!row) return;
    for (const auto& line : Lines(row->configs)) GenerateTerritoryWithSctipt(sceneKey, groupKey, line);
}

void GenerateTerritoryWithSctipt(std::string_view sceneKey, std::string_view groupKey,
                                 std::string_view configScript) {
    GroupLines(sceneKey, groupKey).Run(std::string(configScript));
}

void AddTerritoryLocationTo(std::string_view sceneKey, std::string_view groupKey,
                            std::string_view locationKey) {
    GenerateTerritoryWithSctipt(sceneKey, groupKey, std::string("Location:").append(locationKey));
}

// Writes three arguments and so never names a team. A comma inside a key would shift the
// arguments, because Run splits at each one.
void AddTerritoryBuildEntityTo(std::string_view sceneKey, std::string_view groupKey,
                               std::string_view buildEntityKey, std::string_view terrain) {
    GenerateTerritoryWithSctipt(
        sceneKey, groupKey,
        Format("BuildEntityID:{0},{1},{2}", {PropertyOf(groupKey), buildEntityKey, terrain}));
}

void AddMissingBuilding(std::string_view configGroupKey, std::string_view groupKey,
                        std::string_view buildEntityKey) {
    // Makes repeated calls harmless: once a place has the building, nothing more is added.
    if (System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(buildEntityKey)) return;
    auto row = LocationGroupTable::GetTable(configGroupKey);
    if (!row) return;
    for (const auto& line : Lines(row->configs)) {
        // The kind isn't cut off first, so "BuildEntityID:P,B,T" splits into "BuildEntityID:P",
        // "B" and "T", and index 1 is the building. In an InitBuildEntityID line the building
        // sticks to the kind at index 0, and index 1 is the terrain. The loop doesn't stop at the
        // first match.
        auto arguments = Split(line, ",");
        if (arguments.size() > 1 && arguments[1] == buildEntityKey)
            GenerateTerritoryWithSctipt(GameTerritorySystem::HALLVAR_SCENE_KEY, groupKey, line);
    }
}

void SetTerritoryLocationDisplyState(std::string_view geographicalKey, bool display) {
    for (const auto& place :
         System<GameTerritorySystem>().GetTerritoryLocationMatchGeographic(geographicalKey))
        place->SetEnableDisply(display);
    // Sent once after all places have changed, and also when none matched.
    Tell(TerritoryLocationDisplyStateChange());
}

Shared<TerritoryLocationSP> SetBuildEntityDisplyState(std::string_view buildEntityKey, bool display) {
    auto place = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(buildEntityKey);
    if (!place) return nullptr;
    place->SetEnableDisply(display);
    Tell(TerritoryLocationDisplyStateChange());
    return place;
}

void LogTerritoryMapString(std::string_view sceneKey) {
    auto scene = System<GameTerritorySystem>().GetTerritoryLocationScene(sceneKey);
    if (!scene) return GameDebug::LogError(std::string("场景为空:").append(sceneKey));
    GameDebug::Log(Format("地理结构------------@{0}", {scene->TerritoryGroupList.size()}));
    for (const auto& group : scene->TerritoryGroupList) {
        GameDebug::Log("结构组------------@" + group->GroupKey);
        for (const auto& place : group->TerritoryMapList) {
            GameDebug::Log(Format("【{0}】{1} - {2}", {NameOf(place->PropertyType.Get()), place->LocationID(),
                                                       place->BuildEntityKey}));
        }
        GameDebug::Log("结构组-------------");
    }
    GameDebug::Log("地理结构-------------");
}

}  // namespace Vellmoor
