#include "battle/growing_stronger.h"

#include <algorithm>
#include <cmath>

#include "base/format.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"

namespace Vellmoor {

namespace {

// What he would learn in the shortest time.
std::string_view EasiestFor(const RoleSP& role) {
    return *std::ranges::min_element(XiaKeExtension::madeIntoWuLi, {}, [&](std::string_view attribute) {
        return XiaKeExtension::ExpOfOnePoint(role, attribute);
    });
}

// In tenths, as his numbers are shown.
int32_t TenthsToNextPoint(const RoleSP& role) {
    int32_t sum = 0;
    for (auto attribute : XiaKeExtension::madeIntoWuLi)
        sum += static_cast<int32_t>(
            std::lround(10 * XiaKeExtension::GetXiaKeBaseAttributeNumber(role, attribute)));
    auto tenthsOfAll = static_cast<int32_t>(10 * XiaKeExtension::madeIntoWuLi.size());
    return tenthsOfAll - sum % tenthsOfAll;
}

}  // namespace

std::string HowHeGetsStronger(const RoleSP& role) {
    return Format("武力是外功、内功、轻功的平均。{0}再长{1}，就到{2}。好兵刃另算。",
                  {EasiestFor(role), static_cast<float>(TenthsToNextPoint(role)) / 10,
                   XiaKeExtension::GetXiaKeWuLi(role) + 1});
}

}  // namespace Vellmoor
