/*
 * Turns the XML of a sheet into rows by name, and a row into a frame when it is asked for. Read
 * fills the sheet before it hands it out as const; a key without .sheet gives a single nameless
 * row with that picture as its file. Frame loads the picture, cuts out the area, lays the other
 * picture over it and fills in what the row leaves open.
 */
#include "engine/pictures/sheet.h"

#include <pugixml.hpp>

#include "base/errors.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "engine/pictures/sprite.h"

namespace Vellmoor::engine {

namespace {

bool ReadAsset(const std::string& key, std::string& bytes) {
    if (Assets().Read(key, bytes)) return true;
    constexpr std::string_view photo = ".png";
    // The exact key wins; only then is "fan.png" looked for as "fan.svg".
    return key.ends_with(photo) && Assets().Read(key.substr(0, key.size() - photo.size()) + ".svg", bytes);
}

PictureRef LoadPicture(const std::string& key) {
    std::string bytes;
    if (!ReadAsset(key, bytes)) throw Error("there is no " + key);
    return ReadPicture(std::move(bytes));
}

// Both as one picture, so that a frame of the game only copies it.
PictureRef LayOver(const PictureRef& below, const PictureRef& above) {
    auto middle = below->Size() * 0.5f;
    // The upper picture is scaled to the width of the lower one: 50 on 200 gives 4. Its height
    // follows in proportion.
    return Overlay({{below, middle}, {above, middle, 0, below->Size().x / above->Size().x}}, below->Size());
}

// The numbers of an attribute; empty when it is missing.
template <size_t count>
std::optional<std::array<float, count>> ReadNumbers(const pugi::xml_node& node, const char* name) {
    auto attribute = node.attribute(name);
    if (!attribute) return std::nullopt;
    auto words = Split(attribute.value(), " ");
    std::array<float, count> numbers{};
    // A missing attribute is allowed, but one with too few or too many numbers, or with a word
    // that is no number, raises an error.
    bool isRight = words.size() == count;
    for (size_t i = 0; isRight && i < count; ++i) {
        auto number = ParseReal(words[i]);
        isRight = number.has_value();
        if (isRight) numbers[i] = static_cast<float>(*number);
    }
    if (!isRight) throw FormatError(std::string(name) + "=\"" + attribute.value() + "\" of a frame");
    return numbers;
}

std::optional<Vector2> ReadVector(const pugi::xml_node& node, const char* name) {
    auto numbers = ReadNumbers<2>(node, name);
    return numbers ? std::optional(Vector2{(*numbers)[0], (*numbers)[1]}) : std::nullopt;
}

}  // namespace

std::shared_ptr<const SpriteSheet> SpriteSheet::Read(std::string_view key) {
    auto sheet = std::make_shared<SpriteSheet>();
    if (!key.ends_with(".sheet")) {
        // Nothing is read yet, and names_ stays empty, by which the shelf of sprites tells a plain
        // picture from a sheet.
        sheet->rows_[""].file = key;
        return sheet;
    }
    std::string xml;
    if (!Assets().Read(key, xml)) throw Error("there is no such sheet");
    // Files in a sheet are named from its own folder: "Assets/art/faces.sheet" gives
    // "Assets/art/". Without a slash, npos + 1 is 0 and the folder is empty.
    sheet->ReadRows(std::string(key.substr(0, key.rfind('/') + 1)), xml);
    return sheet;
}

void SpriteSheet::ReadRows(const std::string& folder, const std::string& xml) {
    pugi::xml_document document;
    auto result = document.load_buffer(xml.data(), xml.size());
    if (!result) throw FormatError(result.description());
    auto sheet = document.child("sheet");
    if (auto picture = sheet.attribute("picture")) file_ = folder + picture.value();

    for (const auto& node : sheet.children("frame")) {
        std::string name = node.attribute("name").value();
        Row row{.size = ReadVector(node, "size"), .pivot = ReadVector(node, "pivot")};
        if (auto file = node.attribute("file")) row.file = folder + file.value();
        if (auto over = node.attribute("over")) row.over = folder + over.value();
        if (auto area = ReadNumbers<4>(node, "area"))
            row.area = {(*area)[0], (*area)[1], (*area)[2], (*area)[3]};
        if (auto borders = ReadNumbers<4>(node, "borders")) row.borders.widths = *borders;
        row.borders.repeats = node.attribute("repeats").as_bool();

        if (row.file.empty() && (file_.empty() || !row.area)) {
            throw FormatError("the frame " + name + " has neither a file nor an area of the sheet's picture");
        }
        // The name is noted only after the row went in, so names_ and rows_ hold the same frames.
        if (!rows_.emplace(name, std::move(row)).second) throw FormatError("two frames are called " + name);
        names_.push_back(name);
    }
}

PictureRef SpriteSheet::Picture(const std::string& file) const {
    if (!file.empty()) return LoadPicture(file);
    auto picture = picture_.lock();
    // Held weakly: frames in use at the same time share one picture, and it goes with the last of
    // them.
    if (!picture) picture_ = picture = LoadPicture(file_);
    return picture;
}

SpriteFrame SpriteSheet::Frame(std::string_view name) const {
    auto found = rows_.find(name);
    if (found == rows_.end()) throw IndexError("there is no frame " + std::string(name));
    const auto& row = found->second;
    auto picture = Picture(row.file);
    // With area="0 40 100 60" and nothing else, the size is 100 x 60 and the pivot 50, 30. A size
    // without an area scales the whole picture. The overlay comes after the cut, so that it covers
    // the frame and not the whole sheet.
    auto area = row.area.value_or(PixelArea{0, 0, picture->Size().x, picture->Size().y});
    auto size = row.size.value_or(Vector2{area.width, area.height});
    if (row.area || row.size) picture = CutOut(picture, area, size);
    if (!row.over.empty()) picture = LayOver(picture, LoadPicture(row.over));
    return {picture, size, row.pivot.value_or(size * 0.5f), row.borders};
}

}  // namespace Vellmoor::engine
