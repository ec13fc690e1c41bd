/*
 * Puts a role's post into words, but calls somebody without a post a steward when a garrison
 * location is set for him.
 */
#include "role/identity/office.h"

#include "game/texts/display_texts.h"
#include "role/identity/identity.h"

namespace Vellmoor::XiaKeExtension {

std::string OfficeOf(const RoleSP& role) {
    auto post = GetXiaKeHallvarPost(role);
    bool isSteward = post == XiaKeHallvarPost::None && !role.GarrisonLocation.Get().empty();
    return isSteward ? "管事" : VellmoorGameUtility::XiaKeHallvarPostToChineseText(post);
}

}  // namespace Vellmoor::XiaKeExtension
