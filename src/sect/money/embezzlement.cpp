/*
 * Changes a member's own money by wen and books whole liang as embezzled: 250 wen are entered as
 * 2, 99 as 0.
 */
#include "sect/money/embezzlement.h"

#include "role/purse/personal_money.h"
#include "sect/money/hallvar_books.h"

namespace Vellmoor {

void ChangePersonalMoneyWenTanWu(RoleSP& role, Sign sign, int wen) {
    constexpr int wenOfLiang = 100;
    XiaKeExtension::ChangePersonalMoneyWen(role, sign, wen);
    AddHallvarOutlay(HallvarBook::XIAKE_TANWU_OUTLAY, wen / wenOfLiang);
}

}  // namespace Vellmoor
