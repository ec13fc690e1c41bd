// A martial art as a page out of its book: what it is called, its picture, how rare it is, and a line below.
#pragma once

#include "arts/tables/wu_xue_table.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIWuXueFrameItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIWuXueFrameItem);
    using Callback = std::function<void(const std::string& key)>;

    void Bind(std::string_view key);
    void BindClick(Callback callback);
    void DisplyBottomInfo(const std::string& txt);
    void Reset();  // as it was before the first art, also for one that no pool keeps

    Row<WuXueTable> Table() const { return table_; }  // of the art that is bound
    WuXueType WuxueType() const;

  private:
    void OnSpawn() override { Reset(); }
    void OnDespawn() override { Reset(); }

    FIELD(Handle<Toggle>, selectToggle);
    FIELD(Handle<Image>, frameImage);
    FIELD(Handle<Image>, frameLightImage);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Image>, iconImage);
    FIELD(Handle<Button>, iconButton);
    FIELD(Handle<Node>, bottomInfo);
    FIELD(Handle<Label>, bottomText);

    std::string key_;
    Row<WuXueTable> table_;
};

}  // namespace Vellmoor
