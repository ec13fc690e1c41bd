/*
 * Reads and writes vectors, rotations and colours as text, and does the arithmetic of turning,
 * cutting and mixing. Reading reports failure by false and sets the place only once the whole text
 * has proved right. A rotation is a quaternion with the axis in x, y and z; angles are given in
 * degrees. A product applies its right-hand rotation first, and both building a rotation from
 * angles and reading them back rest on that order.
 */
#include "engine/geometry.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <numbers>

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor::engine {

namespace {

constexpr float degree = std::numbers::pi_v<float> / 180;

// Fills the numbers from a text like "1.5 2" and gives their count, or 0 for any other text.
size_t ReadNumbers(std::string_view text, std::array<float, 3>& numbers) {
    size_t count = 0;
    for (const auto& piece : Split(Trim(text), " ")) {
        if (piece.empty()) continue;
        auto number = ParseReal(piece);
        // A fourth number also makes the text wrong. The first numbers may be filled by then, so
        // callers go by the count.
        if (!number || count == numbers.size()) return 0;
        numbers[count++] = static_cast<float>(*number);
    }
    return count;
}

std::string JoinNumbers(float x, float y) {
    return ToText(x) + " " + ToText(y);
}

Vector3 Cross(Vector3 a, Vector3 b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}

}  // namespace

std::string Vector2::ToText() const {
    return JoinNumbers(x, y);
}

bool Vector2::Read(std::string_view text, Vector2& place) {
    std::array<float, 3> numbers{};
    if (ReadNumbers(text, numbers) != 2) return false;
    place = {numbers[0], numbers[1]};
    return true;
}

std::string Vector3::ToText() const {
    return JoinNumbers(x, y) + " " + Vellmoor::ToText(z);
}

bool Vector3::Read(std::string_view text, Vector3& place) {
    std::array<float, 3> numbers{};
    // Two numbers are enough: "1 2" gives (1, 2, 0).
    if (ReadNumbers(text, numbers) < 2) return false;
    place = {numbers[0], numbers[1], numbers[2]};
    return true;
}

Rotation Rotation::About(Vector3 axis, float degrees) {
    float length = axis.Length();
    if (length == 0) return {};
    // Half the angle is used, since a quaternion acts on a point twice: 90 degrees about z gives
    // (0, 0, 0.71, 0.71). The axis may have any length but zero, which is caught above.
    Vector3 part = axis * (std::sin(degrees * degree / 2) / length);
    return {part.x, part.y, part.z, std::cos(degrees * degree / 2)};
}

Rotation Rotation::FromAngles(Vector3 degrees) {
    // Rolls about z first, then nods about x, then turns about y; Angles() takes them apart again.
    return About({0, 1, 0}, degrees.y) * About({1, 0, 0}, degrees.x) * About({0, 0, 1}, degrees.z);
}

Rotation Rotation::Looking(Vector3 forward, Vector3 up) {
    float ahead = std::hypot(forward.x, forward.z);
    auto level =
        FromAngles({std::atan2(-forward.y, ahead) / degree, std::atan2(forward.x, forward.z) / degree, 0});
    // `level` leads the z axis to `forward` without roll. `up` is brought into its frame, where
    // the angle left to the y axis is the roll: a lean of (-1, 0) gives 90 degrees.
    Vector3 lean = level.Inverse() * up;
    if (std::hypot(lean.x, lean.y) < 1e-6f * up.Length()) return level;  // `up` lies along the view
    return level * About({0, 0, 1}, std::atan2(-lean.x, lean.y) / degree);
}

Vector3 Rotation::Angles() const {
    Vector3 forward = *this * Vector3{0, 0, 1}, right = *this * Vector3{1, 0, 0};
    float ahead = std::hypot(forward.x, forward.z);
    float nod = std::atan2(-forward.y, ahead) / degree;
    // Straight up or down, turning and rolling are the same movement; it counts as turning.
    if (ahead < 1e-4f) return {nod, std::atan2(-right.z, right.x) / degree, 0};
    Vector3 up = *this * Vector3{0, 1, 0};
    // right.y and up.y are the sine and cosine of the roll, both times the cosine of the nod,
    // which cancels out.
    return {nod, std::atan2(forward.x, forward.z) / degree, std::atan2(right.y, up.y) / degree};
}

Rotation Rotation::operator*(const Rotation& b) const {
    return {w * b.x + x * b.w + y * b.z - z * b.y, w * b.y - x * b.z + y * b.w + z * b.x,
            w * b.z + x * b.y - y * b.x + z * b.w, w * b.w - x * b.x - y * b.y - z * b.z};
}

Vector3 Rotation::operator*(Vector3 point) const {
    // Turns a point without building the inverse; this holds only for a quaternion of length 1.
    Vector3 axis{x, y, z};
    Vector3 turned = Cross(axis, point) * 2;
    return point + turned * w + Cross(axis, turned);
}

std::string Rotation::ToText() const {
    auto rounded = [](float angle) {
        // Adding 0 turns -0 into 0.
        return std::nearbyint(angle * 1000) / 1000 + 0.0f;
    };  // 45, not 45.00001
    Vector3 angles = Angles();
    return Vector3{rounded(angles.x), rounded(angles.y), rounded(angles.z)}.ToText();
}

bool Rotation::Read(std::string_view text, Rotation& place) {
    std::array<float, 3> numbers{};
    size_t count = ReadNumbers(text, numbers);
    if (count != 1 && count != 3) return false;
    // "45" means the same as "0 0 45".
    place = FromAngles(count == 1 ? Vector3{0, 0, numbers[0]} : Vector3{numbers[0], numbers[1], numbers[2]});
    return true;
}

Area Area::Intersection(const Area& other) const {
    float left = std::max(x, other.x), bottom = std::max(y, other.y);
    // Without overlap the width or height is 0: 0 to 10 and 20 to 30 would give -10.
    return {left, bottom, std::max(0.0f, std::min(Right(), other.Right()) - left),
            std::max(0.0f, std::min(Top(), other.Top()) - bottom)};
}

std::string Color::ToText() const {
    auto byte = [](float part) { return std::lround(std::clamp(part, 0.0f, 1.0f) * 255); };
    auto text = Format("#{0:X2}{1:X2}{2:X2}", {byte(r), byte(g), byte(b)});
    // Full alpha is left out: (1, 0.5, 0, 1) becomes #FF8000.
    return byte(a) == 255 ? text : text + FormatOne(byte(a), "X2");
}

bool Color::Read(std::string_view text, Color& place) {
    text = Trim(text);
    if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) return false;
    std::array<float, 4> parts{1, 1, 1, 1};
    for (size_t i = 1; i < text.size(); i += 2) {
        uint8_t byte = 0;
        const char* end = text.data() + i + 2;
        // Both digits have to be used up; in "1G" reading stops after the first.
        if (std::from_chars(text.data() + i, end, byte, 16).ptr != end) return false;
        parts[i / 2] = static_cast<float>(byte) / 255;
    }
    place = {parts[0], parts[1], parts[2], parts[3]};
    return true;
}

Color Between(const Color& a, const Color& b, float part) {
    return {Between(a.r, b.r, part), Between(a.g, b.g, part), Between(a.b, b.b, part),
            Between(a.a, b.a, part)};
}

Rotation Between(const Rotation& a, Rotation b, float part) {
    float likeness = a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w;
    if (likeness < 0) {  // b the other way round is the same rotation, and nearer
        b = {-b.x, -b.y, -b.z, -b.w};
        likeness = -likeness;
    }
    float fromA = 1 - part, fromB = part;
    // Close to 1 the sine of the angle nears 0 and would spoil the division, so the parts are
    // mixed plainly. Otherwise, halfway between rotations 90 degrees apart, both weigh 0.38 / 0.71
    // = 0.54.
    if (likeness < 0.9995f) {
        float angle = std::acos(likeness);
        fromA = std::sin(fromA * angle) / std::sin(angle);
        fromB = std::sin(fromB * angle) / std::sin(angle);
    }
    return {a.x * fromA + b.x * fromB, a.y * fromA + b.y * fromB, a.z * fromA + b.z * fromB,
            a.w * fromA + b.w * fromB};
}

}  // namespace Vellmoor::engine
