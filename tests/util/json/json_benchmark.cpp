// Reads and writes the text of a saved game of 10 MB, in turn with RapidJSON doing the same into and out of
// its own document, at its best on this machine. Machines are noisy, so only the ratios of one run count.
#define RAPIDJSON_SSE2
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <random>
#include <vector>

#include "util/json/json_reader.h"
#include "util/json/json_writer.h"
#include "util/json/kt_mini_json_extensions.h"

namespace Vellmoor {
namespace {

constexpr size_t savedSize = 10'000'000;
// An odd number gives the median a true middle: of 41 sorted times it is the one at index 20, with
// 20 on either side.
constexpr int rounds = 41;

// Attributes as they are saved: always texts, mostly numbers and names, some lists, some stories.
class Attributes {
  public:
    // One draw from 0 to 19 picks the kind, so each step in the limits is worth 5 percent: 13 of
    // 20 attributes are plain numbers, 3 are short names, 3 are lists and 1 is a story. A draw of
    // 17, for example, gives a list of three numbers.
    std::string Next() {
        uint32_t kind = Below(20);
        if (kind < 7) return std::to_string(Below(100));
        if (kind < 10) return std::to_string(Below(1'000'000));
        if (kind < 13) return std::to_string(Below(1000)) + "." + std::to_string(Below(100));
        if (kind < 16) return Words(2);
        if (kind < 18)
            return "[" + std::to_string(Below(30'000)) + ", " + std::to_string(Below(30'000)) + ", -1]";
        if (kind < 19) return "[\"" + Words(1) + "\", \"" + Words(1) + "\"]";
        return Words(12);
    }
    // Gives 0 to end - 1, so end must not be 0.
    uint32_t Below(uint32_t end) { return chance_() % end; }

  private:
    std::string Words(int count) {
        static const std::string words[] = {"江湖",   "少侠",   "掌门",   "长老",
                                            "青锋剑", "铁布衫", "降龙掌", "洛阳"};
        std::string text;
        for (int i = 0; i < count; ++i) text += words[Below(8)];
        return text;
    }

    // The fixed seed makes the same attributes in each run, so that runs read and write the same
    // text.
    std::mt19937 chance_{7};
};

std::string SavedGame() {
    const char* names[] = {"Name",      "Age",         "Attack",      "Defence",    "CurrentHealth",
                           "MovePower", "SchoolId",    "FactionName", "Experience", "MaximumHealth",
                           "Equipment", "WeaponSkill", "MartialArts", "InnerPower", "LoyaltyToSect",
                           "Story",     "Relations",   "Mood",        "Position",   "LastSettlementDay"};
    const char* records[] = {"Vellmoor.RoleSP:", "Vellmoor.ArticleInstance:", "Vellmoor.LocationRecord:"};
    Attributes attributes;
    JsonWriter writer;
    writer.BeginTable();
    // size is a running estimate and is checked between records, so the text ends with a whole
    // record and only roughly at savedSize.
    for (size_t id = 0, size = 0; size < savedSize; ++id) {
        auto number = std::to_string(id);
        // The number keeps the keys apart. Run compares the number of records in both trees, and
        // equal keys would be merged in one of them.
        writer.Key(records[id % 3] + number);
        writer.BeginTable();
        writer.Key("_id");
        writer.Text(number);
        size += 45;
        // Gives 8 to 19 attributes, which stays within the 20 names. A larger range needs more
        // names, or the index runs past the end of the array.
        for (uint32_t i = 0, count = 8 + attributes.Below(12); i < count; ++i) {
            auto text = attributes.Next();
            writer.Key(names[i]);
            writer.Text(text);
            size += std::strlen(names[i]) + text.size() + 7;
        }
        writer.EndTable();
    }
    writer.EndTable();
    return writer.Take();
}

template <class Work>
double Milliseconds(Work work) {
    auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

// Both sides take turns within each round, so a slow spell of the machine hits them alike, and the
// median drops the outliers. With 20 ms against 30 ms it prints 1.50 times as fast; a value below
// 1 means that RapidJSON was faster.
template <class Own, class Other>
void Compare(const char* job, Own own, Other other) {
    std::vector<double> ownTimes, otherTimes;
    for (int i = 0; i < rounds; ++i) {
        ownTimes.push_back(Milliseconds(own));
        otherTimes.push_back(Milliseconds(other));
    }
    auto median = [](std::vector<double>& times) {
        std::sort(times.begin(), times.end());
        return times[times.size() / 2];
    };
    double ownTime = median(ownTimes), otherTime = median(otherTimes);
    std::printf("%s: %.1f ms, RapidJSON %.1f ms, %.2f times as fast\n", job, ownTime, otherTime,
                otherTime / ownTime);
}

int Run() {
    auto text = SavedGame();
    auto tree = ReadJson(text);
    rapidjson::Document document;
    document.Parse(text.data(), text.size());

    JsonWriter writer;
    // The times mean something only if both sides read the same data, so the tree must give back
    // the exact text and both must count as many records. Otherwise the program ends with 1 before
    // it measures anything.
    if (!writer.Tree(tree) || writer.Take() != text || document.MemberCount() != tree.AsTable().Count()) {
        std::puts("the two don't read the same");
        return 1;
    }

    std::printf("%zu records in %zu bytes\n", tree.AsTable().Count(), text.size());
    Compare(
        "reading", [&] { ReadJson(text); },
        [&] {
            // A new document for each round puts the making and freeing of the tree into the
            // measured time, as it is for the temporary result of ReadJson.
            rapidjson::Document read;
            read.Parse(text.data(), text.size());
        });
    // Both sides write from trees that were built before the clock starts, and each makes its
    // output buffer anew.
    Compare(
        "writing", [&] { KTMiniJsonExtensions::toJson(tree.AsTable()); },
        [&] {
            rapidjson::StringBuffer buffer;
            rapidjson::Writer<rapidjson::StringBuffer> other(buffer);
            document.Accept(other);
        });
    return 0;
}

}  // namespace
}  // namespace Vellmoor

int main() {
    return Vellmoor::Run();
}
