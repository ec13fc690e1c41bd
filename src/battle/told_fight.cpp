/*
 * Picks the next remark about a fighter on a topic and fills in his particulars, returning an
 * empty text when there is nothing new to say or no talk is found.
 */
#include "battle/told_fight.h"

#include "base/format.h"
#include "base/utf8.h"
#include "battle/weapon_in_hand.h"
#include "game/texts/tag_translation.h"
#include "role/records/role_sp.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talks.h"

namespace Vellmoor {

namespace {

constexpr int halfAYear = 180;

std::string AboutHim(const std::string& text, const Shared<RoleSP>& fighter) {
    auto named = VellmoorGameUtility::TranslationDescMatchLabel(text, fighter);
    // These two come after the general labels, so the names put in here don't pass through that
    // translation.
    named = Replaced(named, "[weapon]", WeaponOf(*fighter).name);
    return Replaced(named, "[art]", NameOfOuterArt(*fighter));
}

}  // namespace

std::string NextLineOfFight(const Shared<RoleSP>& fighter, const std::string& topic) {
    if (!HasSomethingNewToSay(fighter, topic, halfAYear)) return "";
    auto talk = NextTalk(fighter, topic);
    return talk ? AboutHim(talk->row->says, fighter) : "";
}

}  // namespace Vellmoor
