// A picture as the country looks at this time of the year: beside near.jpg lie near-autumn.jpg and
// near-winter.jpg. Most have no others.
//     <Image has="CountryInSeason" country="Assets/art/land/near.jpg"/>
#pragma once

#include <string>

#include "base/fields.h"
#include "base/text.h"
#include "engine/scene/component.h"

namespace Vellmoor {

std::string InSeason(std::string path);

class CountryInSeason final : public engine::Component {
  public:
    COMPONENT_FIELDS(CountryInSeason);

  protected:
    void OnEnable() override;

  private:
    FIELD(Text, country);
};

}  // namespace Vellmoor
