// Which parts heads are put together from, and which of them may meet. It all stands in content/avatas.xml,
// which scripts/paint-heads writes together with the drawings: C are men, D women, E youths who share hair
// and clothes with both.
#pragma once

#include <map>

#include "avatar/head_avata_data.h"

namespace Vellmoor {

using HeadPartMap = std::map<HeadPart, int>;  // the variant that was chosen for each part

// Variants that a part may have, always or while other parts are what the condition says: "hair=9#body=7".
class HeadAvataPartBind {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(Text, part);
    FIELD(std::vector<int32_t>, index);
    FIELD(Text, condition);

    HeadPart getPart() const { return getPart(part); }
    static HeadPart getPart(std::string_view name);  // an unknown name counts as the beard
    bool IsConditionTrue(const HeadPartMap& partMap) const;
};

// Other back hair that goes with a hairstyle.
class HeadAvataBHair {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(int32_t, index);
    FIELD(std::vector<int32_t>, support);
};

class HeadAvataTemplate {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(Text, name);
    FIELD(std::vector<int32_t>, partnumber);  // variants of each part, counted from 1
    FIELD(std::vector<int32_t>, canhide);
    FIELD(std::vector<int32_t>, bindmode);
    FIELD(std::vector<float>, adjusts);  // how far the adjustment values move things; see head_pieces.cpp
    FIELD(std::vector<Text>, preset);
    FIELD_AS("bind", std::vector<HeadAvataPartBind>, binds);
    FIELD_AS("bhair", std::vector<HeadAvataBHair>, bhairs);
    FIELD(Text, winkIndex);  // the closed eyes; without them nobody blinks
    FIELD(std::vector<Text>, banWink);
    FIELD(std::vector<Text>, held);  // front ornaments that are in the hands or on the shoulders

    int CountOf(HeadPart part) const;
    bool CanHide(HeadPart part) const;
    // Null when the hairstyle has only its own.
    const HeadAvataBHair* BackHairOf(int hair) const;

    // What the part may be, given the others. `canBeNone` adds 0 in front.
    std::vector<int> VariantsOf(HeadPart part, const HeadPartMap& partMap, bool canBeNone) const;
};

class HeadAvataTemplates {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(std::vector<Text>, layers);  // the pieces of a head, from back to front
    // Those that turn first when he looks elsewhere, and those that stay when he moves his head.
    FIELD(std::vector<Text>, face);
    FIELD(std::vector<Text>, body);
    FIELD_AS("avata_template", std::vector<HeadAvataTemplate>, templates);

    // Read when it is first needed.
    static const HeadAvataTemplates& Instance();
    // Null when there is none of that name.
    const HeadAvataTemplate* GetTemplate(std::string_view name) const;
};

}  // namespace Vellmoor
