/*
 * Draws candidates for the sect and settles whom a newcomer gets on with. Templates are drawn by
 * weight, wanted labels first, and each is made into a role with attributes and a wage. The
 * finished roles lie in the shared list of ReadySelectXiaKes, which the next selection clears. The
 * ties are made separately, once somebody is taken in.
 */
#include "life/recruits.h"

#include <set>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/random.h"
#include "base/utf8.h"
#include "engine/platform/log.h"
#include "game/config/game_config_system.h"
#include "game/config/game_string_key_config.h"
#include "game/random_element_sets.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/relations/occasion.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/flags/happen_marks.h"
#include "sect/hallvar_system.h"
#include "sect/standing/stability.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

using Role = Shared<RoleSP>;

// --- Whom the player may choose ---

bool HasLabels(const RoleStructureTable& row, const std::string& labels) {
    return std::ranges::all_of(Split(labels, "&"), [&](const auto& label) { return row.HasLabel(label); });
}

bool IsWanted(const RoleStructureTable& row, const std::vector<std::string>& labels) {
    // "#" parts alternatives and "&" joins labels that must all be there: "少年#医者&江湖" wants either
    // 少年, or 医者 and 江湖 together.
    return std::ranges::any_of(
        labels, [&](const auto& label) { return label == "All" || label == "ALL" || HasLabels(row, label); });
}

std::set<std::string> TemplatesInSect() {
    std::set<std::string> templates;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers())
        templates.insert(member->XmlRoleKey.Get());
    return templates;
}

void DrawFrom(RandomElementSets& pool, size_t count, std::vector<std::string>& drawn) {
    while (drawn.size() < count) {
        auto element = pool.PopupRandomElemnt();
        // A dry pool is no error: the caller gets fewer than it asked for.
        if (!element) return GameDebug::Log("选拔集合已经抽空！");
        drawn.push_back(element->key);
    }
}

// Whoever was turned away doesn't come back soon under another name.
HappenMarks Offered() {
    return {*GameRuntimeData::Instance()->XXStoryHappenMark, "Recruit"};
}
int WeightOf(const RoleStructureTable& row) {
    // Somebody not shown before is 100 times as likely to be drawn as one who was. The weight of 1
    // keeps the latter possible when few are left.
    return Offered().TimesShown(row.key) == 0 ? 100 : 1;
}

std::vector<std::string> DrawTemplates(int count, int lv, std::string_view labels) {
    GameDebug::Log("候选侠客标签：" + std::string(labels));
    auto taken = TemplatesInSect();
    auto wanted = Split(labels, "#");
    RandomElementSets fitting("default"), others("default");
    for (const auto& row : ConfigTable::GetAll<RoleStructureTable>()) {
        // Wrong grade, not selectable or already in the sect: these go into neither pool, so the
        // second can't bring them back.
        if (!row->EnableSelect() || taken.contains(row->key) || row->GetXiaKeAptitudeLeve() != lv) continue;
        (IsWanted(*row, wanted) ? fitting : others).AddElment("", row->key, WeightOf(*row));
    }
    std::vector<std::string> drawn;
    // A count of 0 or less still draws one.
    auto wantedCount = static_cast<size_t>(std::max(1, count));
    DrawFrom(fitting, wantedCount, drawn);
    // Both calls fill the same list up to the same count, so the others only close the gap: with 3
    // asked for and 2 fitting, one comes from here.
    DrawFrom(others, wantedCount, drawn);
    for (const auto& key : drawn) Offered().MarkShown(key);
    return drawn;
}

// A famous sect draws better people.
float AttributeOf(const RoleSP& role, std::string_view attribute) {
    auto fame = static_cast<float>(System<HallvarSystem>().GetShengWangLv());
    // With fame 4 and aptitude 60 this gives (2 + 1.2) + 14 * 60 / 30 = 31.2. Fame counts twice,
    // in the base and as a factor on the aptitude.
    auto aptitude = static_cast<float>(GetXiaKeBaseAttributeAptitude(role, attribute));
    return (fame * 0.5f + 1.2f) + (fame + 10) * aptitude / 30;
}

Role MakeCandidate(const std::string& roleTemplate) {
    auto role = System<XiaKeSystem>().CreateRoleInstanceRandomCustom(roleTemplate);
    // The guard around each candidate in SimpleSelectXiaKe catches this, so one missing template
    // costs one candidate and not the whole selection.
    if (!role) throw Error("没有侠客模板：" + roleTemplate);
    for (auto attribute : {"外功", "内功", "轻功", "智慧", "管理"})
        ForceSetXiaKeBaseAttribute(*role, attribute, AttributeOf(*role, attribute));
    // The wage depends on the sum of the base attributes, so it is set only after the loop above
    // has forced them.
    SetWage(*role, GameConfigSystem::Instance().ComputeXiaKeWage(GetXiaKeIdentityLevel(*role),
                                                                 GetXiaKeSumBaseAttribute(*role)));
    RestoreXiaKeXingXia(*role);
    return role;
}

// --- Whom he gets on with ---

struct Chances {
    float friendly, hostile;
};
// An unsettled sect makes enemies: from 60 up a friend has chance 1 and an enemy 0, and from -60
// down it is 0.1 against 0.9.
Chances ChancesByStability(int stability) {
    if (stability >= 60) return {1, 0};
    if (stability >= 0) return {0.7f, 0.3f};
    if (stability >= -59) return {0.3f, 0.7f};
    return {0.1f, 0.9f};
}

struct Range {
    int low, high;
};

// Changes only what role thinks of other. For both sides it has to be called twice, and each call
// draws its own number from the range.
void Meet(RoleSP& role, const RoleSP& other, Range liking) {
    Occasion firstSight("");  // whatever brought him here: they like each other's faces or they don't
    ChangeRelationShip(role, other.Key, GameStringKeyConfig::StringKey().Relation_Met);
    ChangeRelationNumber(role, other.Key, SharedRandom().Integer(liking.low, liking.high), false);
}

}  // namespace

// The result refers to the shared list, so it changes with the next selection. It may be shorter
// than count, or empty.
const std::vector<Role>& SimpleSelectXiaKe(int count, int lv, std::string_view labels) {
    auto& ready = ReadySelectXiaKes();
    ready.clear();
    engine::Guarded("快速选拔逻辑出错！", [&] {
        for (const auto& roleTemplate : DrawTemplates(count, lv, labels)) {
            engine::Guarded("快速选拔逻辑生成角色错误:" + roleTemplate,
                            [&] { ready.push_back(MakeCandidate(roleTemplate)); });
        }
    });
    return ready;
}

const std::vector<Role>& SelectXiaKeForPoints(int price, int count, int lv, std::string_view labels) {
    // The price is for the whole draw, whatever the number of candidates, and is taken before it.
    System<HallvarSystem>().ChangeRenCaiPoint(Sign::Minus, price);
    return SimpleSelectXiaKe(count, lv, labels);
}

// At most one becomes a friend and one an enemy. The others have heard of him.
void ConfigSelectXiaKeRelation(const Role& xiake) {
    constexpr size_t mostMet = 3;
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    // He may already be in the list, and mustn't meet himself.
    std::erase(members, xiake);
    SharedRandom().Shuffle(members);
    // After the shuffle the first three are a random choice. The minimum keeps resize from filling
    // a smaller sect up with empty entries.
    members.resize(std::min(members.size(), mostMet));

    auto chances = ChancesByStability(GetHallvarWenDing());
    // Friend and enemy are rolled apart, so both, one or neither may come.
    bool findsFriend = SharedRandom().Chance(chances.friendly);
    bool findsEnemy = SharedRandom().Chance(chances.hostile);
    for (const auto& member : members) {
        Range liking{-20, 20};
        // The exchange uses the chance up with the first member it reaches. If both were rolled,
        // the first becomes the friend and the second the enemy; with a single member only the
        // friend comes about.
        if (std::exchange(findsFriend, false))
            liking = {40, 60};
        else if (std::exchange(findsEnemy, false))
            liking = {-40, -20};
        Meet(*xiake, *member, liking);
        Meet(*member, *xiake, liking);
    }
}

}  // namespace Vellmoor
