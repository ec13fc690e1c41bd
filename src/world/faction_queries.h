// What can be asked of one faction: its people, its shops, and how it stands to the sect.
#pragma once

#include <string_view>

#include "base/shared.h"

namespace Vellmoor {

class FactionSP;
class RoleSP;
class TransactionTableSP;

std::string_view RTypeChinese(const FactionSP& faction);  // 友好, 敌对 or 中立

// By its key; empty when there is none.
Shared<RoleSP> GetRole(const FactionSP& faction, std::string_view key);
Shared<TransactionTableSP> GetTransaction(const FactionSP& faction, std::string_view key);
void RemoveRole(FactionSP& faction, std::string_view key);
void RemoveTransaction(FactionSP& faction, std::string_view key);

}  // namespace Vellmoor
