// What a manual of a martial art is worth to its reader.
#pragma once

#include <string>

namespace Vellmoor {

class ArticleInstanceSP;

// Experience of practice; a good copy teaches more.
int ComputeWuXueMiJiExp(ArticleInstanceSP& miji);
std::string TranslateWuXueArticleDesc(ArticleInstanceSP& article);

}  // namespace Vellmoor
