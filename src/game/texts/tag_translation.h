// The tags that designers write into stories and descriptions, such as "[he]点了点头", and what stands there
// for a certain role. The player reads "你" wherever the head of the sect is meant.
#pragma once

#include <string>
#include <string_view>

#include "base/shared.h"

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::VellmoorGameUtility {

// One tag. What is no such tag comes back unchanged.
std::string TranslationRoleCallTag(std::string_view tag, const Shared<RoleSP>& role);
// [factionRelation=KEY] and [factionRenQing=KEY]
std::string TranslationFactionAttri(std::string text);
// [ColorRed] and others, inside of a colour tag.
std::string TranslationColorText(std::string text);
// All of them. Without a role it is the player's own.
std::string TranslationDescMatchLabel(std::string text, Shared<RoleSP> role = {});

}  // namespace Vellmoor::VellmoorGameUtility
