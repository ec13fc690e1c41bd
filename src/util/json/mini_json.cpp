/*
 * Reads JSON text for the dialects and notes for each reading where it failed. Damaged structure
 * gives a missing value, while other errors are noted and passed on. The newest dialect's rules
 * hang on a process-wide number, looked up anew for each reading.
 */
#include "util/json/mini_json.h"

#include "base/utf8.h"
#include "log/kt_log_manager.h"

namespace Vellmoor {

namespace {

constexpr int newestParseString = 2;
std::atomic<int> parseStringVersion = newestParseString;

JsonReadingResult FailureAt(std::string_view text, size_t place) {
    size_t index = CharacterCount(text.substr(0, place));
    // Keeps the start from falling below zero: index 20 starts the snippet at 15, index 2 at 0.
    size_t before = std::min<size_t>(index, 5);
    return {static_cast<int>(index), std::string(Characters(text, index - before, before + 16))};
}

}  // namespace

JsonValue DecodeJson(std::string_view text, const JsonStringRules& rules, JsonReadingResult& result) {
    try {
        auto tree = ReadJson(text, rules);
        result = {};
        return tree;
    } catch (const JsonStructureError& error) {
        result = FailureAt(text, error.Place());
        bool isBlank = Trim(text).empty();
        // Blank text counts as a failed reading too, but isn't worth a log entry.
        if (!isBlank) KTLogManager::GetLogger("MiniJson")->Error(error.what());
        return {};
    } catch (const Error&) {
        // No place is known here; 0 still makes lastDecodeSuccessful false.
        result = FailureAt(text, 0);
        throw;
    }
}

void MiniJSONV2::SetParseStringVersion(int version) {
    if (version >= 0 && version <= newestParseString) parseStringVersion = version;
}

JsonStringRules MiniJSONV2::Rules() {
    switch (parseStringVersion) {
        case 0:
            return {.refusesQuoteAtEnd = true};
        case 1:
            return {.refusesUnknownEscapes = true, .dropsCutUnicode = true};
        default:
            return {.cutText = "parseString2出错，数据不全位置1",
                    .cutUnicode = "parseString2出错，数据不全位置2"};
    }
}

}  // namespace Vellmoor
