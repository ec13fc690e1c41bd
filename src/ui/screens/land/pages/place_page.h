// A page below the strip of places, about the one that the player looks at. The tool bar opens it and tells
// it where that is.
#pragma once

#include "ui/framework/windows/window.h"
#include "ui/screens/land/strip/place_in_picture.h"

namespace Vellmoor {

class TerritoryLocationSP;

class PlacePage : public ZRUIBase {
  public:
    using Location = Shared<TerritoryLocationSP>;

    void LookAt(const Location& location);

  protected:
    virtual void ShowPlace() = 0;
    void OnClose() override { location_ = nullptr; }
    const Location& Place() const { return location_; }  // empty until the player looks at one

    // Its picture. Where the window is wide, each page has one.
    FIELD(Handle<Node>, view);
    FIELD(Handle<PlaceInPicture>, place);

  private:
    Location location_;
};

}  // namespace Vellmoor
