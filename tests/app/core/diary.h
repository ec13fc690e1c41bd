// What happened in a test, one line each, in order. It starts empty with each test.
#pragma once

#include <string>
#include <vector>

#include "base/process_wide.h"

namespace Vellmoor {

struct Diary : std::vector<std::string> {};

inline Diary& TheDiary() {
    return ProcessWide<Diary>();
}
inline void Note(std::string line) {
    TheDiary().push_back(std::move(line));
}

}  // namespace Vellmoor
