#include "attic/platform/game_helper.h"

#include <cmath>
#include <filesystem>

#include "base/numbers.h"
#include "base/utf8.h"
#include "engine/platform/device.h"
#include "engine/platform/files.h"

namespace Vellmoor {

namespace {

constexpr double megabyte = 1 << 20;

// The first file of that name in a folder of the kind: /sys/class/power_supply/BAT0/capacity.
std::string Ask(const std::string& kind, const std::string& beginning, const std::string& file) {
    std::error_code error;
    for (const auto& device : std::filesystem::directory_iterator("/sys/class/" + kind, error)) {
        if (!device.path().filename().string().starts_with(beginning)) continue;
        auto text = engine::ReadFile(device.path() / file);
        if (text && !text->empty()) return *text;
    }
    return "";
}

int Number(const std::string& text) {
    return ParseInt(Trim(text)).value_or(0);
}

// As the screen itself names its width and height in centimetres; gives tenths of an inch across.
int ScreenSize() {
    auto facts = Ask("drm", "card", "edid");
    if (facts.size() < 23) return 0;
    auto width = static_cast<uint8_t>(facts[21]), height = static_cast<uint8_t>(facts[22]);
    return static_cast<int>(std::lround(std::hypot(width, height) / 0.254));
}

int Brightness() {
    int most = Number(Ask("backlight", "", "max_brightness"));
    return most == 0 ? 0 : 100 * Number(Ask("backlight", "", "brightness")) / most;
}

}  // namespace

int64_t GameHelper::GetLongFromPlatform(int type) {
    switch (type) {
        case 1:
            return static_cast<int64_t>(engine::FreeMemory() * megabyte);
        case 2:
            return static_cast<int64_t>(engine::ThisDevice().memory * megabyte);
        case 3:
            return engine::ReadDirtyMemory().ofItsOwn;
        default:
            return 0;
    }
}

int GameHelper::GetIntFromPlatform(int type) {
    switch (type) {
        case 1:  // whether it is being charged
            return Trim(Ask("power_supply", "BAT", "status")) == "Charging" ? 1 : 0;
        case 6:
            return ScreenSize();
        case 8:
            return Brightness();
        case 11:  // 0 would say that the screen adapts itself
            return 1;
        case 13:
            return Number(Ask("power_supply", "BAT", "capacity"));
        default:
            return 0;
    }
}

std::string GameHelper::GetStringFromPlatform(int) {
    return "";
}

}  // namespace Vellmoor
