/*
 * Builds a dressed figure from names, looked up in lists that are read from XML when first needed
 * and then shared by the whole process. OnChange takes down the old figure, checks the names,
 * builds the new one and puts the weapon in its hands. Changed fields show only after OnChange has
 * run. LoadWeapon and SetXRayFactor work on the present figure and do nothing without one.
 */
#include "avatar/custom_outlooking.h"

#include <algorithm>

#include "base/errors.h"
#include "base/process_wide.h"
#include "engine/stage/figure.h"

namespace Vellmoor {

namespace {

struct ModelSets {
    Shared<BodySet> bodies;
    Shared<HairSet> hair;
    Shared<OldXiakeSet> heroes;
    Shared<WeaponSet> weapons;
};

// Reads on first use and keeps the result in set. A missing file throws and leaves set empty, so
// the next call tries again.
template <class Set>
const Set& Read(Shared<Set>& set, const char* path) {
    if (set) return *set;
    std::string xml;
    if (!engine::Assets().Read(path, xml)) throw Error("there is no " + std::string(path));
    return *(set = ReadXml<Set>(xml));
}

const WeaponSet& Weapons() {
    return Read(ProcessWide<ModelSets>().weapons, PathConst::WeaponSetPath);
}

// The first that fits, or null. The pointer leads into the list and must not outlive it.
template <class Data>
const Data* Find(const std::vector<Data>& list, auto fits) {
    auto found = std::ranges::find_if(list, fits);
    return found == list.end() ? nullptr : &*found;
}

}  // namespace

Text OldXiakeSet::GetByGameName(std::string_view name) const {
    auto* hero = Find(List, [&](const XiakeNode& each) { return each.GameName == name; });
    return hero ? hero->FilePath : Text();
}

const WeaponData* WeaponSet::GetById(int32_t id) const {
    return Find(List, [&](const WeaponData& each) { return each.ID == id; });
}
const WeaponData* WeaponSet::GetByName(std::string_view name, int32_t sex) const {
    return Find(List, [&](const WeaponData& each) { return each.Name == name && each.Sex == sex; });
}
const WeaponData* WeaponSet::GetByWeaponTypeAndSex(WeaponEnum kind, int32_t sex) const {
    return Find(List, [&](const WeaponData& each) { return each.WeaponType == kind && each.Sex == sex; });
}

void CustomOutlooking::OnChange() {
    auto& sets = ProcessWide<ModelSets>();
    // Done before the checks, so that an early return leaves nobody standing. All children of the
    // node go, not only the figure.
    GetNode().DestroyChildren();
    person_ = nullptr;
    int32_t sex = m_IsMale ? 0 : 1;
    Text model = m_HairName;
    if (m_IsOldXiake) {
        model = Read(sets.heroes, PathConst::OldXiakePath).GetByGameName(m_OldXiakeName);
        if (model.empty()) return;
    } else {
        const auto& bodies = Read(sets.bodies, PathConst::BodySetPath).List;
        const auto& hair = Read(sets.hair, PathConst::HairSetPath).List;
        bool isBald = m_HairName.empty() || m_HairName == "null";
        auto* body = Find(bodies, [&](const BodyData& each) { return each.BodyName == m_BodyName; });
        auto* head = Find(hair, [&](const HairData& each) { return each.HairName == m_HairName; });
        if (!body || (!head && !isBald)) return;
        // A bald head needs no entry in the hair list: an empty name or "null" leads to the
        // portrait "m" or "f".
        if (isBald) model = m_IsMale ? "m" : "f";
    }
    const auto& looks = PeopleLooks::Instance();
    person_ = &Person::Dress(*engine::Node::Create("figure", &GetNode()), looks.PortraitOf(model));
    if (!m_IsOldXiake) person_->Wear(looks.ClothesNamed(m_BodyName));
    if (auto* weapon = Weapons().GetByName(m_WeaponName, sex)) LoadWeapon(weapon);
}

void CustomOutlooking::LoadWeapon(const WeaponData* weapon) {
    if (!person_) return;
    // Both hands are set each time, so a change from Double to Right empties the left one. Null
    // counts as None and empties both.
    auto held = weapon ? weapon->Type : WeaponType::None;
    bool right = held == WeaponType::Right || held == WeaponType::Double;
    bool left = held == WeaponType::Left || held == WeaponType::Double;
    person_->Take(right ? std::string_view(weapon->RightName) : "");
    person_->TakeInLeftHand(left ? std::string_view(weapon->LeftName) : "");
}

void CustomOutlooking::SetXRayFactor(float value) {
    constexpr float strength = 0.6f;
    // The factor scales the fourth number: 1 gives 0.6, 0.5 gives 0.3. It isn't kept, so a figure
    // built by a later OnChange needs it anew.
    if (person_) person_->GetNode().Get<engine::Figure>()->SetLight({0.6f, 0.85f, 1, strength * value});
}

void CustomOutlooking::ClearXmlSets() {
    ProcessWide<ModelSets>() = {};
}

}  // namespace Vellmoor
