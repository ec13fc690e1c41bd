/*
 * Splits a demand into single pieces, finds what fits each of them and keeps what the player puts
 * there. A material is held as a TakenArticle, outside the stock, while anything else is only
 * pointed to by other and hidden from further choice. Put clears both before it sets one, so a
 * piece never has two articles. HandOver ends it all by emptying the list of pieces.
 */
#include "sect/warehouse/demanded_articles.h"

#include <algorithm>

#include "articles/article_facts.h"
#include "articles/article_lists.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/errors.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/texts/display_texts.h"

namespace Vellmoor {

DemandedArticles::DemandedArticles(std::vector<Article> offered, std::string_view demands, ArticleStock stock)
    : offered_(std::move(offered)), stock_(std::move(stock)) {
    for (const auto& demand : Split(demands, "&")) {
        auto parts = Split(demand, "#");
        if (parts.size() != 3) throw FormatError("no demand of a kind and a count: " + demand);
        // "HasTag#琴#2" gives two pieces of the same kind and argument, each filled on its own. A
        // count of zero or less gives none.
        for (int i = FromText<int32_t>(parts[2]); i > 0; --i) {
            pieces_.emplace_back();
            pieces_.back().kind = parts[0];
            pieces_.back().argument = parts[1];
        }
    }
}

std::string DemandedArticles::KindOf(size_t piece) const {
    const auto& [kind, argument, material, other] = pieces_.at(piece);
    if (kind == "All") return "物品";
    return kind == "ArticleType" ? VellmoorGameUtility::ArticleTypeToChinese(argument) : argument;
}

// A material is offered while its owner has any of it, whichever stack it lies in by now.
std::vector<Shared<ArticleInstanceSP>> DemandedArticles::StillOffered() const {
    // Starts from what the stock holds now, so an offered article that has left it since is no
    // longer a choice.
    std::vector<Article> list;
    for (const auto& article : stock_.Articles()) {
        bool isOffered = std::ranges::any_of(offered_, [&](const Article& one) {
            return one == article ||
                   (ArticleFacts::IsMaterial(*article) && one->SourceKey() == article->SourceKey());
        });
        // Only other needs a look, since a material that was put has already left the stock.
        bool isPut = std::ranges::any_of(pieces_, [&](const Piece& piece) { return piece.other == article; });
        if (isOffered && !isPut) list.push_back(article);
    }
    return list;
}

std::vector<Shared<ArticleInstanceSP>> DemandedArticles::Candidates(size_t piece) const {
    return ConditionClassifyArticleList(StillOffered(), pieces_.at(piece).kind, {pieces_.at(piece).argument});
}

void DemandedArticles::Put(size_t index, const Article& article) {
    auto& piece = pieces_.at(index);
    // The old piece goes back before the new one is taken. The assignment below alone would do it
    // the other way round, as its right side is built first.
    piece.material.GiveBack();
    piece.other = nullptr;
    if (ArticleFacts::IsMaterial(*article))
        piece.material = TakenArticle(stock_, article);
    else
        piece.other = article;
}

const Shared<ArticleInstanceSP>& DemandedArticles::PutAt(size_t index) const {
    const auto& piece = pieces_.at(index);
    return piece.other ? piece.other : piece.material.Get();
}

bool DemandedArticles::IsComplete() const {
    return std::ranges::all_of(pieces_, [](const Piece& piece) { return piece.other || piece.material; });
}

std::vector<Shared<ArticleInstanceSP>> DemandedArticles::HandOver() {
    std::vector<Article> list;
    // A piece with nothing put yields an empty entry, so IsComplete should hold before. What comes
    // from other still lies in the stock, and removing it is left to the caller.
    for (auto& piece : pieces_) list.push_back(piece.other ? piece.other : piece.material.Use());
    pieces_.clear();
    return list;
}

}  // namespace Vellmoor
