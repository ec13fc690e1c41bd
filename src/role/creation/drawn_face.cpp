// The faces of people whom nobody has described: the player tells his own apart at a glance.
#include <algorithm>
#include <array>
#include <limits>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "game/tables/element_sets.h"
#include "role/creation/template_steps.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_system.h"
#include "script/memory/game_memory_system.h"

namespace Vellmoor {

namespace {

// Hair, head, body, mouth, nose, eyes, brows, beard, and what he carries before and behind him.
constexpr std::array weights{6, 0, 2, 1, 0, 1, 1, 3, 2, 2};
using Look = std::array<std::string, weights.size()>;

// A cap is the same cap in another colour.
std::string SeenFromAfar(const std::string& hair) {
    static constexpr char alike[] = "发式·看着一样";
    auto set = ElementSets::GetElementSets(alike);
    for (const auto& line : set ? set->GetAllElement() : std::vector<std::string>()) {
        auto each = Split(line, " ");
        if (std::ranges::find(each, hair) != each.end()) return line;
    }
    return hair;
}

// "C#0.5,0.4#7,2,D*1": a part is of the portrait's kind unless it says otherwise.
Look LookOf(std::string_view portrait) {
    Look look;
    auto pieces = Split(portrait, "#");
    if (pieces.size() < 3) return look;
    auto parts = Split(pieces[2], ",");
    for (size_t i = 0; i < std::min(parts.size(), look.size()); ++i) {
        if (parts[i] == "0") continue;
        look[i] = parts[i].find('*') == std::string::npos ? pieces[0] + "*" + parts[i] : parts[i];
    }
    look[0] = SeenFromAfar(look[0]);
    return look;
}

int Likeness(const Look& one, const Look& other) {
    int sum = 0;
    for (size_t i = 0; i < one.size(); ++i) sum += !one[i].empty() && one[i] == other[i] ? weights[i] : 0;
    return sum;
}

// Those of the story may come yet.
std::vector<Look> LooksOfKnownPeople() {
    std::vector<Look> looks;
    for (const auto& known : {System<XiaKeSystem>().GetXiaKeMembers(), ReadySelectXiaKes(),
                              System<GameMemorySystem>().AllRoles()})
        for (const auto& role : known) looks.push_back(LookOf(role->LiHuiData.Get()));
    for (const auto& row : ConfigTable::GetAll<RoleStructureTable>())
        if (!row->fixLiHui1.empty()) looks.push_back(LookOf(row->fixLiHui1));
    return looks;
}

}  // namespace

std::string DrawFace(const RoleStructureTable& row, int sex) {
    constexpr int tries = 24;
    auto known = LooksOfKnownPeople();
    std::string face;
    int least = std::numeric_limits<int>::max();
    for (int i = 0; i < tries && least > 0; ++i) {
        auto drawn = row.GetRandomLihuiDataStr(sex);
        int most = 0;
        for (auto look = LookOf(drawn); const auto& other : known)
            most = std::max(most, Likeness(look, other));
        if (most >= least) continue;
        least = most;
        face = drawn;
    }
    return face;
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
