/*
 * Draws a painted map out of sprites and roads, puts touchable sites on it and shows the tale of
 * the one touched. BuildScene lays the ground and the scenery, draws a bent road from the first
 * site to each of the others, adds the sites and then limits how far the camera zooms and moves.
 * Roads, icons, name tags and tales are all read from the table in Sites(). The touch handlers
 * made in AddSite lead to Choose, which moves the glow and rewrites the text.
 */
#include "programs/gallery/land_map.h"

#include "engine/stage/figure.h"
#include "engine/stage/line_view.h"
#include "engine/stage/map_hand.h"
#include "engine/stage/overhead.h"

namespace Vellmoor {

using namespace engine;

// The table is static because the touch handlers keep references to its entries long after
// BuildScene has returned. Its first entry has to stay at the origin, since every road starts
// there.
const std::vector<LandMap::Site>& LandMap::Sites() {
    static const std::vector<Site> sites{
        {"落雁城", "house", "商旅云集，夜市通宵。", {0, 0}},
        {"青松观", "pagoda", "观中道人善剑，不见外客。", {-4.5f, 5}},
        {"黑风寨", "tent", "山高林密，强人出没。", {5.5f, 4}},
        {"白鹭渡", "boat", "一叶扁舟，渡人不问姓名。", {3.5f, -5}},
        {"断碑谷", "archway", "碑上残字，据说是一部剑谱。", {-5.5f, -4.5f}},
        {"听雨楼", "lantern", "江湖上的消息，这里都有价钱。", {-1.5f, -9}},
        {"石门关", "gate", "一夫当关，往来皆须验牒。", {1, 9.5f}},
    };
    return sites;
}

void LandMap::BuildScene() {
    // The tags hang under names and not under Scene(), so a second build would double them if they
    // were not cleared here.
    names->DestroyChildren();
    Put("meadow", {0, 0, 9}, 2.2f);
    for (auto [x, y, size] : std::initializer_list<std::array<float, 3>>{{-7, 8, 0.9f},
                                                                         {-2, 7.5f, 0.7f},
                                                                         {7, 7, 1},
                                                                         {3.5f, 6.6f, 0.7f},
                                                                         {-8, 1, 0.8f},
                                                                         {8, -1, 0.9f},
                                                                         {-7, -8, 0.8f},
                                                                         {6.5f, -8.5f, 0.7f}}) {
        // Depth grows with y: a peak at y 8 lies at 6.8, one at -8.5 at 5.15. What stands lower on
        // the map thus covers what stands higher, and all of it remains between the meadow at 9
        // and the roads at 5.
        Put("peak", {x, y, 6 + y * 0.1f}, size);
    }
    for (auto [x, y] : std::initializer_list<std::array<float, 2>>{{-3, 2.5f},
                                                                   {2.4f, 2.2f},
                                                                   {-2.5f, -3},
                                                                   {5.6f, -3},
                                                                   {-8.6f, -3},
                                                                   {1.2f, -7},
                                                                   {-4.6f, -7.4f},
                                                                   {4, 1}}) {
        Put("pine", {x, y, 6 + y * 0.1f}, 0.4f);
    }
    for (size_t i = 1; i < Sites().size(); ++i) {
        // The bend is the halfway point pushed sideways by 0.12 of the road's length. For a site
        // at (-4.5, 5) that gives (-1.65, 3.04), and each road bows to the same side as seen from
        // the middle.
        Vector3 to = Sites()[i].place, bend{to.x * 0.5f + to.y * 0.12f, to.y * 0.5f - to.x * 0.12f};
        AddRoad({{}, bend, to});
    }
    for (const auto& site : Sites()) AddSite(site);

    Camera().SetSize(8);
    auto& hand = Camera().GetNode().Add<MapHand>();
    hand.SetSizes(4, 13);
    hand.SetLand({-15.4f, -15.4f, 30.8f, 30.8f});
}

// Needs three corners: start, bend and end. Blending twice gives a quadratic curve of 17 points
// that touches the first and last corner but is only drawn towards the bend.
void LandMap::AddRoad(const std::vector<Vector3>& corners) {
    std::vector<Vector3> curve;
    constexpr int pieces = 16;
    for (int i = 0; i <= pieces; ++i) {
        float part = static_cast<float>(i) / pieces;
        curve.push_back(
            Between(Between(corners[0], corners[1], part), Between(corners[1], corners[2], part), part));
    }
    auto node = Node::Create("road", Scene());
    node->SetLocalPosition({0, 0, 5});
    auto& line = node->Add<LineView>();
    line.SetPoints(curve);
    line.SetWidth(0.09f);
    line.SetColor({0.45f, 0.32f, 0.2f, 0.7f});
}

void LandMap::AddSite(const Site& site) {
    auto place = Node::Create(site.name, Scene());
    place->SetLocalPosition(site.place);
    place->Add<Figure>();
    auto add = [&](const std::string& sprite, float scale, int order) -> SpriteView& {
        auto node = Node::Create("face", place);
        node->SetLocalScale({scale, scale, 1});
        auto& view = node->Add<SpriteView>();
        view.SetSprite(sprite);
        view.SetOrder(order);
        return view;
    };
    add("Assets/art/theme/theme.sheet#seal-blank", 1.1f, 0);
    auto& icon = add("Assets/art/icons/" + std::string(site.icon) + ".svg", 1, 1);
    // Dividing by the icon's own width makes all icons equally wide, whatever their files measure.
    // The sprite must be set before this, and the scale of 1 given above is replaced.
    float size = 0.62f * SpriteView::spriteUnits / icon.GetSprite()->Size().x;
    icon.GetNode().SetLocalScale({size, size, 1});
    icon.SetColor({0.95f, 0.92f, 0.86f, 1});

    auto& touch = place->Add<TouchArea>();
    touch.SetSize({1.3f, 1.3f});
    touch.SetRound(true);
    touch.clicked.Add(this, [this, place, &site](PointerEvent&) { Choose(place, site); });

    auto tag = nameTag->Copy(names);
    tag->GetBelow<Label>()->SetText(site.name);
    tag->Get<Overhead>()->Follow(place, {0, -0.85f});
    tag->SetActive(true);
}

// The old light goes out before the new one is lit, so touching the same site twice leaves it
// glowing.
void LandMap::Choose(const Handle<Node>& place, const Site& site) {
    if (chosen_) chosen_->Get<Figure>()->SetLight({1, 1, 1, 0});
    chosen_ = place;
    place->Get<Figure>()->Glow();
    tale->SetText(std::string(site.name) + "　" + std::string(site.tale));
}

}  // namespace Vellmoor
