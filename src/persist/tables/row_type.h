// A row class as the table file and its packer see it: a name, columns, and a way to make a row.
#pragma once

#include "persist/tables/base_bean.h"

namespace Vellmoor {

// Rows are stored under the full name of their class. A class whose rows are known by another one says so:
//     static constexpr const char* storedName = "WuXueFeatureTable";
template <class T>
const std::string& TypeNameOf() {
    static const std::string name = [] {
        if constexpr (requires { T::storedName; })
            return std::string(T::storedName);
        else
            return FullClassName(typeid(T));
    }();
    return name;
}

struct RowType {
    const std::string& name;
    const std::type_info& type;
    const Fields& (*fields)();
    Shared<BaseBean> (*make)();  // null for a record that only stands inside of rows

    template <class T>
    static RowType Of() {
        RowType type{TypeNameOf<T>(), typeid(T), &FieldsOf<T>, nullptr};
        if constexpr (std::derived_from<T, BaseBean>)
            type.make = [] { return Shared<BaseBean>(MakeShared<T>()); };
        return type;
    }
};

}  // namespace Vellmoor
