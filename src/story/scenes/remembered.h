// Much of what the player chooses counts only later. The line that notes it also tells him, in a few words,
// who will remember.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

// Of a line of script. Empty where it notes nothing that anybody keeps in mind.
std::string WhoWillRemember(std::string_view line);

}  // namespace Vellmoor
