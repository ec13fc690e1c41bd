// The faces of people whom nobody has described: the player tells his own apart at a glance.
#include <algorithm>
#include <array>
#include <limits>
#include <map>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "game/tables/element_sets.h"
#include "role/creation/template_steps.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_system.h"
#include "script/memory/game_memory_system.h"
#include "story/tables/li_hui_config_table.h"

namespace Vellmoor {

namespace {

// Hair, head, body, mouth, nose, eyes, brows, beard, and what he carries before and behind him.
constexpr std::array weights{6, 0, 2, 1, 0, 1, 1, 3, 2, 2};
using Look = std::array<std::string, weights.size()>;

// A cap is the same cap in another colour: which one stands for it.
using Caps = std::map<std::string, std::string>;

Caps CapsSeenFromAfar() {
    Caps caps;
    auto set = ElementSets::GetElementSets("发式·看着一样");
    for (const auto& line : set ? set->GetAllElement() : std::vector<std::string>()) {
        auto alike = Split(line, " ");
        for (const auto& cap : alike) caps[cap] = alike[0];
    }
    return caps;
}

// "C#0.5,0.4#7,2,D*1": a part is of the portrait's kind unless it says otherwise.
Look LookOf(std::string_view portrait, const Caps& caps = {}) {
    Look look;
    auto pieces = Split(portrait, "#");
    if (pieces.size() < 3) return look;
    auto parts = Split(pieces[2], ",");
    for (size_t i = 0; i < std::min(parts.size(), look.size()); ++i) {
        if (parts[i] == "0") continue;
        look[i] = parts[i].find('*') == std::string::npos ? pieces[0] + "*" + parts[i] : parts[i];
    }
    if (auto cap = caps.find(look[0]); cap != caps.end()) look[0] = cap->second;
    return look;
}

int Likeness(const Look& one, const Look& other) {
    int sum = 0;
    for (size_t i = 0; i < one.size(); ++i) sum += !one[i].empty() && one[i] == other[i] ? weights[i] : 0;
    return sum;
}

struct KnownLook {
    Look look;
    int closeness;
};

// Whom he sees every day, whom the world holds, and who may come yet: from the story, or as a stranger.
std::vector<KnownLook> LooksOfKnownPeople(const Caps& caps) {
    constexpr int own = 100, met = 40, toCome = 1;
    std::vector<KnownLook> looks;
    auto know = [&](std::string_view portrait, int closeness) {
        if (!portrait.empty()) looks.push_back({LookOf(portrait, caps), closeness});
    };
    const auto& people = System<XiaKeSystem>();
    for (const auto& ours :
         {people.GetXiaKeMembers(), ReadySelectXiaKes(), System<GameMemorySystem>().AllRoles()})
        for (const auto& role : ours) know(role->LiHuiData.Get(), own);
    for (const auto& others : {people.GetAlllRoleNPCs(), people.GetRoleGods()})
        for (const auto& role : others) know(role->LiHuiData.Get(), met);
    for (const auto& row : ConfigTable::GetAll<RoleStructureTable>()) know(row->fixLiHui1, toCome);
    for (const auto& row : ConfigTable::GetAll<LiHuiConfigTable>()) know(row->lihui, toCome);
    return looks;
}

// One who could be taken for somebody weighs more than many who share a brow with him.
int TakenForOthers(const Look& look, const std::vector<KnownLook>& known) {
    int sum = 0;
    for (const auto& other : known) {
        int likeness = Likeness(look, other.look);
        sum += other.closeness * likeness * likeness;
    }
    return sum;
}

}  // namespace

std::string DrawUnlikeOthers(const std::function<std::string()>& draw) {
    constexpr int tries = 24;
    auto caps = CapsSeenFromAfar();
    auto known = LooksOfKnownPeople(caps);
    std::string face;
    int least = std::numeric_limits<int>::max();
    for (int i = 0; i < tries && least > 0; ++i) {
        auto drawn = draw();
        int taken = TakenForOthers(LookOf(drawn, caps), known);
        if (taken >= least) continue;
        least = taken;
        face = drawn;
    }
    return face;
}

std::string DrawFace(const RoleStructureTable& row, int sex) {
    return DrawUnlikeOthers([&] { return row.GetRandomLihuiDataStr(sex); });
}

std::string AgesOf(std::string_view portrait) {
    constexpr size_t head = 1;
    auto set = ElementSets::GetElementSets("面相·年纪");
    for (const auto& line : set ? set->GetAllElement() : std::vector<std::string>()) {
        auto parts = Split(line, "#");
        if (parts[0] == LookOf(portrait)[head]) return parts[1];
    }
    return "";
}

}  // namespace Vellmoor
