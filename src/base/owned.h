// Owns an object of a C library: Owned<SDL_Texture, SDL_DestroyTexture> texture(...). Only for .cpp files.
#pragma once

#include <memory>

namespace Vellmoor {

template <auto end>
struct EndBy {
    void operator()(auto* object) const { end(object); }
};

template <class T, auto end>
using Owned = std::unique_ptr<T, EndBy<end>>;

}  // namespace Vellmoor
