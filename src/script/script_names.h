// Who and what the keys in lines stand for: "[$Target]", "主角", the key of a template.
#pragma once

#include <string_view>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;
enum class RoleGodType : int32_t;

// Roles and articles lie above the script language, which asks for them.
// Somebody in the game, else a new one from his template. An NPC may share a member's key.
struct RoleOfKey {
    using Answer = Shared<RoleSP>;
    std::string_view key;
    bool npcFirst;
};
struct GodOfType {
    using Answer = Shared<RoleSP>;
    RoleGodType type;
};
struct NewArticle {
    using Answer = Shared<ArticleInstanceSP>;
    std::string_view key;
};

// After the @ of a line. A memory that holds nothing raises a ScriptError, so that nobody else pays.
Shared<RoleSP> GetScriptTargetValueRole(std::string_view targetKey, bool npcFirst,
                                        const Shared<RoleSP>& defaultRole = nullptr);
// As arguments: a memory that holds nothing means nobody.
Shared<RoleSP> FindRole(std::string_view key, const Shared<RoleSP>& defaultRole = nullptr);
Shared<ArticleInstanceSP> FindArticle(std::string_view key);

}  // namespace Vellmoor
