// A list with more in it than can be seen: some of it comes at once, the rest a few in each
// frame.
//     filling_.Stop();
//     filling_ = StartRoutine(*this, FillLongList(heroes.size(), 16, 2, [=, this](size_t i) { Add(heroes[i]);
//     }));
#pragma once

#include <functional>

#include "engine/loop/routine.h"

namespace Vellmoor {

inline engine::Routine FillLongList(size_t count, size_t atOnce, size_t inEachFrame,
                                    std::function<void(size_t index)> add) {
    for (size_t i = 0; i < count; ++i) {
        if (i >= atOnce && i % inEachFrame == 0) co_await engine::NextFrame{};
        add(i);
    }
}

}  // namespace Vellmoor
