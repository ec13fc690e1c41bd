/*
 * Raises the error for using an empty Handle, naming the class it was for.
 */
#include "engine/scene/object.h"

#include "base/fields.h"

namespace Vellmoor::engine {

void ThrowEmptyReference(const std::type_info& target) {
    throw EmptyReferenceError(PlainClassName(target));
}

}  // namespace Vellmoor::engine
