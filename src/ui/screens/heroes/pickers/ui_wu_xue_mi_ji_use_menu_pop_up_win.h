// Who shall read this manual: the whole sect, or one of its members?
#pragma once

#include "sect/warehouse/article_use.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIWuXueMiJiUseMenuPopUpWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIWuXueMiJiUseMenuPopUpWin);
    using Reply = ReplyTo<SelectWuXueMiJiReader>;

    void Bind(const SelectWuXueMiJiReader& asked, const Reply& reply);

  private:
    void UseToXiaKe(const Shared<ArticleInstanceSP>& miji, const Reply& reply);

    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Button>, useToHallvarBtn);
    FIELD(Handle<Label>, whyNotText);  // why the sect doesn't take it
    FIELD(Handle<Button>, useToXiaKeBtn);
    FIELD(Handle<Button>, cancelBtn);
};

}  // namespace Vellmoor
