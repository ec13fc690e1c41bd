/*
 * Answers from one record, read from people.xml, how somebody is dressed, posed and armed, which
 * portrait a model has and how a head moves. Instance hands out the record that Loaded has read
 * and checked. The lookups search its lists from the front and return references or pointers into
 * it, so nothing is copied. Clothes, poses and arms fall back to their first entry.
 */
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
        // The fallbacks call front() on these three lists, so none may be empty. Models and
        // gestures may be: PortraitOf then raises an error and GestureWith returns null.
        if (looks->clothes.empty() || looks->poses.empty() || looks->arms.empty())
            throw FormatError("people.xml dresses nobody");
    }
    Shared<PeopleLooks> looks;
};

std::string BodyOf(std::string_view portrait) {
    try {
        auto data = HeadAvataData::ParseFromStr(portrait);
        return data.GetPartT(HeadPart::body) + data.GetPart(HeadPart::body);
    } catch (const FormatError&) {
        // A portrait that doesn't parse has no body to name; ClothesNamed then takes the first
        // clothes, unless an entry has an empty `with`.
        return "";
    }
}

bool Has(const std::vector<Text>& texts, const Text& text) {
    return std::ranges::find(texts, text) != texts.end();
}

}  // namespace

const PeopleLooks& PeopleLooks::Instance() {
    return *ProcessWide<Loaded>().looks;
}

const Clothes& PeopleLooks::ClothesWith(std::string_view portrait) const {
    return ClothesNamed(BodyOf(portrait));
}

const Clothes& PeopleLooks::ClothesNamed(std::string_view name) const {
    auto found = std::ranges::find(clothes, Text(name), &Clothes::with);
    return found == clothes.end() ? clothes.front() : *found;
}

const PoseRule& PeopleLooks::PoseDuring(const Text& activity) const {
    return PoseThat([&](const PoseRule& rule) { return Has(rule.during, activity); });
}

const PoseRule& PeopleLooks::PoseNamed(const Text& name) const {
    return PoseThat([&](const PoseRule& rule) { return rule.name == name; });
}

const PoseRule& PeopleLooks::PoseWith(const Text& weapon) const {
    return PoseThat([&](const PoseRule& rule) { return Has(rule.weapons, weapon); });
}

const PoseRule& PeopleLooks::PoseThat(const std::function<bool(const PoseRule&)>& fits) const {
    auto found = std::ranges::find_if(poses, fits);
    return found == poses.end() ? poses.front() : *found;
}

const ArmsRule& PeopleLooks::ArmsOf(const Text& weapon) const {
    auto found = std::ranges::find_if(arms, [&](const ArmsRule& rule) { return Has(rule.weapons, weapon); });
    return found == arms.end() ? arms.front() : *found;
}

const Text& PeopleLooks::PortraitOf(std::string_view model) const {
    auto named = [&](std::string_view name) {
        return std::ranges::find(models, Text(name), &ModelRule::name);
    };
    auto found = named(model);
    // An unknown "f7" gets the portrait of "f1", and an unknown "m7" that of "m1".
    if (found == models.end()) found = named(model.find('f') != model.npos ? "f1" : "m1");
    if (found == models.end()) throw FormatError("people.xml has no common fighters");
    return found->portrait;
}

const HeadGesture* PeopleLooks::GestureWith(std::string_view face, size_t turn) const {
    std::vector<const HeadGesture*> fitting;
    for (const auto& gesture : gestures) {
        if (gesture.face == face) fitting.push_back(&gesture);
    }
    // With 3 fitting gestures, turn 5 gives index 2, the last of them. The check for none also
    // keeps the remainder from dividing by zero.
    return fitting.empty() ? nullptr : fitting[turn % fitting.size()];
}

}  // namespace Vellmoor
