// Finds classes by their full name: the game object, statuses, systems, windows, rows and records.
// Each library registers its own in one function that the start-up calls; nothing registers itself, because
// the linker drops static objects that nobody refers to.
//     Classes<Status>().Add<StartStatus, MainStatus>();
//     std::unique_ptr<Status> status = Classes<Status>().Create("Vellmoor.MainStatus");
#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <typeindex>

#include "base/fields.h"
#include "base/process_wide.h"

namespace Vellmoor {

template <class Base>
class ClassList {
  public:
    using Factory = std::unique_ptr<Base> (*)();

    template <std::derived_from<Base> Class>
    void Add(std::string fullName) {
        names_[typeid(Class)] = fullName;
        factories_[std::move(fullName)] = [] { return std::unique_ptr<Base>(std::make_unique<Class>()); };
    }

    // Each under its full name in the code.
    template <std::derived_from<Base>... Each>
    void Add() {
        (Add<Each>(FullClassName(typeid(Each))), ...);
    }

    // Null when no class of that name was registered.
    std::unique_ptr<Base> Create(std::string_view fullName) const {
        auto found = factories_.find(fullName);
        return found == factories_.end() ? nullptr : found->second();
    }
    bool Has(std::string_view fullName) const { return factories_.contains(fullName); }

    // Empty for a class that was not registered.
    std::string NameOf(const std::type_info& type) const {
        auto found = names_.find(type);
        return found == names_.end() ? std::string() : found->second;
    }
    template <class Class>
    std::string NameOf() const {
        return NameOf(typeid(Class));
    }

    const std::map<std::string, Factory, std::less<>>& All() const { return factories_; }

  private:
    std::map<std::string, Factory, std::less<>> factories_;
    std::map<std::type_index, std::string> names_;
};

template <class Base>
ClassList<Base>& Classes() {
    return ProcessWide<ClassList<Base>>();
}

}  // namespace Vellmoor
