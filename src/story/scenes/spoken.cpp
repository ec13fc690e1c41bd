/*
 * Splits a spoken text into face and words, and finds a face by a role's state where the text
 * names none.
 */
#include "story/scenes/spoken.h"

#include "script/conditions.h"
#include "story/tables/face_table.h"

namespace Vellmoor {

Spoken Spoken::Read(std::string_view text) {
    constexpr std::string_view begin = "〔", end = "〕";
    auto closed = text.find(end);
    // A bracket that is missing or never closed belongs to the words.
    if (!text.starts_with(begin) || closed == text.npos) return {"", std::string(text)};
    return {std::string(text.substr(begin.size(), closed - begin.size())),
            std::string(text.substr(closed + end.size()))};
}

std::string FaceOf(const Shared<RoleSP>& role) {
    // The first row that holds wins, so their order matters.
    for (const auto& face : ConfigTable::GetAll<FaceTable>()) {
        if (!face->conditions.empty() && ConditionsHold(face->conditions, role)) return face->key;
    }
    return "";
}

}  // namespace Vellmoor
