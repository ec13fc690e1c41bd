// The one way by which the rest of the game turns tables, maps of texts and lists into JSON text and back.
// The dialect in force can be changed as a whole, and each of its five functions alone.
#pragma once

#include <algorithm>
#include <atomic>
#include <compare>
#include <functional>
#include <optional>
#include <string_view>

#include "base/enum_names.h"
#include "base/text.h"
#include "util/json/json_value.h"

namespace Vellmoor {

NAMED_ENUM(MiniJsonVersion, ORG, ORG_UNICODE_FIXED, OV);

struct MiniJsonFunctions {
    std::function<Text(const JsonList& list, bool sort)> ListToJsonFunc;
    std::function<Text(const JsonTable& table, bool sort)> HashtableoJsonFunc;
    std::function<Text(const JsonTable& texts, bool sort)> StrDictToJsonFunc;
    std::function<std::optional<JsonList>(std::string_view json)> ArrayListFromJsonFunc;
    std::function<std::optional<JsonTable>(std::string_view json)> HashtableFromJsonFunc;
};

class KTMiniJsonExtensions {
  public:
    // A missing text when something in the tree can't be written.
    static Text toJson(const JsonTable& table, bool sortKeys = false) {
        return Functions().HashtableoJsonFunc(table, sortKeys);
    }
    static Text toJson(const JsonList& list, bool sortKeys = false) {
        return Functions().ListToJsonFunc(list, sortKeys);
    }
    template <detail::JsonMap Map>
    static Text toJson(const Map& texts, bool sortKeys = false) {
        return Functions().StrDictToJsonFunc(JsonTable(texts), sortKeys);
    }
    template <detail::JsonItems Items>
    static Text toJson(const Items& items, bool sortKeys = false) {
        return toJson(JsonList(items), sortKeys);
    }

    // A vector of texts, whole numbers or floats that is written sorted is itself put in order.
    template <class Item>
    static Text toJson(std::vector<Item>& items, bool sortKeys = false) {
        if constexpr (detail::isSortable<Item>) {
            if (sortKeys) std::sort(items.begin(), items.end(), ComesBefore<Item>);
        }
        return toJson(JsonList(items), sortKeys);
    }

    // Empty when the text is damaged, which is logged, or holds something else.
    static std::optional<JsonList> arrayListFromJson(std::string_view json) {
        return Functions().ArrayListFromJsonFunc(json);
    }
    static std::optional<JsonTable> hashtableFromJson(std::string_view json) {
        return Functions().HashtableFromJsonFunc(json);
    }

    static MiniJsonVersion CurrentVersion();
    // Replaces all five functions. A number that is no version is remembered, but changes none.
    static void SetMiniJsonVersion(MiniJsonVersion version);
    static MiniJsonFunctions& Functions();

    // Reading that takes longer, in milliseconds, is logged.
    static inline std::atomic<int> WarnLevel = 500;

  private:
    template <class Item>
    static bool ComesBefore(const Item& a, const Item& b) {
        if constexpr (std::floating_point<Item>)
            return std::is_lt(std::weak_order(a, b));  // also for no numbers
        else
            return a < b;
    }
};

}  // namespace Vellmoor
