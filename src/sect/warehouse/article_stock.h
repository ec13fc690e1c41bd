// Where articles lie that can be traded, used up or handed over: the sect's warehouse, or somebody's bag.
// What is worn, and horses that are in use, are no part of it.
#pragma once

#include <memory>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

class ArticleStock {
  public:
    using Article = Shared<ArticleInstanceSP>;
    enum class Part { All, Public, Private };  // of a bag

    ArticleStock() = default;  // the warehouse
    explicit ArticleStock(Shared<RoleSP> owner, Part part = Part::All)
        : owner_(std::move(owner)), part_(part) {}

    const Shared<RoleSP>& Owner() const { return owner_; }  // of a bag
    std::vector<Article> Articles() const;
    void Add(const Article& article) const;
    void Remove(const Article& article, int count = 1) const;  // only of materials the count matters

  private:
    Shared<RoleSP> owner_;
    Part part_ = Part::All;
};

// One piece out of a stock, in somebody's hands. Unless it is used, it goes back as it was when this ends:
//     material_ = TakenArticle(stock, article);
//     product = Make(*material_.Use());
// In a save it lies where it came from: whoever loads it has nothing in his hands.
class TakenArticle {
  public:
    using Article = ArticleStock::Article;

    TakenArticle();
    TakenArticle(ArticleStock stock, const Article& article);
    TakenArticle(TakenArticle&& other) noexcept;
    TakenArticle& operator=(TakenArticle&& other) noexcept;
    ~TakenArticle();

    explicit operator bool() const { return Get() != nullptr; }
    const Article& Get() const;
    // From now on it belongs to whoever asked.
    Article Use();
    void GiveBack();

  private:
    class Hand;
    std::unique_ptr<Hand> hand_;
};

}  // namespace Vellmoor
