// What the fallen drop. It lies there until the fight is won; only then it changes hands.
#pragma once

#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

// What somebody's luck adds to a chance: much where little can be had.
float LuckBonus(int luck, int drawLevel);

class Spoils {
  public:
    using Articles = std::vector<Shared<ArticleInstanceSP>>;

    // Whoever struck him down may be nobody. Gives what he drops.
    Articles ComputeArticleDraw(RoleSP* attacker, const Shared<RoleSP>& dead);
    // To whoever led, or into the sect's warehouse. Gives all of it.
    Articles HandOver(RoleSP& leader);

  private:
    struct Drop {
        Shared<RoleSP> owner;
        Shared<ArticleInstanceSP> article;  // of materials, a new one
        Shared<ArticleInstanceSP> from;     // where it comes from in his bag
    };
    std::vector<Drop> drops_;
};

}  // namespace Vellmoor
