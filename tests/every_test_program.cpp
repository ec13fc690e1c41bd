// Part of every test program: what a test saves goes into a folder of its own, never into the player's; what
// lives as long as the process ends before the leak checker looks; and the sanitizers know what to look at.
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "base/process_wide.h"

// Tests are compiled without optimization, and of functions that stand in headers a program keeps the copies that
// it meets first. This file is the first and is optimized, so the texts of what is tested are as quick as ever.
template class std::basic_string<char>;

namespace {

// In memory, where there is room: each save waits for its disk, and tests save thousands of times. A program
// that a test starts saves in the test's own folder, which then goes even if the program was killed.
std::filesystem::path WhereTestsSave() {
    const char* starter = std::getenv("XDG_DATA_HOME");
    if (starter != nullptr && std::string_view(starter).find("/vellmoor-test-") != std::string_view::npos)
        return starter;
    const std::filesystem::path memory = "/dev/shm";
    constexpr uintmax_t enough = 1 << 30;
    std::error_code error;
    auto room = std::filesystem::space(memory, error).available;
    return !error && room > enough ? memory : std::filesystem::temp_directory_path();
}

class OwnDataFolder final : public testing::Environment {
  public:
    void SetUp() override {
        auto pattern = (WhereTestsSave() / "vellmoor-test-XXXXXX").string();
        folder_ = mkdtemp(pattern.data());
        setenv("XDG_DATA_HOME", folder_.c_str(), 1);
    }
    void TearDown() override {
        Vellmoor::ClearProcessWide();
        std::filesystem::remove_all(folder_);
    }

  private:
    std::filesystem::path folder_;
};

[[maybe_unused]] auto* const added = testing::AddGlobalTestEnvironment(new OwnDataFolder);

}  // namespace

#define SYMBOLIZER "external_symbolizer_path=/usr/bin/llvm-symbolizer-19"
extern "C" const char* __asan_default_options() {
    return SYMBOLIZER;
}
// The thread sanitizer doesn't see how libraries that were built without it guard their data.
extern "C" const char* __tsan_default_options() {
    return SYMBOLIZER ":ignore_noninstrumented_modules=1";
}
