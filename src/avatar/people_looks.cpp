#include "avatar/people_looks.h"

#include <algorithm>

#include "base/errors.h"
#include "base/process_wide.h"
#include "engine/pictures/sprite.h"

namespace Vellmoor {

namespace {

struct Loaded {
    Loaded() {
        std::string xml;
        if (!engine::Assets().Read("Assets/people.xml", xml)) throw Error("there is no people.xml");
        looks = ReadXml<PeopleLooks>(xml);
        if (looks->clothes.empty() || looks->poses.empty()) throw FormatError("people.xml dresses nobody");
    }
    Shared<PeopleLooks> looks;
};

std::string BodyOf(std::string_view portrait) {
    try {
        auto data = HeadAvataData::ParseFromStr(portrait);
        return data.GetPartT(HeadPart::body) + data.GetPart(HeadPart::body);
    } catch (const FormatError&) {
        return "";
    }
}

}  // namespace

const PeopleLooks& PeopleLooks::Instance() {
    return *ProcessWide<Loaded>().looks;
}

const Clothes& PeopleLooks::ClothesWith(std::string_view portrait) const {
    auto found = std::ranges::find(clothes, BodyOf(portrait), &Clothes::with);
    return found == clothes.end() ? clothes.front() : *found;
}

const PoseRule& PeopleLooks::PoseDuring(const Text& activity) const {
    auto found = std::ranges::find_if(poses, [&](const PoseRule& rule) {
        return std::ranges::find(rule.during, activity) != rule.during.end();
    });
    return found == poses.end() ? poses.front() : *found;
}

const PoseRule& PeopleLooks::PoseNamed(const Text& name) const {
    auto found = std::ranges::find(poses, name, &PoseRule::name);
    return found == poses.end() ? poses.front() : *found;
}

}  // namespace Vellmoor
