#include "content/nearest_name.h"

#include <algorithm>
#include <numeric>

#include "base/utf8.h"

namespace Vellmoor {

namespace {

// How many characters have to be put in, left out or replaced to make one of the other.
size_t Distance(const std::u32string& from, const std::u32string& to) {
    std::vector<size_t> row(to.size() + 1);
    std::iota(row.begin(), row.end(), 0);
    for (size_t i = 0; i < from.size(); ++i) {
        size_t diagonal = std::exchange(row[0], i + 1);
        for (size_t j = 0; j < to.size(); ++j) {
            size_t replaced = diagonal + (from[i] == to[j] ? 0 : 1);
            diagonal = row[j + 1];
            row[j + 1] = std::min({replaced, row[j] + 1, diagonal + 1});
        }
    }
    return row.back();
}

}  // namespace

std::string NearestName(std::string_view mistyped, const std::vector<std::string_view>& names) {
    auto written = ToCodePoints(mistyped);
    size_t nearest = written.size() / 2 + 1;
    std::string_view found;
    for (auto name : names) {
        size_t distance = Distance(written, ToCodePoints(name));
        if (distance < std::min(nearest, written.size())) {
            nearest = distance;
            found = name;
        }
    }
    return std::string(found);
}

std::string WhatWasMeant(std::string_view mistyped, const std::vector<std::string_view>& names) {
    auto nearest = NearestName(mistyped, names);
    return nearest.empty() ? "" : "; is it \"" + nearest + "\"?";
}

std::string WhatWasMeant(std::string_view mistyped, const Fields& fields) {
    std::vector<std::string_view> names;
    for (const auto& field : fields) names.push_back(field.key);
    return WhatWasMeant(mistyped, names);
}

}  // namespace Vellmoor
