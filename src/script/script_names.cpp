#include "script/script_names.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/records/article_instance_sp.h"
#include "base/process_wide.h"
#include "role/records/role_sp.h"
#include "script/game_memeory_data_system_key.h"
#include "script/game_memory_system.h"
#include "script/game_script.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

using VellmoorGameUtility::IsMemeoryDataTag;

Shared<RoleSP> Ask(const auto& source, const auto&... question) {
    return source ? source(question...) : nullptr;
}

bool IsGod(std::string_view key) {
    return std::ranges::find(GameMemeoryDataSystemKey::GodRoles, key) !=
           std::end(GameMemeoryDataSystemKey::GodRoles);
}

bool IsRemembered(std::string_view key) {
    return IsGod(key) || System<GameMemorySystem>().HasData(key);
}

}  // namespace

ScriptNames& NamesInScripts() {
    return ProcessWide<ScriptNames>();
}

Shared<RoleSP> GetScriptTargetValueRole(std::string_view targetKey, bool npcFirst,
                                        const Shared<RoleSP>& defaultRole) {
    const auto& names = NamesInScripts();
    if (targetKey.empty()) return nullptr;
    if (targetKey == GameMemeoryDataSystemKey::Default) return defaultRole;
    if (auto simulated = Ask(names.simulated, targetKey)) return simulated;
    if (!IsMemeoryDataTag(targetKey)) return Ask(names.role, targetKey, npcFirst);
    if (IsGod(targetKey)) return Ask(names.god, targetKey);
    auto role = System<GameMemorySystem>().GetRole(targetKey);
    if (!role) throw ScriptError("获取一个空数据：" + std::string(targetKey));
    return role;
}

Shared<RoleSP> FindRole(std::string_view key) {
    if (IsMemeoryDataTag(key) && !IsRemembered(key)) return nullptr;
    return GetScriptTargetValueRole(key, false);
}

Shared<ArticleInstanceSP> FindArticle(std::string_view key) {
    if (!IsMemeoryDataTag(key))
        return NamesInScripts().newArticle ? NamesInScripts().newArticle(key) : nullptr;
    return IsRemembered(key) ? System<GameMemorySystem>().GetArticle(key) : nullptr;
}

}  // namespace Vellmoor
