/*
 * Describes the machine and this process, from Linux's text files under /proc, /sys and /etc, from
 * glibc's allocator, and from SDL. The lasting facts are gathered while KnownDevice is
 * constructed, and ThisDevice refers to the process-wide one; memory figures and the network are
 * read anew at each call. A description that can't be read becomes "" or 0, whereas BytesIn throws
 * a FileError.
 */
#include "engine/platform/device.h"

#include <SDL.h>
#include <ifaddrs.h>
#include <malloc.h>
#include <net/if.h>
#include <sys/utsname.h>

#include <fstream>
#include <random>
#include <thread>

#include "base/process_wide.h"
#include "base/utf8.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "engine/platform/settings.h"

namespace Vellmoor::engine {

namespace {

// The value behind `name` in a file of lines like "MemTotal:  24679744 kB" or "PRETTY_NAME=\"Debian\"".
std::string ValueIn(const char* file, std::string_view name) {
    std::ifstream lines(file);
    for (std::string line; std::getline(lines, line);) {
        // The first line that begins with the name wins, so a name must be long enough to tell its
        // line from the others: "model name" passes over the line "model".
        if (!line.starts_with(name)) continue;
        // Without a separator find_first_of gives npos, and npos + 1 is 0: the whole line is the
        // value.
        auto value = line.substr(line.find_first_of(":=") + 1);
        std::erase(value, '"');
        return std::string(Trim(value));
    }
    return "";
}

std::string FirstLine(const char* file) {
    std::string line;
    std::getline(std::ifstream(file), line);
    return line;
}

// strtod stops at the unit: "24679744 kB" gives 24679744 / 1024 = 24101.3125. A missing line gives
// 0.
float Megabytes(std::string_view name) {
    auto kilobytes = ValueIn("/proc/meminfo", name);
    return static_cast<float>(std::strtod(kilobytes.c_str(), nullptr) / 1024);
}

// Throws where Megabytes gives 0, so that a missing count can't pass for a measured zero.
int64_t BytesIn(const char* file, std::string_view name) {
    auto kilobytes = ValueIn(file, name);
    if (kilobytes.empty()) throw FileError(std::string(file) + " doesn't tell " + std::string(name));
    return std::strtoll(kilobytes.c_str(), nullptr, 10) * 1024;
}

std::string OwnId() {
    constexpr std::string_view key = "Device.Id";
    auto id = Settings().GetText(key);
    if (!id.empty()) return id;

    std::random_device chance;
    // 32 digits of 4 bits each make 128 random bits.
    for (int i = 0; i < 32; ++i) id += "0123456789abcdef"[chance() % 16];
    Guarded("keeping the device's id", [&] { Settings().Set(key, id); });
    return id;
}

struct KnownDevice {
    Device device = [] {
        utsname system{};
        uname(&system);
        return Device{
            .id = OwnId(),
            .model = FirstLine("/sys/devices/virtual/dmi/id/product_name"),
            .name = system.nodename,
            .system = ValueIn("/etc/os-release", "PRETTY_NAME") + " (" + system.sysname + " " +
                      system.release + ")",
            .processor = ValueIn("/proc/cpuinfo", "model name"),
            .processorCount = static_cast<int>(std::thread::hardware_concurrency()),
            .memory = Megabytes("MemTotal"),
        };
    }();
};

// As systemd names the interfaces of mobile modems.
bool IsOfACarrier(std::string_view interface) {
    // Takes "wwan0", "wwp0s20f3" and "ppp0", but not "wlan0" or "eth0".
    return interface.starts_with("ww") || interface.starts_with("ppp");
}

}  // namespace

const Device& ThisDevice() {
    return ProcessWide<KnownDevice>().device;
}

float FreeMemory() {
    return Megabytes("MemAvailable");
}

MemoryUse UsedMemory() {
    const auto use = mallinfo2();
    auto bytes = [](size_t count) { return static_cast<int64_t>(count); };
    // Large blocks that are mapped one by one (hblkhd) count as allocated and as reserved, but not
    // as heap. With 60 MB used and 20 MB free in a heap of 80 MB, and 100 MB mapped, 160 MB are
    // allocated and 180 MB reserved.
    return {bytes(use.uordblks + use.hblkhd), bytes(use.arena + use.hblkhd), bytes(use.fordblks),
            bytes(use.arena), bytes(use.uordblks)};
}

DirtyMemory ReadDirtyMemory() {
    constexpr auto file = "/proc/self/smaps_rollup";
    return {BytesIn(file, "Private_Dirty:"), BytesIn(file, "Shared_Dirty:")};
}

int64_t OwnMemory() {
    return BytesIn("/proc/self/status", "RssAnon:");
}

void ReleaseFreeMemory() {
    malloc_trim(0);
}

Network ReachableNetwork() {
    ifaddrs* all = nullptr;
    if (getifaddrs(&all) != 0) return Network::None;
    auto found = Network::None;
    for (auto* one = all; one != nullptr; one = one->ifa_next) {
        bool hasAddress = one->ifa_addr != nullptr &&
                          (one->ifa_addr->sa_family == AF_INET || one->ifa_addr->sa_family == AF_INET6);
        // The loopback interface runs even on a machine without a network.
        bool runs = (one->ifa_flags & IFF_RUNNING) != 0 && (one->ifa_flags & IFF_LOOPBACK) == 0;
        // max goes by the order None, Carrier, Local: with wwan0 and eth0 both up, the answer is
        // Local.
        if (hasAddress && runs)
            found = std::max(found, IsOfACarrier(one->ifa_name) ? Network::Carrier : Network::Local);
    }
    freeifaddrs(all);
    return found;
}

void KeepScreenOn(bool on) {
    on ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

void OpenLink(const std::string& url) {
    Log("open link: " + url);
    // Links also come from servers, and the system would run a file as gladly as it shows a page.
    if (!url.starts_with("https://") && !url.starts_with("http://")) {
        LogWarning("this is no web page");
        return;
    }
    if (SDL_WasInit(SDL_INIT_VIDEO) == 0) return;
    if (SDL_OpenURL(url.c_str()) != 0) LogWarning(std::string("the link was not opened: ") + SDL_GetError());
}

}  // namespace Vellmoor::engine
