// What an article is. Its record holds little more than keys; the rest follows from their rows:
//     ArticleFacts::Name(*article), ArticleFacts::Worth(*article)
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class ArticleInstanceSP;
enum class ArticleType : int32_t;
enum class AtcleInteractionType : int32_t;

namespace ArticleFacts {

ArticleType Type(ArticleInstanceSP& article);
bool IsMaterial(ArticleInstanceSP& article);  // then many of a kind are one record
AtcleInteractionType InteractionType(ArticleInstanceSP& article);
std::string Name(ArticleInstanceSP& article);  // with its affix
std::string Icon(ArticleInstanceSP& article);
std::string Desc(ArticleInstanceSP& article);
int Level(ArticleInstanceSP& article);
int Worth(ArticleInstanceSP& article);  // in liang, at least 1

std::string Features(ArticleInstanceSP& article);  // joined by #
bool HasFeature(ArticleInstanceSP& article, std::string_view feature);
std::vector<std::string> Tags(ArticleInstanceSP& article);
bool HasTag(ArticleInstanceSP& article, std::string_view tag);

std::string UseCount(ArticleInstanceSP& article);
std::string UseInfoScript(ArticleInstanceSP& article);  // what matters of whoever shall use it
std::string InteractionCondition(ArticleInstanceSP& article);
// By type: the art of a manual, the building of a plan, what a material gives to what is made of it.
std::string Configs(ArticleInstanceSP& article);
int AffixLevel(ArticleInstanceSP& article);  // -3 to 3; 0 without an affix, and for treasures

}  // namespace ArticleFacts
}  // namespace Vellmoor
