// What the forms of cells can name besides rows and lines of script: numbers, and members of enumerations.
#pragma once

#include <map>
#include <set>
#include <string>
#include <string_view>

namespace Vellmoor {

struct CellKind {
    bool (*fits)(std::string_view text) = nullptr;
    std::set<std::string, std::less<>> members = {};  // in place of that where they can be listed
    const char* called = nullptr;                     // to writers, where its own name says too little

    bool Has(std::string_view text) const;
};
using CellKinds = std::map<std::string, CellKind, std::less<>>;  // by name

const CellKinds& GameCellKinds();

}  // namespace Vellmoor
