/*
 * Lays body, head and weapon over each other into one picture of fixed size. The places come from
 * FighterDrawings, measured upwards from his feet, and OnPicture turns them into places counted
 * downwards from the upper edge. The order in `layers` decides what covers what: the later one
 * lies in front.
 */
#include "avatar/fighter_picture.h"

#include "avatar/head_picture.h"

namespace Vellmoor {

using engine::Layer;
using engine::Vector2;

namespace {

constexpr Vector2 size{460, 480}, feet{230, 40};  // from the lower left corner

Vector2 OnPicture(Vector2 place) {
    // His feet, {0, 0}, come to {230, 440}; a head at {11, 157} comes to {241, 283}.
    return {feet.x + place.x, size.y - feet.y - place.y};
}

// One that is held at its pivot.
Layer Held(const engine::SpriteRef& sprite, Vector2 place, float degrees) {
    // Layers are placed by their middle, so the way from pivot to middle has to turn along. For a
    // sprite of 100 by 20 held at {10, 10} it is {40, 0}, and {0, 40} at 90 degrees. The layer's
    // own angle is negated because y runs downwards there.
    auto toMiddle = sprite->Size() * 0.5f - sprite->Pivot();
    return {.picture = sprite->GetPicture(),
            .middle = OnPicture(place + TurnedBy(toMiddle, degrees)),
            .degrees = -degrees};
}

}  // namespace

engine::PictureRef FighterPicture(std::string_view portrait, std::string_view weapon,
                                  const FighterMoment& moment, std::string_view view) {
    const auto& looks = PeopleLooks::Instance();
    const auto& place = FighterDrawings::PlaceOn(moment, view);
    const auto& arms = looks.ArmsOf(Text(weapon));
    auto body = FighterDrawings::Body(moment, view, looks.ClothesWith(portrait));
    bool isBehind = view == "ru" || view == "u";

    std::vector<Layer> layers;
    if (body) layers.push_back(Held(body, {}, 0));
    Layer head{.picture = isBehind ? BackOfHead(portrait) : BareHead(portrait),
               .middle = OnPicture(place.Head()),
               .degrees = -place.tilt,
               .scale = FighterPlace::sizeOfHead,
               .mirrored = true};
    // From behind the head covers the body, otherwise the body covers the head.
    layers.insert(isBehind ? layers.end() : layers.begin(), head);
    auto held = arms.drawings.empty()
                    ? nullptr
                    : engine::LoadSprite("Assets/art/fighters/fighters.sheet#" + arms.drawings[0]);
    // Comes after the head, so that the weapon lies before or behind everything else and never
    // between head and body.
    if (held)
        layers.insert(place.inFront ? layers.end() : layers.begin(),
                      Held(held, place.Hand(arms.inLeftHand), place.points));
    return engine::Overlay(std::move(layers), size);
}

}  // namespace Vellmoor
