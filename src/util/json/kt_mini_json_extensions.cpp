#include "util/json/kt_mini_json_extensions.h"

#include <chrono>

#include "base/process_wide.h"
#include "base/utf8.h"
#include "log/kt_log_manager.h"
#include "util/json/mini_json.h"

namespace Vellmoor {

namespace {

template <class Dialect>
std::optional<JsonList> ReadList(std::string_view json) {
    auto tree = Dialect::jsonDecode(json);
    return tree.IsList() ? std::optional(std::move(tree).AsList()) : std::nullopt;
}

template <class Dialect>
std::optional<JsonTable> ReadTable(std::string_view json) {
    auto tree = Dialect::jsonDecode(json);
    return tree.IsTable() ? std::optional(std::move(tree).AsTable()) : std::nullopt;
}

using Clock = std::chrono::steady_clock;

void WarnWhenSlow(Clock::time_point start, std::string_view json, const char* warning) {
    auto taken = std::chrono::duration_cast<std::chrono::milliseconds>(Clock::now() - start).count();
    if (taken <= KTMiniJsonExtensions::WarnLevel) return;
    KTLogManager::GetLogger("MiniJson")->Warn(warning, {CharacterCount(json), taken});
}

// The newest dialect's readers never throw, and tell when a text took them too long.
template <auto read>
auto NeverThrowing(const char* slow, const char* failed) {
    return [slow, failed](std::string_view json) -> decltype(read(json)) {
        try {
            auto start = Clock::now();
            auto result = read(json);
            WarnWhenSlow(start, json, slow);
            return result;
        } catch (const std::exception&) {
            KTLogManager::GetLogger("MiniJson")
                ->Error(std::current_exception(), failed, {CharacterCount(json)});
            return std::nullopt;
        }
    };
}

template <class Dialect>
MiniJsonFunctions FunctionsOf() {
    auto write = [](const auto& tree, bool sort) { return Dialect::jsonEncode(tree, sort); };
    return {write, write, write, ReadList<Dialect>, ReadTable<Dialect>};
}

MiniJsonFunctions NewestFunctions() {
    auto functions = FunctionsOf<MiniJSONV2>();
    functions.ArrayListFromJsonFunc = NeverThrowing<ReadList<MiniJSONV2>>(
        "To ArrayList时间过长..ම..LEN[{0:n0}] [{1:n0}MS]ඉ", "arrayListFromJson出现异常..ම..LEN[{0:n0}]ඉ");
    functions.HashtableFromJsonFunc = NeverThrowing<ReadTable<MiniJSONV2>>(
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
