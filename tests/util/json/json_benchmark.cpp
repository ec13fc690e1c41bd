// Reads and writes the text of a large saved game, next to a well-known fast library that does the same into and
// out of its own document. Machines are noisy, so both take turns and only the ratio counts.
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <chrono>
#include <cstdio>
#include <random>

#include "util/json/json_reader.h"
#include "util/json/json_writer.h"

namespace Vellmoor {
namespace {

// Records as they are saved: a table for each object, with every attribute as text.
std::string SavedGame() {
    const std::string words[] = {"江湖", "少侠", "掌门", "长老", "青锋剑", "铁布衫", "降龙掌", "洛阳"};
    const char* attributes[] = {"Name", "Age", "Attack", "Defence", "CurrentHealth", "MaximumHealth", "MovePower",
                                "SchoolId", "FactionName", "LoyaltyToSect", "Experience", "MartialArts", "Equipment",
                                "LastSettlementDay", "WeaponSkill", "InnerPower", "Story", "Relations", "Mood", "Position"};
    std::mt19937 chance(7);
    auto below = [&chance](uint32_t end) { return chance() % end; };
    std::string text = "{";
    for (int object = 1; text.size() < 10'000'000; ++object) {
        text += (object > 1 ? ", \"" : "\"");
        text += "Vellmoor." + std::string(object % 3 == 0 ? "RoleSP" : object % 3 == 1 ? "ArticleInstance" : "LocationRecord");
        text += ":" + std::to_string(object) + "\":{\"_id\":\"" + std::to_string(object) + "\"";
        for (uint32_t i = 0, count = 8 + below(12); i < count; ++i) {
            text += ", \"" + std::string(attributes[i]) + "\":\"";
            uint32_t kind = below(20);
            if (kind < 10) text += std::to_string(below(kind < 7 ? 100 : 1000000));
            else if (kind < 13) text += std::to_string(below(1000)) + "." + std::to_string(below(100));
            else if (kind < 16) text += words[below(8)] + words[below(8)];
            else if (kind < 18) text += "[" + std::to_string(below(30000)) + ", " + std::to_string(below(30000)) + ", -1]";
            else if (kind < 19) text += "[\\\"" + words[below(8)] + "\\\", \\\"" + words[below(8)] + "\\\"]";
            else for (int word = 0; word < 12; ++word) text += words[below(8)];
            text += "\"";
        }
        text += "}";
    }
    return text + "}";
}

template <class Work>
double Milliseconds(Work work) {
    auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

}  // namespace
}  // namespace Vellmoor

int main() {
    using namespace Vellmoor;
    auto text = SavedGame();
    std::printf("%zu bytes, \n", text.size());
    rapidjson::Document d; d.Parse(text.data(), text.size());
    auto tree = ReadJson(text);
    for (int i = 0; i < 20; ++i) {
        double r = Milliseconds([&] { rapidjson::Document d; d.Parse(text.data(), text.size()); });
        double r2 = Milliseconds([&] { auto d = ReadJson(text); });
        double w = Milliseconds([&] { rapidjson::StringBuffer b; rapidjson::Writer<rapidjson::StringBuffer> writer(b); d.Accept(writer); });
        double w2 = Milliseconds([&] { JsonWriter writer; writer.Tree(tree); auto t = writer.Take(); if (t != text) printf("differ\n"); });
        std::printf("%f %f  %f %f\n", r, r2, w, w2);
    }
}
