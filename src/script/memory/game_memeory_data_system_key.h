// Under which keys the game itself leaves roles and articles for scripts.
#pragma once

#include <array>
#include <string_view>

namespace Vellmoor::GameMemeoryDataSystemKey {

constexpr std::string_view RegulatorRoleKey = "[$RegulatorRole]";
constexpr std::string_view InteractionRole = "[$InteractionRole]";
constexpr std::string_view InteractionWorker = "[$InteractionWorker]";
constexpr std::string_view InteractionWorkers = "[$InteractionWorkers]";
constexpr std::string_view SubmitArticle = "[$SubmitArticle]";
constexpr std::string_view SubmitArticleList = "[$SubmitArticleList]";
constexpr std::string_view XingXiaRole = "[$XingXiaRole]";
constexpr std::string_view TravelRole = "[$TravelRole]";
// The gods are asked themselves, so the memory needn't hold them. In the order of RoleGodType, from 1 on.
constexpr std::array<std::string_view, 4> GodRoles = {"[$GodHabitus]", "[$GodLuck]", "[$GodMarriage]",
                                                      "[$GodKnowledge]"};
constexpr std::string_view UsingArticle = "[$UsingArticle]";
constexpr std::string_view ArticleUser = "[$ArticleUser]";
constexpr std::string_view AVGTriggerArticle = "[$AVGTriggerArticle]";
// Whoever the line runs for; never a stored value.
constexpr std::string_view Default = "[$Default]";

}  // namespace Vellmoor::GameMemeoryDataSystemKey
