// What this device remembers of the player: his last login, and what he has chosen for a new game until that
// game begins.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "base/shared.h"
#include "base/text.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

// Filled by the screens of a new game, and read once when it is set up.
struct NewGameConfig {
    std::string NewGameLineageUserRoleTemplate;
    std::vector<std::string> NewGameLineageUserRoleTraitList;
    std::string NewGameLineageHallvarWuXue;
    std::vector<Shared<RoleSP>> NewGameLineageXiaKeList;
    std::vector<Shared<ArticleInstanceSP>> NewGameLineageArticleList;
    std::vector<std::string> NewGameLineageEventScript;
    int32_t NewGameSelectSex = -1;
    std::string NewGameSelectLiHuiData;  // the portrait
    std::string NewGameUserNameFirst, NewGameUserNameLast;
    std::string NewGameUserHallvarNameFirst, NewGameUserHallvarNameLast;
    int32_t GameLevel = 0;
};

class LocalSaveData {
  public:
    // What texts read as that were never stored.
    static constexpr const char* None = "NONE";

    static void SaveUser(const std::string& account, const std::string& password, const std::string& name,
                         const std::string& token);
    // Empty after a logout.
    static std::string Account();
    static std::string RoleName();
    static void SetRoleName(const std::string& name);
    static int32_t RoleID();
    static void SetRoleID(int32_t id);

    // None as well until RecallSecrets() has called back.
    static std::string Password();
    static std::string AccountToken();
    static void RecallSecrets(std::function<void()> callback);

    static NewGameConfig& NewGame();
    static void ClearNewGameConfig() { NewGame() = {}; }
};

}  // namespace Vellmoor
