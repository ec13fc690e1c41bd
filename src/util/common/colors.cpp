/*
 * Reads and writes colours as hexadecimal texts, names or numbers from 0 to 255. Texts pass
 * through ReadHex() and FromBytes(), which take red from the highest byte and alpha from the
 * lowest. Bad digits raise FormatError, which fromString() alone catches and turns into a log
 * entry and a default colour.
 */
#include "util/common/colors.h"

#include <charconv>

#include "base/errors.h"
#include "engine/platform/log.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

using engine::Color;

namespace {

uint32_t ReadHex(std::string_view text) {
    uint32_t number = 0;
    auto read = std::from_chars(text.data(), text.data() + text.size(), number, 16);
    // The whole text has to be a number: an empty one, a stray sign at the end or more than 32
    // bits all raise the error.
    if (read.ec != std::errc() || read.ptr != text.data() + text.size()) {
        throw FormatError("not a colour: " + std::string(text));
    }
    return number;
}

Color FromBytes(uint32_t rgba) {
    // 0xFFA400FF gives 255, 164, 0 and 255 for shifts of 24, 16, 8 and 0.
    auto part = [rgba](int shift) { return static_cast<float>(rgba >> shift & 255); };
    return KTColorHelper::fromRGBA(part(24), part(16), part(8), part(0));
}

const std::map<std::string_view, Color>& Named() {
    // The keys are views of literals, which live as long as the program.
    static const std::map<std::string_view, Color> colors = {
        {"red", {1, 0, 0}},        {"blue", {0, 0, 1}},       {"green", {0, 1, 0}},
        {"black", {0, 0, 0}},      {"white", {1, 1, 1}},      {"yellow", {1, 0.92156863f, 0.015686275f}},
        {"magenta", {1, 0, 1}},    {"cyan", {0, 1, 1}},       {"orange", FromBytes(0xFFA400FF)},
        {"grey", {.5f, .5f, .5f}}, {"gray", {.5f, .5f, .5f}},
    };
    return colors;
}

}  // namespace

std::string Colors::ColorToHex(const Color& color) {
    std::string bytes;
    for (float part : {color.r, color.g, color.b, color.a}) {
        // Clamped first, so that a part outside 0 to 1 cannot run over its byte; 1 becomes FF.
        bytes += static_cast<char>(std::lrint(std::clamp(part, 0.0f, 1.0f) * 255));
    }
    return StringExt::ToHex(bytes, true);
}

Color Colors::HexToColor(std::string_view hex) {
    if (hex.size() < 8) throw FormatError("not a colour with alpha: " + std::string(hex));
    // Only the first eight digits are read; whatever follows is ignored.
    return FromBytes(ReadHex(hex.substr(0, 8)));
}

Color Colors::GetColor(std::string_view hex) {
    uint32_t number = ReadHex(hex);
    // The length decides, not the value: "FFA400" moves up by one byte and gets 255 as alpha,
    // becoming FFA400FF.
    return FromBytes(hex.size() < 7 ? number << 8 | 255 : number);
}

Color KTColorHelper::fromString(std::string_view text) {
    std::string lower(text);
    // Only ASCII capitals change, so "Orange" finds its name and other bytes stay as they are.
    for (char& letter : lower)
        letter = letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter + 32) : letter;
    // Names come before digits, as most of them are shorter than the eight that HexToColor()
    // demands.
    if (auto found = Named().find(lower); found != Named().end()) return found->second;
    try {
        return Colors::HexToColor(lower);
    } catch (const FormatError&) {
        engine::LogError("error color string:" + lower);
        return Color();
    }
}

Color KTColorHelper::fromRGBA(float red, float green, float blue, float alpha) {
    return {red / 255, green / 255, blue / 255, alpha / 255};
}

Color KTColorHelper::Rainbow(float progress) {
    // The circle has six sectors, in each of which one part rises or falls while the others stand.
    // Progress 0.25 gives place 1.5, so sector 1 with falling at 0.5: {0.5, 1, 0}.
    float place = std::clamp(progress, 0.0f, 1.0f) * 6;
    int sector = static_cast<int>(place);
    float rising = place - static_cast<float>(sector), falling = 1 - rising;
    // Progress 1 lands in sector 6, which the remainder brings back to 0 with nothing risen: red
    // again.
    switch (sector % 6) {
        case 0:
            return {1, rising, 0};
        case 1:
            return {falling, 1, 0};
        case 2:
            return {0, 1, rising};
        case 3:
            return {0, falling, 1};
        case 4:
            return {rising, 0, 1};
        default:
            return {1, 0, falling};
    }
}

}  // namespace Vellmoor
