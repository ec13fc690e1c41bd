// What somebody asks for, piece by piece, and what the sect puts before him:
// "ArticleType#Material#2&HasTag#琴#1" are three pieces. Materials leave their owner at once and go back
// unless they are handed over; all else stays where it is.
#pragma once

#include "sect/warehouse/article_stock.h"

namespace Vellmoor {

class DemandedArticles {
  public:
    using Article = Shared<ArticleInstanceSP>;

    DemandedArticles() = default;
    // Of the articles that are offered, the stock's own.
    DemandedArticles(std::vector<Article> offered, std::string_view demands, ArticleStock stock);

    size_t Count() const { return pieces_.size(); }
    std::string KindOf(size_t piece) const;  // as the player reads it
    std::vector<Article> Candidates(size_t piece) const;
    void Put(size_t piece, const Article& article);
    const Article& PutAt(size_t piece) const;  // empty until something is
    bool IsComplete() const;
    std::vector<Article> HandOver();

  private:
    struct Piece {
        std::string kind, argument;
        TakenArticle material;
        Article other;
    };
    std::vector<Article> StillOffered() const;

    std::vector<Article> offered_;
    ArticleStock stock_;
    std::vector<Piece> pieces_;
};

}  // namespace Vellmoor
