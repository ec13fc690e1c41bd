/*
 * Shows one menu entry as a small close-up and reports the player's touch on it. Bind picks the
 * view for the part, turns its piece names into sprites, leaves out those not found, and hands the
 * rest to the icon. From then on the toggle speaks to the callback: the entry itself when chosen,
 * variant 0 when nothing is chosen instead.
 */
#include "avatar/editor/ui_nei_lian_material_item.h"

#include "avatar/head_pieces.h"

namespace Vellmoor {

namespace {

using engine::Vector2;

constexpr const char* anyFace = "";  // the first one of the template, to show other pieces on

// What an entry shows, from back to front.
struct CloseUp {
    std::vector<std::string> pieces;
    Vector2 middle;
    float zoom;
};

const CloseUp& CloseUpOf(HeadPart part) {
    // The pieces stand from back to front because Bind hands them on in this order. `middle` is
    // measured on the unscaled portrait; the icon multiplies it by the zoom itself.
    static const std::map<HeadPart, CloseUp> closeUps{
        {HeadPart::hair, {{"bhair", anyFace, "fhair"}, {6, 74}, 0.82f}},
        {HeadPart::head, {{"head"}, {-10, 46}, 1.05f}},
        {HeadPart::body, {{"body", "fbody"}, {10, -176}, 0.72f}},
        {HeadPart::mouth, {{anyFace, "mouth"}, {-43, -40}, 2.8f}},
        {HeadPart::nose, {{anyFace, "nose"}, {-44, 10}, 2.6f}},
        {HeadPart::eye, {{anyFace, "leye", "reye"}, {-29, 38}, 2.1f}},
        {HeadPart::brow, {{anyFace, "lbrow", "rbrow"}, {-29, 62}, 2.1f}},
        {HeadPart::beard, {{anyFace, "beard"}, {-36, -62}, 1.4f}},
        {HeadPart::fitem, {{anyFace, "fitem"}, {10, 74}, 0.8f}},
        {HeadPart::bitem, {{"bitem"}, {60, 0}, 0.7f}},
    };
    // A part without a row here makes `at` throw, so a new HeadPart in the menu needs its own
    // close-up.
    return closeUps.at(part);
}

}  // namespace

void UINeiLianMaterialItem::Bind(int number, HeadPart part, const HeadMenuEntry& entry, Callback callback) {
    // What a woman paints lies anywhere between her brows and her chin.
    static const CloseUp painted{{anyFace, "beard"}, {-29, 26}, 1.2f};
    const auto& closeUp = part == HeadPart::beard && entry.source == "D" ? painted : CloseUpOf(part);
    std::vector<HeadPiece> pieces;
    for (const auto& piece : closeUp.pieces) {
        // Entry A, variant 3, piece "mouth" gives "Avata-A3-mouth", while the face beneath it is
        // "Avata-A1-head" whatever the variant.
        auto drawing = piece == anyFace ? "1-head" : std::to_string(entry.variant) + "-" + piece;
        if (auto sprite = FindHeadSprite("Avata-" + entry.source + drawing))
            pieces.push_back(HeadPiece::AtRest(piece, sprite));
    }
    icon->ShowCloseUp(std::move(pieces), closeUp.middle, closeUp.zoom);
    numberText->SetText(std::to_string(number));
    entry_ = entry;
    WhileInUse(selectToggle->changed, [this, callback = std::move(callback)](bool isOn) {
        if (isOn) return callback(entry_);
        bool isTakenOff = !selectToggle->GetGroup()->On();  // and none in its place
        if (isTakenOff) callback({entry_.source, 0});
    });
}

void UINeiLianMaterialItem::OnDespawn() {
    // This goes before the toggle is reset: a listener still attached would take that for the
    // player taking the part off.
    EndUse();
    selectToggle->SetOn(false);
}

}  // namespace Vellmoor
