// Buffers keep the bytes of a message whole, whatever they held before.
#include <gtest/gtest.h>

#include "base/errors.h"
#include "util/tasks/object_pools.h"
#include "util/tasks/smart_buffer.h"

namespace Vellmoor {
namespace {

TEST(SmartBuffer, LeavesRoomForAHeader) {
    // The header's 4 bytes come before the text, and each of the three characters takes 3 bytes in
    // UTF-8: 4 + 9 = 13.
    SmartBuffer buffer(4, "风雨夜");
    EXPECT_EQ(buffer.Size(), 13u);
    std::string_view("HEAD").copy(buffer.Data().data(), 4);
    EXPECT_EQ(buffer.View(), "HEAD风雨夜");

    buffer.SetRange(4, 3);
    EXPECT_EQ(buffer.View(), "风");
    EXPECT_THROW(buffer.SetRange(4, 10), IndexError);
    // 14 + SIZE_MAX wraps round to 13, which a check of the sum alone would let through. The call
    // before this one ends at 14, one past the 13 bytes.
    EXPECT_THROW(buffer.SetRange(14, SIZE_MAX), IndexError);
    EXPECT_EQ(buffer.View(), "风");
}

TEST(SmartBuffer, TakesReceivedBytesOverWithoutCopyingThem) {
    std::string received(2000, 'x');
    const char* place = received.data();
    SmartBuffer buffer(std::move(received));
    EXPECT_EQ(buffer.Data().data(), place);
    EXPECT_EQ(buffer.Size(), 2000u);
}

TEST(SmartBuffer, ComesOutOfThePoolEmptyButWithItsMemory) {
    PoolByCircleMsgQueue<SmartBufferEx<int>> pool(8);
    auto buffer = pool.Alloc();
    buffer->Reset(1400);
    buffer->State = 7;
    const char* memory = buffer->Data().data();
    pool.Return(std::move(buffer));

    buffer = pool.Alloc();
    EXPECT_EQ(buffer->Size(), 0u);
    EXPECT_EQ(buffer->State, 0);
    // The character needs 3 bytes, well within the 1400 that the pooled buffer had, so the text
    // goes into the same memory.
    buffer->Reset(0, "短");
    EXPECT_EQ(buffer->View(), "短");
    EXPECT_EQ(buffer->Data().data(), memory);
}

}  // namespace
}  // namespace Vellmoor
