// What a game tells the tables' framework at boot: which tables there are, and where their file comes from.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "persist/tables/row_type.h"

namespace Vellmoor {

// What an element of the content is called, and the class of its rows.
using TypeNode = std::pair<std::string, RowType>;

class IInitHelper {
  public:
    virtual ~IInitHelper() = default;

    virtual bool ShowExeTimer() const = 0;
    // In the order that numbers them in the table file.
    virtual std::vector<RowType> ProtoBufTypes() const = 0;
    virtual std::vector<TypeNode> XMLBeanMaps() const = 0;
    // Nothing when it can't be read.
    virtual std::optional<std::string> LoadConfigTableData() const = 0;
};

// Offers nothing; a game overrides what it has.
class DefaultInitHelper : public IInitHelper {
  public:
    bool ShowExeTimer() const override { return false; }
    std::vector<RowType> ProtoBufTypes() const override { return {}; }
    std::vector<TypeNode> XMLBeanMaps() const override { return {}; }
    std::optional<std::string> LoadConfigTableData() const override { return std::nullopt; }
};

}  // namespace Vellmoor
