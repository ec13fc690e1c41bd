// A head while somebody is shaping it: what was chosen for each part, and the rules by which the choices hang
// together. The editor's window shows it and asks it; it knows no window.
#pragma once

#include <array>
#include <optional>

#include "avatar/head_avata_templates.h"

namespace Vellmoor {

class HeadDraft {
  public:
    static constexpr size_t sliderCount = 12;  // the colours have none

    explicit HeadDraft(std::string_view templateName = "C") : template_(templateName) {}

    const Text& TemplateName() const { return template_; }
    const HeadAvataTemplate& Template() const { return TemplateOf(template_); }
    // From now on new parts come from there; those that it has stay.
    void SetTemplate(std::string_view name);

    int VariantOf(HeadPart part) const;
    // The template that the part is taken from, or "0" where there is none.
    Text SourceOf(HeadPart part) const;
    const HeadPartMap& Parts() const { return parts_; }

    // Another hairstyle brings its own back hair.
    void Choose(HeadPart part, std::string_view source, int variant);
    // The variant after the present one, from the last back to the first; or any.
    void ChooseNext(HeadPart part);
    void ChooseAny(HeadPart part);
    // Any head of this template, without ornaments and with all sliders in the middle.
    void ChooseAll();

    float Slider(size_t index) const { return sliders_[index]; }
    void SetSlider(size_t index, float value) { sliders_[index] = value; }
    void ResetSliders() { sliders_.fill(neutralSliderValue); }

    // The back hair that the present hairstyle may have instead of its own: 0 is its own, others count
    // from 1.
    int BackHairCount() const;
    int BackHair() const;
    void ChooseBackHair(int choice);

    void Load(const HeadAvataData& data);
    HeadAvataData Compose() const;

  private:
    static const HeadAvataTemplate& TemplateOf(std::string_view name);
    const HeadAvataBHair* BackHairRule() const;
    std::vector<int> Suitable(HeadPart part) const;

    struct BackHairItem {
        Text source, variant;
    };

    Text template_;
    HeadPartMap parts_;
    std::map<HeadPart, Text> sources_;
    std::array<float, sliderCount> sliders_{};
    std::optional<BackHairItem> backHair_;
};

}  // namespace Vellmoor
