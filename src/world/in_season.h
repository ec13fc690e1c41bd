// A picture as the country looks at this time of the year: beside 官道.jpg lie 官道-autumn.jpg and
// 官道-winter.jpg. Most have no others.
#pragma once

#include <string>

namespace Vellmoor {

std::string InSeason(std::string path);

}  // namespace Vellmoor
