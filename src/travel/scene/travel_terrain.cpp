/*
 * Shows one cell on a tile and changes as little of it as it can. Bind compares the wanted place
 * with the one it remembers: where nothing is new it ends at once, the same cell only loses things
 * that are gone, and another cell is dressed anew. All of it hangs on four nodes made in OnCreate,
 * which must have run before the first Bind.
 */
#include "travel/scene/travel_terrain.h"

#include <algorithm>

#include "travel/scene/road_pictures.h"
#include "travel/scene/terrain_looks.h"
#include "travel/scene/travel_element_obj.h"
#include "travel/scene/travel_ground.h"
#include "travel/tables/travel_terrain_element_interaction.h"

namespace Vellmoor {

using namespace engine;

namespace {

// Upon the wheel, so many degrees beyond the middle of the cell.
void StandAt(Node& node, float degrees, float above, float depth = 0) {
    // The same turn serves position and tilt, so that whatever stands on the rim points away from
    // the hub; 0 degrees is the very top.
    auto turn = TravelGround::Ahead(degrees);
    node.SetLocalRotation(turn);
    node.SetLocalPosition(turn * Vector3{0, TravelGround::radius + above, depth});
}

constexpr float whoWaits = 3.1f, betweenTwo = 2.6f;

}  // namespace

void TravelTerrain::OnCreate() {
    terrainGround_ = Node::Create("terrainGround", &GetNode());
    terrainMain_ = Node::Create("terrainMain", &GetNode());
    eventTag_ = Node::Create("eventTag", &GetNode());
    elementContent_ = Node::Create("elementContent", &GetNode());
    StandAt(*terrainGround_, 0, 0, 2);
    StandAt(*eventTag_, whoWaits, 0.2f);
}

bool TravelTerrain::Bind(const Place& place, const TravelTerrainData* data) {
    bool isTold = data == nullptr || !data->HasStoryToTell();
    auto objs = data == nullptr
                    ? 0
                    : std::ranges::count(data->interationItemList, false, &ElementInteractionItem::isObjGone);
    // Being passed is noted in place_ before the comparison, so that it does not make the cell a
    // different one; else its things would be destroyed at once instead of being removed one by
    // one.
    bool isPassedNow = place.isPassed && !place_.isPassed;
    if (isPassedNow) place_.isPassed = true;
    bool isSame = isBound_ && place_ == place;
    if (isSame && isPassedNow) LeaveBehind();
    if (isSame && objsSeen_ == objs && eventTag_->IsActiveSelf() == !isTold) return false;
    place_ = place;
    isBound_ = true;
    objsSeen_ = objs;
    eventTag_->SetActive(!isTold);
    if (isSame) {
        RemoveElementObjs(*data);
        return true;
    }
    // Also reached for the same cell after Unbind, or once near and far have changed places.
    elementContent_->DestroyChildren();
    SetTerrainType(data);
    // A cell of both rows is seen on the near one.
    bool isSeenThere = data != nullptr && data->IsShared() && !place.isNear;
    // SetTerrainType has just given terrainMain_ a picture, so this has to come after it.
    if (isSeenThere) ShowRoadPicture(*terrainMain_, "");
    ShowRoadPicture(*eventTag_, isSeenThere ? "" : "moves-event");
    if (data != nullptr && !isSeenThere && !place.isPassed) AddElementObjs(*data);
    return true;
}

// Whoever he has met would stand behind the mule now, and look as if he came along.
void TravelTerrain::LeaveBehind() {
    for (const auto& thing : elementContent_->Children()) thing->Get<TravelElementObj>()->Remove();
}

void TravelTerrain::SetTerrainType(const TravelTerrainData* data) {
    auto type = data == nullptr ? TerrainType::Grass : data->terrainType;
    const auto& look = GetTerrainTypeSprite(type);
    // Through a gorge, too, the river leads.
    bool isRiver = place_.isByBoat && type == TerrainType::Gorge;
    const auto& ground = isRiver ? GetTerrainTypeSprite(TerrainType::River).ground : look.ground;
    ShowRoadPicture(*terrainGround_, std::string("ground-").append(ground));
    auto cover = data != nullptr && data->elementData ? data->elementData->TerrainMainCover() : "";
    StandAt(*terrainMain_, cover.empty() ? 0 : whoWaits, 0.42f, 1);
    bool isLower = place_.groundID == GroundID::B;
    // Cell 7 asks for sight 14 on row A and for 15 on row B, so the two rows never ask for the
    // same number.
    ShowRoadPicture(*terrainMain_, cover.empty() ? look.SightOn(2 * place_.terrainID + isLower) : cover);
}

// What several interactions have to do with stands there once.
void TravelTerrain::AddElementObjs(const TravelTerrainData& data) {
    for (const auto& item : data.interationItemList) {
        auto thing = item.data->ElementObj();
        if (item.isObjGone || thing.type == TravelElementObjType::None) continue;
        if (elementContent_->Find(thing.key)) continue;
        auto others = static_cast<float>(elementContent_->Children().size());
        auto node = Node::Create(thing.key, elementContent_);
        // The first stands at 3.1 degrees, the second at 5.7, the third at 8.3.
        StandAt(*node, whoWaits + betweenTwo * others, 0.12f);
        node->Add<TravelElementObj>().Init(thing);
    }
}

void TravelTerrain::RemoveElementObjs(const TravelTerrainData& data) {
    for (const auto& thing : elementContent_->Children()) {
        // Each node was named after the key of its thing, and by that name it is looked up here.
        if (!data.HasElementObj(thing->Name())) thing->Get<TravelElementObj>()->Remove();
    }
}

}  // namespace Vellmoor
