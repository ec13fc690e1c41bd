/*
 * Works out and raises the five base attributes of a role, each stored as a level, an aptitude and
 * the experience gathered towards the next level. One table ties an attribute's names to its
 * stored fields, and lookups by name go through Find. The number that counts is the level plus the
 * learnt part of the next one; the final number adds effects and the role's post. Awards climb
 * level by level, then refresh the effects and send one message. The plain setters do neither, so
 * whoever calls them directly has to see to that.
 */
#include "role/attributes/base_attributes.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/numbers.h"
#include "game/config/game_config_system.h"
#include "game/texts/display_texts.h"
#include "log/game_debug.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/records/role_sp.h"
#include "role/role_messages.h"
#include "script/flags/game_record_system.h"
#include "util/common/zr_utility.h"

namespace Vellmoor {

namespace {

using Word = Text GameStringKeyConfig::*;

// The pinyin is fixed in code, while the other name comes from the settings; either one finds the
// attribute. The members point at the fields, so one row serves every role.
struct BaseAttribute {
    std::string_view pinyin;
    Word name;
    Saved<int32_t> RoleSP::*level;
    Saved<int32_t> RoleSP::*aptitude;
    Saved<float> RoleSP::*exp;
};
// The order here is the order in which AttributesOfPost lists its names.
constexpr BaseAttribute attributes[] = {
    {"waigong", &GameStringKeyConfig::WaiGong, &RoleSP::WaiGongLv, &RoleSP::WaiGongAptitude,
     &RoleSP::WaiGongExp},
    {"neigong", &GameStringKeyConfig::NeiGong, &RoleSP::NeiGongLv, &RoleSP::NeiGongAptitude,
     &RoleSP::NeiGongExp},
    {"qinggong", &GameStringKeyConfig::QingGong, &RoleSP::QingGongLv, &RoleSP::QingGongAptitude,
     &RoleSP::QingGongExp},
    {"zhihui", &GameStringKeyConfig::ZhiHui, &RoleSP::ZhiHuiLv, &RoleSP::ZhiHuiAptitude, &RoleSP::ZhiHuiExp},
    {"guanli", &GameStringKeyConfig::GuanLi, &RoleSP::GuanLiLv, &RoleSP::GuanLiAptitude, &RoleSP::GuanLiExp}};

// Null for a name that none has.
const BaseAttribute* Find(std::string_view name) {
    // Words are compared at each call, not cached, so the current settings count. The result
    // points into the constant table and never expires.
    const auto& words = GameStringKeyConfig::StringKey();
    for (const auto& each : attributes) {
        if (name == each.pinyin || name == words.*each.name) return &each;
    }
    return nullptr;
}

// What a post in the sect is good for.
bool Strengthens(XiaKeHallvarPost post, Word attribute) {
    using Keys = GameStringKeyConfig;
    // Compares which word is meant, not its text, so the posts keep their attributes whatever the
    // settings call them.
    auto isEither = [&](Word a, Word b) { return attribute == a || attribute == b; };
    switch (post) {
        case XiaKeHallvarPost::None:
            return false;
        case XiaKeHallvarPost::ZhangMen:
            // This post strengthens all five.
            return true;
        case XiaKeHallvarPost::ShuWu:
            return isEither(&Keys::ZhiHui, &Keys::GuanLi);
        case XiaKeHallvarPost::MingFa:
        case XiaKeHallvarPost::XuanWei:
            return isEither(&Keys::WaiGong, &Keys::GuanLi);
        case XiaKeHallvarPost::ChuanGong:
            return isEither(&Keys::ZhiHui, &Keys::NeiGong);
        case XiaKeHallvarPost::ZhiKe:
            return isEither(&Keys::ZhiHui, &Keys::QingGong);
    }
    return false;
}

// From that level to the next.
int32_t Need(int32_t aptitude, int32_t level) {
    // Can be 0, which callers must expect before they divide by it or loop on it.
    return GameConfigSystem::Instance().ComputeAptitudelevelUpgradeLevelExp(aptitude, level);
}

// A factor on the whole number: 10 counts as 6 in world level 0 and as 8 in level 1. Any other
// level, negative ones included, leaves it as it is.
float WeaknessOfYoungWorld(int gameWorldLv) {
    switch (gameWorldLv) {
        case 0:
            return 0.6f;
        case 1:
            return 0.8f;
        default:
            return 1;
    }
}

}  // namespace

// --- As they are stored ---

int32_t XiaKeExtension::GetXiaKeBaseAttributeLv(const RoleSP& role, std::string_view attribute) {
    const auto* found = Find(attribute);
    // An unknown name reads as 1, not 0, here and in the next two getters. So a misspelt name
    // yields a plausible number slightly above 1 instead of an error.
    return found ? (role.*found->level).Get() : 1;
}
int32_t XiaKeExtension::GetXiaKeBaseAttributeAptitude(const RoleSP& role, std::string_view attribute) {
    const auto* found = Find(attribute);
    return found ? (role.*found->aptitude).Get() : 1;
}
float XiaKeExtension::GetXiaKeBaseAttributeExp(const RoleSP& role, std::string_view attribute) {
    const auto* found = Find(attribute);
    return found ? (role.*found->exp).Get() : 1;
}
void XiaKeExtension::SetXiaKeBaseAttributeLv(RoleSP& role, std::string_view attribute, int32_t level) {
    // An unknown name changes nothing, and nobody is told of a change.
    if (const auto* found = Find(attribute)) role.*found->level = level;
}
void XiaKeExtension::SetXiaKeBaseAttributeExp(RoleSP& role, std::string_view attribute, float exp) {
    if (const auto* found = Find(attribute)) role.*found->exp = exp;
}

// --- Aptitudes ---

int32_t XiaKeExtension::GetXiaKeSumAptitude(const RoleSP& role) {
    int32_t sum = 0;
    for (const auto& each : attributes) sum += (role.*each.aptitude).Get();
    return sum;
}

int32_t XiaKeExtension::GetXiaKeBaseAttributeAptitudeLv(const RoleSP& role, std::string_view attribute) {
    return VellmoorGameUtility::XiaKeAptitudeNumberToLv(GetXiaKeBaseAttributeAptitude(role, attribute));
}

int32_t XiaKeExtension::GetXiaKeAptitudeLeve(const RoleSP& role) {
    return AptitudeGradeOfSum(GetXiaKeSumAptitude(role));
}

// --- As they count ---

float XiaKeExtension::GetXiaKeBaseAttributeNumber(const RoleSP& role, std::string_view attribute,
                                                  bool onePoint, int gameWorldLv) {
    int32_t level = GetXiaKeBaseAttributeLv(role, attribute);
    int32_t need = Need(GetXiaKeBaseAttributeAptitude(role, attribute), level);
    // Level 3 with 50 of 200 needed gives 3.25. Where nothing is needed, the learnt part is 0,
    // which avoids a division by zero.
    float learnt = need == 0 ? 0 : GetXiaKeBaseAttributeExp(role, attribute) / static_cast<float>(need);
    float number = std::max(0.0f, learnt + static_cast<float>(level)) * WeaknessOfYoungWorld(gameWorldLv);
    return onePoint ? ZRUtility::ZRMath::FloatKeepOnePointFloat(number) : number;
}

float XiaKeExtension::GetXiaKBaseAttributeFinalNumber(RoleSP& role, std::string_view attribute) {
    // An own number of 3.2, an addition of 1.5 and a fitting post make 5.7. The parts are summed
    // before the limit at 0, so a negative addition eats into the others first: 3 - 5 + 1 ends as
    // 0.
    float sum = GetXiaKeBaseAttributeNumber(role, attribute) +
                XiaKeAttr(role).GetXiaKeBaseAttributeAddition(attribute) +
                GetXiaKeBaseAttributeHallvarPositionAddition(role, attribute);
    return std::max(0.0f, ZRUtility::ZRMath::FloatKeepOnePointFloat(sum));  // 1.1 - 1 isn't quite 0.1
}

std::vector<std::string_view> XiaKeExtension::AttributesOfPost(XiaKeHallvarPost post) {
    // The views point at the words of the settings, so they hold only while those stay unchanged.
    // This tells what a post is good for, whether or not the posts are active yet.
    std::vector<std::string_view> names;
    for (const auto& each : attributes)
        if (Strengthens(post, each.name)) names.push_back(GameStringKeyConfig::StringKey().*each.name);
    return names;
}

float XiaKeExtension::GetXiaKeBaseAttributeHallvarPositionAddition(const RoleSP& role,
                                                                   std::string_view attribute) {
    const auto* found = Find(attribute);
    // One whole point, and only once the system flag for posts is active; an unknown name gets 0.
    return found && Strengthens(role.HallvarPost, found->name) &&
                   System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_HALLVAR_POSITION_ACTIVE)
               ? 1
               : 0;
}

int32_t XiaKeExtension::GetXiaKeWuLi(const RoleSP& role, int gameWorldLv) {
    float sum = 0;
    // Each part is cut to one point before the mean is taken, and the mean is then truncated: 5.9
    // counts as 5.
    for (auto attribute : madeIntoWuLi)
        sum += GetXiaKeBaseAttributeNumber(role, attribute, true, gameWorldLv);
    return TruncateToInt(sum / static_cast<float>(madeIntoWuLi.size()));
}

int32_t XiaKeExtension::GetXiaKeSumBaseAttribute(const RoleSP& role) {
    float sum = 0;
    for (const auto& each : attributes) sum += GetXiaKeBaseAttributeNumber(role, each.pinyin);
    // Truncated once, after summing: five attributes of 2.5 make 12, where truncating each would
    // make 10.
    return TruncateToInt(sum);
}

int32_t XiaKeExtension::GetXiaKeBaseAttributeSumExp(const RoleSP& role, std::string_view attribute) {
    // Adds the experience in hand to the cost of all levels already climbed, counting from level
    // 1. At level 3 with 40 in hand and steps of 100 and 200, that is 340.
    int32_t sum = TruncateToInt(GetXiaKeBaseAttributeExp(role, attribute));
    for (int32_t level = 1; level < GetXiaKeBaseAttributeLv(role, attribute); ++level)
        sum += Need(GetXiaKeBaseAttributeAptitude(role, attribute), level);
    return sum;
}

int32_t XiaKeExtension::ExpOfOnePoint(const RoleSP& role, std::string_view attribute) {
    // The whole cost of the current level, with nothing taken off for experience already gathered.
    return Need(GetXiaKeBaseAttributeAptitude(role, attribute), GetXiaKeBaseAttributeLv(role, attribute));
}

// --- How they grow ---

float XiaKeExtension::AwardXiaKeBaseAttributeExp(RoleSP& role, std::string_view attribute, float exp) {
    // The sign is dropped, so this can't take experience away.
    float gained = std::abs(exp), current = GetXiaKeBaseAttributeExp(role, attribute);
    int32_t level = GetXiaKeBaseAttributeLv(role, attribute);
    auto need = static_cast<float>(Need(GetXiaKeBaseAttributeAptitude(role, attribute), level));
    // Reaching the need exactly already raises the level. Short of it, all is stored, and the
    // returned 0 tells the caller that nothing is left to hand out.
    if (gained + current < need) {
        SetXiaKeBaseAttributeExp(role, attribute, current + gained);
        return 0;
    }
    SetXiaKeBaseAttributeLv(role, attribute, level + 1);
    SetXiaKeBaseAttributeExp(role, attribute, 0);
    // Climbs one level at most and returns the rest: with 80 of 100 in hand, a gain of 50 uses 20,
    // leaves the new level at 0 and returns 30 for the next call.
    return gained - (need - current);
}

float XiaKeExtension::ChangeXiaKeBaseAttributeExp(RoleSP& role, std::string_view attribute, float exp) {
    float own = XiaKeAttr(role).GetBaseAttrExpRewardEfficiency(attribute);
    float all = XiaKeAttr(role).GetBaseAttrExpRewardEfficiency("全属性");
    // The two bonuses add up instead of multiplying: 0.2 and 0.1 turn 100 into 130.
    float gained = std::abs(exp) * (1 + own + all);
    // At least 1 is handed out, so an award of 0.4 still counts as 1.
    float rest = std::max(1.0f, gained);
    GameDebug::Log(
        Format("【角色属性经验获取】原始获得经验值：{0}，属性加成：{1}%，全属性加成：{2}%，最终获得经验：{3}",
               {std::abs(exp), own * 100, all * 100, rest}));

    // Bounds the loop, because a level that needs nothing uses up nothing: the rest would stay
    // above 0 and the loop would never end. What is left after 99 levels is dropped.
    constexpr int mostLevels = 99;
    for (int i = 0; i < mostLevels && rest > 0; ++i) rest = AwardXiaKeBaseAttributeExp(role, attribute, rest);
    // Done once after the loop, so that listeners see the final level and not each step on the
    // way.
    EffectsChanged(role);
    Tell(RoleBaseAttributeChange{role});
    // The gain with bonuses, before it was raised to at least 1.
    return gained;
}

void XiaKeExtension::ForceSetXiaKeBaseAttribute(RoleSP& role, std::string_view attribute, float number) {
    number = std::max(0.0f, number);  // it counts as 0 anyway, and nobody learns his way out of a hidden debt
    // The reverse of GetXiaKeBaseAttributeNumber: 3.25 becomes level 3 and, with a need of 200,
    // experience 50.
    int32_t level = TruncateToInt(number);
    // Float subtraction leaves 3.3 - 3 slightly off 0.3; rounding to two places repairs that
    // before it is multiplied by the need.
    double fraction = RoundHalfToEven(static_cast<double>(number - static_cast<float>(level)), 2);
    // Asks for the need of the new level, not of the one the role still has, since the experience
    // will be measured against that.
    int32_t need = Need(GetXiaKeBaseAttributeAptitude(role, attribute), level);
    SetXiaKeBaseAttributeLv(role, attribute, level);
    SetXiaKeBaseAttributeExp(role, attribute, static_cast<float>(fraction * need));
    // The setters above refresh nothing themselves. The message goes last, when level and
    // experience are both in place.
    EffectsChanged(role);
    Tell(RoleBaseAttributeChange{role});
}

}  // namespace Vellmoor
