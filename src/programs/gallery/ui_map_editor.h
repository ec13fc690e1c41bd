// Where adventure maps are made: places on a grid over the painted land, roads between them that can be bent
// by hand, and the ways over those roads. What it did stands in the log.
#pragma once

#include <functional>

#include "engine/stage/line_view.h"
#include "engine/widgets/input.h"
#include "programs/gallery/edited_map.h"
#include "programs/gallery/world_sample.h"

namespace Vellmoor {

// A few lines to fill in.
class EditorSheet final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(EditorSheet);

    Signal<> cancelled;

    // Only lines with a label are seen. Confirmed once, it closes.
    void Ask(std::string_view title, const std::vector<std::string>& labels,
             std::function<void(const EditedMap::Texts&)> confirmed);
    void Write(const EditedMap::Texts& texts) const;
    void Close() { GetNode().SetActive(false); }

  protected:
    void OnCreate() override;

  private:
    FIELD(Handle<Label>, titleText);
    FIELD(std::vector<Handle<Label>>, labels);
    FIELD(std::vector<Handle<TextInput>>, fields);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, cancelBtn);

    std::function<void(const EditedMap::Texts&)> confirmed_;
};

class UIMapEditor final : public WorldSample {
  public:
    COMPONENT_FIELDS(UIMapEditor);

    void OnOpen() override;

  protected:
    void BuildScene() override;

  private:
    void BindView();
    void BindActions();
    void MoveCamera(engine::Vector3 step);
    void ShowLevel(int level);
    void ScaleTags(float scale);

    void DrawGuides();
    void RefreshInformation();
    void RefreshLocations();
    void EditLocation(const std::string& key);

    void RefreshPaths();
    void ListPaths();
    void EditPath(const std::string& key);
    void CloseEditing();
    void DrawCurve() const;
    void Pull(engine::Vector2 pixel);

    FIELD(Handle<Label>, informationText);
    FIELD(Handle<Slider>, zoomSlider);
    FIELD(Handle<Label>, zoomText);
    FIELD(Handle<DropDown>, levelList);
    FIELD(std::vector<Handle<Button>>, moveBtn);       // up, down, left, right, back to the middle
    FIELD(std::vector<Handle<TextInput>>, gridInput);  // width, height, unit
    FIELD(Handle<Toggle>, guidesToggle);
    FIELD(Handle<Toggle>, locationsToggle);
    FIELD(Handle<Toggle>, pathsToggle);
    FIELD(std::vector<Handle<Button>>, actionBtn);  // in the order of BindActions
    FIELD(Handle<EditorSheet>, sheet);
    FIELD(Handle<Slider>, vertexSlider);
    FIELD(Handle<Node>, tags);
    FIELD(Handle<Node>, locationTag);
    FIELD(Handle<Node>, pathList);
    FIELD(Handle<Node>, pathEntry);

    EditedMap map_;
    XXMapGuides guides_;
    Handle<Node> grid_, places_, roads_;
    std::vector<Handle<Node>> entries_;
    float tagScale_ = 1;

    struct {
        std::string key;
        Handle<engine::LineView> curve;
        std::vector<Handle<Node>> points;  // where it begins, what bends it, where it ends
        Handle<Node> held;
    } path_;
    std::vector<Subscription> hand_;
};

}  // namespace Vellmoor
