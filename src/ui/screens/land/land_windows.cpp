#include "ui/screens/land/land_windows.h"

#include "ui/framework/windows/window_list.h"
#include "ui/screens/land/people_in_picture.h"

namespace Vellmoor {

void AddLandWindows() {
    engine::AddToLayouts<PeopleInPicture, PersonInPicture>();
}

}  // namespace Vellmoor
