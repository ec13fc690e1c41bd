/*
 * Finds the drawings of people in motion and the places of head and weapon on them. One shared
 * Drawings holds the places from places.xml, the names of the sprites in the sheet, and the
 * dressed bodies used lately. Moments turns a list of moves into single moments; PlaceOn and Body
 * then look each of them up for a view. All three rely on the same naming, move-view-number.
 */
#include "avatar/fighter_drawings.h"

#include <cmath>
#include <map>
#include <numbers>

#include "avatar/dressed_body.h"
#include "base/errors.h"
#include "base/format.h"
#include "base/process_wide.h"
#include "base/recently_used.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

constexpr char folder[] = "Assets/art/fighters/";

class FighterPlaces {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};
    FIELD_AS("place", std::vector<FighterPlace>, places);
};

struct Drawings {
    Drawings() {
        std::string xml;
        // Without the places no head or weapon could be put anywhere, so this is an error and not
        // an empty map.
        if (!engine::Assets().Read(std::string(folder) + "places.xml", xml)) throw Error("nobody can fight");
        auto read = ReadXml<FighterPlaces>(xml);
        // The first place with a name stays; `emplace` passes over a later one with the same name.
        for (const auto& place : read->places) places.emplace(place.of, place);
        for (auto& key : engine::SpriteKeysOf(std::string(folder) + "fighters.sheet"))
            names.insert(key.substr(key.find('#') + 1));
    }

    std::map<std::string, FighterPlace, std::less<>> places;
    std::set<std::string, std::less<>> names;
    RecentlyUsed<engine::SpriteRef> bodies{2000};  // those of forty people, in all that they do
};

// Moment 1 of "sword" seen from "rd" is "sword-rd-1"; Body puts the cut before it.
std::string NameOf(const FighterMoment& moment, std::string_view view) {
    return Format("{0}-{1}-{2}", {moment.move, view, moment.number});
}

void AddMoments(std::string_view word, std::vector<FighterMoment>& moments) {
    auto colon = word.find(':');
    std::string move(word.substr(0, colon));
    // A single moment is taken unchecked here; Moments looks it up afterwards. `stoi` throws where
    // no number follows the colon.
    if (colon != word.npos) return moments.push_back({move, std::stoi(std::string(word.substr(colon + 1)))});
    const auto& places = ProcessWide<Drawings>().places;
    // Counts in view "d" up to the first gap, so the drawings of a move must be numbered from 1
    // without holes: with 1, 2 and 4 drawn, only 1 and 2 are found.
    for (int number = 1; places.contains(NameOf({move, number}, "d")); ++number)
        moments.push_back({move, number});
}

}  // namespace

// With y upwards, {1, 0} turned by 90 degrees becomes {0, 1}.
engine::Vector2 TurnedBy(engine::Vector2 way, float degrees) {
    float angle = degrees * std::numbers::pi_v<float> / 180, c = std::cos(angle), s = std::sin(angle);
    return {way.x * c - way.y * s, way.x * s + way.y * c};
}

engine::Vector2 FighterPlace::Head() const {
    // The middle of an upright head as seen from the neck; it swings round the neck with the tilt.
    // With the neck at {0, 100} the head is at {11, 157}, and tilted by 90 degrees at {-57, 111}.
    constexpr engine::Vector2 fromNeck{11, 57};
    return engine::Vector2{neck[0], neck[1]} + TurnedBy(fromNeck, tilt);
}
engine::Vector2 FighterPlace::Hand(bool isLeft) const {
    const auto& place = isLeft ? left : hand;
    return {place[0], place[1]};
}

std::vector<FighterMoment> FighterDrawings::Moments(std::string_view moves) {
    std::vector<FighterMoment> moments;
    for (const auto& word : Split(moves, " ")) AddMoments(word, moments);
    if (moments.empty()) throw FormatError("nobody is drawn who does this: " + std::string(moves));
    // Only the error matters here: "sword:3" without a drawing fails now and not in the middle of
    // the move.
    for (const auto& moment : moments) PlaceOn(moment, "d");
    return moments;
}

const FighterPlace& FighterDrawings::PlaceOn(const FighterMoment& moment, std::string_view view) {
    const auto& places = ProcessWide<Drawings>().places;
    auto found = places.find(NameOf(moment, view));
    if (found == places.end()) throw IndexError("there is no drawing " + NameOf(moment, view));
    // The reference points into the shared map, which nothing changes once it is filled.
    return found->second;
}

engine::SpriteRef FighterDrawings::Body(const FighterMoment& moment, std::string_view view,
                                        const Clothes& clothes) {
    auto& drawings = ProcessWide<Drawings>();
    // Whoever cooks puts his apron down.
    std::string_view cut = clothes.cut == "apron" ? "jacket" : std::string_view(clothes.cut);
    auto name = Format("{0}-{1}", {cut, NameOf(moment, view)});
    // The colours belong to the key, so people dressed alike share one body and others never get
    // it.
    auto key = Format("{0} {1} {2} {3}", {name, clothes.robe, clothes.border, clothes.inner});
    // A null that was kept counts as known too, so a drawing that failed is not tried again while
    // it stays in the cache.
    if (auto* known = drawings.bodies.Find(key)) return *known;
    // The sheet is asked only for names it has. Its plain sprite gives the pivot, the svg gives
    // the picture in the right colours.
    auto plain =
        drawings.names.contains(name) ? engine::LoadSprite(folder + ("fighters.sheet#" + name)) : nullptr;
    auto picture = plain ? DressedPicture(folder + name + ".svg", clothes) : nullptr;
    return drawings.bodies.Keep(key, picture ? engine::SpriteOf(picture, plain->Pivot()) : nullptr);
}

}  // namespace Vellmoor
