// Which of some articles the player hands over in a scene.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;

// One of them; of a material, as many as he likes.
struct PickArticle {
    struct Answer {
        Shared<ArticleInstanceSP> article;
        int32_t count = 1;
    };
    std::vector<Shared<ArticleInstanceSP>> articles;
    std::string advice = {};                         // what whoever gets it likes
    Shared<ArticleInstanceSP> suggestion = nullptr;  // the player looks at it first
};

// One for each of the kinds that are asked for. Materials have left their owner by then, nothing else has.
struct HandInArticles {
    using Answer = std::vector<Shared<ArticleInstanceSP>>;
    std::vector<Shared<ArticleInstanceSP>> articles;
    std::string types;   // as the scene's line has them
    std::string source;  // "WareHouse", or somebody's key
};

}  // namespace Vellmoor
