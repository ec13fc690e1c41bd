/*
 * Builds a sprite sheet from an asset and finds its frames by name. A key that ends in .sheet is
 * read as XML, where a frame is cut from its own file or from one picture shared by the sheet;
 * another key is loaded as a picture and becomes the frame with the empty name. Faults raise an
 * error, so a sheet that is returned has been read to its end.
 */
#include "engine/draw/sheet.h"

#include <pugixml.hpp>

#include "base/errors.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "engine/draw/sprite.h"

namespace Vellmoor::engine {

namespace {

bool ReadAsset(const std::string& key, std::string& bytes) {
    if (Assets().Read(key, bytes)) return true;
    constexpr std::string_view photo = ".png";
    // A .png that is not there may exist as a drawing: without ui/a.png, ui/a.svg is tried.
    return key.ends_with(photo) && Assets().Read(key.substr(0, key.size() - photo.size()) + ".svg", bytes);
}

PictureRef LoadPicture(const std::string& key) {
    std::string bytes;
    if (!ReadAsset(key, bytes)) throw Error("there is no " + key);
    return ReadPicture(bytes);
}

SpriteFrame WholePicture(PictureRef picture) {
    auto size = picture->Size();
    return {std::move(picture), size, size * 0.5f, {}};
}

// The numbers of an attribute; false when it is missing.
template <size_t count>
bool ReadNumbers(const pugi::xml_node& node, const char* name, std::array<float, count>& numbers) {
    // A missing attribute leaves the numbers as they were, so the caller's defaults hold. A wrong
    // count raises an error: "4 4 12" is no pair.
    auto attribute = node.attribute(name);
    if (!attribute) return false;
    auto words = Split(attribute.value(), " ");
    bool isRight = words.size() == count;
    for (size_t i = 0; isRight && i < count; ++i) {
        auto number = ParseReal(words[i]);
        isRight = number.has_value();
        if (isRight) numbers[i] = static_cast<float>(*number);
    }
    if (!isRight) throw FormatError(std::string(name) + "=\"" + attribute.value() + "\" of a frame");
    return true;
}

}  // namespace

std::shared_ptr<const SpriteSheet> SpriteSheet::Read(std::string_view key) {
    auto sheet = std::make_shared<SpriteSheet>();
    if (!key.ends_with(".sheet")) {
        sheet->frames_[""] = WholePicture(LoadPicture(std::string(key)));
        return sheet;
    }
    std::string bytes;
    if (!Assets().Read(key, bytes)) throw Error("there is no such sheet");
    sheet->ReadFrames(key, bytes);
    return sheet;
}

void SpriteSheet::ReadFrames(std::string_view key, const std::string& xml) {
    pugi::xml_document document;
    auto result = document.load_buffer(xml.data(), xml.size());
    if (!result) throw FormatError(result.description());

    // Files are named relative to the sheet: ui/a.sheet gives ui/. Without a slash npos + 1 wraps
    // to 0, and the folder is empty.
    std::string folder(key.substr(0, key.rfind('/') + 1));
    auto root = document.child("sheet");
    PictureRef shared;
    if (auto picture = root.attribute("picture")) shared = LoadPicture(folder + picture.value());

    for (const auto& node : root.children("frame")) {
        std::string name = node.attribute("name").value();
        auto picture = shared;
        if (auto file = node.attribute("file")) picture = LoadPicture(folder + file.value());
        std::array<float, 4> area{};
        std::array<float, 2> pair;
        // A given area wins; without one a frame with its own file takes all of it. A frame of the
        // shared picture keeps the zeros and is refused below.
        if (!ReadNumbers(node, "area", area) && node.attribute("file"))
            area = {0, 0, picture->Size().x, picture->Size().y};
        if (!picture || area[2] <= 0 || area[3] <= 0) {
            throw FormatError("the frame " + name + " has neither a file nor an area of the sheet's picture");
        }

        SpriteFrame frame{.size = {area[2], area[3]}};
        // The size comes first, because the cutting and the default pivot depend on it.
        if (ReadNumbers(node, "size", pair)) frame.size = {pair[0], pair[1]};
        frame.picture = CutOut(picture, {area[0], area[1], area[2], area[3]}, frame.size);
        frame.pivot = ReadNumbers(node, "pivot", pair) ? Vector2{pair[0], pair[1]} : frame.size * 0.5f;
        ReadNumbers(node, "borders", frame.borders.widths);
        frame.borders.repeats = node.attribute("repeats").as_bool();

        if (!frames_.emplace(name, std::move(frame)).second)
            throw FormatError("two frames are called " + name);
        names_.push_back(name);
    }
}

const SpriteFrame& SpriteSheet::Frame(std::string_view name) const {
    // The reference points into the map and holds as long as the sheet does.
    auto found = frames_.find(name);
    if (found == frames_.end()) throw IndexError("there is no frame " + std::string(name));
    return found->second;
}

}  // namespace Vellmoor::engine
