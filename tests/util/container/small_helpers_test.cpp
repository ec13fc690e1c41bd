// The small helpers beside the services.
#include <gtest/gtest.h>

#include "engine/platform/log.h"
#include "util/container/dispose_helper.h"
#include "util/container/hash_table_utils.h"
#include "util/container/un_chain_manager.h"
#include "util/json/json_value.h"

namespace Vellmoor {
namespace {

TEST(DisposeHelper, RunsItsActionOnceWhoeverHoldsItLast) {
    int runs = 0;
    {
        DisposeHelper first([&] { ++runs; });
        // The move hands over the action, so first must not run it when it ends. Dispose runs it,
        // and the destructor of second must not run it again, which leaves runs at 1.
        DisposeHelper second(std::move(first));
        // Its action throws while the object is being destroyed. The error has to stay inside,
        // since one that leaves a destructor normally ends the program.
        DisposeHelper failing([] { throw Error("断了"); });
        EXPECT_EQ(runs, 0);
        second.Dispose();
    }
    EXPECT_EQ(runs, 1);
}

TEST(HashTableUtils, ComparesWhatTheReaderGives) {
    struct Case {
        JsonValue a, b;
        bool isEqual;
    };
    // sameSword differs in order and holds "7" as a text, and still counts as equal. otherSword
    // has as many entries, but one under another key.
    JsonTable sword{{"名", "剑"}, {"利", 7}}, sameSword{{"利", "7"}, {"名", "剑"}},
        otherSword{{"名", "剑"}, {"钝", 7}};
    for (const auto& [a, b, isEqual] : std::vector<Case>{
             {1, "1", true},
             {"1", {}, false},
             {{}, {}, true},
             {1, 1.0, true},
             {"a", "b", false},
             {sword, sameSword, true},
             {sword, otherSword, false},
             {sword, "剑", false},
             {JsonList{1, sword}, JsonList{1, sameSword}, true},
             {JsonList{1, 2}, JsonList{1}, false},
             {JsonList{}, JsonTable{}, false},
         }) {
        EXPECT_EQ(HashTableUtils::EqualObject(a, b), isEqual) << a.ToText() << " " << b.ToText();
        // The answer must not depend on which side comes first.
        EXPECT_EQ(HashTableUtils::EqualObject(b, a), isEqual) << b.ToText() << " " << a.ToText();
    }
}

TEST(UNChainManager, LogsUnknownNames) {
    // The callback must not run for an unknown name; a log line is the whole answer.
    UNChainManager<bool>::Instance().GetNodeData("A", [](bool) { FAIL(); });
    EXPECT_EQ(engine::LastLogLines(1).at(0).message, "No Such Node : A");
    ClearProcessWide();
}

}  // namespace
}  // namespace Vellmoor
