/*
 * Turns enumeration values and levels into Chinese words and reads such words back. Most
 * conversions go through a few helpers: TextOf picks from a fixed array by number, PlaceOf finds a
 * word's place in a list, and ReadMember takes a member's name or number. Words from
 * GameStringKeyConfig are fetched on each call, while the arrays here are fixed. The order of an
 * array or list is what ties a word to its enumeration value, so the two must change together.
 */
#include "game/texts/display_texts.h"

#include "base/errors.h"
#include "base/numbers.h"
#include "game/config/game_string_key_config.h"

namespace Vellmoor::VellmoorGameUtility {

namespace {

// The texts stand for the values from 1 on.
template <size_t count>
std::string TextOf(const std::array<const char*, count>& texts, int value, const char* other) {
    // With the six posts, value 1 gives index 0 and value 6 index 5, while 0, 7 or a negative
    // number gives `other`. The range check comes first, so the subtraction never makes a bad
    // index.
    return value >= 1 && value <= static_cast<int>(count) ? texts[static_cast<size_t>(value - 1)] : other;
}

// The place of the first equal word, or `other`.
template <class Type>
Type PlaceOf(std::string_view text, std::initializer_list<const Text*> words, int first, Type other) {
    // The number goes up with each word passed, so the words must stand in the order of the
    // enumeration's values, without gaps.
    for (const Text* word : words) {
        if (*word == text) return static_cast<Type>(first);
        ++first;
    }
    return other;
}

template <NamedEnum Type>
Type ReadMember(std::string_view text) {
    // The name is tried first, then the number; text that is neither becomes value 0. A number
    // isn't checked against the members, so the result may be a value without a name.
    if (auto member = EnumFrom<Type>(text)) return *member;
    return static_cast<Type>(ParseInt(text).value_or(0));
}

// The place in each of these arrays, counted from 1, is the enumeration value or level it stands
// for, so a new word may only be added at the end unless the values move too.
constexpr std::array articleTypes{"武器", "防具", "饰品", "杂物", "消耗品", "材料", "情报", "物品", "其他"};
constexpr std::array posts{"掌门", "庶务执事", "明法执事", "传功执事", "宣威执事", "知客执事"};
constexpr std::array identities{"内门弟子", "真传弟子", "核心弟子", "长老"};
constexpr std::array aptitudes{"丁", "丙", "乙", "甲", "绝"};
constexpr std::array behaviors{"休息", "行侠", "习武", "修文", "工作", "社交",
                               "交易", "娱乐", "崩溃", "灵感", "生日", "监禁"};

}  // namespace

std::string ArticleTypeToChinese(ArticleType type) {
    return TextOf(articleTypes, static_cast<int>(type), "物品");
}
std::string ArticleTypeToChinese(std::string_view name) {
    auto type = EnumFrom<ArticleType>(name);
    if (!type) throw FormatError("no kind of article: " + std::string(name));
    return ArticleTypeToChinese(*type);
}

std::string XiaKeHallvarPostToChineseText(XiaKeHallvarPost post) {
    return TextOf(posts, static_cast<int>(post), "无职");
}
std::string IdentityLevelToChinese(int lv) {
    // Levels above 4 are held at 4, so level 7 still reads 长老; 0 and below read 无.
    return TextOf(identities, std::min(lv, 4), "无");
}

std::string WuXueTypeToChinese(WuXueType type) {
    if (type == WuXueType::NeiGong) return "内功";
    return type == WuXueType::QingGong ? "轻功" : "外功";
}
std::string WuXueTypeToChinese(std::string_view name) {
    // An unknown name counts as WaiGong and raises no error, unlike an unknown name of an article
    // type.
    return WuXueTypeToChinese(EnumFrom<WuXueType>(name).value_or(WuXueType::WaiGong));
}

std::string RoleTraiteTypetoChinese(RoleTraitType type) {
    constexpr std::array texts{"天赋", "技能", "状态"};
    // This enumeration is read from 0, so 1 is added to suit TextOf: value 0 gives 天赋 and value 2
    // gives 状态.
    return TextOf(texts, static_cast<int>(type) + 1, "特性");
}
std::string TransactionCurrencyTypeToChinese(CurrencyType type) {
    return type == CurrencyType::RenQing ? "人情" : "银两";
}

std::string BehaviorChineseText(XiaKeBehavior type) {
    return TextOf(behaviors, static_cast<int>(type), "错误行为");
}
XiaKeBehavior BehaviorChineseTextToType(std::string_view text) {
    auto found = std::ranges::find(behaviors, text);
    if (found == behaviors.end()) return XiaKeBehavior::Rest;
    // Undoes the shift in TextOf: 习武 is at index 2 and becomes value 3, which BehaviorChineseText
    // turns back into 习武.
    return static_cast<XiaKeBehavior>(found - behaviors.begin() + 1);
}

std::string AptitudeToChinese(int lv) {
    return TextOf(aptitudes, lv, "无");
}
int XiaKeAptitudeNumberToLv(int number) {
    // Two numbers share a grade: 1 and 2 give 1, 3 and 4 give 2, 9 and 10 give 5. The clamp keeps
    // 0 at grade 1 and 11 at grade 5.
    return std::clamp((number + 1) / 2, 1, 5);
}
std::string XiaKeAptitudeNumberToLvChinese(int number) {
    return AptitudeToChinese(XiaKeAptitudeNumberToLv(number));
}

TerrainType TextToTerrainType(std::string_view text) {
    return ReadMember<TerrainType>(text);
}
ElementType TextToTerrainElementType(std::string_view text) {
    return ReadMember<ElementType>(text);
}

ParentChildRelationShips ParentChildRelationShipsChineseToType(std::string_view text) {
    const auto& words = GameStringKeyConfig::StringKey();
    return PlaceOf(text, {&words.Relation_Parent, &words.Relation_Child, &words.Relation_Sibling}, 1,
                   ParentChildRelationShips::None);
}
LoveRelationShips LoveRelationShipsChineseToType(std::string_view text) {
    const auto& words = GameStringKeyConfig::StringKey();
    return PlaceOf(text, {&words.Relation_Couples, &words.Relation_Lover}, 1, LoveRelationShips::None);
}
FriendRelationShips FriendRelationShipsChineseToType(std::string_view text) {
    const auto& words = GameStringKeyConfig::StringKey();
    return PlaceOf(text, {&words.Relation_Friend, &words.Relation_Met, &words.Relation_Enemy}, 1,
                   FriendRelationShips::None);
}

TerritoryTerrainType TerritoryTerrainChineseToType(std::string_view text) {
    const auto& words = GameStringKeyConfig::StringKey();
    // Counts from 0, not from 1 as the relations do, so an unknown word and the word for Plain
    // give the same result.
    return PlaceOf(
        text,
        {&words.Plain, &words.Wood, &words.Hill, &words.Ridge, &words.Gorge, &words.Marsh, &words.WaterArea},
        0, TerritoryTerrainType::Plain);
}
std::string TerritoryTerrainTypeToChinese(TerritoryTerrainType type) {
    const auto& words = GameStringKeyConfig::StringKey();
    switch (type) {
        case TerritoryTerrainType::Plain:
            return words.Plain;
        case TerritoryTerrainType::Wood:
            return words.Wood;
        case TerritoryTerrainType::Hill:
            return words.Hill;
        case TerritoryTerrainType::Ridge:
            return words.Ridge;
        case TerritoryTerrainType::Gorge:
            return words.Gorge;
        case TerritoryTerrainType::Marsh:
            return words.Marsh;
        case TerritoryTerrainType::WaterArea:
            return words.WaterArea;
    }
    // Reached only by a value outside the named members, such as one cast from a number.
    return "未知";
}
TerritoryPropertyType TerritoryPropertyChineseToType(std::string_view text) {
    const auto& words = GameStringKeyConfig::StringKey();
    return PlaceOf(text, {&words.Hallvar, &words.HouShan, &words.ZhouBian}, 0,
                   TerritoryPropertyType::Hallvar);
}

std::string GodTypeRelationToAttrChinese(RoleGodType type) {
    const auto& words = GameStringKeyConfig::StringKey();
    if (type == RoleGodType::God_Habitus) return words.TiZhi;
    if (type == RoleGodType::God_Luck) return words.XingYun;
    if (type == RoleGodType::God_Marriage) return words.YinYuan;
    // This word is fixed here, unlike the three configured ones; other types give an empty string.
    return type == RoleGodType::God_Knowledge ? "知识" : "";
}

}  // namespace Vellmoor::VellmoorGameUtility
