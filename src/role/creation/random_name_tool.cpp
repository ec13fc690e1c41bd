/*
 * Makes up names, drawing surname and given name from lists of three rarities. GetRandomNames
 * draws pairs until one passes CheackNameEnable, which refuses a character shared by both parts,
 * sensitive words, and names already borne by a role or a person of the story. Draw picks the
 * rarity anew for each part, so a common surname can meet a rare given name.
 */
#include "role/creation/random_name_tool.h"

#include "base/process_wide.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/texts/sensitive_text_tool.h"
#include "log/game_debug.h"
#include "resource/paths/con_str.h"
#include "resource/resource_loader.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"

namespace Vellmoor {

namespace {

// The order is that of the lines in each file of names; lineCount stays last, as it sizes the
// arrays.
enum Line { surnames, maleNames, femaleNames, sectNames, sectKinds, lineCount };

struct NameLists {
    using Lines = std::array<std::vector<std::string>, lineCount>;
    struct Rarity {
        int percent;
        Lines lines;
    };

    // The percents have to add up to 100, or Draw can run past the last set and throw.
    std::array<Rarity, 3> sets{
        {{61, Read(ConStr::Names)}, {30, Read(ConStr::Names2)}, {9, Read(ConStr::Names3)}}};

    static Lines Read(const std::string& path) {
        // A file that can't be loaded counts as empty and so ends in the error below.
        auto text = Split(ResourceLoader::LoadBinary(path).value_or(""), "\n");
        if (text.size() < lineCount) throw FormatError("not all lists of names are there: " + path);
        Lines lines;
        for (size_t i = 0; i < lineCount; ++i) lines[i] = Split(Trim(text[i]), ",");
        return lines;
    }
};

// 75 is beyond the first 61 and leaves 14, which is below 30, so the second set is used; 95 leaves
// 34, then 4, and reaches the third.
std::string Draw(Line line) {
    int number = SharedRandom().Integer(0, 99);
    for (const auto& set : ProcessWide<NameLists>().sets) {
        if (number < set.percent) return SharedRandom().Element(set.lines[line]);
        number -= set.percent;
    }
    throw Error("the lists of names don't share out all of the chances");
}

// Goes by whole characters, since single bytes of UTF-8 could match between different ones.
bool ShareACharacter(std::string_view first, std::string_view last) {
    return std::ranges::any_of(EachCharacter(first), [&](auto each) { return last.find(each) != last.npos; });
}

bool IsSomebody(const std::string& name) {
    auto isCalledSo = [&](const auto& role) { return role->Key.Get() == name || role->Name() == name; };
    return std::ranges::any_of(GetGameAllRolesData(), isCalledSo);
}

bool IsOfTheStory(const std::string& name) {
    auto isCalledSo = [&](const auto& row) { return row->surname + row->suffixName == name; };
    return ConfigTable::Has<RoleStructureTable>(name) ||
           std::ranges::any_of(ConfigTable::GetAll<RoleStructureTable>(), isCalledSo);
}

// A 花白露 beside 秋白露 would be taken for her.
bool ShareAGivenName(const std::string& last) {
    auto isCalledSo = [&](const auto& somebody) { return somebody->SuffixName.Get() == last; };
    auto isOfTheStory = [&](const auto& row) { return row->suffixName == last; };
    return std::ranges::any_of(GetGameAllRolesData(), isCalledSo) ||
           std::ranges::any_of(ConfigTable::GetAll<RoleStructureTable>(), isOfTheStory);
}

// Another 葛 would be taken for the family of 葛三娘.
bool IsAFamilyOfTheStory(const std::string& first) {
    return std::ranges::any_of(ConfigTable::GetAll<RoleStructureTable>(),
                               [&](const auto& row) { return row->surname == first; });
}

}  // namespace

std::string RandomNameTool::NextFirst() {
    return Draw(surnames);
}
std::string RandomNameTool::NextLastMale() {
    return Draw(maleNames);
}
std::string RandomNameTool::NextLastFemale() {
    return Draw(femaleNames);
}
std::string RandomNameTool::NextHallvarName() {
    return Draw(sectNames);
}
std::string RandomNameTool::NextHallvarLast() {
    return Draw(sectKinds);
}

bool RandomNameTool::CheackNameEnable(std::string_view first, std::string_view last) {
    std::string name = std::string(first).append(last), message;
    // Goes from comparing two short texts to searching all roles and templates, and stops at the
    // first refusal.
    return !ShareACharacter(first, last) &&
           !SensitiveTextTool::CheackHasSensitiveText(name, "角色名称中含有敏感词汇：{0}", message) &&
           !IsSomebody(name) && !IsOfTheStory(name);
}

// For the first 200 tries, names close to known ones are passed over; later only CheackNameEnable
// counts, so that crowded lists can still yield a name. After 9999 tries the last draw is returned
// although it failed the check, with an error in the log.
RandomName RandomNameTool::GetRandomNames(int sex) {
    constexpr int mostTries = 9999, choosyTries = 200;
    RandomName name;
    for (int i = 0; i < mostTries; ++i) {
        name = {NextFirst(), sex == 1 ? NextLastMale() : NextLastFemale()};
        if (i < choosyTries && (ShareAGivenName(name.last) || IsAFamilyOfTheStory(name.first))) continue;
        if (CheackNameEnable(name.first, name.last)) return name;
    }
    GameDebug::LogError("随机名字生成超市：");
    return name;
}

}  // namespace Vellmoor
