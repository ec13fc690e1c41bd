/*
 * Reads and changes the sect's name, money, fame and talent points, all of which lie in
 * GameRuntimeData, so the system has no copy that could go stale. The three ways to change money
 * meet in one overload, which parses the amount, lets Changed book and compute it, stores the
 * result as text and then tells listeners. Scripts and descriptions can reach the same figures by
 * their Chinese names.
 */
#include "sect/hallvar_system.h"

#include "base/errors.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"
#include "role/requests.h"
#include "script/effects/global_triggers.h"
#include "sect/learning/schools.h"
#include "sect/money/hallvar_books.h"
#include "sect/sect_messages.h"
#include "sect/standing/hallvar_states.h"
#include "sect/standing/stability.h"
#include "ui/framework/utility/ui_utility.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

GameRuntimeData& Run() {
    return *GameRuntimeData::Instance();
}

// The sign alone gives the direction, because both parts of the amount lose their own minus first.
// Only whole liang reach the books: Minus with "3.20" books an outlay of 3. Becomes books nothing,
// and Times leaves the money as it was.
Money Changed(Money money, Sign sign, const Money& amount) {
    using VellmoorGameUtility::ChangeNumber;
    int liang = std::abs(amount.liang), wen = std::abs(amount.wen);
    switch (sign) {
        case Sign::Becomes:
            return amount;
        case Sign::Minus:
            AddHallvarOutlay(HallvarBook::SUM_OUTLAY, liang);
            return {ChangeNumber(money.liang, sign, liang), money.wen - wen};
        case Sign::Plus:
            AddHallvarInCome(HallvarBook::SUM_IN_COME, liang);
            return {ChangeNumber(money.liang, sign, liang), money.wen + wen};
        case Sign::Times:
            break;
    }
    return money;
}

}  // namespace

void HallvarSystem::OnCreate() {
    // The lambdas capture nothing, so the answers hold no pointer to this system.
    AnswerTo<TriggersOfHallvarStates>([](const TriggersOfHallvarStates&) { return ExportTriggerMachines(); });
    AnswerTo<OpenSchools>([](const OpenSchools&) { CheackAndGenHallvarLiuPai(); });
    AnswerTo<TraitsOfSchool>([](const TraitsOfSchool& school) { return GetLiuPaiTraits(school.index); });
}

std::string HallvarSystem::GetHallvarName() {
    return Run().HallvarName();
}

void HallvarSystem::SetHallvarName(std::string_view nameA, std::string_view nameB) {
    Run().SetHallvarNameA(Text(nameA));
    Run().SetHallvarNameB(Text(nameB));
}

Money HallvarSystem::GetHallvarMoney() {
    // Stored text that doesn't parse reads as a default Money and not as an error.
    return Money::Parse(Run().HallvarMoney()).value_or(Money());
}

std::string HallvarSystem::GetHallvarMoneyChinese() {
    auto money = GetHallvarMoney();
    return Format("{0}两{1}文", {money.liang, money.wen});
}

void HallvarSystem::ChangeHallvarMoney(Sign sign, std::string_view money) {
    auto isInDebt = [this] { return GetHallvarMoney().liang < 0; };
    // Taken before the write, so that the warning comes only on the step into debt. From 5 liang,
    // taking 8 shows it; taking 2 more doesn't.
    bool hadDebts = isInDebt();
    // The amount is parsed as an argument, before Changed can book anything.
    Run().SetHallvarMoney(Text(Changed(GetHallvarMoney(), sign, Money::ReadAmount(money)).ToText()));
    Tell(HallvarMoneyChange());
    if (isInDebt() && !hadDebts)
        UIUtility::DisplyPopUpText("银子花空了，往后都是赊账。\n欠着账，人人心里发沉。");
}

void HallvarSystem::ChangeHallvarMoney(Sign sign, int liang) {
    ChangeHallvarMoney(sign, std::to_string(liang) + ".0");
}

void HallvarSystem::ChangeHallvarMoney(std::string_view money) {
    // The text goes on with its minus still in it, which does no harm because Changed drops it.
    // Becomes can't be reached from here.
    ChangeHallvarMoney(money.find('-') == money.npos ? Sign::Plus : Sign::Minus, money);
}

int HallvarSystem::GetShengWang() {
    return Run().HallvarShengWang();
}

int HallvarSystem::GetShengWangLv() {
    // Callers use the level less one as an index into a table of levels, so a stored 0 has to read
    // as 1 and a stored 14 as 10.
    return std::clamp(Run().HallvarShengWangLevel(), 1, 10);
}

int HallvarSystem::GetXXStoryEventShengWangLv() {
    return Run().HallvarShengWangLevel();
}

int HallvarSystem::GetAfterRewardShengWang() const {
    return Run().AfterRewardShengWang();
}

void HallvarSystem::SetAfterRewardShengWang(int value) {
    Run().SetAfterRewardShengWang(value);
}

void HallvarSystem::AddAfterRewardShengWang(int value) {
    SetAfterRewardShengWang(GetAfterRewardShengWang() + value);
}

int HallvarSystem::GetRenCaiPoint() {
    return Run().HallvarRenCaiPoint();
}

void HallvarSystem::ChangeRenCaiPoint(Sign sign, int point) {
    // Becomes stores the number as given, while Minus takes away its magnitude, so 5 and -5 both
    // cost 5. Nothing stops the total at zero.
    if (sign != Sign::Becomes)
        point = GetRenCaiPoint() + (sign == Sign::Minus ? -std::abs(point) : std::abs(point));
    Run().SetHallvarRenCaiPoint(point);
}

// The names must match exactly. An unknown one gives 0, which can't be told from a true zero, and
// 银两 leaves out the wen.
int HallvarSystem::GetHallvarAttributeForChinese(std::string_view name) {
    if (name == "银两") return GetHallvarMoney().liang;
    if (name == "声望") return GetShengWang();
    if (name == "声望等级") return GetShengWangLv();
    if (name == "稳定") return GetHallvarWenDing();
    if (name == "基础稳定") return GetBaseHallvarWenDing();
    if (name == "稳定变化") return GetHallvarWenDingChangeValue();
    if (name == "平均侠义") return GetHallvarXiaYi();
    if (name == "交互点数") return GetLocationInteracionCount();
    if (name == "人才点") return GetRenCaiPoint();
    return 0;
}

}  // namespace Vellmoor
