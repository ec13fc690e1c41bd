/*
 * Gives the impression of a journey by turning wheels of scenery under a traveller who stays where
 * he is. The buttons only set wanted_; each frame OnFrame brings pace_ closer to it, turns the
 * wheels by that pace and chooses between running and standing. Until BuildScene has made the
 * traveller, OnFrame does nothing.
 */
#include "programs/gallery/turning_road.h"

#include "base/random.h"
#include "engine/loop/clock.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr int tiles = 36;
const Vector3 top{0, -2, 0};  // where he stands, on all wheels

float Chance(float low, float high) {
    return static_cast<float>(SharedRandom().Real(low, high));
}

}  // namespace

void TurningRoad::OnOpen() {
    WorldSample::OnOpen();
    WhileInUse(rest->clicked, [this] { wanted_ = 0; });
    WhileInUse(walk->clicked, [this] { wanted_ = 0.45f; });
    WhileInUse(run->clicked, [this] { wanted_ = 1; });
}

void TurningRoad::BuildScene() {
    wheels_.clear();
    Camera().SetSize(8);
    auto& sky = Put("sky", {0, 0, 30});
    sky.SetOrder(-1);

    // Far mountains, the trees behind the road, the road itself, and what grows before it.
    auto far = AddWheel(26, 20, 0.9f), behind = AddWheel(15, 10, 6), road = AddWheel(14.6f, 8, 7);
    for (int i = 0; i < tiles; ++i) {
        AddTile(far, 26, i, {"peak"}, 2);
        AddTile(behind, 15, i, {"pine", "tree", "rock", "peak", "grass", "tree", "grass", "grass"}, 0.7f);
        AddTile(road, 14.6f, i, {"ground", "grass", "rock", "grass", "grass", "grass", "grass", "grass"},
                0.55f);
    }
    Put("earth", top + Vector3{0, 0, 9});
    auto node = Node::Create("traveller", Scene());
    node->SetLocalPosition(top + Vector3{0, 0, 1});
    traveller_ = &Person::Dress(*node, *KnownHero(0));
    traveller_->TurnTo({1, 0});
}

// The centre lies one radius below top, so rims of different sizes all pass under his feet: the
// road's centre is at -2 - 14.6 = -16.6.
Handle<Node> TurningRoad::AddWheel(float radius, float depth, float degrees) {
    auto wheel = Node::Create("wheel", Scene());
    wheel->SetLocalPosition({0, top.y - radius, depth});
    wheels_.push_back({wheel, degrees});
    return wheel;
}

// Upright at its place on the rim; the others lie along the next ten degrees.
void TurningRoad::AddTile(const Handle<Node>& wheel, float radius, int number,
                          const std::vector<std::string_view>& things, float size) {
    float wide = 360.f / tiles;
    for (size_t i = 0; i < things.size(); ++i) {
        // Ground pieces get no random shift along the rim, so they lie exactly ten degrees apart.
        // Anything else moves by up to half a tile: number 3 with a part of 0.25 stands at 32.5
        // degrees.
        float part = things[i] == "ground" ? 0 : Chance(-0.5f, 0.5f);
        auto turn = Rotation::About({0, 0, 1}, -(static_cast<float>(number) + part) * wide);
        auto& thing = Put(things[i], turn * Vector3{0, radius + Chance(-0.06f, 0.02f)},
                          things[i] == "ground" ? 1 : size * Chance(0.7f, 1.1f));
        thing.GetNode().SetParent(wheel);
        thing.GetNode().SetLocalRotation(turn);
        thing.SetMirrored(SharedRandom().Chance(0.5));
    }
}

void TurningRoad::OnFrame() {
    if (!traveller_) return;
    float seconds = TheClock().FrameTime();
    // The pace changes by at most 2 a second, so going from rest to a full run takes half a second
    // at any frame rate.
    pace_ += std::clamp(wanted_ - pace_, -2 * seconds, 2 * seconds);
    for (auto& [node, degrees, angle] : wheels_) {
        // Wrapping at a full turn keeps the angle small, so it loses no precision on a long walk.
        angle = std::fmod(angle + degrees * pace_ * seconds, 360.f);
        node->SetLocalRotation(Rotation::About({0, 0, 1}, angle));
    }
    // The steps follow the pace but never get slower than 0.4: walking at 0.45 plays at 0.715,
    // running at 1.1.
    if (pace_ > 0.05f)
        traveller_->Run(0.4f + 0.7f * pace_);
    else
        traveller_->Stand();
}

}  // namespace Vellmoor
