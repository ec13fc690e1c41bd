// A list with more in it than can be seen: what lies on the first page comes at once, the rest a few in each
// frame.
//     filling_.Stop();
//     filling_ = StartRoutine(*this, FillLongList(heroes.size(), 16, [=, this](size_t i) { Add(heroes[i]);
//     }));
#pragma once

#include <functional>

#include "engine/loop/routine.h"

namespace Vellmoor {

inline engine::Routine FillLongList(size_t count, size_t firstPage, std::function<void(size_t index)> add) {
    constexpr size_t inEachFrame = 4;
    for (size_t i = 0; i < count; ++i) {
        if (i >= firstPage && i % inEachFrame == 0) co_await engine::NextFrame{};
        add(i);
    }
}

}  // namespace Vellmoor
