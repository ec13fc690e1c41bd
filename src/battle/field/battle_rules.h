// Numbers of fights that a designer may tune, and the grounds on which they are fought. It all stands in
// content/battlefields.xml.
#pragma once

#include "base/fields.h"
#include "engine/geometry.h"

namespace Vellmoor {

class GroundCorner {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(engine::Vector2, at);
};

// Something that stands there for good.
class GroundObstacle {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(engine::Vector2, at);
    FIELD(float, radius, 0.5f);
};

// Where a team begins. Its fighters stand at the crossings of a grid over it.
class GroundZone {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(int32_t, id);  // of the team; 200 and 400 for all who come to help
    FIELD(engine::Vector2, at);
    FIELD(float, width, 4);
    FIELD(float, length, 4);
    FIELD(float, cell, 1);
};

class GroundRule {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(Text, name);                                       // the `scene` of battlefields
    FIELD(Text, like);                                       // another one, on whose earth this one lies
    FIELD(std::vector<Text>, stands);                        // at its edges, what is common several times
    FIELD(Text, blocks, "rock1");                            // how its obstacles look
    FIELD_AS("corner", std::vector<GroundCorner>, corners);  // of the land on which one can walk
    FIELD(engine::Vector2, center);
    FIELD_AS("obstacle", std::vector<GroundObstacle>, obstacles);
    FIELD_AS("zone", std::vector<GroundZone>, zones);
};

class BattleRules {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    // Seconds that a move lasts, however it is drawn.
    FIELD(float, hitSeconds, 0.5f);
    FIELD(float, repulsedSeconds, 0.8f);
    // In units of the ground.
    FIELD(float, arriveDistance, 0.2f);
    FIELD(float, arrowRadius, 0.5f);
    FIELD(float, longestFight, 300);           // seconds; then whoever is worse off has lost
    FIELD(std::vector<Text>, whileGathering);  // effects on whoever gathers for a technique
    FIELD_AS("ground", std::vector<GroundRule>, grounds);

    // The first one for a name that there isn't.
    const GroundRule& GroundNamed(std::string_view name) const;
};

// Read when they are first needed.
const BattleRules& TheBattleRules();

}  // namespace Vellmoor
