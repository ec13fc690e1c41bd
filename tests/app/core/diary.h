// What happened in a test, one line each, in order, and how a call went wrong. The diary starts empty with
// each test.
#pragma once

#include <string>
#include <vector>

#include "base/errors.h"
#include "base/process_wide.h"

namespace Vellmoor {

struct Diary : std::vector<std::string> {};

inline Diary& TheDiary() {
    return ProcessWide<Diary>();
}
inline void Note(std::string line) {
    TheDiary().push_back(std::move(line));
}

inline std::string ErrorOf(const std::function<void()>& call) {
    try {
        call();
    } catch (const Error& error) {
        return error.what();
    }
    return "no error";
}

}  // namespace Vellmoor
