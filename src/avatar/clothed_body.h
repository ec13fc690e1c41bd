// A whole person without the head, in clothes of his own colours. The head belongs on the neck:
//     body->Show("sweep", PeopleLooks::Instance().ClothesWith(portrait));
//     neck->SetPosition(body->Neck());
#pragma once

#include "avatar/dressed_body.h"
#include "engine/widgets/widget.h"

namespace Vellmoor {

class ClothedBody final : public engine::Widget {
  public:
    COMPONENT_FIELDS(ClothedBody);

    void Show(std::string_view pose, const Clothes& clothes);
    // The next picture of what he does. False where there is only one.
    bool Move();
    // From the middle of the lower edge.
    engine::Vector2 Neck() const;

    void Draw(const engine::Brush& brush) override;

  private:
    std::vector<BodyStep> steps_;
    size_t step_ = 0;
};

}  // namespace Vellmoor
