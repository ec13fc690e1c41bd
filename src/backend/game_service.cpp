/*
 * Checks that a new room has both its texts and a place for at least one user.
 */
#include "backend/game_service.h"

#include "util/common/string_ext.h"

namespace Vellmoor::GameService {

bool CreateRoomBasic::IsValid() const {
    return StringExt::Visible(RoomLogicPK) && StringExt::Visible(Name) && MaxUserCount > 0;
}

}  // namespace Vellmoor::GameService
