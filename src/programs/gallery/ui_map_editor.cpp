/*
 * Edits an adventure map by hand: places on a grid, roads that can be bent, and the navigation
 * over them. map_ holds the data, guides_ turns grid squares into scene positions, and path_ holds
 * the one road being edited. Most buttons open the sheet; its confirmed texts change map_, and the
 * drawn places, tags and roads are then thrown away and made anew from it. Dragging a point takes
 * a shorter way, through Pull straight into map_. CloseEditing ends the editing of a road and must
 * run before the nodes under roads_ are destroyed.
 */
#include "programs/gallery/ui_map_editor.h"

#include "adventure/map/map_places.h"
#include "adventure/tables/map_ways.h"
#include "base/format.h"
#include "base/numbers.h"
#include "engine/stage/overhead.h"
#include "engine/stage/touch_area.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr float away = -15;

// Each line has a node of its own, so removing a line means destroying that node, as CloseEditing
// does. Order 1 keeps lines below the knobs of a road, which have order 2.
Handle<LineView> Line(const Handle<Node>& parent, const std::vector<Vector3>& points, float width,
                      const Color& color) {
    auto& line = Node::Create("line", parent)->Add<LineView>();
    line.SetPoints(points);
    line.SetWidth(width);
    line.SetColor(color);
    line.SetOrder(1);
    return &line;
}

}  // namespace

// --- Lines to fill in ---

void EditorSheet::OnCreate() {
    // The texts hold an entry for every field, including hidden ones, so callers take only as many
    // as they asked for. The function is moved out of confirmed_ before it runs: a second press
    // finds nothing to call, and a new Ask from inside it cannot destroy it while it is running.
    confirmBtn->clicked.Add(this, [this] {
        EditedMap::Texts texts;
        for (const auto& field : fields) texts.push_back(field->GetText());
        Close();
        if (auto confirmed = std::exchange(confirmed_, nullptr)) confirmed(texts);
    });
    cancelBtn->clicked.Add(this, [this] {
        Close();
        cancelled.Send();
    });
}

void EditorSheet::Ask(std::string_view title, const std::vector<std::string>& asked,
                      std::function<void(const EditedMap::Texts&)> confirmed) {
    titleText->SetText(title);
    // Labels must be at least as many as fields. Since every field is emptied here, Write has to
    // come after Ask.
    for (size_t i = 0; i < fields.size(); ++i) {
        bool isAsked = i < asked.size();
        fields[i]->SetText("");
        fields[i]->GetNode().SetActive(isAsked);
        labels[i]->GetNode().SetActive(isAsked);
        if (isAsked) labels[i]->SetText(asked[i]);
    }
    confirmed_ = std::move(confirmed);
    GetNode().SetActive(true);
}

void EditorSheet::Write(const EditedMap::Texts& texts) const {
    // There must be a field for each text; a road needs the most, six.
    for (size_t i = 0; i < texts.size(); ++i) fields[i]->SetText(texts[i]);
}

// --- The land ---

void UIMapEditor::OnOpen() {
    WorldSample::OnOpen();
    BindView();
    BindActions();
    // A press on bare land empties held, and Pull then ignores the drag that follows.
    hand_.push_back(TheInput().world.pressed.Add([this](PointerEvent& event) {
        auto found = std::ranges::find_if(path_.points, [&](const auto& point) {
            return point->template Get<TouchArea>()->IsUnder(event.place, Camera());
        });
        path_.held = found == path_.points.end() ? Handle<Node>() : *found;
    }));
    hand_.push_back(TheInput().world.dragged.Add([this](PointerEvent& event) { Pull(event.place); }));
    WhileInUse(sheet->cancelled, [this] { CloseEditing(); });
    CloseEditing();
    RefreshInformation();
}

void UIMapEditor::BuildScene() {
    constexpr float width = 12.8f, painted = 17.19f;
    // Starting with an empty map and empty handles, later refreshes find nothing of an earlier
    // scene to destroy.
    map_ = {};
    path_ = {};
    places_ = roads_ = grid_ = {};
    auto& land = Put("meadow", {0, 0, 5}, width / painted);
    land.SetSprite("Assets/art/map/land-spring.jpg");
    Camera().GetNode().SetLocalPosition({0, 0, away});
    ShowLevel(0);
    DrawGuides();
}

void UIMapEditor::BindView() {
    // Below 100 percent the camera backs away and the tags grow to make up for it: 50 gives a
    // depth of -22.5 and tags of 1.5. Above 100 it comes closer, 150 giving -7.5, while the tags
    // keep their scale of 1.
    WhileInUse(zoomSlider->changed, [this](float percent) {
        auto from = 100 - percent;
        auto place = Camera().GetNode().LocalPosition();
        zoomText->SetText(Format("地图缩放：{0}%", {static_cast<int>(percent)}));
        Camera().GetNode().SetLocalPosition({place.x, place.y, away + away * from * 0.01f});
        ScaleTags(from > 0 ? 1 + from * 0.01f : 1);
    });
    std::vector<Text> levels;
    for (int level = 1; level <= 6; ++level) levels.emplace_back(Format("等级{0}", {level}));
    levelList->SetOptions(levels);
    WhileInUse(levelList->changed, [this](int level) { ShowLevel(level); });

    constexpr float step = 0.5f;
    const Vector3 steps[] = {{0, step, 0}, {0, -step, 0}, {-step, 0, 0}, {step, 0, 0}};
    // The first four buttons must be in the order of steps, and the last one leads back to the
    // middle. The step is captured by value because the array is gone once BindView returns.
    for (size_t i = 0; i < std::size(steps); ++i)
        WhileInUse(moveBtn[i]->clicked, [this, way = steps[i]] { MoveCamera(way); });
    WhileInUse(moveBtn.back()->clicked, [this] { Camera().GetNode().SetLocalPosition({0, 0, away}); });

    auto setGrid = [this](size_t input, auto set) {
        WhileInUse(gridInput[input]->ended, [this, set](const std::string& text) {
            // Anything that is not a whole number above zero leaves the old value in place. This
            // matters for the unit: with zero, the loops in DrawGuides would never end.
            if (auto number = ParseInt(text); number && *number > 0) set(*number);
            DrawGuides();
            RefreshLocations();
        });
    };
    setGrid(0, [this](int number) { guides_.MapPicSize.x = static_cast<float>(number); });
    setGrid(1, [this](int number) { guides_.MapPicSize.y = static_cast<float>(number); });
    setGrid(2, [this](int number) { guides_.PixelsPerUnit = number; });
    WhileInUse(guidesToggle->changed, [this](bool) { DrawGuides(); });
    WhileInUse(locationsToggle->changed, [this](bool) { RefreshLocations(); });
    WhileInUse(pathsToggle->changed, [this](bool isOn) {
        CloseEditing();
        pathList->SetActive(isOn && map_.Map() != nullptr);
        ListPaths();
    });
}

void UIMapEditor::MoveCamera(Vector3 step) {
    auto& node = Camera().GetNode();
    node.SetLocalPosition(node.LocalPosition() + step);
}

// As the player sees it at that level of fame.
void UIMapEditor::ShowLevel(int level) {
    // The list counts from zero and At from one, so the third option arrives as 2 and asks for
    // level 3.
    auto scale = MapViewScale::At(level + 1);
    Camera().SetSize(scale.cameraSize);
    ScaleTags(scale.elementScale);
}

void UIMapEditor::ScaleTags(float scale) {
    // Kept for the tags that RefreshLocations makes later. The zoom slider and the level list both
    // come through here, and the last one used decides.
    tagScale_ = scale;
    for (const auto& tag : tags->Children()) tag->SetLocalScale({scale, scale, 1});
}

void UIMapEditor::DrawGuides() {
    if (grid_) grid_->Destroy();
    grid_ = Node::Create("guides", Scene());
    grid_->SetActive(guidesToggle->IsOn());
    const Color thin{0.2f, 0.2f, 0.2f, 0.25f};
    // A hundred pixels make one unit, and half the picture lies on either side of the middle. A
    // width of 1000 and a unit of 100 give lines at 0, 1 and so on up to 5, to both sides.
    auto half = guides_.MapPicSize * 0.005f;
    float unit = static_cast<float>(guides_.PixelsPerUnit) * 0.01f;
    for (float x = 0; x <= half.x; x += unit)
        for (float side : {-x, x}) Line(grid_, {{side, -half.y}, {side, half.y}}, 0.01f, thin);
    for (float y = 0; y <= half.y; y += unit)
        for (float side : {-y, y}) Line(grid_, {{-half.x, side}, {half.x, side}}, 0.01f, thin);
}

// --- What can be done ---

void UIMapEditor::BindActions() {
    auto refreshAll = [this] {
        RefreshInformation();
        RefreshLocations();
        RefreshPaths();
    };
    // Makes a click handler that ends any open editing, asks for the labelled lines and, once
    // confirmed, runs act and draws everything again, whether or not act changed the map. It
    // captures copies because the handler outlives BindActions.
    auto ask = [this, refreshAll](std::string title, std::vector<std::string> labels, auto act) {
        return [=, this] {
            CloseEditing();
            sheet->Ask(title, labels, [=](const EditedMap::Texts& typed) {
                act(typed);
                refreshAll();
            });
        };
    };
    // Buttons and actions are matched by position alone, so a new action needs its button at the
    // same place in actionBtn. Saving and building the navigation ask nothing and redraw nothing.
    const std::function<void()> actions[] = {
        ask("创建地图", {"文件名", "KEY"}, [this](const auto& typed) { map_.Create(typed[0], typed[1]); }),
        ask("打开地图文件", {"文件名"}, [this](const auto& typed) { map_.Open(typed[0]); }),
        [this] { map_.Save(); },
        [this] { map_.BuildNavigation(guides_); },
        ask("创建地点", {"地点KEY", "坐标X", "坐标Y"},
            [this](const auto& typed) {
                map_.CreateLocation({typed.begin(), typed.begin() + 3});
            }),
        ask("删除地点", {"地点KEY"}, [this](const auto& typed) { map_.RemoveLocation(typed[0]); }),
        ask("创建路径", {"KEY", "起点(X#Y)", "终点(X#Y)", "消耗天数", "锚点数"},
            [this](const auto& typed) { map_.CreatePath(typed); }),
        ask("删除路径", {"路径KEY"}, [this](const auto& typed) { map_.RemovePath(typed[0]); })};
    for (size_t i = 0; i < std::size(actions); ++i) WhileInUse(actionBtn[i]->clicked, actions[i]);
}

void UIMapEditor::RefreshInformation() {
    informationText->SetText(map_.Map() ? map_.Information() : "没有打开地图");
}

// --- Places ---

void UIMapEditor::RefreshLocations() {
    // A place is a bare node in the scene and a tag elsewhere that follows it, so both sets are
    // cleared together, also when no map is open.
    tags->DestroyChildren();
    if (places_) places_->Destroy();
    places_ = Node::Create("places", Scene());
    if (map_.Map() == nullptr) return;
    for (const auto& location : map_.Map()->locations) {
        // The handler keeps its own copy of the key, since the location it came from may be
        // changed or removed before the click.
        std::string key = location.key;
        auto place = Node::Create(key, places_);
        place->SetLocalPosition(guides_.GetPos(SquareOf(location)));
        auto tag = locationTag->Copy(tags);
        tag->GetBelow<Label>()->SetText(Format("{0}\n({1},{2})", {key, location.x, location.y}));
        tag->Get<Overhead>()->Follow(place);
        tag->SetLocalScale({tagScale_, tagScale_, 1});
        tag->SetActive(true);
        auto edit = tag->GetBelow<Button>();
        // The toggle is read only while the tags are made, which is why switching it makes them
        // all again.
        edit->SetInteractable(locationsToggle->IsOn());
        edit->clicked.Add(this, [this, key] { EditLocation(key); });
    }
}

void UIMapEditor::EditLocation(const std::string& key) {
    // The key must still be in the map, as the result is used unchecked. The handler below keeps
    // the key and not this pointer, because the map may change before the sheet is confirmed.
    const auto* location = map_.Map()->GetLocation(key);
    sheet->Ask("修改地点", {"地点KEY", "坐标X", "坐标Y"}, [this, key](const EditedMap::Texts& typed) {
        if (map_.ModifyLocation(key, {typed.begin(), typed.begin() + 3})) RefreshLocations();
    });
    sheet->Write({key, std::to_string(location->x), std::to_string(location->y)});
}

// --- Roads ---

void UIMapEditor::RefreshPaths() {
    // The points and the curve being edited live under roads_, so they are let go before it is
    // destroyed.
    CloseEditing();
    if (roads_) roads_->Destroy();
    roads_ = Node::Create("roads", Scene());
    ListPaths();
}

void UIMapEditor::ListPaths() {
    // The entries share their parent with the template they are copied from, so they are
    // remembered and destroyed one by one instead of clearing the parent.
    for (const auto& entry : std::exchange(entries_, {})) entry->Destroy();
    if (map_.Map() == nullptr || !pathsToggle->IsOn()) return;
    for (const auto& path : map_.Map()->paths) {
        auto entry = pathEntry->Copy(pathEntry->Parent());
        entry->GetBelow<Label>()->SetText(path.key);
        entry->SetActive(true);
        entry->Get<Button>()->clicked.Add(this, [this, key = std::string(path.key)] { EditPath(key); });
        entries_.push_back(entry);
    }
}

void UIMapEditor::EditPath(const std::string& key) {
    CloseEditing();
    const auto* path = map_.Map()->GetLocationPath(key);
    path_.key = key;
    // The ends are stored as grid squares and pass through GetPos, while the anchors are already
    // scene positions, just as Pull writes them. The order of start, anchors, end is what
    // DrawCurve and Pull rely on.
    std::vector<Vector3> places{guides_.GetPos(Vector3(path->startPoint).Flat())};
    places.insert(places.end(), path->anchorPoints.begin(), path->anchorPoints.end());
    places.push_back(guides_.GetPos(Vector3(path->endPoint).Flat()));
    for (const auto& place : places) {
        auto point = Node::Create("point", roads_);
        point->SetLocalPosition(place);
        point->SetLocalScale({0.5f, 0.5f, 1});
        constexpr float size = 1;
        auto& view = point->Add<SpriteView>();
        view.SetSprite("Assets/art/theme/theme.sheet#knob");
        view.SetColor({0.7f, 0.2f, 0.14f, 1});
        view.SetOrder(2);
        point->Add<TouchArea>().SetSize({size, size});
        path_.points.push_back(point);
    }
    const Color red{0.7f, 0.2f, 0.14f, 0.9f};
    path_.curve = Line(roads_, places, 0.06f, red);
    // DrawCurve reads the slider, so its value is set first. The straight line made above only
    // lasts until that call.
    vertexSlider->SetValue(static_cast<float>(path->vertexCount));
    vertexSlider->GetNode().SetActive(true);
    DrawCurve();
    sheet->Ask("修改路径", {"KEY", "起点X", "起点Y", "终点X", "终点Y", "消耗天数"},
               [this, key](const EditedMap::Texts& typed) {
                   // The bends are not among the typed lines because Pull has already stored them.
                   // The slider is read at the moment of confirming, before RefreshPaths closes
                   // the editing.
                   map_.ModifyPath(key, typed, static_cast<int>(vertexSlider->Value()));
                   RefreshPaths();
               });
    auto number = [](float value) { return std::to_string(static_cast<int>(value)); };
    sheet->Write({key, number(path->startPoint.x), number(path->startPoint.y), number(path->endPoint.x),
                  number(path->endPoint.y), std::to_string(path->spendTimes)});
}

// May be called with nothing open. Closing the sheet only hides it and sends no cancelled signal,
// so the cancel handler, which leads here, is not called again.
void UIMapEditor::CloseEditing() {
    for (const auto& point : path_.points) point->Destroy();
    if (path_.curve) path_.curve->GetNode().Destroy();
    path_ = {};
    vertexSlider->GetNode().SetActive(false);
    sheet->Close();
}

void UIMapEditor::DrawCurve() const {
    std::vector<Vector3> places;
    for (const auto& point : path_.points) places.push_back(point->LocalPosition());
    // The curve is made from where the knobs stand now, not from map_, and needs a road open for
    // editing. At least one piece is asked for, even with the slider at zero.
    path_.curve->SetPoints(
        BezierCurveWithUnlimitPoints(places, std::max(1, static_cast<int>(vertexSlider->Value()))));
}

// What bends it is kept at once. Its ends only change as numbers.
void UIMapEditor::Pull(Vector2 pixel) {
    if (!path_.held) return;
    auto place = Camera().ToWorld(pixel);
    path_.held->SetLocalPosition({place.x, place.y, 0});
    DrawCurve();
    std::vector<Vector3> anchors;
    // Leaves out the first and last point: of five, only 1 to 3 are stored. A dragged end moves on
    // the screen but does not reach the map. Writing i + 1 < size avoids subtracting from an
    // unsigned size.
    for (size_t i = 1; i + 1 < path_.points.size(); ++i) anchors.push_back(path_.points[i]->LocalPosition());
    // This goes into the map during the drag, so cancelling the sheet afterwards does not bring
    // the old bends back.
    map_.BendPath(path_.key, anchors);
}

}  // namespace Vellmoor
