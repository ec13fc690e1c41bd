// An Image of the country around a place, as it looks at this time of the year: the terrace on the mountain,
// the gorge, a street of the city. A page that looks at a place tells it which one.
#pragma once

#include "base/fields.h"
#include "engine/scene/component.h"

namespace Vellmoor {

class TerritoryLocationSP;

class CountryInSeason final : public engine::Component {
  public:
    COMPONENT_FIELDS(CountryInSeason);

    void ShowAround(const TerritoryLocationSP& location);
};

}  // namespace Vellmoor
