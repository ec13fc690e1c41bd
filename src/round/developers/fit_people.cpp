/*
 * Drops whoever is below half of his health, sorts the rest by fighting worth and cuts the list to
 * the number asked for.
 */
#include "round/developers/fit_people.h"

#include <algorithm>

#include "battle/setup/fighter_of_role.h"
#include "battle/setup/fighting_worth.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"

namespace Vellmoor {

std::vector<Shared<RoleSP>> FittestOf(std::vector<Shared<RoleSP>> people, int count) {
    constexpr float half = 0.5f;
    std::erase_if(people, [](const auto& role) { return XiaKeExtension::GetHpPrecent(*role) < half; });
    std::ranges::sort(people, std::greater(),
                      [](const auto& role) { return WorthOf(SheetOf(role, XiaKeExtension::noWorldLevel)); });
    // Raised to 0 before the cast, as -1 would become a huge size and keep everybody.
    people.resize(std::min(people.size(), static_cast<size_t>(std::max(0, count))));
    return people;
}

}  // namespace Vellmoor
