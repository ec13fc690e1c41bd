// Writes and reads the tables as one Protocol Buffers message: the rows of each class, each row with its key.
// Inside of it a row's class is a number, given by its place in the list of classes: a class added anywhere
// but at the end makes the files of before unreadable.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "persist/tables/bean_dict.h"
#include "persist/tables/row_type.h"

namespace Vellmoor {

class CTProtoBufTools {
  public:
    static void Reset(const std::vector<RowType>& types);

    static std::string Serialize(const BeanDict& tables);
    static std::string Serialize(const BaseBean& row);
    static const RowType& TypeOf(const BaseBean& row);
    // Nothing for an empty message.
    static std::optional<BeanDict> DeserializeBeanDict(std::string_view message);
    // One table alone.
    static BeanTable DeserializeBeans(std::string_view message);
};

}  // namespace Vellmoor
