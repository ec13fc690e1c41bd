// What is asked of the player about one article.
#pragma once

#include <string>

#include "app/core/requests/request.h"
#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;

// How many of it he buys or sells, if any.
struct TradeArticle {
    using Answer = int;
    Shared<ArticleInstanceSP> article;
    std::string action = "购买";
    int price = 0;  // of one
    int maxNumber = 1;
};

}  // namespace Vellmoor
