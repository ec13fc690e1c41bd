// Who and what the keys in lines stand for: "[$Target]", "主角", the key of a template. Roles and articles
// lie above the script language, so their domains say how they are found.
#pragma once

#include <functional>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

struct ScriptNames {
    // One who is tried out by the behaviour simulator goes before all others.
    std::function<Shared<RoleSP>(std::string_view key)> simulated;
    std::function<Shared<RoleSP>(std::string_view key)> god;  // by the key of a memory
    // Somebody in the game, else a new one from his template. An NPC may share a member's key.
    std::function<Shared<RoleSP>(std::string_view key, bool npcFirst)> role;
    std::function<Shared<ArticleInstanceSP>(std::string_view key)> newArticle;
};
ScriptNames& NamesInScripts();

// After the @ of a line. A memory that holds nothing raises a ScriptError, so that nobody else pays.
Shared<RoleSP> GetScriptTargetValueRole(std::string_view targetKey, bool npcFirst,
                                        const Shared<RoleSP>& defaultRole = nullptr);
// As arguments: a memory that holds nothing means nobody.
Shared<RoleSP> FindRole(std::string_view key);
Shared<ArticleInstanceSP> FindArticle(std::string_view key);

}  // namespace Vellmoor
