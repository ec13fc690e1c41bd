// The classes that a layout can name. Each library adds its own at start-up:
//     AddToLayouts<SystemMenu, SaveItem>();
#pragma once

#include "base/classes.h"
#include "base/fields.h"
#include "engine/scene/component.h"

namespace Vellmoor::engine {

template <std::derived_from<Component>... Class>
void AddToLayouts() {
    (Classes<Component>().Add<Class>(PlainClassName(typeid(Class))), ...);
}

void AddEngineToLayouts();

}  // namespace Vellmoor::engine
