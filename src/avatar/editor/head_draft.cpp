/*
 * Keeps a variant number and a source template for each part of a head, apart from the draft's own
 * template. So one head can mix templates: the list of variants comes from the part's source,
 * while template_ says which parts may be hidden. Load and Compose carry the draft from and to
 * HeadAvataData. A back hair is held only where one was chosen in place of the hairstyle's own.
 */
#include "avatar/editor/head_draft.h"

#include "base/errors.h"
#include "base/numbers.h"
#include "base/random.h"

namespace Vellmoor {

namespace {

constexpr const char* nowhere = "0";  // the source of a part that is not there

HeadPart PartAt(size_t index) {
    return static_cast<HeadPart>(index);
}

}  // namespace

// The source "0" names no template, so ChooseNext, ChooseAny and BackHairRule rule it out before
// they come here.
const HeadAvataTemplate& HeadDraft::TemplateOf(std::string_view name) {
    const auto* found = HeadAvataTemplates::Instance().GetTemplate(name);
    if (found == nullptr) throw IndexError("there is no head template " + std::string(name));
    return *found;
}

void HeadDraft::SetTemplate(std::string_view name) {
    template_ = TemplateOf(name).name;
}

int HeadDraft::VariantOf(HeadPart part) const {
    auto found = parts_.find(part);
    return found == parts_.end() ? 0 : found->second;
}

Text HeadDraft::SourceOf(HeadPart part) const {
    auto found = sources_.find(part);
    return found == sources_.end() ? nowhere : found->second;
}

void HeadDraft::Choose(HeadPart part, std::string_view source, int variant) {
    // Compared before the new values are written. Choosing the same hairstyle again keeps the back
    // hair.
    bool isOther = VariantOf(part) != variant || SourceOf(part) != source;
    if (part == HeadPart::hair && isOther) backHair_.reset();
    parts_[part] = variant;
    sources_[part] = source;
}

std::vector<int> HeadDraft::Suitable(HeadPart part) const {
    return TemplateOf(SourceOf(part)).VariantsOf(part, parts_, Template().CanHide(part));
}

void HeadDraft::ChooseNext(HeadPart part) {
    if (SourceOf(part) == nowhere) return;
    auto variants = Suitable(part);
    auto present = std::find(variants.begin(), variants.end(), VariantOf(part));
    bool isLast = present == variants.end() || present + 1 == variants.end();
    // From 2, 5, 9: 5 leads to 9, 9 back to 2, and a variant that isn't in the list, such as 4, to
    // 2.
    Choose(part, SourceOf(part), variants.empty() ? 0 : isLast ? variants.front() : *(present + 1));
}

void HeadDraft::ChooseAny(HeadPart part) {
    if (SourceOf(part) == nowhere) return;
    auto variants = Suitable(part);
    Choose(part, SourceOf(part), variants.empty() ? 0 : SharedRandom().Element(variants));
}

void HeadDraft::ChooseAll() {
    // Dropped here as well, since ChooseAny may hit on the same hairstyle again, and Choose would
    // then keep it.
    backHair_.reset();
    ResetSliders();
    // Parts are chosen in turn, and Suitable is given parts_ as it stands, so later parts are
    // judged with the new choices for earlier ones.
    for (size_t i = 0; i < PART_COUNT; ++i) ChooseAny(PartAt(i));
    for (auto ornament : {HeadPart::fitem, HeadPart::bitem}) Choose(ornament, nowhere, 0);
}

const HeadAvataBHair* HeadDraft::BackHairRule() const {
    auto source = SourceOf(HeadPart::hair);
    return source == nowhere ? nullptr : TemplateOf(source).BackHairOf(VariantOf(HeadPart::hair));
}

int HeadDraft::BackHairCount() const {
    const auto* rule = BackHairRule();
    return rule == nullptr ? 0 : static_cast<int>(rule->support.size());
}

int HeadDraft::BackHair() const {
    const auto* rule = BackHairRule();
    if (!backHair_ || rule == nullptr) return 0;
    auto variant = ParseInt(backHair_->variant);
    auto found = std::find(rule->support.begin(), rule->support.end(), variant);
    // The reverse of ChooseBackHair: with support 4, 7, 9 the variant 7 stands at index 1 and
    // gives 2, and ChooseBackHair(2) takes support[1]. A variant outside support gives 0.
    return found == rule->support.end() ? 0 : static_cast<int>(found - rule->support.begin()) + 1;
}

void HeadDraft::ChooseBackHair(int choice) {
    backHair_.reset();
    if (choice > 0 && choice <= BackHairCount()) {
        int variant = BackHairRule()->support[static_cast<size_t>(choice - 1)];
        backHair_ = {SourceOf(HeadPart::hair), std::to_string(variant)};
    }
}

void HeadDraft::Load(const HeadAvataData& data) {
    SetTemplate(data.templateName);
    for (size_t i = 0; i < PART_COUNT; ++i) {
        auto part = PartAt(i);
        auto variant = ParseInt(data.GetPart(part));
        parts_[part] = variant.value_or(0);
        // A value that is no number leaves the part out, with variant 0 and source "0".
        sources_[part] = variant ? data.GetPartT(part) : nowhere;
    }
    for (size_t i = 0; i < sliderCount; ++i) sliders_[i] = data.GetValue(static_cast<HeadSliderValuePart>(i));
    backHair_.reset();
    if (!data.partValues2.empty() && !data.partValues2T.empty())
        backHair_ = {data.partValues2T[0], data.partValues2[0]};
}

HeadAvataData HeadDraft::Compose() const {
    HeadAvataData data;
    data.templateName = template_;
    std::copy(sliders_.begin(), sliders_.end(), data.sliderValues.begin());
    for (size_t i = 0; i < PART_COUNT; ++i) {
        data.partValues[i] = std::to_string(VariantOf(PartAt(i)));
        data.partValuesT[i] = SourceOf(PartAt(i));
    }
    // Without a choice both lists are left as they are in new data, and Load takes empty lists as
    // no choice.
    if (backHair_) {
        data.partValues2 = {backHair_->variant};
        data.partValues2T = {backHair_->source};
    }
    return data;
}

}  // namespace Vellmoor
