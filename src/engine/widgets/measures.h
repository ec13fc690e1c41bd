// The short words with which a layout says where a widget lies and how large it is.
#pragma once

#include <string>
#include <string_view>

#include "engine/geometry.h"

namespace Vellmoor::engine {

// The point or stretch of the parent that a widget is tied to: "top left", "center", "top wide" (from side to
// side at the top), "left tall", "fill", or numbers: a point "0.5 1", or two corners "0 0 1 0.5". Unset, it
// is the center, or whatever the row or column above decides.
struct Anchors {
    Vector2 low{0.5f, 0.5f}, high{0.5f, 0.5f};
    bool given = false;

    static Anchors Fill() { return {{0, 0}, {1, 1}, true}; }
    static Anchors Point(float x, float y) { return {{x, y}, {x, y}, true}; }
    bool operator==(const Anchors&) const = default;

    std::string ToText() const;
    static bool Read(std::string_view text, Anchors& place);
};

// A measure in scene units, or "auto": what the content needs.
struct Length {
    float units = -1;

    Length() = default;
    Length(float units) : units(units) {}
    bool IsAuto() const { return units < 0; }
    bool operator==(const Length&) const = default;

    std::string ToText() const;
    static bool Read(std::string_view text, Length& place);
};

// Room at the four sides: "20" for all, "40 20" for the sides, then bottom and top, or all four from the
// left: left, bottom, right, top.
struct Margins {
    float left = 0, bottom = 0, right = 0, top = 0;

    float Wide() const { return left + right; }
    float High() const { return bottom + top; }
    Area Inside(const Area& area) const {
        return {area.x + left, area.y + bottom, std::max(0.f, area.width - Wide()),
                std::max(0.f, area.height - High())};
    }
    bool operator==(const Margins&) const = default;

    std::string ToText() const;
    static bool Read(std::string_view text, Margins& place);
};

}  // namespace Vellmoor::engine
