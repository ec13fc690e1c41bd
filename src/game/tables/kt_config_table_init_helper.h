// Tells the framework which tables the game has.
#pragma once

#include "persist/tables/init_helper.h"

namespace Vellmoor {

// Plugs the game's table list and table data into the framework by overriding the hooks of
// DefaultInitHelper; Create returns it in a shared pointer, so its holders own it together.
class KTConfigTableInitHelper : public DefaultInitHelper {
  public:
    static std::shared_ptr<KTConfigTableInitHelper> Create() {
        return std::make_shared<KTConfigTableInitHelper>();
    }

    bool ShowExeTimer() const override { return true; }
    std::vector<RowType> ProtoBufTypes() const override;
    std::vector<TypeNode> XMLBeanMaps() const override;
    std::optional<std::string> LoadConfigTableData() const override;
};

}  // namespace Vellmoor
