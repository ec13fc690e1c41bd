/*
 * Puts a head together from its drawings. PiecesOf walks the layers from back to front, lets
 * HeadBuilder find the drawing for each, lays it on its pivot and then moves, turns and scales it
 * by the adjustment values. PartsOfPieces tells whose variant decides a layer, so one choice of
 * hair changes several layers. Drawings are found by composed names, and the names in the sheet
 * decide whether one exists.
 */
#include "avatar/head_pieces.h"

#include <map>
#include <set>

#include "avatar/head_avata_templates.h"
#include "base/errors.h"
#include "base/process_wide.h"

namespace Vellmoor {

namespace {

constexpr const char* sheet = "Assets/BuildSource/headavata/details/heads.sheet";

// Each layer named in avatas.xml needs an entry here, or PiecesOf raises a FormatError.
const std::map<std::string_view, HeadPart>& PartsOfPieces() {
    static const std::map<std::string_view, HeadPart> parts{
        {"bhair", HeadPart::hair},       {"fhair", HeadPart::hair},  {"mhair", HeadPart::hair},
        {"fhairshadow", HeadPart::hair}, {"body", HeadPart::body},   {"fbody", HeadPart::body},
        {"head", HeadPart::head},        {"cheeks", HeadPart::head}, {"mouth", HeadPart::mouth},
        {"nose", HeadPart::nose},        {"lbrow", HeadPart::brow},  {"rbrow", HeadPart::brow},
        {"leye", HeadPart::eye},         {"reye", HeadPart::eye},    {"beard", HeadPart::beard},
        {"fitem", HeadPart::fitem},      {"bitem", HeadPart::bitem},
    };
    return parts;
}

// Every drawing is read when it is first seen, not before: nobody meets them all.
struct HeadSprites {
    HeadSprites() {
        // Keeps what follows the "#". A key without one stays whole, since npos + 1 wraps round to
        // 0.
        for (auto& key : engine::SpriteKeysOf(sheet)) names.insert(key.substr(key.find('#') + 1));
    }
    std::set<std::string, std::less<>> names;
};

// Holds references to the portrait and its rules, so both must outlive it.
class HeadBuilder {
  public:
    HeadBuilder(const HeadAvataData& data, const HeadAvataTemplate& rules, HeadLook look)
        : data_(data), rules_(rules), look_(look) {}

    engine::SpriteRef Sprite(std::string_view piece, HeadPart part) const {
        Text letter = data_.GetPartT(part), variant = data_.GetPart(part);
        // Other back hair replaces template and variant for this layer alone; the rest of the hair
        // keeps its own.
        if (piece == "bhair" && !data_.partValues2.empty() && !data_.partValues2T.empty()) {
            letter = data_.partValues2T[0];
            variant = data_.partValues2[0];
        }
        // Blinking goes before feeling: closed eyes have one drawing whatever the face says. With
        // template C and winkIndex 20, the left one is "Avata-C20-leye".
        if (part == HeadPart::eye && look_.isBlinking)
            variant = rules_.winkIndex;
        else if (auto moved = SpriteOfFeeling(letter, variant, piece, part))
            return moved;
        return Drawn("Avata-" + letter + variant + "-" + std::string(piece));
    }

    // Adds to the position at rest, so it may run only once for a piece. Names that are not listed
    // stay where they lie. The numbers are places in the template's adjusts: left and right mostly
    // have their own, and opposite signs for span and angle make one value work on both sides as
    // in a mirror.
    void Place(HeadPiece& piece) const {
        using enum HeadSliderValuePart;
        engine::Vector2 move;
        const std::string& name = piece.name;
        if (name == "mouth") {
            move = {Value(mouthPosX, 13), Value(mouthPos, 14)};
            piece.scale = 1 + Value(mouthScale, 15);
        } else if (name == "nose") {
            move = {0, Value(nosePos, 11)};
            piece.scale = 1 + Value(noseScale, 12);
        } else if (name == "lbrow") {
            move = {-Value(browSpan, 1), Value(browPosY, 3)};
            piece.rotation = -Value(browAngle, 5);
        } else if (name == "rbrow") {
            move = {Value(browSpan, 0), Value(browPosY, 2)};
            piece.rotation = Value(browAngle, 4);
        } else if (name == "leye") {
            // Eyes move by a third of the measure: value 1 with measure 30 gives 0.5 * 30 / 3 = 5.
            move = {Value(eyeSpan, 7) / 3, Value(eyeY, 16) / 3};
            piece.rotation = -Value(eyeAngle, 9);
            piece.scale = 1 + Value(eyeScale, 10);
        } else if (name == "reye") {
            move = {-Value(eyeSpan, 6) / 3, Value(eyeY, 17) / 3};
            piece.rotation = Value(eyeAngle, 8);
            piece.scale = 1 + Value(eyeScale, 10);
        }
        piece.position = piece.position + move;
    }

  private:
    // On a small head what is looked at first is drawn larger.
    engine::SpriteRef Drawn(const std::string& name) const {
        auto small = look_.isSmall ? FindHeadSprite(name + "-x") : nullptr;
        return small ? small : FindHeadSprite(name);
    }

    // Lids, lips and brows have drawings of their own in most feelings; what is left has one for all. A beard
    // goes where the lips go.
    engine::SpriteRef SpriteOfFeeling(const Text& letter, const Text& variant, std::string_view piece,
                                      HeadPart part) const {
        if (!look_.face) return nullptr;
        // Cheeks are asked for by piece, because they share their part with the head itself, which
        // no feeling changes.
        const Text* feeling = part == HeadPart::mouth   ? &look_.face->mouth
                              : part == HeadPart::beard ? &look_.face->mouth
                              : part == HeadPart::eye   ? &look_.face->eye
                              : part == HeadPart::brow  ? &look_.face->brow
                              : piece == "cheeks"       ? &look_.face->cheeks
                                                        : nullptr;
        if (feeling == nullptr || feeling->empty()) return nullptr;
        // For template C, variant 12 and a feeling "f", a mouth is sought as "Avata-C12-mouth-f",
        // then as "Avata-Cf-mouth". If neither exists, the null sends Sprite on to the calm
        // "Avata-C12-mouth".
        auto own = Drawn("Avata-" + letter + variant + "-" + std::string(piece) + "-" + *feeling);
        return own ? own : Drawn("Avata-" + letter + *feeling + "-" + std::string(piece));
    }

    // How far the value leads away from its middle, by the template's measure.
    float Value(HeadSliderValuePart part, size_t adjust) const {
        // A measure that the template leaves out counts as 0 and moves nothing. With measure 40, a
        // value of 0.75 gives 10 and 0.5 gives 0.
        float measure = adjust < rules_.adjusts.size() ? rules_.adjusts[adjust] : 0;
        return (data_.GetValue(part) - neutralSliderValue) * measure;
    }

    const HeadAvataData& data_;
    const HeadAvataTemplate& rules_;
    HeadLook look_;
};

}  // namespace

engine::SpriteRef FindHeadSprite(const std::string& name) {
    // Asking the names first means that LoadSprite is called only for drawings the sheet lists.
    bool isDrawn = ProcessWide<HeadSprites>().names.contains(name);
    return isDrawn ? engine::LoadSprite(std::string(sheet) + "#" + name) : nullptr;
}

HeadPiece HeadPiece::AtRest(std::string name, engine::SpriteRef sprite) {
    // Worked out before the sprite is moved away below. A sprite of 100 by 80 with its pivot at
    // 50, 20 gets 0, 20: its middle lies 20 above the middle of the head. The sprite must not be
    // null.
    auto position = sprite->Size() * 0.5f - sprite->Pivot();
    return {.name = std::move(name), .sprite = std::move(sprite), .position = position};
}

std::vector<HeadPiece> PiecesOf(const HeadAvataData& data, HeadLook look) {
    const auto& all = HeadAvataTemplates::Instance();
    // The portrait's own template gives the measures, even for parts that are taken from another
    // one.
    const auto* rules = all.GetTemplate(data.templateName);
    if (rules == nullptr) throw IndexError("there is no head template " + data.templateName);
    HeadBuilder builder(data, *rules, look);
    std::vector<HeadPiece> pieces;
    for (const auto& name : all.layers) {
        auto part = PartsOfPieces().find(name);
        if (part == PartsOfPieces().end()) throw FormatError("no piece of a head: " + name);
        auto sprite = builder.Sprite(name, part->second);
        // A missing drawing is normal, as with a part that is "0", and only leaves its layer out.
        if (!sprite) continue;
        auto piece = HeadPiece::AtRest(name, sprite);
        builder.Place(piece);
        pieces.push_back(std::move(piece));
    }
    return pieces;
}

}  // namespace Vellmoor
