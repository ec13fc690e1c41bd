// Which article the player gives away, and how many of it.
#pragma once

#include "app/core/requests/request.h"
#include "story/scenes/hand_in.h"
#include "ui/framework/widgets/ui_article_item.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/cards/looked_at.h"

namespace Vellmoor {

// Asks for one article and its number. Closing it by closeBtn sends no article; only the confirm
// button replies.
class UISelectArticlDetailPopuWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UISelectArticlDetailPopuWin);

    void Bind(const PickArticle& asked, const ReplyTo<PickArticle>& reply);

  private:
    using Article = Shared<ArticleInstanceSP>;

    void OnOpen() override;
    void OnClose() override;
    size_t KindToBeginWith() const;
    void ShowKind(size_t kind);
    void LookAt(const Article& article);
    void ChangeNumber(int by);

    // In the order of the kinds in the source file, with at least one toggle for each of them.
    FIELD(std::vector<Handle<Toggle>>, classifyToggle);
    FIELD(Handle<Label>, adviceText);
    FIELD(Handle<Node>, articleContent);
    FIELD(Handle<LookedAt>, lookedAt);
    FIELD(Handle<Node>, numberGo);
    FIELD(Handle<Label>, numberText);
    FIELD(Handle<Button>, addBtn);
    FIELD(Handle<Button>, reduceBtn);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, closeBtn);

    std::vector<Article> articles_;
    // May be null; then the first kind that has any articles is opened.
    Article suggestion_;
    // Null while nothing is selected, and number_ is 0 then; otherwise number_ is at least 1.
    Article looked_;
    int number_ = 0;
};

}  // namespace Vellmoor
