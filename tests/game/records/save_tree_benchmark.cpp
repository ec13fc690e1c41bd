// A game of 5,000 roles with some 500,000 attributes, to its archive text and back, in turn with the bare
// JSON steps on the same text. Machines are noisy, so only the ratios of one run count.
#include <malloc.h>

#include <chrono>
#include <cstdio>
#include <fstream>

#include "game/records/large_game.h"
#include "persist/save/save_facade.h"
#include "util/json/json_reader.h"
#include "util/json/json_writer.h"

namespace Vellmoor {
namespace {

constexpr int rounds = 11;

size_t StatusLine(const std::string& name) {
    std::ifstream status("/proc/self/status");
    for (std::string line; std::getline(status, line);) {
        if (line.starts_with(name)) return std::stoul(line.substr(name.size()));
    }
    return 0;
}

struct Step {
    const char* name;
    std::vector<double> milliseconds{};
    size_t peak = 0;  // kilobytes above what was in use before

    // The first round measures memory, and the others time: giving all free memory back costs some of it.
    template <class Work>
    auto Run(Work work) {
        if (peak == 0) {
            malloc_trim(0);
            std::ofstream("/proc/self/clear_refs") << 5;  // the peak counts from here
            auto before = StatusLine("VmRSS:");
            auto result = work();
            peak = StatusLine("VmHWM:") - before;
            return result;
        }
        auto start = std::chrono::steady_clock::now();
        auto result = work();
        milliseconds.push_back(
            std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
        return result;
    }
    double Median() {
        std::sort(milliseconds.begin(), milliseconds.end());
        return milliseconds[milliseconds.size() / 2];
    }
    void Print() {
        std::printf("%-22s %7.1f ms  %6.1f MB\n", name, Median(), static_cast<double>(peak) / 1024);
    }
};

size_t CountAttributes(const JsonTable& archive) {
    size_t count = 0;
    for (auto [name, attributes] : archive) count += attributes.AsTable().Count();
    return count;
}

int Run() {
    auto root = RuntimeData::New();
    FillWithRoles(*root);
    Saveable::Facade::Save(*root);  // gives the ids

    Step save{"tree to text"}, write{"  JSON alone"}, load{"text to tree"}, read{"  JSON alone"};
    for (int i = 0; i < rounds; ++i) {
        auto text = save.Run([&] { return Saveable::Facade::Save(*root); });
        auto archive = read.Run([&] { return ReadJson(text); });
        if (i == 0) {
            std::printf("%zu records, %zu attributes, %zu bytes\n", archive.AsTable().Count(),
                        CountAttributes(archive.AsTable()), text.size());
        }
        write.Run([&] {
            JsonWriter writer;
            writer.Tree(archive);
            return writer.Take();
        });
        archive = {};
        auto loaded = load.Run([&] {
            auto table = ReadJson(text).AsTable();
            return Saveable::Facade::LoadRoot<RuntimeData>(table, true, true);
        });
        if (Saveable::Facade::Save(*loaded) != text) {
            std::printf("the archive changed on its way\n");
            return 1;
        }
    }
    for (auto* step : {&save, &write, &load, &read}) step->Print();
    std::printf("save / JSON: %.2f, load / JSON: %.2f\n", save.Median() / write.Median(),
                load.Median() / read.Median());
    return 0;
}

}  // namespace
}  // namespace Vellmoor

int main() {
    return Vellmoor::Run();
}
