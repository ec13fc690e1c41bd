/*
 * Puts together one portrait string from a row's pools: an entry each is drawn at random for head,
 * face and body, then they are cut up and joined in a fixed order.
 */
#include "story/scenes/portraits.h"

#include "base/random.h"
#include "base/utf8.h"
#include "game/tables/element_sets.h"
#include "story/tables/li_hui_config_table.h"

namespace Vellmoor {

namespace {

constexpr std::string_view setTag = "[集合]";

// One a line, or all of a set.
std::vector<std::string> ReadPool(const std::string& lines) {
    std::vector<std::string> pool;
    for (const auto& line : Split(lines, "\n")) {
        auto tag = line.find(setTag);
        if (tag == line.npos) {
            pool.push_back(line);
            continue;
        }
        // What remains of the line without the tag names the set. An unknown set or an empty
        // element adds nothing to the pool.
        auto set = ElementSets::GetElementSets(std::string(line).erase(tag, setTag.size()));
        if (!set) continue;
        for (const auto& element : set->GetAllElement()) {
            if (!element.empty()) pool.push_back(element);
        }
    }
    return pool;
}

std::string Pick(const std::string& lines) {
    auto pool = ReadPool(lines);
    return pool.empty() ? "" : SharedRandom().Element(pool);
}

}  // namespace

std::string GetRandomLihuiDataStr(const LiHuiConfigTable& row) {
    constexpr size_t mostNumbers = 8;
    std::string sex = row.sex == "0" ? "D" : row.sex == "1" ? "C" : "E";
    auto head = Pick(row.lihuiHead), faceEntry = Pick(row.lihuiFace), bodyEntry = Pick(row.lihuiBody);
    auto face = Split(faceEntry, "#"), body = Split(bodyEntry, "#");

    // The face comes first, then the body's first number, the head and the body's other numbers.
    // Sex "0", head "h", face "f#x" and body "b#1,2,3" give "D#b#f,1,h,2,3#x".
    std::vector<std::string> slots = {face[0]};
    auto numbers = body.size() > 1 ? Split(body[1], ",") : std::vector<std::string>();
    if (numbers.size() > mostNumbers) numbers.resize(mostNumbers);
    if (!numbers.empty()) slots.push_back(numbers[0]);
    slots.push_back(head);
    if (!numbers.empty()) slots.insert(slots.end(), numbers.begin() + 1, numbers.end());

    auto text = sex + "#" + body[0] + "#" + Join(slots, ",");
    return face.size() == 2 ? text + "#" + face[1] : text;
}

}  // namespace Vellmoor
