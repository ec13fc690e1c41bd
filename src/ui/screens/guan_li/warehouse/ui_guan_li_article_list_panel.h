// The sect's warehouse by kinds, and everything about the article that is looked at.
#pragma once

#include <vector>

#include "articles/article_system.h"
#include "engine/loop/routine.h"
#include "story/scenes/scene_messages.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/cards/looked_at.h"

namespace Vellmoor {

// Keeps one kind of article on show at a time, with currentTag_ saying which and filling_ adding
// its rows.
class UIGuanLiArticleListPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGuanLiArticleListPanel);

    // Tags run from 0 to 4; any other is ignored and leaves the list as it is.
    void RefreshArticleList(int tag);

  private:
    using Article = Shared<ArticleInstanceSP>;

    void OnOpen() override;
    void OnClose() override;
    void OnToggleSelect(bool isOn);
    // The story may have changed the warehouse, so the same kind is read anew.
    void OnExitAVG(const ExitAVG&) { RefreshArticleList(currentTag_); }

    static ArticleSystem::Articles GetDisplyList(int tag);
    void AddArticle(const Article& article);
    void OnSelectLookArticle(const Article& article);
    void DisplyIntelligenceInfo(const Article& article);
    void UseArticle(const Article& article);
    static void OnMTest();

    FIELD(Handle<Button>, mTestBtn);
    FIELD(Handle<LookedAt>, lookedAt);
    FIELD(std::vector<Handle<Toggle>>, classifyToggles);
    FIELD(Handle<ScrollArea>, articleList);
    FIELD(Handle<Node>, articleListContent);
    FIELD(Handle<ToggleGroup>, articleToggleGroup);

    // Changed only by RefreshArticleList, after its range check, so it can be passed back to it.
    int currentTag_ = 0;
    // Replaced at each refresh and stopped in OnClose.
    engine::RoutineHandle filling_;
};

}  // namespace Vellmoor
