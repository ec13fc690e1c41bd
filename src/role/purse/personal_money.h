// What a role owns in liang and wen. Either part may be negative.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "base/sign.h"
#include "game/money.h"

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

Money GetPersonalMoney(const RoleSP& role);
int32_t GetPersonalMoneyLiang(const RoleSP& role);
int32_t GetPersonalMoneyWen(const RoleSP& role);
std::string GetPersonalMoneyChinese(const RoleSP& role);

// "12.5" are 12 liang and 5 wen, "12" are 12 liang.
void ChangePersonalMoney(RoleSP& role, Sign sign, std::string_view money);
void ChangePersonalMoney(RoleSP& role, Sign sign, int32_t liang);
void ChangePersonalMoney(RoleSP& role, std::string_view money);  // "-3" takes, all else gives

// Small change. Never below 0, and never a liang for it.
void ChangePersonalMoneyWen(RoleSP& role, Sign sign, int32_t wen);

}  // namespace Vellmoor::XiaKeExtension
