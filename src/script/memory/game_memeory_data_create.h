// Makes the values that script memory holds, each with its key.
#pragma once

#include "script/records/game_memeory_data.h"

namespace Vellmoor::GameMemeoryDataCreate {

// The key is kept as given, brackets included, so it must be asked for in the same form:
// "[$Name]", not "Name".
Shared<GameMemeoryIntData> CreateInt(std::string_view key, int32_t value);
Shared<GameMemeoryFloatData> CreateFloat(std::string_view key, float value);
Shared<GameMemeoryDoubleData> CreateDouble(std::string_view key, double value);
Shared<GameMemeoryStringData> CreateString(std::string_view key, std::string_view value);
Shared<GameMemeoryRoleSp> CreateRole(std::string_view key, const Shared<RoleSP>& value);
// The whole list lies under one key. GetRole can't read it, as that expects what CreateRole makes.
Shared<GameMemeoryRoleSpList> CreateRoles(std::string_view key, const std::vector<Shared<RoleSP>>& value);
// Together with CreateRole this makes the kinds that SaveData takes from the Save store.
Shared<GameMemeoryArticleSp> CreateArticle(std::string_view key, const Shared<ArticleInstanceSP>& value);
Shared<GameMemeoryArticleSpList> CreateArticleList(std::string_view key,
                                                   const std::vector<Shared<ArticleInstanceSP>>& value);

}  // namespace Vellmoor::GameMemeoryDataCreate
