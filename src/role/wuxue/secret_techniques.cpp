/*
 * Works out which secret techniques a role can use and which of them it does use. The usable ones
 * lie in InPlay(role) together with the source they came from; the used ones are stored as text on
 * the role, either keys joined by # or entries of key#weight joined by *. RefreshWuXueAoYi
 * rebuilds both, and FirstRefreshWuXueAoYi does so only when the source has changed. Helpers that
 * read the usable list rely on one of these having run.
 */
#include "role/wuxue/secret_techniques.h"

#include "arts/secret_techniques.h"
#include "base/utf8.h"
#include "role/in_play.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

using Keys = std::vector<std::string>;
using Source = RoleInPlay::AoYisFrom;

bool ChoosesHimself(const RoleSP& role) {
    auto driver = role.RoleCtrlValue.Get();
    return driver == RoleControlType::Member || driver == RoleControlType::UserRole;
}

Source SourceFor(const RoleSP& role) {
    // A role driven as UserXiaKe draws on its arts as well, though ChoosesHimself is false for it.
    bool isHeroOfSect = ChoosesHimself(role) || role.RoleDriveStateValue.Get() == RoleDriveState::UserXiaKe;
    return isHeroOfSect ? Source::Arts : Source::Template;
}

Keys SplitStored(const Text& stored, std::string_view separator) {
    // Empty text has to give no keys at all, whatever Split would make of it.
    return stored.empty() ? Keys() : Split(stored, separator);
}

bool Holds(const Keys& keys, std::string_view key) {
    return std::ranges::find(keys, key) != keys.end();
}

bool CanUse(RoleSP& role, std::string_view key) {
    return std::ranges::any_of(InPlay(role).wuXueAoYis, [&](const auto& row) { return row->key == key; });
}

// What he has chosen and still can use.
Keys ChosenBy(RoleSP& role) {
    // Stored order is kept, and a key stored twice counts once. The stored text itself stays as it
    // is.
    Keys usable;
    for (const auto& key : SplitStored(role.CurrenUseAoYiKeys, "#")) {
        if (CanUse(role, key) && !Holds(usable, key)) usable.push_back(key);
    }
    return usable;
}

// Keeps that, and fills up with others.
void ChooseAgain(RoleSP& role) {
    auto chosen = ChosenBy(role);
    // With a#b#c stored, b lost and a, c, d, e, f, g usable, this gives a#c#d#e#f.
    for (const auto& row : InPlay(role).wuXueAoYis) {
        if (chosen.size() >= mostAoYiInUse) break;
        if (!Holds(chosen, row->key)) chosen.push_back(row->key);
    }
    role.CurrenUseAoYiKeys = Join(chosen, "#");
}

void TakeThoseOfTemplate(RoleSP& role) {
    auto& known = InPlay(role).wuXueAoYis;
    known.clear();
    Keys stored;
    // Every technique becomes usable, but only the first five are stored for use.
    for (const auto& [technique, weight] : GetConfigAoYi(role)) {
        known.push_back(technique);
        if (stored.size() < mostAoYiInUse) stored.push_back(technique->key + "#" + std::to_string(weight));
    }
    role.CurrenUseConfigAoYiKeys = Join(stored, "*");
}

}  // namespace

// The reference leads to the list that the next refresh rewrites, so don't hold it across a change
// of arts.
const std::vector<Row<WuXueAoYiTable>>& XiaKeExtension::WuXueAoYis(RoleSP& role) {
    FirstRefreshWuXueAoYi(role);
    return InPlay(role).wuXueAoYis;
}
bool XiaKeExtension::HasAoYi(RoleSP& role) {
    return !WuXueAoYis(role).empty();
}

std::vector<std::string> XiaKeExtension::GetCurrentUseAoYiKeys(RoleSP& role) {
    if (!ChoosesHimself(role)) return GetCurrentUseConfigAoYiKeys(role);
    // ChosenBy measures the stored keys against the usable list, which must be there first.
    FirstRefreshWuXueAoYi(role);
    return ChosenBy(role);
}

std::vector<std::string> XiaKeExtension::GetCurrentUseConfigAoYiKeys(RoleSP& role) {
    return SplitStored(role.CurrenUseConfigAoYiKeys, "*");
}

size_t XiaKeExtension::GetCurrentUseAoYiCount(RoleSP& role) {
    return GetCurrentUseAoYiKeys(role).size();
}

bool XiaKeExtension::IsActiveUseAoYi(RoleSP& role, std::string_view key) {
    if (ChoosesHimself(role)) return Holds(SplitStored(role.CurrenUseAoYiKeys, "#"), key);
    // Stored entries carry a weight, so only the part before the # is compared.
    return std::ranges::any_of(GetCurrentUseConfigAoYiKeys(role),
                               [&](const auto& stored) { return Split(stored, "#")[0] == key; });
}

void XiaKeExtension::ActiveUseAoYiKeys(RoleSP& role, std::string_view key) {
    // Neither a double nor an unusable key is turned away here; ChosenBy leaves them out on
    // reading.
    auto keys = SplitStored(role.CurrenUseAoYiKeys, "#");
    keys.emplace_back(key);
    role.CurrenUseAoYiKeys = Join(keys, "#");
}

void XiaKeExtension::CancelUseAoYiKeys(RoleSP& role, std::string_view key) {
    auto keys = GetCurrentUseAoYiKeys(role);
    std::erase(keys, key);
    role.CurrenUseAoYiKeys = Join(keys, "#");
}

void XiaKeExtension::RefreshWuXueAoYi(RoleSP& role) {
    auto& own = InPlay(role);
    // Noted first, as this is what FirstRefreshWuXueAoYi compares to tell that the work is done.
    own.aoYisFrom = SourceFor(role);
    if (own.aoYisFrom == Source::Template) return TakeThoseOfTemplate(role);
    own.wuXueAoYis = GetMatchAoYi(role);
    ChooseAgain(role);
}

void XiaKeExtension::FirstRefreshWuXueAoYi(RoleSP& role) {
    // Arts that change under the same source go unnoticed here, which is why SetEquipWuXueState
    // calls the full refresh.
    if (InPlay(role).aoYisFrom != SourceFor(role)) RefreshWuXueAoYi(role);
}

}  // namespace Vellmoor
