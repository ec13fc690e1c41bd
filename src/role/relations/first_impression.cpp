/*
 * Gathers the lines of every table row that accepts the liking and whose conditions hold for both
 * roles, then picks one by a hash of the two keys, so that the choice needs no saving.
 */
#include "role/relations/first_impression.h"

#include <algorithm>

#include "base/lines.h"
#include "role/in_play.h"
#include "role/records/role_sp.h"
#include "role/tables/first_impression_table.h"
#include "script/conditions.h"
#include "util/common/text_tools.h"

namespace Vellmoor {

std::string TellFirstImpression(RoleSP& role, RoleSP& other, int32_t liking) {
    std::vector<std::string> ofCharacter, ofChance;
    for (const auto& row : ConfigTable::GetAll<FirstImpressionTable>()) {
        if (!row->Fits(liking)) continue;
        if (!ConditionsHold(row->mine, Lent(role)) || !ConditionsHold(row->theirs, Lent(other))) continue;
        std::ranges::copy(Lines(row->says),
                          std::back_inserter(row->IsOfCharacter() ? ofCharacter : ofChance));
    }
    // Lines of chance count only where none of character fits.
    const auto& texts = ofCharacter.empty() ? ofChance : ofCharacter;
    if (texts.empty()) return "";
    // It shares no factor with the number of lines: else all people would say the same few of one.
    constexpr int apart = 31;
    // The factor makes the direction matter: hashes 2 and 5 give 67 one way and 157 the other.
    auto pair =
        apart * TextTools::StringHashtoInt(role.Key.Get()) + TextTools::StringHashtoInt(other.Key.Get());
    return texts[static_cast<size_t>(pair) % texts.size()];
}

}  // namespace Vellmoor
