/*
 * Answers whether a text names something that exists, by the kind a form asks for. The constructor
 * gathers the names from game kinds, settings, rows and lines of script; after that the object is
 * only read. Has and FaultOf try files first, then listed kinds, then tables, and both need a kind
 * that Knows accepts. FaultOf doesn't judge again: it words the fault for a text that Has turned
 * down, and adds names that may have been meant.
 */
#include "content/content_names.h"

#include <algorithm>

#include "articles/tables/article_table.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "content/nearest_name.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/game_string_key_config.h"
#include "game/tables/element_sets.h"
#include "persist/tables/bean_node_map.h"
#include "persist/tables/config_table_basic.h"
#include "role/tables/role_structure_table.h"
#include "script/memory/game_memeory_data_system_key.h"

namespace Vellmoor {

namespace {

// What GameStringKeyConfig calls things of one kind stands together there.
struct WordKind {
    // Both are keys of fields, and both ends belong to the kind.
    const char* name;
    std::string_view first, last;
};
// The order of the fields in GameStringKeyConfig decides what falls between, so moving a field
// there can change its kind. Ranges may overlap: ZhiHui is in baseAttribute and in attribute.
constexpr WordKind wordKinds[] = {
    {"baseAttribute", "ZhiHui", "QingGong"},
    {"attribute", "ZhiHui", "DrugResistance"},
    {"relation", "Relation_Parent", "Relation_RivalInlove"},
    {"terrain", "Plain", "WaterArea"},
    {"land", "Hallvar", "ZhouBian"},
    {"battleAttribute", "BattleAttr_MaxHp", "BattleAttr_HitAoYiDamagePer"},
};

// Commands that make something, and which of their arguments calls it.
struct Giver {
    // With its colon, so that a longer command with the same beginning isn't taken for it.
    std::string_view command;
    size_t argument;
    const char* kind;
};
// Arguments count from 0: "CreateRoleCustom:a,b,c,d" gives the roles b and d, by two entries.
constexpr Giver givers[] = {
    {"AddStoryGroup:", 0, "storyGroup"}, {"CreateRoleXml:", 1, "role"}, {"CreateRoleCustom:", 1, "role"},
    {"CreateRoleCustom:", 3, "role"},    {"RemoveXiaKe:", 1, "role"},   {"AddXiaKeMemberCustom:", 1, "role"},
    {"AddNPCCustom:", 1, "role"},
};

namespace Memory = GameMemeoryDataSystemKey;

std::set<std::string, std::less<>> RolesOfTheGame() {
    std::set<std::string, std::less<>> keys = {"主角"};
    for (auto key : {Memory::Default, Memory::RegulatorRoleKey, Memory::InteractionRole,
                     Memory::InteractionWorker, Memory::XingXiaRole, Memory::TravelRole, Memory::ArticleUser})
        keys.emplace(key);
    for (auto god : Memory::GodRoles) keys.emplace(god);
    keys.emplace("[$BehaviorSponsor]");  // who is in an event of daily life
    for (int i = 1; i <= 3; ++i) keys.insert("[$BehaviorMember" + std::to_string(i) + "]");
    return keys;
}

std::string Quoted(std::string_view text) {
    return '"' + std::string(text) + '"';
}

// "RoleTrait" of "RoleTrait ~L1" and of "RoleTrait".
std::pair<std::string_view, std::string_view> Cut(std::string_view kind) {
    // Without a blank both ends are held to the size of the text, so the second part is empty;
    // substr would throw beyond it. "ElementSets of RoleTrait" gives "ElementSets" and "of
    // RoleTrait".
    auto end = std::min(kind.find(' '), kind.size());
    return {kind.substr(0, end), kind.substr(std::min(end + 1, kind.size()))};
}

bool NamesSuch(const Shared<BaseBean>& set, std::string_view kind) {
    // The brace is left open so that a set of "{RoleTrait ~L1}" counts as one of RoleTrait as
    // well.
    return set.As<ElementSets>()->type.find("{" + std::string(kind)) != std::string::npos;
}

constexpr std::string_view of = "of ";  // before what the lines of a set name

// Puts the name in place of each ~: "~L1" and "Sword" give "SwordL1". A pattern without ~ comes
// back as it is.
std::string WithName(std::string_view pattern, std::string_view name) {
    return Join(Split(pattern, "~"), name);
}

bool IsFile(std::string_view kind) {
    return kind.find('/') != std::string_view::npos;
}

std::string PathKey(std::string_view file, std::string_view name) {
    // "BuildSource/GameUI/icons/~.png" and "axe" give "Assets/BuildSource/GameUI/icons/axe.png",
    // which is how content.files lists them.
    return "Assets/" + WithName(file, name);
}

// What may have been meant; of a few names all of them.
std::string WhatElse(std::string_view text, const std::vector<std::string_view>& names) {
    if (auto meant = WhatWasMeant(text, names); !meant.empty()) return meant;
    constexpr size_t fewEnoughToRead = 12;
    if (names.empty() || names.size() > fewEnoughToRead) return "";
    return "; there is " + Join({names.begin(), names.end()}, " ");
}

}  // namespace

// The kinds are a copy that this object extends, but files_ refers to the content, which therefore
// has to outlive it like the tables.
ContentNames::ContentNames(const ContentTables& content, const BeanDict& tables)
    : kinds_(GameCellKinds()), files_(content.files) {
    for (const auto& [node, type] : BeanNodeMap::Types())
        tables_[PlainClassName(type.type)] = {node, tables.Find(type.name)};

    // Until AddWords finds the settings that list them, words are judged like any text, so content
    // without those settings isn't faulted for each word.
    for (const auto& kind : wordKinds) kinds_[kind.name] = kinds_["text"];
    auto& scenarios = kinds_["GameScreenPlayConfig"].members;
    for (const auto& settings : content.settings) {
        if (settings.fields.Owner() == "GameStringKeyConfig") AddWords(settings);
        if (settings.fields.Owner() == "GameScreenPlayConfig")
            scenarios.insert(static_cast<const GameScreenPlayConfig*>(settings.record.get())->screenKey);
    }
    // Naming it is enough to create the kind. Without this, forms with {storyGroup} would be
    // unknown when no script makes such a group.
    kinds_["storyGroup"];
    auto& roles = kinds_["role"].members = RolesOfTheGame();
    auto& articles =
        kinds_["article"].members = {std::string(Memory::SubmitArticle), std::string(Memory::UsingArticle),
                                     std::string(Memory::AVGTriggerArticle)};
    for (const auto& row : content.rows) {
        if (row.type.type == typeid(RoleStructureTable)) roles.insert(row.row->PK());
        if (row.type.type == typeid(ArticleTable)) articles.insert(row.row->PK());
        AddNamesThatScriptsGive(row);
    }
}

void ContentNames::AddWords(const ContentSettings& config) {
    for (const auto& kind : wordKinds) {
        auto& words = kinds_[kind.name] = {};
        bool belongs = false;
        for (const auto& field : config.fields) {
            belongs |= field.key == kind.first;
            // What counts is the value of the field, not its key. The last field is taken in
            // before the loop ends.
            if (belongs) words.members.insert(TextOf(field.type, field.In(config.record.get())));
            if (field.key == kind.last) break;
        }
    }
}

void ContentNames::AddNamesThatScriptsGive(const ContentRow& row) {
    for (const auto& column : row.type.fields()) {
        // Any column of text is searched, whatever its form, but not the texts inside lists and
        // records.
        if (column.type.kind != FieldKind::Text) continue;
        std::string_view text = *static_cast<const Text*>(column.In(row.row.Get()));
        for (const auto& [command, argument, kind] : givers) {
            for (auto at = text.find(command); at != text.npos; at = text.find(command, at + 1)) {
                auto line = text.substr(at + command.size());
                // Arguments end with the line or at #, @ or ^. Of "AddNPCCustom:town,smith#x" the
                // parts are "town" and "smith", and number 1, "smith", becomes a role. A line with
                // too few arguments gives nothing.
                auto arguments = Split(line.substr(0, line.find_first_of("\n#@^")), ",");
                if (argument < arguments.size()) kinds_[kind].members.insert(arguments[argument]);
            }
        }
    }
}

bool ContentNames::Knows(std::string_view kind) const {
    return IsFile(kind) || kinds_.contains(kind) || tables_.contains(Cut(kind).first);
}

bool ContentNames::Has(std::string_view kind, std::string_view text) const {
    if (IsFile(kind)) return files_.contains(PathKey(kind, text));
    if (auto known = kinds_.find(kind); known != kinds_.end()) return known->second.Has(text);
    auto [table, pattern] = Cut(kind);
    // The table is taken for granted here: ask Knows first.
    return HasRow(tables_.find(table)->second, pattern, text);
}

bool ContentNames::HasRow(const Table& table, std::string_view pattern, std::string_view text) const {
    if (table.rows == nullptr) return false;
    // Three ways to look: the exact key without a pattern, a set that names such rows after "of ",
    // and otherwise any key that contains the filled pattern, as "OldSwordL1" does for "~L1" and
    // "Sword".
    if (pattern.empty()) return table.rows->Find(text) != nullptr;
    if (pattern.starts_with(of)) {
        auto* set = table.rows->Find(text);
        return set != nullptr && NamesSuch(*set, pattern.substr(of.size()));
    }
    auto part = WithName(pattern, text);
    return std::any_of(table.rows->begin(), table.rows->end(),
                       [&](const auto& row) { return row.first.find(part) != std::string::npos; });
}

std::string ContentNames::FaultOf(std::string_view kind, std::string_view text) const {
    if (IsFile(kind)) return "there is no " + PathKey(kind, text);
    if (auto known = kinds_.find(kind); known != kinds_.end()) {
        const auto& members = known->second.members;
        const char* called = known->second.called;
        auto fault = Quoted(text) + " is no " + (called != nullptr ? called : std::string(kind));
        // Kinds judged by a function list no members, so there is nothing to suggest.
        return members.empty() ? fault : fault + WhatElse(text, {members.begin(), members.end()});
    }
    auto [table, pattern] = Cut(kind);
    return FaultOfRow(tables_.find(table)->second, pattern, text);
}

std::string ContentNames::FaultOfRow(const Table& table, std::string_view pattern,
                                     std::string_view text) const {
    // The set exists but names other things, which is told apart from a set that is missing.
    if (pattern.starts_with(of) && HasRow(table, "", text))
        return Quoted(text) + " is no set of " + std::string(pattern.substr(of.size()));
    bool isPart = pattern.find('~') != pattern.npos;
    auto fault = table.file + " has no " + Quoted(isPart ? WithName(pattern, text) : text);
    // Keys aren't suggested for a pattern with ~, since the text is just a part of a key.
    if (table.rows == nullptr || isPart) return fault;
    std::vector<std::string_view> keys;
    for (const auto& [key, row] : *table.rows) keys.push_back(key);
    return fault + WhatElse(text, keys);
}

}  // namespace Vellmoor
