/*
 * Turns short names into frames of the journey's sheet and puts them on a node, as a still sprite
 * or as a looping movement, while a routine reads the whole sheet ahead of need.
 */
#include "travel/scene/road_pictures.h"

#include "engine/scene/node.h"
#include "engine/stage/animation.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr std::string_view sheet = "Assets/art/journey/journey.sheet";
constexpr float secondsOfMoment = 0.28f;

// It rests at both ends, longer at the first.
std::vector<SpriteRef> ThereAndBack(const std::vector<SpriteRef>& moments) {
    // Four moments a b c d become a a a b c d d c b, nine frames or 2.52 seconds. The first is
    // left out on the way back, since the loop begins with it again.
    std::vector<SpriteRef> frames(3, moments.front());
    frames.insert(frames.end(), moments.begin() + 1, moments.end());
    frames.push_back(moments.back());
    frames.insert(frames.end(), moments.rbegin() + 1, moments.rend() - 1);
    return frames;
}

}  // namespace

std::string RoadPicture(std::string_view name) {
    return std::string(sheet).append("#").append(name);
}

Routine ReadRoadPictures(Handle<Node> window) {
    std::vector<SpriteRef> pictures;
    for (const auto& key : SpriteKeysOf(sheet)) {
        pictures.push_back(LoadSprite(key));
        co_await NextFrame();
    }
    // The routine waits only to keep its list of pictures alive; when it ends, these references
    // are gone.
    co_await Until([=] { return !window || !window->IsActive(); });
}

void ShowRoadPicture(Node& node, std::string_view name) {
    // A movement from before must go first, or it would play on over the new picture.
    if (auto before = node.Get<Animation>()) node.Remove(*before);
    auto view = node.Get<SpriteView>();
    if (!view) view = &node.Add<SpriteView>();
    if (!name.starts_with("moves-")) return view->SetSprite(name.empty() ? "" : RoadPicture(name));
    auto moments = FramesOf(sheet, name);
    if (moments.empty()) return view->SetSprite("");
    auto frames = ThereAndBack(moments);
    float seconds = secondsOfMoment * static_cast<float>(frames.size());
    auto& animation = node.Add<Animation>();
    animation.AddClip("moves", std::move(frames), seconds);
    animation.Play("moves");
}

}  // namespace Vellmoor
