// What somebody is seen doing at his job, in a line. Of several workers each does something else, and after ten
// days all of them do.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

// Empty for whoever has no job.
std::string SeenAtWork(std::string_view workerKey);

}  // namespace Vellmoor
