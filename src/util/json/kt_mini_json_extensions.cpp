/*
 * Keeps one process-wide choice of JSON dialect together with the five functions that carry it
 * out. The calls in the header fetch their function from here each time, so a switch takes effect
 * with the next call. Until a version is set, the newest dialect is in force. Its two readers are
 * wrapped, so that an exception ends as a log entry and an empty result.
 */
#include "util/json/kt_mini_json_extensions.h"

#include "base/process_wide.h"
#include "base/utf8.h"
#include "log/kt_log_manager.h"
#include "util/common/exe_timer.h"
#include "util/json/mini_json.h"

namespace Vellmoor {

namespace {

void WarnWhenSlow(const ExeTimerS& timer, std::string_view json, const char* warning) {
    // Milliseconds are cut, not rounded, and the limit itself doesn't count as slow: with a level
    // of 500, a reading of 500.9 ms isn't logged.
    auto taken = std::chrono::duration_cast<std::chrono::milliseconds>(timer.Elapsed()).count();
    if (taken <= KTMiniJsonExtensions::WarnLevel) return;
    KTLogManager::GetLogger("MiniJson")->Warn(warning, {CharacterCount(json), taken});
}

// The newest dialect's readers never throw, and tell when a text took them too long.
template <auto read>
auto NeverThrowing(const char* slow, const char* failed) {
    return [slow, failed](std::string_view json) -> decltype(read(json)) {
        try {
            auto timer = ExeTimerS::Get();
            auto result = read(json);
            WarnWhenSlow(timer, json, slow);
            return result;
        } catch (const std::exception&) {
            // Damaged structure doesn't get this far, since DecodeJson logs it and returns a
            // missing value. A number or escape that can't be read does.
            KTLogManager::GetLogger("MiniJson")
                ->Error(std::current_exception(), failed, {CharacterCount(json)});
            return std::nullopt;
        }
    };
}

template <class Dialect>
MiniJsonFunctions FunctionsOf() {
    // jsonEncode is overloaded, so its name alone can't fill a slot. The generic lambda picks the
    // overload by the type of the tree and so serves the three writers.
    auto write = [](const auto& tree, bool sort) { return Dialect::jsonEncode(tree, sort); };
    return {write, write, write, Dialect::arrayListFromJson, Dialect::hashtableFromJson};
}

MiniJsonFunctions NewestFunctions() {
    auto functions = FunctionsOf<MiniJSONV2>();
    functions.ArrayListFromJsonFunc = NeverThrowing<MiniJSONV2::arrayListFromJson>(
        "To ArrayList时间过长..ම..LEN[{0:n0}] [{1:n0}MS]ඉ", "arrayListFromJson出现异常..ම..LEN[{0:n0}]ඉ");
    functions.HashtableFromJsonFunc = NeverThrowing<MiniJSONV2::hashtableFromJson>(
        "[{0:n0}] To HashTable, using [{1:n0}MS]", "[{0:n0}] hashtableFromJson出现异常");
    return functions;
}

struct Selection {
    MiniJsonVersion version = MiniJsonVersion::OV;
    MiniJsonFunctions functions = NewestFunctions();
};

}  // namespace

MiniJsonVersion KTMiniJsonExtensions::CurrentVersion() {
    return ProcessWide<Selection>().version;
}
MiniJsonFunctions& KTMiniJsonExtensions::Functions() {
    return ProcessWide<Selection>().functions;
}

void KTMiniJsonExtensions::SetMiniJsonVersion(MiniJsonVersion version) {
    ProcessWide<Selection>().version = version;
    switch (version) {
        case MiniJsonVersion::ORG:
            Functions() = FunctionsOf<MiniJSONV0>();
            break;
        case MiniJsonVersion::ORG_UNICODE_FIXED:
            Functions() = FunctionsOf<MiniJSONV1>();
            break;
        case MiniJsonVersion::OV:
            Functions() = NewestFunctions();
            break;
    }
}

}  // namespace Vellmoor
