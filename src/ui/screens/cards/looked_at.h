// What the player looks at, in full: a picture, its name, its tags, what is told of it, and lines of facts.
// Pickers have one below their cards, and some windows are little else.
//     lookedAt->Show(role);
//     lookedAt->AddLine("武学进度：120/420");
#pragma once

#include <string>
#include <vector>

#include "avatar/head_avata.h"
#include "base/shared.h"
#include "ui/framework/windows/widget_pools.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/cards/slot_box.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;
class WuXueTable;

class LookedAt final : public ReusedView {
  public:
    COMPONENT_FIELDS(LookedAt);

    // Nothing, or a word that tells how to begin.
    void Clear(const std::string& hint = "");
    void Show(const Shared<RoleSP>& role);
    void Show(const Shared<ArticleInstanceSP>& article);  // with its features, and without its effects
    void Show(const WuXueTable& art);

    void SetName(const std::string& name) { nameText->SetText(name); }
    void SetText(const std::string& text) { descText->SetText(text); }
    void AddTag(const std::string& tag);
    void AddLine(const std::string& line);
    void AddLines(const std::vector<std::string>& lines);
    void ClearLines();

  private:
    using ReusedView::Show;
    void Show(const SlotBox::Content& content);
    void Empty();

    FIELD(Handle<ScrollArea>, scroll);
    FIELD(Handle<Node>, invitation);  // while there is nothing to look at
    FIELD(Handle<Node>, picture);
    FIELD(Handle<HeadAvata>, head);
    FIELD(Handle<Node>, iconGo);
    FIELD(Handle<Image>, frame);
    FIELD(Handle<Image>, icon);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Node>, tagContent);
    FIELD(Handle<Node>, lineContent);

    WidgetPools widgets_;
};

}  // namespace Vellmoor
