// The rows of the configuration tables: everything that the game's designers wrote. They are read once from
// the packed table file, shared by everyone and changed by nobody.
//     class BuildTeamTable : public KeyedPojo {
//       public:
//         FIELD(Text, name);
//         KEY_FIELD(WorkProjectTable, Text, project);
//     };
// A field is a column. Its place in the declaration is its number in the file: new ones come last.
#pragma once

#include "base/fields.h"
#include "base/shared.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

// Empty when there is no such row; using it then raises an error.
template <class T>
using Row = Shared<const T>;

class BaseBean {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};

    virtual ~BaseBean() = default;

    // Its key in the table.
    virtual std::string PK() const { return ""; }
    // Called once all rows are loaded: makes of its texts what the game works with, and finds the rows that
    // they name.
    virtual void InitBind() {}

    Text DisplayName;

    // For rows that arrive as XML of their own.
    template <std::derived_from<BaseBean> T>
    static Shared<T> Create(std::string_view xml) {
        auto row = ReadXml<T>(xml);
        row->InitBind();
        return row;
    }
};

class BasePojo : public BaseBean {};

// Most tables call their first column `key`, and find their rows by it.
class KeyedPojo : public BasePojo {
  public:
    FIELD(Text, key);

    std::string PK() const override { return key; }
};

}  // namespace Vellmoor
