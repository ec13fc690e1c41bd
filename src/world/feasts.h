// The feasts of the year. The set 节日 names them with their dates.
#pragma once

#include <string>

namespace Vellmoor {

std::string FeastOn(int month, int day);  // "中秋"; empty on all other days

}  // namespace Vellmoor
