// Finds the rows of the configuration tables, from anywhere in the game:
//     auto sword = ConfigTable::Get<ArticleTable>("青锋剑");
// Most row classes have an accessor of their own that also logs a missing key:
// ArticleTable::GetArticleTable(key).
#pragma once

#include <functional>

#include "log/game_debug.h"
#include "persist/tables/row_type.h"

namespace Vellmoor {

class ConfigTableBasic;

class ConfigTable {
  public:
    // The store behind it all: loading, its status, all values.
    static ConfigTableBasic& Instance();

    // Empty for a key that the table doesn't have.
    template <class T>
    static Row<T> Get(std::string_view key) {
        return Get(key, TypeNameOf<T>()).template As<const T>();
    }
    template <class T>
    static Row<T> Get(int32_t id) {
        return Get<T>(std::to_string(id));
    }
    template <class T>
    static bool Has(std::string_view key) {
        return Get<T>(key) != nullptr;
    }
    // For a row's own accessor: a missing one is logged as `text` and its key.
    template <class T>
    static Row<T> GetOrLog(std::string_view key, void (*log)(std::string_view line), std::string_view text) {
        auto row = Get<T>(key);
        if (!row) log(std::string(text).append(key));
        return row;
    }
    // In the table's order.
    template <class T>
    static std::vector<Row<T>> GetAll() {
        std::vector<Row<T>> rows;
        for (const auto& row : GetAll(TypeNameOf<T>())) rows.push_back(row.template As<const T>());
        return rows;
    }
    // Only those that fit. Of a long table the others would take longer to copy than to look at.
    template <class T, class Fits>
    static std::vector<Row<T>> GetWhere(Fits fits) {
        std::vector<Row<T>> rows;
        ForEach(TypeNameOf<T>(), [&](const Row<BaseBean>& row) {
            if (fits(dynamic_cast<const T&>(*row))) rows.push_back(row.template As<const T>());
        });
        return rows;
    }
    // The table must not be empty.
    template <class T>
    static Row<T> GetRandom() {
        return GetRandom(TypeNameOf<T>()).template As<const T>();
    }

    // By the name under which rows of that class are stored.
    static Row<BaseBean> Get(std::string_view key, const std::string& typeName);
    static std::vector<Row<BaseBean>> GetAll(const std::string& typeName);
    static void ForEach(const std::string& typeName, const std::function<void(const Row<BaseBean>&)>& look);
    static Row<BaseBean> GetRandom(const std::string& typeName);
};

}  // namespace Vellmoor
