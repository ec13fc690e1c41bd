/*
 * Turns the records of a slot and of the player into one line and back, guided by their field
 * tables instead of code for each field. Reading takes in what it can and collects the faults.
 * What a fault means is up to the record: a summary raises an error that names them all, while the
 * player's record logs them and goes on.
 */
#include "game/saves/game_save_summary.h"

#include "base/errors.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/utf8.h"
#include "engine/platform/log.h"

namespace Vellmoor {

namespace {

// All that can be read, whatever stands before it. Gives what can't.
std::vector<std::string> ReadLine(std::string_view line, const Fields& fields, void* record) {
    if (line.empty()) engine::Log("初始化字符串为空");
    std::vector<std::string> faults;
    for (const auto& piece : Split(line, "#")) {
        auto parts = Split(piece, ":");
        const auto* field = fields.Find(parts[0]);
        // An unknown key or a piece without a colon is skipped and is no fault, so a line with
        // other fields can still be read.
        if (field == nullptr || parts.size() < 2) continue;
        // Only the part up to the next colon is taken: "a:20:15" would give 20. A value must
        // therefore hold neither ":" nor "#".
        if (!ReadText(parts[1], field->type, field->In(record)))
            faults.push_back(parts[0] + " cannot be \"" + parts[1] + '"');
    }
    return faults;
}

std::string WriteLine(const Fields& fields, const void* record) {
    std::vector<std::string> pieces;
    for (const auto& field : fields) pieces.push_back(field.key + ":" + TextOf(field.type, field.In(record)));
    return Join(pieces, "#");
}

}  // namespace

GameSaveSummary::GameSaveSummary(std::string_view line) {
    auto faults = ReadLine(line, FieldsOf<GameSaveSummary>(), this);
    if (!faults.empty()) throw FormatError(Join(faults, ", "));
}

std::string GameSaveSummary::ToString() const {
    return WriteLine(FieldsOf<GameSaveSummary>(), this);
}

std::string GameSaveSummary::Desc() const {
    auto state = TextOfSavedStatus(static_cast<GameStatus>(gameState), IndependentScene);
    if (state.empty()) state = "管理";
    return Format("游戏内时间：{0}\n状态：{1}", {gameTimes, state});
}

void UserSaveData::Bind(std::string_view line) {
    for (const auto& fault : ReadLine(line, FieldsOf<UserSaveData>(), this))
        engine::LogError("the player's record: " + fault);
}

std::string UserSaveData::ToString() const {
    return WriteLine(FieldsOf<UserSaveData>(), this);
}

}  // namespace Vellmoor
