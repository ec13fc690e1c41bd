// A place for one thing, such as a sword or a martial art: what it is and what it does. Empty, it shows a
// plus sign. The whole of it can be pressed.
#pragma once

#include <string>

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class SlotBox : public ReusedView {
  public:
    COMPONENT_FIELDS(SlotBox);

    struct Content {
        std::string frame, icon;  // path keys
        std::string name, desc;
        bool isPrivate = false;
    };
    void Fill(const Content& content);
    void Clear(const std::string& name = "", const std::string& hint = "");  // with what belongs there

    FIELD_AS("slotButton", Handle<Button>, pressed);

  private:
    FIELD_AS("IconKuang", Handle<Image>, frameImage);
    FIELD_AS("Icon", Handle<Image>, iconImage);
    FIELD_AS("SuoIcon", Handle<Node>, lockIcon);
    FIELD_AS("AddButton", Handle<Node>, plusSign);
    FIELD(Handle<Node>, emptyHint);
    FIELD_AS("Name", Handle<Label>, nameText);
    FIELD_AS("Desc", Handle<Label>, descText);
};

}  // namespace Vellmoor
