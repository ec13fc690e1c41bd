// What a game tells the tables' framework at boot: which tables there are, and where their file comes from.
#pragma once

#include <functional>
#include <istream>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "persist/tables/bean_dict.h"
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
    // Other ways to fill the tables, as ConfigTableBasic tells them. Empty where the game has none.
    virtual std::function<std::unique_ptr<std::istream>()> LoadConfigTableDataAsStream() const = 0;
    virtual std::function<std::optional<std::string>(const std::string& tag)> LoadConfigTableDataV2()
        const = 0;
    virtual std::function<void(BeanDict&)> ResourceManagerLoadDesignModeDelegate() const = 0;
    virtual std::function<void(const std::string& tag, BeanDict&)> ResourceManagerLoadDesignModeDelegateV2()
        const = 0;
};

// Offers nothing; a game overrides what it has.
class DefaultInitHelper : public IInitHelper {
  public:
    bool ShowExeTimer() const override { return false; }
    std::vector<RowType> ProtoBufTypes() const override { return {}; }
    std::vector<TypeNode> XMLBeanMaps() const override { return {}; }
    std::optional<std::string> LoadConfigTableData() const override { return std::nullopt; }
    std::function<std::unique_ptr<std::istream>()> LoadConfigTableDataAsStream() const override { return {}; }
    std::function<std::optional<std::string>(const std::string&)> LoadConfigTableDataV2() const override {
        return {};
    }
    std::function<void(BeanDict&)> ResourceManagerLoadDesignModeDelegate() const override { return {}; }
    std::function<void(const std::string&, BeanDict&)> ResourceManagerLoadDesignModeDelegateV2()
        const override {
        return {};
    }
};

}  // namespace Vellmoor
