// The martial arts of the sect itself, and the boxes in which its members practise them.
#include "arts/martial_arts.h"
#include "base/find.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "sect/hallvar_system.h"
#include "sect/records/hallvar_wu_xue_sp.h"

namespace Vellmoor {

namespace {

using Art = Shared<HallvarWuXueSP>;

// Fetched from the running game's records at each call, so that lookups and changes meet in the
// same list.
SavedList<Art>& Arts() {
    return GameRuntimeData::Instance()->HallvarWuXueList;
}

// An art without a table row counts as None, so a search of a box for a real type passes it over.
WuXueType TypeOf(const HallvarWuXueSP& art) {
    auto row = WuXueTable::GetTable(art.WuXueKey);
    return row ? Vellmoor::TypeOf(*row) : WuXueType::None;
}

}  // namespace

// Refusing a key that is already held keeps keys unique, which the lookups rely on: they stop at
// the first match.
bool HallvarSystem::GainHallvarWuXue(std::string_view key) {
    if (HasHallvarWuXue(key)) {
        GameDebug::LogWarning("已存在相同的门派武学（获得无效）");
        return false;
    }
    auto art = MakeShared<HallvarWuXueSP>();
    art->WuXueKey = key;
    Arts().push_back(art);
    return true;
}

void HallvarSystem::RemoveHallvarWuXue(std::string_view key) {
    Arts().Remove(GetHallvarWuXue(key));
}

Art HallvarSystem::GetHallvarWuXue(std::string_view key) const {
    return FindFirst(Arts(), [&](const auto& art) { return art.WuXueKey.Get() == key; });
}

bool HallvarSystem::HasHallvarWuXue(std::string_view key) const {
    return GetHallvarWuXue(key) != nullptr;
}

const std::vector<Art>& HallvarSystem::GetAllHallvarWuXue() const {
    return Arts().Get();
}

// Index 0 takes the art out of its box; an unknown key changes nothing.
void HallvarSystem::SetHallvarWuXueXiuLianBoxIndex(int index, std::string_view key) {
    if (auto art = GetHallvarWuXue(key)) art->XiuLianBoxIndex = index;
}

// Box and type must both match, so one box can hold arts of different types side by side.
Art HallvarSystem::GetXiuLianBoxHallvarWuXue(int index, WuXueType type) const {
    return FindFirst(Arts(),
                     [&](const auto& art) { return art.XiuLianBoxIndex == index && TypeOf(art) == type; });
}

bool HallvarSystem::HasHallvarWuXueInXiuLianBox(std::string_view key) const {
    auto art = GetHallvarWuXue(key);
    return art && art->XiuLianBoxIndex != 0;
}

}  // namespace Vellmoor
