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

// The reader in force never throws, and tells when a text took it too long.
template <auto read>
auto Guarded(const char* slow, const char* failed) {
    return [slow, failed](std::string_view json) -> decltype(read(json)) {
        auto logger = KTLogManager::GetLogger("MiniJson");
        try {
            auto start = std::chrono::steady_clock::now();
            auto result = read(json);
            auto taken = std::chrono::duration_cast<std::chrono::milliseconds>(
                std::chrono::steady_clock::now() - start);
            if (taken.count() > KTMiniJsonExtensions::WarnLevel)
                logger->Warn(slow, {CharacterCount(json), taken.count()});
            return result;
        } catch (const std::exception&) {
            logger->Error(std::current_exception(), failed, {CharacterCount(json)});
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
    functions.ArrayListFromJsonFunc = Guarded<ReadList<MiniJSONV2>>(
        "To ArrayList时间过长..ම..LEN[{0:n0}] [{1:n0}MS]ඉ", "arrayListFromJson出现异常..ම..LEN[{0:n0}]ඉ");
    functions.HashtableFromJsonFunc = Guarded<ReadTable<MiniJSONV2>>(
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
