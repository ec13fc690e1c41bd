// Somebody at his craft: two materials lie before him, out of the sect's warehouse or his own bag, and one
// thing is made of them. Materials that aren't used go back to where they were.
//     Workbench bench(smith, ArticleCompositionTableType::Smithing, ArticleStock());
//     bench.Choose(recipe), bench.LayCheapest(), bench.Put(0, steel);
//     auto knife = bench.Make();
#pragma once

#include <array>

#include "articles/recipes.h"
#include "base/verdict.h"
#include "sect/warehouse/article_stock.h"

namespace Vellmoor {

class Workbench {
  public:
    using Article = Shared<ArticleInstanceSP>;
    using Recipe = Row<ArticleCompositionTable>;
    static constexpr size_t materialCount = 2;

    Workbench() = default;
    Workbench(Shared<RoleSP> maker, ArticleCompositionTableType craft, ArticleStock stock);

    int interactionPoints = 0;  // for the first thing that is made; all others come with it
    float moneyFactor = 0;      // what somebody from outside takes for his work; 0: nothing

    const Recipes& Known() const { return known_; }
    Recipes Possible() const;                                             // with what lies in the stock
    Recipes StillToLearn() const;                                         // the others of this craft
    static std::string DemandsOf(const ArticleCompositionTable& recipe);  // "烹饪·小成、天工巧手"
    // The traits by which he knows them, joined by "、".
    std::string Mastered() const;

    void Choose(const Recipe& recipe);  // none: everything goes back
    const Recipe& Chosen() const { return chosen_; }
    std::string TagOf(size_t place) const;
    std::vector<Article> Candidates(size_t place) const;
    void Put(size_t place, const Article& material);
    void LayCheapest();  // what the stock has for it, so that nobody has to pick flour from a list
    const Article& Material(size_t place) const { return materials_.at(place).Get(); }
    int CountOf(size_t place) const;  // of that material: this piece, and what still lies in the stock
    bool IsReady() const { return chosen_ && materials_[0] && materials_[1]; }

    int Level() const;  // of what comes out; 0 until both materials lie there
    static int WorthOf(const ArticleCompositionTable& recipe, int level);  // of the work alone
    int Worth() const;                                                     // with what lies there
    int Charge() const;                                                    // in liang
    Verdict CanMake() const;
    Article Make();  // an error unless it can be made
    // The same materials as the last time, where there are more of them. Whether they lie there now.
    bool LayAgain();
    bool CanLayAgain() const;

  private:
    int SkillLevel() const;
    Article LikeLast(size_t place) const;  // in the stock; empty when there is none

    Shared<RoleSP> maker_;
    ArticleCompositionTableType craft_ = ArticleCompositionTableType::None;
    ArticleStock stock_;
    bool isForHimself_ = false;
    Recipes known_;
    Recipe chosen_;
    std::array<TakenArticle, materialCount> materials_;
    std::array<std::string, materialCount> last_;  // what was used, by source key
};

}  // namespace Vellmoor
