/*
 * Turns a page to a place: first the pictures of the country, then the page's own content through
 * ShowPlace, then the place's picture if its view is active.
 */
#include "ui/screens/land/pages/place_page.h"

#include "territory/records/territory_location_sp.h"
#include "ui/screens/land/country_in_season.h"

namespace Vellmoor {

namespace {

void ShowFromTop(const engine::Node& node) {
    if (auto list = node.Get<engine::ScrollArea>()) list->SetScrolled({});
    for (const auto& child : node.Children()) ShowFromTop(*child);
}

void ShowCountryAround(const TerritoryLocationSP& location, const engine::Node& node) {
    if (auto country = node.Get<CountryInSeason>()) country->ShowAround(location);
    for (const auto& child : node.Children()) ShowCountryAround(location, *child);
}

}  // namespace

void PlacePage::LookAt(const Location& location) {
    // Compared before location_ is overwritten. Showing the same place again keeps the scroll
    // position, but OnClose clears location_, so a reopened page starts at the top.
    bool isAnother = location && location != location_;
    location_ = location;
    if (!location_) return;
    ShowCountryAround(*location_, GetNode());
    ShowPlace();
    if (view->IsActiveSelf()) place->ShowPlace(*location_);
    if (isAnother) ShowFromTop(GetNode());
}

}  // namespace Vellmoor
