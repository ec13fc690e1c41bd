/*
 * Reads a role's money from its saved text, works out the new sum, and writes it back through
 * Store, which also sends a message about the role. Liang and wen are reckoned apart, with no
 * carrying between them.
 */
#include "role/purse/personal_money.h"

#include "base/format.h"
#include "role/records/role_sp.h"
#include "role/role_messages.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

void Store(RoleSP& role, Money money) {
    role.PersonalMoney = money.ToText();
    Tell(RoleResAttributeChange{role});
}

Money Changed(Money money, Sign sign, Money amount) {
    // Plus and Minus use only the size of the amount, so that the sign alone gives the direction:
    // Minus with -3 liang takes 3, just as with 3. Becomes keeps the amount as it is.
    int liang = std::abs(amount.liang), wen = std::abs(amount.wen);
    switch (sign) {
        case Sign::Becomes:
            return amount;
        case Sign::Plus:
            return {money.liang + liang, money.wen + wen};
        case Sign::Minus:
            return {money.liang - liang, money.wen - wen};
        // Leaves the money as it was, though the callers still store it and send the message.
        case Sign::Times:
            break;
    }
    return money;
}

}  // namespace

Money XiaKeExtension::GetPersonalMoney(const RoleSP& role) {
    return Money::Read(role.PersonalMoney);
}
int32_t XiaKeExtension::GetPersonalMoneyLiang(const RoleSP& role) {
    return GetPersonalMoney(role).liang;
}
int32_t XiaKeExtension::GetPersonalMoneyWen(const RoleSP& role) {
    return GetPersonalMoney(role).wen;
}
std::string XiaKeExtension::GetPersonalMoneyChinese(const RoleSP& role) {
    auto money = GetPersonalMoney(role);
    return Format("{0}两{1}文", {money.liang, money.wen});
}

void XiaKeExtension::ChangePersonalMoney(RoleSP& role, Sign sign, std::string_view money) {
    Store(role, Changed(GetPersonalMoney(role), sign, Money::ReadAmount(money)));
}
void XiaKeExtension::ChangePersonalMoney(RoleSP& role, Sign sign, int32_t liang) {
    Store(role, Changed(GetPersonalMoney(role), sign, {liang, 0}));
}
void XiaKeExtension::ChangePersonalMoney(RoleSP& role, std::string_view money) {
    // The "-" only chooses the direction; Changed drops it from the number, else taking a negative
    // amount would add to the purse.
    ChangePersonalMoney(role, money.find('-') == money.npos ? Sign::Plus : Sign::Minus, money);
}

void XiaKeExtension::ChangePersonalMoneyWen(RoleSP& role, Sign sign, int32_t wen) {
    auto [liang, current] = GetPersonalMoney(role);
    int32_t changed = sign == Sign::Times ? current : VellmoorGameUtility::ChangeNumber(current, sign, wen);
    // A result of -30 wen beside 5 liang is stored as 5 liang and 0 wen.
    Store(role, {liang, std::max(0, changed)});
}

}  // namespace Vellmoor
