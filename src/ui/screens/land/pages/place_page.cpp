#include "ui/screens/land/pages/place_page.h"

#include "territory/records/territory_location_sp.h"

namespace Vellmoor {

namespace {

void ShowFromTop(const engine::Node& node) {
    if (auto list = node.Get<engine::ScrollArea>()) list->SetScrolled({});
    for (const auto& child : node.Children()) ShowFromTop(*child);
}

}  // namespace

void PlacePage::LookAt(const Location& location) {
    bool isAnother = location && location != location_;
    location_ = location;
    if (!location_) return;
    ShowPlace();
    if (isAnother) ShowFromTop(GetNode());
}

}  // namespace Vellmoor
