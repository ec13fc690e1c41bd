/*
 * Reads a portrait from its text and writes it back, with sections parted by '#': template, slider
 * values, parts, and if need be a second list of parts. Values and their templates lie in two
 * lists side by side, and the place in the list tells which HeadPart or slider is meant. Reading
 * throws a FormatError on too few sections or a bad number. The getters fill in what a shorter
 * list lacks.
 */
#include "avatar/head_avata_data.h"

#include "base/errors.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

std::vector<float> ReadValues(std::string_view text) {
    std::vector<float> values;
    for (const auto& word : Split(text, ",")) {
        auto value = ParseReal(word);
        // The limit is checked before the cast, as a double may be too large for a float. Infinity
        // and NaN fail the comparison too.
        bool fits = value && std::abs(*value) <= std::numeric_limits<float>::max();
        if (!fits) throw FormatError("no adjustment value: " + std::string(word));
        values.push_back(static_cast<float>(*value));
    }
    return values;
}

// "D*3", or "3" of the portrait's own template.
void ReadItems(std::string_view text, const Text& ownTemplate, std::vector<Text>& values,
               std::vector<Text>& templates) {
    // Both lists start empty and grow together, one entry for each item. With the own template A,
    // "D*3,5" gives the values 3 and 5 and the templates D and A.
    values.clear();
    templates.clear();
    for (const auto& item : Split(text, ",")) {
        auto star = item.find('*');
        bool isShort = star == std::string::npos;
        templates.push_back(isShort ? ownTemplate : Text(item.substr(0, star)));
        values.push_back(isShort ? item : item.substr(star + 1));
    }
}

std::string ItemsOf(const std::vector<Text>& values, const std::vector<Text>& templates) {
    std::vector<std::string> items;
    // Ends with the shorter list, so no value is written without its template. The template is
    // always spelled out: a "5" read for A is written as "A*5".
    for (size_t i = 0; i < values.size() && i < templates.size(); ++i)
        items.push_back(templates[i] + "*" + values[i]);
    return Join(items, ",");
}

std::string ValuesOf(const std::vector<float>& values) {
    std::vector<std::string> words;
    // Two decimals are kept, so 0.456 comes back as 0.46 after writing and reading.
    for (float value : values) words.push_back(FormatOne(value, "#0.00"));
    return Join(words, ",");
}

// An index past the end gives `otherwise`, so portraits with fewer entries can still be asked for
// every part.
template <class T>
T EntryOr(const std::vector<T>& list, size_t index, T otherwise) {
    return index < list.size() ? list[index] : otherwise;
}

}  // namespace

HeadAvataData HeadAvataData::ParseFromStr(std::string_view text) {
    auto sections = Split(text, "#");
    if (sections.size() < 3) throw FormatError("no portrait: " + std::string(text));
    HeadAvataData data;
    // Comes before the items, which fall back on this template. "A#0.50#3,D*2#1" gives one slider
    // value, the parts 3 of A and 2 of D, and in the second list 1 of A.
    data.templateName = sections[0];
    data.sliderValues = ReadValues(sections[1]);
    ReadItems(sections[2], data.templateName, data.partValues, data.partValuesT);
    if (sections.size() > 3) ReadItems(sections[3], data.templateName, data.partValues2, data.partValues2T);
    return data;
}

std::string HeadAvataData::ToStr() const {
    std::string text = templateName + "#" + ValuesOf(sliderValues) + "#" + ItemsOf(partValues, partValuesT);
    // Written only when there is something in it, so a portrait read from three sections is
    // written with three again.
    if (!partValues2.empty()) text += "#" + ItemsOf(partValues2, partValues2T);
    return text;
}

HeadAvataData HeadAvataData::Parse(std::string_view xml) {
    return *ReadXml<HeadAvataData>(xml);
}

std::string HeadAvataData::ToXml() const {
    return WriteXml(*this);
}

std::string HeadAvataData::ToTipsStr() const {
    auto item = [&](HeadPart part) { return GetPartT(part) + "*" + GetPart(part); };
    std::vector<std::string> face;
    for (size_t i = 0; i < PART_COUNT; ++i) {
        auto part = static_cast<HeadPart>(i);
        // Hair and body are left out of the face because each has its own line below; the second
        // list joins the hair.
        if (part != HeadPart::hair && part != HeadPart::body) face.push_back(item(part));
    }
    std::string backHair = partValues2.empty() ? "" : "#" + ItemsOf(partValues2, partValues2T);
    return Format("脸:{0}#{1}\n头:{2}{3}\n身体:{4}", {ValuesOf(sliderValues), Join(face, ","),
                                                      item(HeadPart::hair), backHair, item(HeadPart::body)});
}

Text HeadAvataData::GetPart(HeadPart part) const {
    // A part that the list doesn't reach counts as "0", and GetPartT then names the portrait's own
    // template for it.
    return EntryOr<Text>(partValues, static_cast<size_t>(part), "0");
}

Text HeadAvataData::GetPartT(HeadPart part) const {
    return EntryOr(partValuesT, static_cast<size_t>(part), templateName);
}

float HeadAvataData::GetValue(HeadSliderValuePart value) const {
    return EntryOr(sliderValues, static_cast<size_t>(value), neutralSliderValue);
}

}  // namespace Vellmoor
