// What an article does and is, put together from its rows: its own, its affix, its recipe and its materials.
#pragma once

#include <string>
#include <vector>

namespace Vellmoor {

class ArticleInstanceSP;
enum class ArticleType : int32_t;

namespace ArticleEffects {

ArticleType Type(ArticleInstanceSP& article);
// Lines of script, those of one kind added up.
std::vector<std::string> GetAllEffectScript(ArticleInstanceSP& article);
// What is told of it in words alone.
std::string DescEffects(ArticleInstanceSP& article);

}  // namespace ArticleEffects
}  // namespace Vellmoor
