/*
 * Measures the way to this machine and expects the usual sizes, and an Error for a host that is
 * none; where the system refuses, the test is skipped.
 */
#include "attic/network/mtu_peeker.h"

#include <gtest/gtest.h>

#include <system_error>

#include "base/errors.h"

namespace Vellmoor {
namespace {

TEST(MTUPeeker, EverySizeComesBackFromThisMachine) {
    constexpr int32_t patience = 60'000;
    try {
        auto way = MTUPeeker::Get("127.0.0.1", patience, 1);
        EXPECT_EQ(way.MTU, 1500);
        EXPECT_EQ(way.TTL, 64);
        EXPECT_THROW(MTUPeeker::Get("no host", patience, 1), Error);
    } catch (const std::system_error& error) {
        GTEST_SKIP() << "this system lets nobody send " << error.what();
    }
}

}  // namespace
}  // namespace Vellmoor
