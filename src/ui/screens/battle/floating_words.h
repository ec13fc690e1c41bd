// Words that rise from people in a fight: what somebody lost, what befell him, what he is about to do. Each
// stays near whom it is about, covers neither another word nor anybody's health, and never leaves the field.
#pragma once

#include <vector>

#include "engine/widgets/label.h"

namespace Vellmoor {

struct FloatingWord {
    std::string text;
    float size = 0;
    engine::Color color;
    float seconds = 0;
};

// Its node is as large as the field in which they may be seen.
class FloatingWords final : public engine::Component {
  public:
    COMPONENT_FIELDS(FloatingWords);

    void Rise(const engine::Handle<engine::Node>& figure, const FloatingWord& word);
    // No word covers that widget while it is shown.
    void KeepClear(const engine::Handle<engine::Node>& widget) { clear_.push_back(widget); }
    void Clear();

  protected:
    void OnFrame() override;

  private:
    struct Rising {
        engine::Handle<engine::Node> figure;
        engine::Handle<engine::Label> label;
        float seconds = 0, age = 0;
        engine::Vector2 aside;  // so far it gave way to others
    };
    bool HasGone(Rising& word) const;
    engine::Area WantedPlace(const Rising& word) const;
    void TakeRoomOfWidgets();

    FIELD(engine::Handle<engine::Label>, word);  // the hidden original

    std::vector<Rising> rising_;  // the oldest first: the others give way to it
    std::vector<engine::Handle<engine::Node>> clear_;
    std::vector<engine::Area> taken_;
};

}  // namespace Vellmoor
