// Tells the script language who and what the keys in its lines stand for.
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "script/script_names.h"

namespace Vellmoor {

namespace {

// Somebody in the game, else a new one from his template, who is there for this line alone.
Shared<RoleSP> FindOrMake(const RoleOfKey& asked) {
    auto& roles = System<XiaKeSystem>();
    auto role = roles.GetGlobalXiaKeForKey(asked.key, asked.npcFirst);
    return role ? role : roles.CreateRoleInstanceFromXml(asked.key);
}

}  // namespace

void AnswerForNamesInLines() {
    AnswerTo<RoleOfKey>(FindOrMake);
    AnswerTo<GodOfType>([](const GodOfType& asked) { return System<XiaKeSystem>().GetGodRole(asked.type); });
    AnswerTo<NewArticle>([](const NewArticle& asked) { return GenerateNativeAriticle(asked.key); });
}

}  // namespace Vellmoor
