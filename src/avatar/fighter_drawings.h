// The drawings of people who move, in five views and three cuts: `robe-sword-rd-1` is the first moment of a
// cut with the sword, seen from the right and before. With each one it is written where the head and the
// weapon go.
#pragma once

#include "avatar/people_looks.h"
#include "engine/pictures/sprite.h"

namespace Vellmoor {

// In units of the drawing, from where he stands, y upwards; angles in degrees, counter-clockwise.
class FighterPlace {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(Text, of);  // sword-rd-1
    FIELD(std::vector<float>, neck, std::vector<float>(2));
    FIELD(float, tilt);                                      // of the head
    FIELD(std::vector<float>, hand, std::vector<float>(2));  // that has the weapon
    FIELD(std::vector<float>, left, std::vector<float>(2));  // the other one
    FIELD(float, points);                                    // where the weapon does
    FIELD(float, length, 1.f);                               // how much of it is seen, looking along it
    FIELD(bool, inFront);                                    // the hand is nearer to us than he himself

    static constexpr float sizeOfHead = 0.48f;  // of a portrait, on his own body
    engine::Vector2 Head() const;               // its middle
    engine::Vector2 Hand(bool isLeft) const;
};

engine::Vector2 TurnedBy(engine::Vector2 way, float degrees);  // counter-clockwise

// One moment of a move.
struct FighterMoment {
    std::string move;
    int number = 1;
    bool operator==(const FighterMoment&) const = default;
};

class FighterDrawings {
  public:
    // "gather turn sword:3": all moments of a move, or one of them. An error where none is drawn.
    static std::vector<FighterMoment> Moments(std::string_view moves);
    // `view`: d, rd, r, ru or u.
    static const FighterPlace& PlaceOn(const FighterMoment& moment, std::string_view view);
    // Held where he stands. Null where it can't be read.
    static engine::SpriteRef Body(const FighterMoment& moment, std::string_view view, const Clothes& clothes);
};

}  // namespace Vellmoor
