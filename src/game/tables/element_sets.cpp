/*
 * Gathers the twenty text fields of a row in InitBind, as numbered parts, as one joined text and
 * as single lines, from which the getters then read. References are split at "@" to find the row
 * and, if given, the part.
 */
#include "game/tables/element_sets.h"

#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {

std::string ElementSets::GetElementSetsStrValue(std::string_view reference) {
    auto pieces = Split(reference, "@");
    auto row = ConfigTable::Get<ElementSets>(pieces[0]);
    if (!row) {
        GameDebug::LogError("集合Key为空：" + std::string(reference));
        return "";
    }
    // "节气" alone is one piece and gives the whole set; "节气@3" is two and goes on to part 3.
    if (pieces.size() != 2) return row->ValueStr();
    auto part = ParseInt(pieces[1]);
    if (!part) throw FormatError("集合序号错误：" + std::string(reference));
    return row->GetIndexValueStr(*part);
}

void ElementSets::InitBind() {
    parts_ = {valueStr1,  valueStr2,  valueStr3,  valueStr4,  valueStr5,  valueStr6,  valueStr7,
              valueStr8,  valueStr9,  valueStr10, valueStr11, valueStr12, valueStr13, valueStr14,
              valueStr15, valueStr16, valueStr17, valueStr18, valueStr19, valueStr20};
    valueStr_ = parts_[0];
    for (size_t i = 0; i < parts_.size(); ++i) {
        // An empty part keeps its place in parts_, so that "@3" still means valueStr3, but adds no
        // element.
        if (parts_[i].empty()) continue;
        if (i > 0) valueStr_ += "\n" + parts_[i];
        for (auto& element : Split(parts_[i], "\n")) elements_.push_back(std::move(element));
    }
}

const std::string& ElementSets::GetIndexValueStr(int index) const {
    // Static, so that the returned reference outlives the call.
    static const std::string none;
    return index < 1 || index > static_cast<int>(parts_.size()) ? none
                                                                : parts_[static_cast<size_t>(index - 1)];
}

std::string ElementSets::GetRangeValueStr(int first, int count) const {
    // Subtracting avoids an overflow of first + count. With 20 parts, 18 and 2 pass, while 19 and
    // 2 fail, as 19 > 18.
    if (first < 0 || count < 0 || first > static_cast<int>(parts_.size()) - count)
        throw IndexError("集合没有这些部分：" + key);
    std::vector<std::string> filled;
    for (int i = first; i < first + count; ++i) {
        const auto& part = parts_[static_cast<size_t>(i)];
        if (!part.empty()) filled.push_back(part);
    }
    return Join(filled, "\n");
}

}  // namespace Vellmoor
