// The roles of the accounts, each in a numbered slot, with the save tree that their games submit piece by
// piece. Every call names the account that asks: a role of another one is as good as none.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "server/data/allowance.h"

namespace Vellmoor::server {

class Roles {
  public:
    Roles(DataFile& data, Allowance& allowance) : data_(data), allowance_(allowance) {}

    // 0 for an empty slot.
    int32_t InSlot(int64_t account, int32_t slot);
    bool Has(int64_t account, int32_t role);
    // Takes the place of the role that was there, whose saves end.
    int32_t Create(int64_t account, int32_t slot, std::string_view name);

    // Both are false where the account has no such role.
    // {"Vellmoor.RuntimeData:1": {"_id": "1", "Log": null}} sets one attribute and removes the other.
    bool Merge(int64_t account, int32_t role, std::string_view changes);
    // The names may have the slot in front: "1:Vellmoor.RuntimeData:1".
    bool Remove(int64_t account, int32_t role, const std::vector<std::string>& saves);
    // All that was merged, with the account's data token beside it. Nothing where the account has no such
    // role.
    std::optional<std::string> Read(int64_t account, int32_t role, std::string_view dataToken);

  private:
    DataFile& data_;
    Allowance& allowance_;
};

}  // namespace Vellmoor::server
