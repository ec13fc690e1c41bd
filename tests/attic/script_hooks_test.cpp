/*
 * Checks that script callbacks may be absent when called, and what an override mark stores.
 */
#include <gtest/gtest.h>

#include "attic/script_hooks/lua_tool.h"

namespace Vellmoor {
namespace {

TEST(ScriptHooks, CallBackWhoeverIsThere) {
    auto callbacks = LuaTool::CreateDictionaryStringAction();
    EXPECT_TRUE(callbacks.empty());
    int calls = 0;
    callbacks["开门"] = [&] { ++calls; };
    LuaTool::VoidCall(callbacks["开门"]);
    // Looking up an unknown key puts an empty action into the map, and VoidCall must pass over it:
    // calls stays 1.
    LuaTool::VoidCall(callbacks["关门"]);
    EXPECT_EQ(calls, 1);
}

TEST(ScriptHooks, MarkWhatAScriptMayReplace) {
    EXPECT_EQ(LuaOverride("OnOpen").Name, "OnOpen");
    EXPECT_EQ(LuaOverride("OnOpen").RetType, nullptr);
    EXPECT_EQ(*LuaOverride("Price", &typeid(int)).RetType, typeid(int));
}

}  // namespace
}  // namespace Vellmoor
