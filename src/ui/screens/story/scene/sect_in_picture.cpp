#include "ui/screens/story/scene/sect_in_picture.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "story/scenes/scene_memory.h"

namespace Vellmoor {

void SectInPicture::ShowIn(std::string_view shownPicture) {
    bool isHere = shownPicture == std::string_view(picture);
    GetNode().SetActive(isHere);
    if (!isHere) return;
    auto shown = onlyThoseTakenAlong ? GetWorkers() : System<XiaKeSystem>().GetXiaKeMembers();
    shown.resize(std::min(shown.size(), people->Spots()));
    people->ShowPeople(shown);
}

}  // namespace Vellmoor
