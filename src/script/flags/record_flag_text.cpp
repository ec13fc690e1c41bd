/*
 * Reads flags from their written form, cutting from the outside in: * parts the fields, & the
 * rows, | the alternatives in a row, and : a tag's key from its value.
 */
#include "script/flags/record_flag_text.h"

#include "base/utf8.h"
#include "script/script_values.h"

namespace Vellmoor {

namespace {

Shared<GameRecordTag> CreateTag(std::string_view text) {
    auto pieces = Split(text, ":");
    auto tag = MakeShared<GameRecordTag>();
    tag->TagKey = Text(pieces[0]);
    // A tag without a colon gets an empty value, and what follows a second colon is dropped.
    tag->TagValues = Text(pieces.size() > 1 ? pieces[1] : "");
    return tag;
}

}  // namespace

Shared<GameRecordFlagSP> CreateRecordFlagForStr(std::string_view text) {
    auto fields = Split(text, "*");
    if (fields.size() < 3) RaiseScriptError("标记格式错误：" + std::string(text));
    // Cuts "CountFinish#3" into the type CountFinish and the parameter 3.
    auto [type, parameters] = CutAt(fields[2], '#');

    auto flag = MakeShared<GameRecordFlagSP>();
    flag->TargetType = ReadMember<RecordFlagTargetType>(fields[0]);
    flag->AutoRemoveMode = ReadMember<RecordFlagAutoRemoveMode>(fields[1]);
    flag->FlagType = ReadMember<RecordFlagType>(type);
    flag->TagParam = Text(parameters);
    if (fields.size() > 3) flag->RecordTagList = CreateRecordTagListForStr(fields[3]);
    return flag;
}

std::vector<Shared<GameRecordFlagSP>> CreateRecordFlagListForStr(std::string_view text) {
    std::vector<Shared<GameRecordFlagSP>> flags;
    // Without this, the one empty line that Split gives for an empty text would raise the format
    // error.
    if (text.empty()) return flags;
    for (const auto& line : Split(text, "\n")) flags.push_back(CreateRecordFlagForStr(line));
    return flags;
}

std::vector<Shared<GameRecordTagRow>> CreateRecordTagListForStr(std::string_view text) {
    std::vector<Shared<GameRecordTagRow>> rows;
    for (const auto& line : Split(text, "&")) {
        auto row = MakeShared<GameRecordTagRow>();
        for (const auto& tag : Split(line, "|")) row->TagRow.push_back(CreateTag(tag));
        rows.push_back(row);
    }
    return rows;
}

}  // namespace Vellmoor
