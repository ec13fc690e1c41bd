// Members of the sect train one of its arts, day by day, until they know it or are sent back to other work.
#pragma once

#include <string_view>

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

// What the sect teaches whoever joins it.
void TeachFirstArts(RoleSP& role);

void BeginWuXueTraining(RoleSP& role, std::string_view wuxueKey);
void EndWuXueTraining(RoleSP& role);  // what was practised stays

// Another main art: what stood beside the old one is sent away first, so that nothing of it counts any more.
void ChangeMainWuXue(RoleSP& role, std::string_view wuxueKey);

}  // namespace Vellmoor::XiaKeExtension
