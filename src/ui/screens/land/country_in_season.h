// An Image of the country as it looks at this time of the year.
//     <Image has="CountryInSeason" country="Assets/art/land/near.jpg"/>
#pragma once

#include "base/fields.h"
#include "base/text.h"
#include "engine/scene/component.h"

namespace Vellmoor {

class CountryInSeason final : public engine::Component {
  public:
    COMPONENT_FIELDS(CountryInSeason);

  protected:
    void OnEnable() override;

  private:
    FIELD(Text, country);
};

}  // namespace Vellmoor
