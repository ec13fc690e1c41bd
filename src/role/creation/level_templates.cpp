/*
 * Builds a role from the template that serves a level and scales its attributes to that level.
 * SelectRoleInstanceFromXmlMatchLevelTemplate picks the template and perhaps a second one,
 * MakeFrom makes the bare role, then attributes, fixed traits and arts are added, and
 * RestoreXiaKeXingXia ends the work. Attribute columns come from the family's base template K
 * where there is one, while fixed traits come from the chosen one. SynchronizationRoleXMLGrowth
 * carries what one role has over to another.
 */
#include "role/creation/level_templates.h"

#include "articles/records/article_instance_sp.h"
#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "log/game_debug.h"
#include "role/attributes/base_attributes.h"
#include "role/attributes/trigger_machine.h"
#include "role/belongings/bag.h"
#include "role/condition/execution_points.h"
#include "role/creation/template_steps.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/traits/traits.h"
#include "role/wuxue/martial_arts.h"
#include "util/common/draws.h"

namespace Vellmoor {

using namespace XiaKeExtension;
using Role = XiaKeSystem::Role;
using Template = Row<RoleStructureTable>;
using LevelTemplates = XiaKeSystem::LevelTemplates;

namespace {

// Same order as the columns in SetFightingAttributes, which pairs the two by index; a new
// attribute has to go into both.
constexpr std::string_view fightingAttributes[] = {"waigong", "neigong", "qinggong", "zhihui", "guanli"};

// Index 0 is the key itself, and index 2 of K is K#2. Callers take an empty result as a gap in the
// family.
Template MemberOfFamily(std::string_view xmlKey, int index) {
    std::string key(xmlKey);
    return ConfigTable::Get<RoleStructureTable>(index == 0 ? key : key + "#" + std::to_string(index));
}

// Where the level stands among those that the template serves.
std::optional<size_t> PlaceOf(int level, const RoleStructureTable& row) {
    // Levels are compared as text, so 4 matches an entry 4 but not 04.
    auto served = Split(row.diffLevel, ",");
    auto found = std::ranges::find(served, std::to_string(level));
    if (found == served.end()) return std::nullopt;
    return static_cast<size_t>(found - served.begin());
}

struct Growth {
    float perLevel = 1, first = 0;

    // An empty column keeps the defaults, 1 for each step and 0 to begin with; 3 alone sets only
    // perLevel.
    explicit Growth(std::string_view column) {
        if (column.empty()) return;
        auto parts = Split(column, "#");
        perLevel = FromText<float>(parts[0]);
        if (parts.size() > 1) first = FromText<float>(parts[1]);
    }
};

template <class Number>
void SetFightingAttributes(RoleSP& role, const RoleStructureTable& family, Number number) {
    const Text* columns[] = {&family.waigong, &family.neigong, &family.qinggong, &family.zhihui,
                             &family.guanli};
    for (size_t i = 0; i < std::size(columns); ++i)
        ForceSetXiaKeBaseAttribute(role, fightingAttributes[i], number(*columns[i]));
}

// Empty, with the reason in the log, when no template can serve that level.
Role MakeFrom(std::string_view xmlKey, int level, const LevelTemplates& templates) {
    if (!templates.first) {
        GameDebug::LogError("难度成长角色创建失败：" + std::string(xmlKey) + "  ：" + std::to_string(level));
        return nullptr;
    }
    auto role = MakeRole();
    InitRoleFromXml(role, *templates.first);
    BindRoleTemlateAttribute(role, *templates.first);
    return role;
}

// --- Arts: the first of each type is used, idle ones are known as well ---

struct ArtsOfTemplate {
    std::map<WuXueType, std::string> first;
    std::vector<std::string> idle;

    // Each line reads state:key. A missing template leaves both lists empty, which lets TakeArts
    // do without a second one.
    explicit ArtsOfTemplate(const Template& row) {
        if (!row || row->wuxues.empty()) return;
        for (const auto& line : Split(row->wuxues, "\n")) {
            auto parts = Split(line, ":");
            auto art = WuXueTable::GetTable(parts.at(1));
            if (parts[0] == "Idle") idle.push_back(parts[1]);
            // A later line of the same type replaces an earlier one. The art has to be in
            // WuXueTable, since its type is the key here.
            if (parts[0] == "FirstPos" && art) first[TypeOf(*art)] = parts[1];
        }
    }
};

void UseArt(RoleSP& role, const std::string& key) {
    SetEquipWuXueState(role, AddWuXue(role, key), WuXueSPState::FirstPos);
}

// By half a chance the second template lends its own.
void TakeArts(RoleSP& role, const LevelTemplates& templates) {
    ArtsOfTemplate arts(templates.first), lent(templates.second);
    for (const auto* each : {&arts, &lent}) {
        for (const auto& key : each->idle) AddWuXue(role, key);
    }
    for (auto type : {WuXueType::WaiGong, WuXueType::NeiGong, WuXueType::QingGong}) {
        // The lent art replaces the own one before either is learnt, so the replaced one isn't
        // added here. Where the first template has none of that type, the role gets the lent one
        // or goes without.
        if (lent.first.contains(type) && Draws::ProbabilityTest(0.5)) arts.first[type] = lent.first[type];
        if (arts.first.contains(type)) UseArt(role, arts.first[type]);
    }
}

// What the saved role doesn't have yet goes over to it.
void TakeOver(RoleSP& source, RoleSP& target, const Shared<ArticleInstanceSP>& article) {
    if (HasArticleMatchSourceKey(source, article->SourceKey())) return;
    // Noted while the article is still with its old owner, and put on again only once the new one
    // has it.
    bool isWorn = article->IsEquiped();
    target.ArticleList.Remove(article);
    AddArticle(source, article);
    if (isWorn) SetCurrentEquipment(source, article);
}

}  // namespace

// For 3#10 at level 4: 10 + 3 * 8 = 34.
float ComputeLevelTeamplateXiakeAttributeNumHero(std::string_view attriConfig, int level) {
    Growth growth(attriConfig);
    return growth.first + growth.perLevel * static_cast<float>(2 * level);
}

// For 3#10 at level 4 under a hero with guanli 20, the factor is 2 + 3 = 5 and the result 10 + 3 *
// 5 = 25.
float ComputeLevelTeamplateXiakeAttributeNumSoldier(std::string_view attriConfig, int level, RoleSP& hero) {
    Growth growth(attriConfig);
    float factor = static_cast<float>(level) * 0.5f + GetXiaKBaseAttributeFinalNumber(hero, "guanli") * 0.15f;
    return growth.first + growth.perLevel * factor;
}

// Takes the first template whose diffLevel lists the level, stepping over gaps in the numbering.
// If none does, the last one found serves alone; both are empty when the family has no template,
// which MakeFrom reports.
LevelTemplates XiaKeSystem::SelectRoleInstanceFromXmlMatchLevelTemplate(std::string_view xmlKey,
                                                                        int levelTemplate) const {
    constexpr int lastIndex = 10;
    Template last;
    for (int i = 0; i <= lastIndex; ++i) {
        auto row = MemberOfFamily(xmlKey, i);
        if (!row) continue;
        last = row;
        auto place = PlaceOf(levelTemplate, *row);
        if (place == 0) GameDebug::Log("筛选角色等级模板：" + row->key);
        // With 3,4,5 in diffLevel, level 3 gets this template alone, while 4 and 5 also get the
        // next one, from which TakeArts may borrow.
        if (place) return {row, place == 0 ? nullptr : MemberOfFamily(xmlKey, i + 1)};
    }
    return {last, nullptr};
}

Role XiaKeSystem::CreateRoleInstanceFromXmlGrouth(std::string_view xmlKey, int sLv) {
    auto templates = SelectRoleInstanceFromXmlMatchLevelTemplate(xmlKey, sLv);
    auto role = MakeFrom(xmlKey, sLv, templates);
    if (!role) return nullptr;
    auto index = Split(templates.first->key, "#");
    // K#2 gives 2, and the bare K gives 0.
    role->GrowthTemplateLv = index.size() > 1 ? FromText<int32_t>(index[1]) : 0;
    role->XiaKeBattleIdentityValue = XiaKeBattleIdentity::Hero;

    auto family = MemberOfFamily(xmlKey, 0);
    SetFightingAttributes(*role, family ? *family : *templates.first, [&](std::string_view column) {
        return ComputeLevelTeamplateXiakeAttributeNumHero(column, sLv);
    });
    GainFixedTraits(*role, *templates.first);
    // No second template is passed, so these arts don't depend on chance.
    TakeArts(*role, {templates.first, nullptr});
    RestoreXiaKeXingXia(*role);
    return role;
}

Role XiaKeSystem::CreateRoleInstanceFromXmlMatchLevelTemplate(std::string_view xmlKey, int levelTemplate,
                                                              XiaKeBattleIdentity identity,
                                                              const Role& hero) {
    auto templates = SelectRoleInstanceFromXmlMatchLevelTemplate(xmlKey, levelTemplate);
    auto role = MakeFrom(xmlKey, levelTemplate, templates);
    if (!role) return nullptr;
    role->XiaKeBattleIdentityValue = identity;

    // For soldiers the hero's guanli enters each attribute and his exported triggers are added;
    // other identities go by level alone.
    bool isSoldier = identity == XiaKeBattleIdentity::Soldier;
    auto family = MemberOfFamily(xmlKey, 0);
    SetFightingAttributes(*role, family ? *family : *templates.first, [&](std::string_view column) {
        return isSoldier ? ComputeLevelTeamplateXiakeAttributeNumSoldier(column, levelTemplate, *hero)
                         : ComputeLevelTeamplateXiakeAttributeNumHero(column, levelTemplate);
    });
    GainFixedTraits(*role, *templates.first);
    TakeArts(*role, templates);
    if (isSoldier && hero) AddTemporaryTrigger(*role, ExportSoldierTriggers(*hero));
    RestoreXiaKeXingXia(*role);
    return role;
}

// Here source receives and target gives. Attributes are overwritten, while arts that source
// already knows are skipped and keep their state. Articles move instead of being copied, so target
// loses those that source didn't have.
void XiaKeSystem::SynchronizationRoleXMLGrowth(RoleSP& source, RoleSP& target) {
    source.GrowthTemplateLv = target.GrowthTemplateLv;
    for (auto attribute : fightingAttributes)
        ForceSetXiaKeBaseAttribute(source, attribute, GetXiaKeBaseAttributeNumber(target, attribute));
    for (const auto& trait : target.RoleTraitList) GainTrait(source, trait->Key, trait->TraitPermission);
    for (const auto& art : target.WuXueList) {
        if (HasWuXue(source, art->Key)) continue;
        auto learnt = AddWuXue(source, art->Key);
        if (art->WuXueState.Get() == WuXueSPState::FirstPos)
            SetEquipWuXueState(source, learnt, WuXueSPState::FirstPos);
    }
    for (const auto& article : GetArticleList(target)) TakeOver(source, target, article);
}

}  // namespace Vellmoor
