// Stories that lie aside for some days, and can be taken up as long as they do.
#pragma once

#include <string_view>
#include <vector>

#include "base/shared.h"
#include "base/sign.h"

namespace Vellmoor {
class XXStoryEventSP;
}

namespace Vellmoor::PreparedStories {

// For the days that its row says, at least one.
void Add(std::string_view story);
// For exactly so many, or so many more or fewer than its row says.
void Add(std::string_view story, Sign sign, int32_t days, int32_t daysAtFirst);
// A day has passed. Those that have lain there for too long are gone, and what comes of them is planned.
void CountDown();

const std::vector<Shared<XXStoryEventSP>>& All();
Shared<XXStoryEventSP> Find(std::string_view story);
Shared<XXStoryEventSP> Take(std::string_view story);

}  // namespace Vellmoor::PreparedStories
