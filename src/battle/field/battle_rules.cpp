/*
 * Loads the numbers and grounds of fights and completes each ground that lies on another's earth
 * before anybody gets to read them. Without the file or without a single ground it throws. So a
 * first ground is there for certain, and an unknown name is logged and answered with that one.
 */
#include "battle/field/battle_rules.h"

#include <algorithm>

#include "base/errors.h"
#include "base/process_wide.h"
#include "engine/pictures/sprite.h"
#include "log/game_debug.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

namespace {

struct Loaded {
    Loaded() {
        std::string xml;
        if (!engine::Assets().Read("Assets/battlefields.xml", xml))
            throw Error("there is no battlefields.xml");
        rules = ReadXml<BattleRules>(xml);
        if (rules->grounds.empty()) throw FormatError("battlefields.xml has no ground");
        for (auto& ground : rules->grounds) {
            // Goes in the order of the file and copies what the other ground holds by now, so a
            // ground that borrows itself must stand before those that borrow from it.
            if (!ground.like.empty()) LieOn(rules->GroundNamed(ground.like), ground);
        }
    }
    static void LieOn(const GroundRule& earth, GroundRule& ground) {
        ground.corners = earth.corners;
        ground.center = earth.center;
        // Only obstacles of its own survive; corners, center and zones are replaced even where the
        // ground names some.
        if (ground.obstacles.empty()) ground.obstacles = earth.obstacles;
        ground.zones = earth.zones;
    }
    Shared<BattleRules> rules;
};

}  // namespace

const BattleRules& TheBattleRules() {
    return *ProcessWide<Loaded>().rules;
}

const GroundRule& BattleRules::GroundNamed(std::string_view name) const {
    auto found = std::ranges::find(grounds, Text(name), &GroundRule::name);
    if (found != grounds.end()) return *found;
    GameDebug::LogError("没有这个战场地形：" + std::string(name));
    return grounds.front();
}

}  // namespace Vellmoor
