// A line through several points, as between the nodes of a tree. Made of straight pieces, which are kept and
// used again.
#pragma once

#include <vector>

#include "engine/geometry.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UILine final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UILine);

    void SetPonts(engine::Vector2 start, engine::Vector2 end);
    void SetColor(const engine::Color& color) { line->SetColor(color); }

  private:
    FIELD(Handle<Image>, line);  // grows to the right from the middle of its left edge
    FIELD(float, with, 5.f);     // its thickness
};

class UIConnectingLine final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIConnectingLine);

    // An index past the end adds a point.
    void SetPoints(int index, engine::Vector2 point);
    void BuildLine();
    // Follows points that have moved since BuildLine().
    void RefreshLine();
    void ResetLine();
    UILine& GetOrCreateLine();

    const std::vector<Handle<UILine>>& Lines() const { return lines_; }

  private:
    void OnSpawn() override;

    FIELD(Handle<UILine>, LinePrefab);

    std::vector<Handle<UILine>> lines_;
    std::vector<engine::Vector2> points_;
};

}  // namespace Vellmoor
