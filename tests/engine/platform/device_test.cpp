// What the game knows of its machine, and that it keeps the name that it once gave to it.
#include "engine/platform/device.h"

#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "engine/platform/files.h"

namespace Vellmoor::engine {
namespace {

TEST(Device, KeepsItsIdAndKnowsItsMachine) {
    std::string first = ThisDevice().id;
    EXPECT_EQ(first.size(), 32u);
    EXPECT_FALSE(ThisDevice().name.empty());
    EXPECT_FALSE(ThisDevice().system.empty());
    EXPECT_GT(ThisDevice().processorCount, 0);
    EXPECT_GT(ThisDevice().memory, FreeMemory());
    EXPECT_GT(FreeMemory(), 0);

    ClearProcessWide();
    EXPECT_EQ(ThisDevice().id, first);

    ClearProcessWide();
    SetDataFolder(DataFolder() + "/another");
    EXPECT_NE(ThisDevice().id, first);
    ClearProcessWide();
}

}  // namespace
}  // namespace Vellmoor::engine
