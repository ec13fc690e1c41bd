/*
 * Reads text columns of a role template as numbers, labels and a grade, and puts together random
 * portraits. A portrait takes one drawn option each for hair, face and body, where a column may
 * list options itself or name sets of them. Results are worked out anew at each call, and the row
 * itself stays unchanged.
 */
#include "role/tables/role_structure_table.h"

#include "base/field_text.h"
#include "base/utf8.h"
#include "game/tables/element_sets.h"
#include "role/records/role_kinds.h"
#include "util/common/draws.h"

namespace Vellmoor {

namespace {

// Each line is an option, or with this mark the name of a set of them.
constexpr std::string_view setMark = "[集合]";

// Sets are spread out into their elements, so two plain lines and a set of eight give ten
// candidates. A set that is not found adds none, and blank options are dropped before the draw.
std::string DrawOption(const Text& column) {
    std::vector<std::string> options;
    for (auto& line : Split(column, "\n")) {
        auto mark = line.find(setMark);
        if (mark == line.npos) {
            options.push_back(std::move(line));
            continue;
        }
        auto set = ElementSets::GetElementSets(line.erase(mark, setMark.size()));
        if (set) options.insert(options.end(), set->GetAllElement().begin(), set->GetAllElement().end());
    }
    std::erase(options, "");
    return Draws::GetRandomElementInList(options);
}

}  // namespace

float RoleStructureTable::NumberIn(const Text& column) {
    return column.empty() || column.find('#') != column.npos ? 1 : FromText<float>(column);
}

bool RoleStructureTable::HasLabel(std::string_view label) const {
    auto labels = Split(templateTags, "\n");
    return !templateTags.empty() && std::ranges::find(labels, label) != labels.end();
}

int32_t RoleStructureTable::GetXiaKeAptitudeLeve() const {
    int32_t sum = 0;
    for (const auto* column :
         {&zhihuiAptitude, &guanliAptitude, &waigongAptitude, &neigongAptitude, &qinggongAptitude})
        sum += FromText<int32_t>(*column);
    return AptitudeGradeOfSum(sum);
}

// The prefix, the fine adjustments, and after them the parts: hair, the face's first one, the body, the
// others.
std::string RoleStructureTable::GetRandomLihuiDataStr(int sex, bool isTE) const {
    bool isMan = sex == 1;
    const auto& heads = isMan ? lihuiManHead : lihuiFelmaleHead;
    const auto& faces = isMan ? lihuiManFace : lihuiFelmaleFace;
    const auto& bodies = isMan ? lihuiManBody : lihuiFelmaleBody;
    if (heads.empty() || faces.empty() || bodies.empty()) return "";

    auto head = Split(DrawOption(heads), "#"), face = Split(DrawOption(faces), "#");
    // A drawn face needs a # with its items behind it; without one, at() throws.
    auto items = Split(face.at(1), ",");
    std::vector<std::string> parts{head[0], items[0], DrawOption(bodies)};
    constexpr size_t mostItems = 8;
    parts.insert(parts.end(), items.begin() + 1,
                 items.begin() + static_cast<int>(std::min(items.size(), mostItems)));
    // The burden has to be the tenth part. With 5 face items there are 7 parts, which are padded
    // with two "0"; with 8 items there are 10, and the last one gives way to the burden.
    if (!burden.empty()) {
        constexpr size_t placeOfBurden = 9;
        parts.resize(placeOfBurden, "0");
        parts.push_back(burden);
    }
    auto portrait = std::string(isTE ? "E" : isMan ? "C" : "D") + "#" + face[0] + "#" + Join(parts, ",");
    return head.size() == 2 ? portrait + "#" + head[1] : portrait;
}

}  // namespace Vellmoor
