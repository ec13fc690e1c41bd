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
using Look = std::array<size_t, weights.size()>;  // a number for each drawing; 0 is none

// "C*12", or "12" in a portrait of that kind.
size_t NumberOf(std::string_view part, char kind = ' ') {
    if (part.empty() || part == "0") return 0;
    auto star = part.find('*');
    if (star != part.npos) return NumberOf(part.substr(star + 1), part[0]);
    return std::hash<std::string_view>()(part) * 31 + static_cast<size_t>(kind);
}

// A cap is the same cap in another colour: which one stands for it.
using Caps = std::map<size_t, size_t>;

Caps CapsSeenFromAfar() {
    Caps caps;
    auto set = ElementSets::GetElementSets("发式·看着一样");
    for (const auto& line : set ? set->GetAllElement() : std::vector<std::string>()) {
        auto alike = Split(line, " ");
        for (const auto& cap : alike) caps[NumberOf(cap)] = NumberOf(alike[0]);
    }
    return caps;
}

std::string_view CutOff(std::string_view& text, char end) {
    auto piece = text.substr(0, text.find(end));
    text.remove_prefix(std::min(text.size(), piece.size() + 1));
    return piece;
}

// "C#0.5,0.4#7,2,D*1". The game compares thousands of them as a new world begins.
Look LookOf(std::string_view portrait, const Caps& caps = {}) {
    Look look{};
    auto kind = CutOff(portrait, '#');
    CutOff(portrait, '#');
    if (kind.empty() || portrait.empty()) return look;
    auto parts = CutOff(portrait, '#');
    for (auto& part : look) part = NumberOf(CutOff(parts, ','), kind[0]);
    if (auto cap = caps.find(look[0]); cap != caps.end()) look[0] = cap->second;
    return look;
}

int Likeness(const Look& one, const Look& other) {
    int sum = 0;
    for (size_t i = 0; i < one.size(); ++i) sum += one[i] != 0 && one[i] == other[i] ? weights[i] : 0;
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
        if (NumberOf(parts[0]) == LookOf(portrait)[head]) return parts[1];
    }
    return "";
}

}  // namespace Vellmoor
