// An article as an article slot shows it. The sect's records know all this from their rows; the slot lies
// below them and asks through this.
#pragma once

#include <cstdint>
#include <string>

namespace Vellmoor {

struct ArticleLook {
    std::string Name, Icon;
    std::string Features;  // joined by "#"
    int32_t Level = 1;
    bool IsTreasure = false;
    bool IsPrivate = false;

    bool IsMaterial = false;  // comes in stacks
    int32_t ArticleCount = 1;
    bool IsConsumable = false;
    int32_t CurrentUseCount = 0, MaxUseCount = 0;

    bool CanBeEquipped = false;
    bool CanBeUsed = false;
};

class IShownArticle {
  public:
    virtual ~IShownArticle() = default;
    virtual ArticleLook Look() const = 0;
};

}  // namespace Vellmoor
