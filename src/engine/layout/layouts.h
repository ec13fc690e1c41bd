// Windows, widgets and object templates are files that people write: docs/layouts.md tells how.
//     auto menu = LoadLayout<SystemMenu>("Assets/layouts/Common/SystemMenu.xml");
// A file is read once into a hidden original; whatever is shown is a copy of it.
#pragma once

#include <string_view>

#include "base/errors.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {

// What is wrong with a layout: every fault that was found, each with its file and line.
class LayoutError : public FormatError {
  public:
    using FormatError::FormatError;
};

// Without a parent, widgets come onto the main canvas, anything else to the root of the scene.
Handle<Node> LoadLayout(std::string_view key, Handle<Node> parent = {});

template <class Class>
Handle<Class> LoadLayout(std::string_view key, Handle<Node> parent = {}) {
    auto found = LoadLayout(key, parent)->template Get<Class>();
    if (!found)
        throw LayoutError(std::string(key) + " has no " + PlainClassName(typeid(Class)) + " at its root");
    return found;
}

// The hidden original, for whoever makes the copies himself.
Handle<Node> LayoutTemplate(std::string_view key);

// From now on files are read anew: they may have changed.
void ForgetLayouts();

}  // namespace Vellmoor::engine
