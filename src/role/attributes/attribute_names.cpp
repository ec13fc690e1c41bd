/*
 * Reads and changes the numbers of a role by the words that players see. Reading tries the base
 * attributes with their aptitude grades, then a table of further numbers, then the bond with the
 * leader; the first match wins. Changing first turns sign and number into a step or a target, then
 * passes it to the function or field that holds the value. The words are fetched from the settings
 * at each call, so the tables hold only pointers to members.
 */
#include "role/attributes/attribute_names.h"

#include "base/format.h"
#include "base/numbers.h"
#include "fighters/battle_atrribute.h"
#include "game/config/game_string_key_config.h"
#include "game/leader.h"
#include "role/attributes/base_attributes.h"
#include "role/attributes/trigger_machine.h"
#include "role/condition/execution_points.h"
#include "role/condition/health.h"
#include "role/condition/mood.h"
#include "role/identity/identity.h"
#include "role/purse/personal_money.h"
#include "role/purse/wage.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

using Keys = GameStringKeyConfig;

// What the player reads of his bond with a member, under the name that the settings give it and two others.
bool IsBondWithLeader(std::string_view name) {
    return name == Keys::StringKey().ZhangMenRelation || name == "掌门好感" || name == "好感";
}

int32_t BondWithLeader(RoleSP& role) {
    // Without a leader the bond reads as 0, the same as for an unknown name.
    auto leader = Leader();
    return leader ? GetRelationNumberWithSb(role, leader->Key) : 0;
}

// Pointers to members let the table be constexpr although the words themselves are known only at
// run time.
struct BaseName {
    Text Keys::*name;
    Text Keys::*aptitudeGrade;
};
constexpr BaseName baseNames[] = {{&Keys::ZhiHui, &Keys::ZhiHuiAptitudeLevel},
                                  {&Keys::GuanLi, &Keys::GuanLiAptitudeLevel},
                                  {&Keys::WaiGong, &Keys::WaiGongAptitudeLevel},
                                  {&Keys::NeiGong, &Keys::NeiGongAptitudeLevel},
                                  {&Keys::QingGong, &Keys::QingGongAptitudeLevel}};

// A plain function pointer is enough, because the lambdas in the table capture nothing.
struct NamedNumber {
    Text Keys::*name;
    float (*number)(RoleSP& role);
};
// The value is evaluated inside the lambda, so it must call its parameter "role". All results
// become float, which holds whole numbers exactly only up to 16777216.
#define NUMBER(name, value)                                                 \
    {                                                                       \
        &Keys::name, [](RoleSP& role) { return static_cast<float>(value); } \
    }
constexpr NamedNumber numbers[] = {NUMBER(SumAptitudeLevel, GetXiaKeAptitudeLeve(role)),
                                   NUMBER(WuLi, GetXiaKeWuLi(role)),
                                   NUMBER(Exection, role.Exection.Get()),
                                   NUMBER(MaxExection, GetXiaKeMaxExecution(role)),
                                   NUMBER(Hp, role.Hp.Get()),
                                   NUMBER(MaxHp, BattleAttr(role).GetMaxHp()),
                                   NUMBER(HpPrecent, GetHpPrecent(role)),
                                   NUMBER(Mood, FitMoodRange(role)),
                                   NUMBER(XiaYi, FitXiaYiRange(role)),
                                   NUMBER(PersonalMoney, GetPersonalMoneyLiang(role)),
                                   NUMBER(MoneyWen, GetPersonalMoneyWen(role)),
                                   NUMBER(FixWage, GetWage(role).liang),
                                   NUMBER(Age, role.Age.Get()),
                                   NUMBER(HallvarContribution, role.ContributionValue.Get()),
                                   NUMBER(RoleIdentityLevel, role.IdentityLevel.Get())};
#undef NUMBER

// By how much, or to what.
struct Change {
    // Carries its direction already: a loss of 5 is stored as -5.
    int32_t number;
    bool isSet;

    // With a current value of 30, a step of -5 gives 25, while a set 5 gives 5.
    int32_t AppliedTo(int32_t current) const { return isSet ? number : current + number; }
};
// The sign alone decides the direction, and a minus in the number is dropped: Plus with -5 adds 5,
// and Becomes with -5 sets 5.
std::optional<Change> ReadChange(Sign sign, int32_t number) {
    switch (sign) {
        case Sign::Plus:
            return Change{std::abs(number), false};
        case Sign::Minus:
            return Change{-std::abs(number), false};
        case Sign::Becomes:
            return Change{std::abs(number), true};
        // Multiplying isn't supported here; the empty result makes both change methods return
        // without touching the role.
        case Sign::Times:
            break;
    }
    return std::nullopt;
}

}  // namespace

float XiaKeExtension::GetXiaKeAttributeNumberForChinese(RoleSP& role, std::string_view attribute) {
    const auto& keys = Keys::StringKey();
    for (const auto& each : baseNames) {
        // "F" is a single byte, so substr(1) leaves the UTF-8 word whole. Both spellings give the
        // final number, with the additions from effects and post.
        if (attribute == keys.*each.name ||
            (attribute.starts_with('F') && attribute.substr(1) == keys.*each.name))
            return GetXiaKBaseAttributeFinalNumber(role, keys.*each.name);
        // The lookup goes by the attribute's own name, not by the grade's word that was asked for:
        // the base attributes don't know the latter and would answer with their fallback aptitude
        // of 1.
        if (attribute == keys.*each.aptitudeGrade)
            return static_cast<float>(GetXiaKeBaseAttributeAptitudeLv(role, keys.*each.name));
    }
    for (const auto& each : numbers) {
        if (attribute == keys.*each.name) return each.number(role);
    }
    // Comes last, so a word that the tables above also use would never reach the bond.
    return IsBondWithLeader(attribute) ? static_cast<float>(BondWithLeader(role)) : 0;
}

void XiaKeExtension::ChangeXiaKeResAttribute(RoleSP& role, std::string_view attribute, Sign sign,
                                             int32_t number) {
    auto change = ReadChange(sign, number);
    if (!change) return;
    const auto& keys = Keys::StringKey();
    if (attribute == keys.PersonalMoney) {
        // This function reads the sign itself, so it gets the original sign with a bare amount
        // instead of the prepared change.
        ChangePersonalMoney(role, sign, std::abs(number));
    } else if (attribute == keys.MoneyWen) {
        // Here the new total is worked out first and then set: with 300 in hand, Minus 50 sets
        // 250.
        ChangePersonalMoneyWen(role, Sign::Becomes, change->AppliedTo(GetPersonalMoneyWen(role)));
    } else if (attribute == keys.HallvarContribution) {
        role.ContributionValue = change->AppliedTo(role.ContributionValue);
    } else if (attribute == keys.FixWage) {
        // Gets the signed step or the target, and the flag that tells which of the two it is.
        ChangeWage(role, change->number, change->isSet);
    } else if (attribute == keys.RoleIdentityLevel) {
        // The rank is counted as a number and cast back without a range check, so callers must
        // choose steps that end on an existing rank.
        auto level = change->AppliedTo(static_cast<int32_t>(role.IdentityLevel.Get()));
        role.IdentityLevel = static_cast<HallvarIdentityLevel>(level);
    }
}

void XiaKeExtension::ChangeXiaKeAdvAttribute(RoleSP& role, std::string_view attribute, Sign sign,
                                             int32_t number) {
    auto change = ReadChange(sign, number);
    if (!change) return;
    const auto& keys = Keys::StringKey();
    if (attribute == keys.Exection) {
        // All three branches hand over the new total, not the step.
        ChangeXiaKeExecution(role, change->AppliedTo(role.Exection), true);
    } else if (attribute == keys.XiaYi) {
        // The step starts from the fitted value, the same one that reading by name returns, and
        // not from the raw stored one. Mood below does likewise.
        ChangeXiaYi(role, change->AppliedTo(FitXiaYiRange(role)), true);
    } else if (attribute == keys.Mood) {
        ChangeMood(role, change->AppliedTo(FitMoodRange(role)), true);
    }
}

std::string XiaKeExtension::XiaKeToString(RoleSP& role) {
    // Shows the role's own numbers, without the additions that the final number has. The pinyin
    // names work whatever words the settings hold.
    auto number = [&](std::string_view attribute) { return GetXiaKeBaseAttributeNumber(role, attribute); };
    auto text = Format("【姓】：{0}   【名】：{1}\n", {role.SurName, role.SuffixName}) +
                Format("【性别】：{0}   【年龄】：{1}   【生日】：{2}\n",
                       {GenderChinese(role), role.Age, role.Birthday}) +
                Format("【智慧】：{0}   【管理】：{1}\n", {number("zhihui"), number("guanli")}) +
                Format("【外功】：{0}   【内功】：{1}   【轻功】：{2}\n",
                       {number("waigong"), number("neigong"), number("qinggong")});
    if (role.RoleTraitList.empty()) return text;
    text += "【天赋列表：】";
    for (const auto& trait : role.RoleTraitList) {
        // A trait without a row in the table is passed over. The mark follows each name, the last
        // one too.
        if (auto row = TraitData(*trait)) text += row->name + "、";
    }
    return text;
}

}  // namespace Vellmoor
