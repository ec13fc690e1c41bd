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
    virtual const std::vector<TypeNode>& XMLBeanMaps() = 0;
    // Nothing when it can't be read.
    virtual std::optional<std::string> LoadConfigTableData() const = 0;
};

// Offers nothing; a game overrides what it has.
class DefaultInitHelper : public IInitHelper {
  public:
    bool ShowExeTimer() const override { return false; }
    std::vector<RowType> ProtoBufTypes() const override { return {}; }
    const std::vector<TypeNode>& XMLBeanMaps() override {
        if (nodes_.empty()) BuildTypeNodes();
        return nodes_;
    }
    std::optional<std::string> LoadConfigTableData() const override { return std::nullopt; }

  protected:
    virtual void BuildTypeNodes() {}
    template <class T>
    void AddTypeNode(std::string node) {
        nodes_.emplace_back(std::move(node), RowType::Of<T>());
    }

  private:
    std::vector<TypeNode> nodes_;
};

}  // namespace Vellmoor
