/*
 * Turns the text keys in script lines into roles and articles. A key is the default marker, a
 * memory tag, a god's key, or else a plain key that is put as a question to other parts of the
 * game through AskNow. GetScriptTargetValueRole raises an error when a memory gives no role, while
 * FindRole and FindArticle test with HoldsNothing first and return null.
 */
#include "script/script_names.h"

#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/records/article_instance_sp.h"
#include "role/records/role_sp.h"
#include "script/game_script.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

using VellmoorGameUtility::IsMemeoryDataTag;

// The position in GodRoles plus one is the enum value: the third key has index 2 and gives 3. The
// list must therefore keep the order of RoleGodType.
RoleGodType GodBehind(std::string_view key) {
    const auto& gods = GameMemeoryDataSystemKey::GodRoles;
    auto found = std::ranges::find(gods, key);
    return found == gods.end() ? RoleGodType::None : static_cast<RoleGodType>(found - gods.begin() + 1);
}

// Gods' keys are left out, because they are answered by GodOfType and need no stored data.
bool HoldsNothing(std::string_view key) {
    return IsMemeoryDataTag(key) && GodBehind(key) == RoleGodType::None &&
           !System<GameMemorySystem>().HasData(key);
}

}  // namespace

Shared<RoleSP> GetScriptTargetValueRole(std::string_view targetKey, bool npcFirst,
                                        const Shared<RoleSP>& defaultRole) {
    // Comes before the default, so an empty key means nobody even when a default role is given.
    if (targetKey.empty()) return nullptr;
    if (targetKey == GameMemeoryDataSystemKey::Default) return defaultRole;
    if (!IsMemeoryDataTag(targetKey)) return AskNow(RoleOfKey{targetKey, npcFirst}).value_or(nullptr);
    if (auto god = GodBehind(targetKey); god != RoleGodType::None)
        return AskNow(GodOfType{god}).value_or(nullptr);
    auto role = System<GameMemorySystem>().GetRole(targetKey);
    if (!role) throw ScriptError("获取一个空数据：" + std::string(targetKey));
    return role;
}

Shared<RoleSP> FindRole(std::string_view key, const Shared<RoleSP>& defaultRole) {
    // Must come before HoldsNothing, which could otherwise turn the default marker into null.
    if (key == GameMemeoryDataSystemKey::Default) return defaultRole;
    return HoldsNothing(key) ? nullptr : GetScriptTargetValueRole(key, false);
}

Shared<ArticleInstanceSP> FindArticle(std::string_view key) {
    if (key.empty() || HoldsNothing(key)) return nullptr;
    if (IsMemeoryDataTag(key)) return System<GameMemorySystem>().GetArticle(key);
    return AskNow(NewArticle{key}).value_or(nullptr);
}

}  // namespace Vellmoor
