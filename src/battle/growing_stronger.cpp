/*
 * Builds one line of text out of the attributes that are averaged into 武力 and the worth of his
 * fighter's sheet.
 */
#include "battle/growing_stronger.h"

#include <algorithm>
#include <cmath>

#include "base/format.h"
#include "battle/setup/fighter_of_role.h"
#include "battle/setup/fighting_worth.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"

namespace Vellmoor {

namespace {

// What he would learn in the shortest time.
std::string_view EasiestFor(const RoleSP& role) {
    // Compares the experience that one more point costs him now; where two cost the same, the
    // earlier in the list is named.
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
    // With three attributes of 50.3, 40.2 and 45.0 the sum is 1355 tenths, 5 above a multiple of
    // 30, so 25 are missing and the line says 2.5. Exactly on a multiple, the whole 30 are
    // missing, never 0.
    return tenthsOfAll - sum % tenthsOfAll;
}

}  // namespace

std::string HowHeGetsStronger(const Shared<RoleSP>& role) {
    auto inFight = std::lrint(WorthOf(SheetOf(role, XiaKeExtension::noWorldLevel)));
    return Format("武力是外功、内功、轻功的平均。{0}再长{1}，就到{2}。连同兵刃，战力{3}。",
                  {EasiestFor(*role), static_cast<float>(TenthsToNextPoint(*role)) / 10,
                   XiaKeExtension::GetXiaKeWuLi(*role) + 1, static_cast<int32_t>(inFight)});
}

}  // namespace Vellmoor
