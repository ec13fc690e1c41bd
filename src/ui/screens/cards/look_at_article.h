// Everything about one article, without a way to change it.
#pragma once

#include "app/core/requests/request.h"
#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;

struct LookAtArticle {
    using Answer = void;
    Shared<ArticleInstanceSP> article;
};

}  // namespace Vellmoor
