/*
 * Collects demanded articles, one box for each piece. demanded_ holds what was put where; a click
 * on a box opens the chooser, its answer goes into demanded_, and ShowBoxes redraws from there.
 * Nothing is handed over before the player confirms a complete set.
 */
#include "ui/screens/land/trade/ui_submit_articles.h"

#include "articles/records/article_instance_sp.h"
#include "role/records/role_sp.h"
#include "script/script_names.h"
#include "ui/screens/cards/slot_contents.h"

namespace Vellmoor {

void UISubmitArticles::OnOpen() {
    WhileInUse(cancelBtn->clicked, [this] { Close(); });
}

void UISubmitArticles::Bind(const HandInArticles& asked, const ReplyTo<HandInArticles>& reply) {
    bool isWarehouse = asked.source.empty() || asked.source == "WareHouse";
    // Without an owner, be it for the warehouse or because no role was found, the default stock is
    // used.
    auto owner = isWarehouse ? nullptr : GetScriptTargetValueRole(asked.source, false, nullptr);
    demanded_ = DemandedArticles(asked.articles, asked.types, owner ? ArticleStock(owner) : ArticleStock());
    chooser->Close();
    DestroyAllWidget<UISubmitBox>();
    // ShowBoxes matches boxes to pieces by position, so they are added in the order of the pieces
    // after the old ones are gone.
    for (size_t piece = 0; piece < demanded_.Count(); ++piece) AddBox(piece);
    ShowBoxes();
    WhileInUse(confirmBtn->clicked, [this, reply] {
        // HandOver runs only here, once complete.
        if (demanded_.IsComplete()) CloseWith(reply, demanded_.HandOver());
    });
}

void UISubmitArticles::AddBox(size_t piece) {
    auto& widget = AddWidget<UISubmitBox>(itemBoxPrefab, boxContent);
    // Tied to the box, not the window, because each Bind makes new boxes.
    widget.KeepWhileInUse(
        std::make_shared<Subscription>(widget.box->pressed->clicked.Add([this, piece] { Choose(piece); })));
}

void UISubmitArticles::Choose(size_t piece) {
    chooser->Open("选择【" + demanded_.KindOf(piece) + "】", demanded_.Candidates(piece),
                  [this, piece](const auto& article) {
                      demanded_.Put(piece, article);
                      ShowBoxes();
                  });
}

void UISubmitArticles::ShowBoxes() {
    auto boxes = GetWidgetList<UISubmitBox>();
    for (size_t piece = 0; piece < boxes.size(); ++piece) {
        auto& box = *boxes[piece]->box;
        if (const auto& article = demanded_.PutAt(piece)) {
            box.Fill(ContentOf(article));
            continue;
        }
        box.Clear(demanded_.KindOf(piece), "点一下，挑一件交上去。");
    }
    confirmBtn->SetInteractable(demanded_.IsComplete());
}

}  // namespace Vellmoor
