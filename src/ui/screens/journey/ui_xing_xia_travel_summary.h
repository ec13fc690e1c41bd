// What a journey has brought, when it is over.
#pragma once

#include "travel/travel_requests.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIXingXiaTravelSummary final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaTravelSummary);

    void Bind(const ShowTravelSummary& summary);

  private:
    void OnOpen() override;

    FIELD(Handle<Label>, exploreBenifitText);
    FIELD(Handle<Button>, closeBtn);
};

// It has ended badly: the picture of that, and the way home.
class UITravelOverPopUpWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UITravelOverPopUpWin);

    void Bind(const ShowTravelOver& over);

  private:
    void OnOpen() override;

    FIELD(Handle<Label>, overText);
    FIELD(Handle<Image>, overImage);
    FIELD(Handle<Button>, jiesuanBtn);
};

}  // namespace Vellmoor
