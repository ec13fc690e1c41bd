// The list out of which one article is chosen, and the frame of one that nobody has made yet.
#pragma once

#include "ui/framework/widgets/ui_article_item.h"
#include "ui/framework/windows/widget_pools.h"
#include "ui/screens/cards/slot_box.h"

namespace Vellmoor {

class ArticleInstanceSP;

std::string FrameOf(int level);  // of an article of that level that is still to come

// Lies over its window while the player chooses:
//     chooser->Open("选择【铁】", articles, [this](const auto& article) { Put(article); });
class ArticleChooser final : public engine::Component {
  public:
    COMPONENT_FIELDS(ArticleChooser);
    template <class T>
    using Handle = engine::Handle<T>;
    using Article = Shared<ArticleInstanceSP>;

    void Open(const std::string& title, const std::vector<Article>& articles,
              std::function<void(const Article&)> chosen);
    void Close() { GetNode().SetActive(false); }

  protected:
    void OnCreate() override { closeBtn->clicked.Add(this, &ArticleChooser::Close); }

  private:
    FIELD(Handle<engine::Label>, chooserTitle);
    FIELD(Handle<engine::Node>, chooserContent);
    FIELD_AS("chooserCloseBtn", Handle<engine::Button>, closeBtn);

    WidgetPools widgets_;
};

}  // namespace Vellmoor
