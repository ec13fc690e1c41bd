/*
 * Compares digests and checksums with fixed values, and checks that a range outside the data or an
 * unreadable file ends in an error.
 */
#include "util/pack/digests.h"

#include <gtest/gtest.h>

#include <sstream>

#include "base/errors.h"

namespace Vellmoor {
namespace {

TEST(Digests, AreTheSameForBytesAndStreams) {
    EXPECT_EQ(MD5Utils::Encrypt(""), "d41d8cd98f00b204e9800998ecf8427e");
    std::istringstream input("...侠客");
    // The digest of a stream starts at its current position, so the three dots do not count.
    input.seekg(3);
    EXPECT_EQ(MD5Utils::Encrypt(input), MD5Utils::Encrypt("侠客"));
}

TEST(Digests, SayWhyAFileHasNone) {
    try {
        MD5Utils::GetMD5WithFilePath("/no/such/file");
        FAIL();
    } catch (const Error& error) {
        EXPECT_STREQ(error.what(), "GetMD5HashFromFile() fail.");
        // The general message hides the cause, which travels along as a nested exception.
        EXPECT_THROW(std::rethrow_if_nested(error), Error);
    }
}

TEST(Digests, ShortTexts) {
    EXPECT_EQ(Mini::MD5ShortG("wuxia"), "4QVK407qnX05jRwSnONiRb");
    EXPECT_EQ(Mini::MD5ShortG("侠客"), "8t4HKR5Ae9X9Vfqu9d0Mtx");
}

TEST(Checksums, MatchTheirPublishedCheckValues) {
    EXPECT_EQ(Crc32::GetCrc32("123456789"), 0xCBF43926);
    EXPECT_EQ(Crc32::GetCrc32(""), 0);
    // Position 2 and count 9 pick out 123456789. An empty range may start right at the end, at 3,
    // but not beyond it.
    EXPECT_EQ(GCRC8::Calc("..123456789.", 2, 9), 0xA1);
    EXPECT_EQ(GCRC8::Calc("123", 3, 0), 0);
    EXPECT_THROW(GCRC8::Calc("123", 2, 2), IndexError);
    EXPECT_THROW(GCRC8::Calc("123", 4, 0), IndexError);
}

}  // namespace
}  // namespace Vellmoor
