// What articles and martial arts do, told in lines for the player: "外功+5".
#pragma once

#include <string>
#include <vector>

namespace Vellmoor {
class ArticleInstanceSP;
class WuXueTable;
}  // namespace Vellmoor

namespace Vellmoor::VellmoorGameUtility {

// Of the lines that are effects, and that anything can be told of.
std::vector<std::string> DescribeGameScriptTrigger(const std::vector<std::string>& scriptList);

std::vector<std::string> ExtractArticleTriggerDesc(ArticleInstanceSP& article);
std::vector<std::string> ExtractWuXueTriggerDesc(const WuXueTable& wuxue);

// What changes for a role that takes the second one in place of the first: what both do comes first.
std::vector<std::string> CompareArticleTriggerDesc(ArticleInstanceSP& article1, ArticleInstanceSP& article2);
std::vector<std::string> CompareTriggerDesc(const std::vector<std::string>& effects1,
                                            const std::vector<std::string>& effects2);

}  // namespace Vellmoor::VellmoorGameUtility
