/*
 * Builds the records for GameMemorySystem, each function choosing the class for its value and
 * leaving the filling to one template. A new record is in no store yet; the caller hands it to
 * AddData or SetData. The class chosen here decides how the value can be read later, since the
 * typed GetData raises a CastError for another one.
 */
#include "script/memory/game_memeory_data_create.h"

#include "articles/records/article_instance_sp.h"
#include "role/records/role_sp.h"

namespace Vellmoor::GameMemeoryDataCreate {

namespace {

// Data needs the members Key and Value, and its Value must accept what is assigned. Destroyed
// isn't touched here.
template <class Data>
Shared<Data> Create(std::string_view key, const auto& value) {
    auto data = MakeShared<Data>();
    data->Key = Text(key);
    data->Value = value;
    return data;
}

}  // namespace

Shared<GameMemeoryIntData> CreateInt(std::string_view key, int32_t value) {
    return Create<GameMemeoryIntData>(key, value);
}
Shared<GameMemeoryFloatData> CreateFloat(std::string_view key, float value) {
    return Create<GameMemeoryFloatData>(key, value);
}
Shared<GameMemeoryDoubleData> CreateDouble(std::string_view key, double value) {
    return Create<GameMemeoryDoubleData>(key, value);
}
Shared<GameMemeoryStringData> CreateString(std::string_view key, std::string_view value) {
    // Converted here because the record holds a Text and Create assigns the value just as it
    // comes.
    return Create<GameMemeoryStringData>(key, Text(value));
}
Shared<GameMemeoryRoleSp> CreateRole(std::string_view key, const Shared<RoleSP>& value) {
    return Create<GameMemeoryRoleSp>(key, value);
}
Shared<GameMemeoryRoleSpList> CreateRoles(std::string_view key, const std::vector<Shared<RoleSP>>& value) {
    return Create<GameMemeoryRoleSpList>(key, value);
}
Shared<GameMemeoryArticleSp> CreateArticle(std::string_view key, const Shared<ArticleInstanceSP>& value) {
    return Create<GameMemeoryArticleSp>(key, value);
}
Shared<GameMemeoryArticleSpList> CreateArticleList(std::string_view key,
                                                   const std::vector<Shared<ArticleInstanceSP>>& value) {
    return Create<GameMemeoryArticleSpList>(key, value);
}

}  // namespace Vellmoor::GameMemeoryDataCreate
