// What an article does, put together from its rows: its own, its affix, its recipe and its materials.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class ArticleInstanceSP;
class GameScriptTriggerMachine;

namespace ArticleEffects {

// Lines of script, those of one kind added up.
const std::vector<std::string>& GetAllEffectScript(ArticleInstanceSP& article);
std::string GetAllEffectScriptStr(ArticleInstanceSP& article);
// What is told of it in words alone.
std::string DescEffects(ArticleInstanceSP& article);

GameScriptTriggerMachine& TriggerMachine(ArticleInstanceSP& article);
// What its effects come to for an attribute such as 价值 or 马力: what they add, less what they take.
int GetTRGT1articleAttrNumberSum(ArticleInstanceSP& article, std::string_view attributeTag);
int GetTRGT1articleAttrPercentSum(ArticleInstanceSP& article, std::string_view attributeTag);
int GetTRGT1BuildPlanAttributeSum(ArticleInstanceSP& article, std::string_view attributeTag);

// Of a building plan
int GetExtensionCount(ArticleInstanceSP& article);
std::string GetBuildPlanAddFeatures(ArticleInstanceSP& article);  // one a line

}  // namespace ArticleEffects
}  // namespace Vellmoor
