// Something that is written over the map beside what it belongs to, and makes room for what else is written
// there. It moves softly, since those who walk push it aside as they pass.
#pragma once

#include "engine/stage/camera.h"
#include "engine/widgets/label.h"
#include "ui/screens/xing_xia/map/label_room.h"

namespace Vellmoor {

class MapLabel {
  public:
    MapLabel() = default;
    MapLabel(const engine::Handle<engine::Node>& original, engine::Handle<engine::Node> target,
             engine::Vector2 beside);

    explicit operator bool() const { return static_cast<bool>(node_); }
    engine::Node& GetNode() const { return *node_; }
    void Write(std::string_view label, std::string_view text) const;
    void SetBeside(engine::Vector2 beside) { beside_ = beside; }
    void Hop() const;  // so that it catches the eye
    void Remove();

    // Below what it belongs to. Where it finds none, it isn't seen for a while.
    void TakeRoom(LabelRoom& room, const engine::Camera& camera);
    // It is always seen.
    void InsistOnRoom(LabelRoom& room, const engine::Camera& camera);
    bool IsUnder(engine::Vector2 pixel) const;

  private:
    bool IsBesideSomething() const;
    engine::Area Wanted(const engine::Camera& camera) const;
    void MoveAside(engine::Vector2 aside);

    engine::Handle<engine::Node> node_, target_;
    engine::Vector2 beside_, aside_;
    bool isNew_ = true;
};

}  // namespace Vellmoor
