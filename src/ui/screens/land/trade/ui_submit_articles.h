// Somebody asks for a few things. The player puts them before him, one into each box.
#pragma once

#include "app/core/requests/request.h"
#include "sect/warehouse/demanded_articles.h"
#include "story/scenes/hand_in.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/land/trade/article_views.h"

namespace Vellmoor {

// One box of the window; beyond the handle to its slot box it declares no state of its own.
class UISubmitBox final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UISubmitBox);

    FIELD(Handle<SlotBox>, box);
};

class UISubmitArticles final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UISubmitArticles);

    void Bind(const HandInArticles& asked, const ReplyTo<HandInArticles>& reply);

  private:
    void OnOpen() override;
    // Assigning an empty value drops whatever the last request left, so the next opening doesn't
    // start with it.
    void OnClose() override { demanded_ = {}; }
    void AddBox(size_t piece);
    void Choose(size_t piece);
    void ShowBoxes();

    FIELD(Handle<Node>, itemBoxPrefab);
    FIELD(Handle<Node>, boxContent);
    FIELD(Handle<ArticleChooser>, chooser);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, cancelBtn);

    // A plain member, which closing the window doesn't clear by itself; OnClose has to.
    DemandedArticles demanded_;
};

}  // namespace Vellmoor
