// What somebody new may have lived through before he came: the player chooses from it.
#pragma once

#include <string>
#include <string_view>

#include "base/shared.h"
#include "game/random_element_sets.h"

namespace Vellmoor {

class RoleSP;
class XiaKeExperienceSelectTable;

// Those that fit him, by their weights; also those that were marked.
RandomElementSets GetMatchXiaKeExperienceSelectSets(const Shared<RoleSP>& xiake);

// What it would make of him, one thing a line, such as "智慧+1": nobody chooses blindly.
std::string TellWhatItBrings(const XiaKeExperienceSelectTable& experience);

// What happens to one person in a whole game is marked once it was offered.
void SetExperienceOnlyOneMark(std::string_view key);
bool HasOnlyOneExperience(std::string_view key);

}  // namespace Vellmoor
