// A portrait: which variant of each part it has, from which template, and how the face is adjusted. Roles,
// tables and saves keep it as a short text:
//     C#0.50,0.45,...#C*2,C*1,C*10,C*1,C*3,C*5,C*1,C*0,C*0,C*0#C*3
// the template; the adjustment values; the parts in the order of HeadPart; other back hair, where it has
// some.
#pragma once

#include "base/enum_names.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

NAMED_ENUM(HeadPart, hair, head, body, mouth, nose, eye, brow, beard, fitem, bitem);
inline constexpr size_t PART_COUNT = 10;

NAMED_ENUM(HeadSliderValuePart, eyeSpan, eyeY, eyeAngle, eyeScale, nosePos, noseScale, mouthPos, mouthPosX,
           mouthScale, browSpan, browAngle, browPosY, color, bodyColor);
inline constexpr size_t SLIDER_VALUE_COUNT = 14;
inline constexpr float neutralSliderValue = 0.5f;

class HeadAvataData {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD_AS("template", Text, templateName);
    FIELD(std::vector<float>, sliderValues, std::vector<float>(SLIDER_VALUE_COUNT));
    FIELD(std::vector<Text>, partValues, std::vector<Text>(PART_COUNT));  // "0" is none
    FIELD(std::vector<Text>, partValuesT,
          std::vector<Text>(PART_COUNT));  // the template that each is taken from
    // Back hair that is not the hairstyle's own: one entry, or none at all.
    FIELD(std::vector<Text>, partValues2);
    FIELD(std::vector<Text>, partValues2T);

    // Raises a FormatError where the text is no portrait.
    static HeadAvataData ParseFromStr(std::string_view text);
    std::string ToStr() const;
    static HeadAvataData Parse(std::string_view xml);
    std::string ToXml() const;
    // Three lines for people who look for a mistake.
    std::string ToTipsStr() const;

    // What the text left out: no part, and a value that moves nothing.
    Text GetPart(HeadPart part) const;
    Text GetPartT(HeadPart part) const;
    float GetValue(HeadSliderValuePart value) const;
};

}  // namespace Vellmoor
