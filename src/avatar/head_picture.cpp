/*
 * Paints portraits as single pictures and keeps recent ones for reuse. BareHead and BackOfHead
 * start from a portrait's text, choose the pieces and hand them to HeadPicture, which lays them
 * over each other. A text that cannot be read leads to a plain head or plain hair.
 */
#include "avatar/head_picture.h"

#include <algorithm>

#include "avatar/head_avata_templates.h"
#include "base/format.h"
#include "base/process_wide.h"
#include "base/recently_used.h"
#include "log/game_debug.h"

namespace Vellmoor {

namespace {

// The heads that were seen lately, by everything that makes them look as they do.
struct PaintedHeads {
    RecentlyUsed<engine::PictureRef> recent{256};
};

// Takes the portrait by value, because clothes are removed from it before the pieces are chosen.
std::vector<HeadPiece> BarePieces(HeadAvataData data) {
    LeaveWhatIsOnTheHead(data);
    return PiecesOf(data, {.isSmall = true});
}

bool IsOnTheHead(const Text& ornament, const Text& templateName) {
    const auto* rules = HeadAvataTemplates::Instance().GetTemplate(templateName);
    return ornament != "0" && rules != nullptr &&
           std::ranges::find(rules->held, ornament) == rules->held.end();
}

}  // namespace

engine::PictureRef HeadPicture(const std::vector<HeadPiece>& pieces, const HeadPlace& place, float height) {
    // Whatever changes the look has to go into the key, or different heads would share a picture.
    // Pieces follow in drawing order, with their own values, since the place is already in front.
    std::string key = Format("{0} {1} {2} {3}", {place.position.x, place.position.y, place.scale, height});
    std::vector<engine::Layer> layers;
    for (const auto& piece : pieces) {
        // Pieces count y upwards from the middle, layers downwards from the top, so y and rotation
        // change sign. With loweredHead and height 364, a piece at 0, 0 has its middle at 182, 182
        // + 45 = 227.
        auto middle = piece.position * place.scale + place.position;
        layers.push_back({.picture = piece.sprite->GetPicture(),
                          .middle = {headFrame / 2 + middle.x, height / 2 - middle.y},
                          .degrees = -piece.rotation,
                          .scale = piece.scale * place.scale});
        key += Format(" {0} {1} {2} {3} {4}", {std::to_string(layers.back().picture->Id()), piece.position.x,
                                               piece.position.y, piece.rotation, piece.scale});
    }
    auto& heads = ProcessWide<PaintedHeads>().recent;
    if (auto* found = heads.Find(key)) return *found;
    return heads.Keep(key, engine::Overlay(std::move(layers), {headFrame, height}));
}

bool IsNameOfPicture(std::string_view portrait) {
    return portrait.find_first_of("#*") == std::string_view::npos;
}

std::vector<HeadPiece> PiecesOfPicture(const std::string& name) {
    auto sprite = engine::LoadSprite("Assets/BuildSource/GameUI/headpic/" + name + ".png");
    if (!sprite) return {};
    // The position stays zero, so unlike with AtRest the pivot does not matter.
    return {{.name = name, .sprite = sprite}};
}

HeadAvataData PlainHead() {
    HeadAvataData data;
    data.templateName = "C";
    data.sliderValues.assign(SLIDER_VALUE_COUNT, neutralSliderValue);
    data.partValuesT.assign(PART_COUNT, data.templateName);
    data.partValues.assign(PART_COUNT, "1");
    for (auto part : {HeadPart::beard, HeadPart::fitem, HeadPart::bitem})
        data.partValues[static_cast<size_t>(part)] = "0";
    return data;
}

void TakeOffClothes(HeadAvataData& data) {
    for (auto part : {HeadPart::body, HeadPart::fitem, HeadPart::bitem}) {
        if (static_cast<size_t>(part) < data.partValues.size())
            data.partValues[static_cast<size_t>(part)] = "0";
    }
}

void LeaveWhatIsOnTheHead(HeadAvataData& data) {
    // Has to be read before TakeOffClothes, which sets it to "0".
    auto ornament = data.GetPart(HeadPart::fitem);
    TakeOffClothes(data);
    if (IsOnTheHead(ornament, data.GetPartT(HeadPart::fitem)))
        data.partValues[static_cast<size_t>(HeadPart::fitem)] = ornament;
}

engine::PictureRef BareHead(std::string_view portrait) {
    if (IsNameOfPicture(portrait)) return HeadPicture(PiecesOfPicture(std::string(portrait)), loweredHead);
    // Painting is inside the try as well, because an unknown template is noticed only in PiecesOf.
    try {
        return HeadPicture(BarePieces(HeadAvataData::ParseFromStr(portrait)), loweredHead);
    } catch (const std::exception& error) {
        GameDebug::LogError("立绘数据有误：" + std::string(portrait) + "，" + error.what());
        return HeadPicture(BarePieces(PlainHead()), loweredHead);
    }
}

engine::PictureRef BackOfHead(std::string_view portrait) {
    std::string hair = "C1";
    try {
        auto data = HeadAvataData::ParseFromStr(portrait);
        hair = data.GetPartT(HeadPart::hair) + data.GetPart(HeadPart::hair);
    } catch (const std::exception&) {  // told where he is seen from before
    }
    auto sprite = engine::LoadSprite("Assets/art/fighters/backs.sheet#Avata-" + hair + "-back");
    // Hair that has no drawing from behind is shown from the front.
    if (!sprite) return BareHead(portrait);
    constexpr float downToTheWaist = 640;
    // The middle stays, so the picture gains (640 - 364) / 2 = 138 units both above and below.
    return HeadPicture({HeadPiece::AtRest("back", sprite)}, loweredHead, downToTheWaist);
}

}  // namespace Vellmoor
