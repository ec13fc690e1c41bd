// Points, directions, rotations, rectangles and colours. Each reads and writes a short text form, so that
// layouts and settings can hold it: "1.5 2", "#C23B22", "#C23B2280".
#pragma once

#include <cmath>
#include <cstdint>
#include <string>
#include <string_view>

namespace Vellmoor::engine {

struct Vector2 {
    float x = 0, y = 0;

    Vector2 operator+(Vector2 b) const { return {x + b.x, y + b.y}; }
    Vector2 operator-(Vector2 b) const { return {x - b.x, y - b.y}; }
    Vector2 operator*(float f) const { return {x * f, y * f}; }
    Vector2 operator*(Vector2 b) const { return {x * b.x, y * b.y}; }
    bool operator==(const Vector2&) const = default;
    float Length() const { return std::hypot(x, y); }

    std::string ToText() const;
    static bool Read(std::string_view text, Vector2& place);
};

struct Vector3 {
    float x = 0, y = 0, z = 0;

    Vector3() = default;
    Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    Vector3(Vector2 flat) : x(flat.x), y(flat.y) {}
    Vector3 operator+(Vector3 b) const { return {x + b.x, y + b.y, z + b.z}; }
    Vector3 operator-(Vector3 b) const { return {x - b.x, y - b.y, z - b.z}; }
    Vector3 operator*(float f) const { return {x * f, y * f, z * f}; }
    Vector3 operator*(Vector3 b) const { return {x * b.x, y * b.y, z * b.z}; }
    bool operator==(const Vector3&) const = default;
    float Length() const { return std::hypot(x, y, z); }
    Vector2 Flat() const { return {x, y}; }

    std::string ToText() const;
    static bool Read(std::string_view text, Vector3& place);
};

// A rotation in space. Angles are degrees, applied about z, then x, then y.
struct Rotation {
    float x = 0, y = 0, z = 0, w = 1;

    static Rotation FromAngles(Vector3 degrees);
    static Rotation About(Vector3 axis, float degrees);
    static Rotation Looking(Vector3 forward, Vector3 up = {0, 1, 0});
    Vector3 Angles() const;
    Rotation Inverse() const { return {-x, -y, -z, w}; }
    Rotation operator*(const Rotation& first) const;  // turns by `first`, then by this one
    Vector3 operator*(Vector3 point) const;
    bool operator==(const Rotation&) const = default;

    std::string ToText() const;  // its angles; one number alone is read as the angle about z
    static bool Read(std::string_view text, Rotation& place);
};

// x and y are the lower left corner: y grows upwards, as everywhere in a scene.
struct Area {
    float x = 0, y = 0, width = 0, height = 0;

    float Right() const { return x + width; }
    float Top() const { return y + height; }
    Vector2 Middle() const { return {x + width / 2, y + height / 2}; }
    bool Contains(Vector2 point) const {
        return point.x >= x && point.x < Right() && point.y >= y && point.y < Top();
    }
    Area Intersection(const Area& other) const;  // width and height are 0 where they do not meet
    bool operator==(const Area&) const = default;
};

// Each part from 0 to 1.
struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    Color operator*(const Color& tint) const { return {r * tint.r, g * tint.g, b * tint.b, a * tint.a}; }
    bool operator==(const Color&) const = default;

    std::string ToText() const;  // "#RRGGBB", with alpha "#RRGGBBAA"
    static bool Read(std::string_view text, Color& place);
};

// The value at that part of the way from a to b: exactly a at 0 and exactly b at 1.
inline float Between(float a, float b, float part) {
    return a * (1 - part) + b * part;
}
inline Vector2 Between(Vector2 a, Vector2 b, float part) {
    return a * (1 - part) + b * part;
}
inline Vector3 Between(Vector3 a, Vector3 b, float part) {
    return a * (1 - part) + b * part;
}
Color Between(const Color& a, const Color& b, float part);
Rotation Between(const Rotation& a, Rotation b, float part);

}  // namespace Vellmoor::engine
