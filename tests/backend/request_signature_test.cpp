/*
 * Checks that a signature holds only for the key, path and body it was made with, and only near
 * the time it was made. One signature is made and then shown again with a single ingredient
 * changed each time, so a failed check points straight to that ingredient.
 */
#include "backend/request_signature.h"

#include <gtest/gtest.h>

namespace Vellmoor {
namespace {

TEST(RequestSignature, IsGoodForThisRequestAndNotForLong) {
    // Only the first colon separates name and key, so a key may contain colons itself.
    auto key = AccessKey::From("me:a:secret").value();
    EXPECT_EQ(key.key, "a:secret");
    auto now = DateTime::Of(2024, 3, 9, 8);
    auto signature = RequestSignature::Sign(key, now, "/logs/put", "body");
    EXPECT_EQ(signature.find("secret"), std::string::npos);

    auto isGood = [&](std::string_view text, const AccessKey& by, DateTime at, std::string_view path,
                      std::string_view body) { return RequestSignature::IsGood(text, by, at, path, body); };
    EXPECT_TRUE(isGood(signature, key, now + std::chrono::minutes(4), "/logs/put", "body"));
    EXPECT_FALSE(isGood(signature, key, now + std::chrono::minutes(6), "/logs/put", "body"));
    EXPECT_FALSE(isGood(signature, key, now - std::chrono::minutes(6), "/logs/put", "body"));
    EXPECT_FALSE(isGood(signature, key, now, "/logs/get", "body"));
    EXPECT_FALSE(isGood(signature, key, now, "/logs/put", "another"));
    EXPECT_FALSE(isGood(signature, {"me", "another"}, now, "/logs/put", "body"));
    EXPECT_FALSE(isGood(signature, {"you", key.key}, now, "/logs/put", "body"));
    // Malformed texts have to give false without throwing.
    for (auto broken : {"", "me", "me x y", "me  "})
        EXPECT_FALSE(isGood(broken, key, now, "/logs/put", "body"));
    for (auto broken : {"", "me", ":key", "me:"}) EXPECT_FALSE(AccessKey::From(broken)) << broken;
}

}  // namespace
}  // namespace Vellmoor
