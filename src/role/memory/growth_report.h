// Who has grown so much in the course of a day or of a lesson that an attribute reached its next whole number
// has a line of it among his great days, whether he practised, worked or was taught. It tells by what one can
// see it: the rows "长进·" of simple_behaviorEvent_table.
//     Growth growth(members);  // the day passes
//     growth.Remember();
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// "手艺" stands for whatever is practised: it has come to "烹饪·入门".
void RememberGrowth(RoleSP& role, const std::string& ability, const std::string& reached);

class Growth {
  public:
    explicit Growth(std::vector<Shared<RoleSP>> people);

    // For whoever has seen it: "李青山的外功到4了。"
    std::vector<std::string> Remember() const;

  private:
    struct Person {
        Shared<RoleSP> role;
        std::map<std::string, int32_t> levels;  // by attribute
    };
    std::vector<Person> people_;
};

}  // namespace Vellmoor
