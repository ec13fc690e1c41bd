// The hooks by which scripted code may stand in for members of the program.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <typeinfo>

namespace Vellmoor {

// Marks a member that a script may replace, by the name under which the script knows it.
struct LuaOverride {
    explicit LuaOverride(std::string name, const std::type_info* retType = nullptr)
        : Name(std::move(name)), RetType(retType) {}

    std::string Name;
    const std::type_info* RetType;  // null when the member gives nothing back
};

// What scripts can't do by themselves.
struct LuaTool {
    using Callback = std::function<void()>;

    static void VoidCall(const Callback& callback) {
        if (callback) callback();
    }
    static std::map<std::string, Callback> CreateDictionaryStringAction() { return {}; }
};

}  // namespace Vellmoor
