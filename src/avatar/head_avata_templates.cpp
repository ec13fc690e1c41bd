/*
 * Reads the rules of Assets/avatas.xml and answers which variants a part may have beside the ones
 * already chosen. VariantsOf counts up to the part's number or, where bindmode is 1, gathers the
 * variants of the binds whose condition holds. The number lists are indexed by the value of
 * HeadPart, so its order is tied to the data. Pointers that are handed out lead into the set they
 * came from.
 */
#include "avatar/head_avata_templates.h"

#include "base/errors.h"
#include "base/numbers.h"
#include "base/process_wide.h"
#include "base/utf8.h"
#include "engine/pictures/sprite.h"

namespace Vellmoor {

namespace {

struct Loaded {
    Loaded() {
        std::string xml;
        if (!engine::Assets().Read("Assets/avatas.xml", xml)) throw Error("there is no avatas.xml");
        set = ReadXml<HeadAvataTemplates>(xml);
    }
    Shared<HeadAvataTemplates> set;
};

// A list that ends early gives 0 for the remaining parts: no variants, not hideable, not bound.
int EntryAt(const std::vector<int32_t>& list, HeadPart part) {
    auto index = static_cast<size_t>(part);
    return index < list.size() ? list[index] : 0;
}

// A part without a choice counts as 0, so the clause "beard=0" holds for it too.
int ChosenFor(HeadPart part, const HeadPartMap& partMap) {
    auto found = partMap.find(part);
    return found == partMap.end() ? 0 : found->second;
}

}  // namespace

HeadPart HeadAvataPartBind::getPart(std::string_view name) {
    return EnumFrom<HeadPart>(name).value_or(HeadPart::beard);
}

bool HeadAvataPartBind::IsConditionTrue(const HeadPartMap& partMap) const {
    if (condition.empty()) return true;
    auto clauses = Split(condition, "#");
    // With hair 9 and body 3, "hair=9#body=7" fails at its second clause. The check stops at the
    // first clause that fails, so a malformed one behind it raises no error.
    return std::all_of(clauses.begin(), clauses.end(), [&](const std::string& clause) {
        auto equals = clause.find('=');
        auto value = equals == std::string::npos ? std::nullopt : ParseInt(clause.substr(equals + 1));
        if (!value) throw FormatError("a condition without a number: " + condition);
        return ChosenFor(getPart(clause.substr(0, equals)), partMap) == *value;
    });
}

int HeadAvataTemplate::CountOf(HeadPart part) const {
    return EntryAt(partnumber, part);
}

bool HeadAvataTemplate::CanHide(HeadPart part) const {
    return EntryAt(canhide, part) == 1;
}

const HeadAvataBHair* HeadAvataTemplate::BackHairOf(int hair) const {
    auto found =
        std::find_if(bhairs.begin(), bhairs.end(), [&](const auto& rule) { return rule.index == hair; });
    return found == bhairs.end() ? nullptr : &*found;
}

std::vector<int> HeadAvataTemplate::VariantsOf(HeadPart part, const HeadPartMap& partMap,
                                               bool canBeNone) const {
    std::vector<int> variants;
    if (canBeNone) variants.push_back(0);
    if (EntryAt(bindmode, part) != 1) {
        for (int variant = 1; variant <= CountOf(part); ++variant) variants.push_back(variant);
        return variants;
    }
    for (const auto& bind : binds) {
        if (bind.getPart() != part || !bind.IsConditionTrue(partMap)) continue;
        for (int variant : bind.index) {
            // Binds may name the same variant twice; its first mention decides its place.
            bool isNew = std::find(variants.begin(), variants.end(), variant) == variants.end();
            if (isNew) variants.push_back(variant);
        }
    }
    return variants;
}

const HeadAvataTemplates& HeadAvataTemplates::Instance() {
    return *ProcessWide<Loaded>().set;
}

const HeadAvataTemplate* HeadAvataTemplates::GetTemplate(std::string_view name) const {
    auto found =
        std::find_if(templates.begin(), templates.end(), [&](const auto& one) { return one.name == name; });
    return found == templates.end() ? nullptr : &*found;
}

}  // namespace Vellmoor
