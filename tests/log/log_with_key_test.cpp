// Named fields inside of log lines.
#include "log/cloud/log_with_key.h"

#include <gmock/gmock.h>

namespace Vellmoor {
namespace {

using Pairs = std::vector<LogWithKey>;

TEST(LogWithKey, PairsTravelInsideOfALine) {
    // The separator inside the value would split the pair, so it is written as "x" and "a✄b"
    // travels as "axb".
    EXPECT_EQ(LogWithKeyG("a✄b", "key"), "☸→✄key✄axb✄←☸");
    // An empty key or a blank value drops its pair, and with no pair left there are no markers
    // either.
    EXPECT_EQ(LogWithKey::ToLegacy({{"", "1"}, {"key", " "}}), "");
    EXPECT_EQ(LogWithKey::FromLegacy(LogWithKey::ToLegacy({{"city", "洛阳"}, {"x", " "}, {"days", "12"}})),
              (Pairs{{"city", "洛阳"}, {"days", "12"}}));
}

TEST(LogWithKey, WhatIsNoPairStaysTheLinesOwnText) {
    struct Case {
        std::string line;
        Pairs pairs;
    };
    // A "msg" pair takes the place of its markers in the line, which gives "hello saved tail".
    // Markers around something that does not parse stay in the text.
    for (const auto& [line, pairs] : std::vector<Case>{
             {"hello ☸→✄uid✄42✄msg✄saved✄←☸ tail", {{"uid", "42"}, {"msg", "hello saved tail"}}},
             {"☸→✄UID✄42✄←☸", {{"msg", "☸→✄UID✄42✄←☸"}}},
             {"☸→✄abcdefghijklmnop✄42✄←☸", {{"msg", "☸→✄abcdefghijklmnop✄42✄←☸"}}},
             {"☸→✄uid✄42✄7✄←☸", {{"msg", "☸→✄uid✄42✄7✄←☸"}}},
             {"←☸ ☸→", {{"msg", "←☸ ☸→"}}},
             {"plain", {{"msg", "plain"}}},
             {"☸→✄←☸", {}},
             {" ", {}},
         }) {
        EXPECT_EQ(LogWithKey::FromLegacy(line), pairs) << line;
    }
}

}  // namespace
}  // namespace Vellmoor
