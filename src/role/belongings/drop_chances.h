// What somebody's defeat may yield: one try for each chance. Most people lose nothing.
#pragma once

#include <vector>

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

std::vector<float>& ArticleDrawProbs(RoleSP& role);

}  // namespace Vellmoor::XiaKeExtension
