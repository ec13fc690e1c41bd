// The newest lines of the log in a window that can be moved out of the way.
#pragma once

#include "engine/platform/log.h"
#include "engine/widgets/button.h"
#include "engine/widgets/label.h"
#include "engine/widgets/scroll_area.h"
#include "engine/widgets/toggle.h"

namespace Vellmoor {

class ConsoleWindow : public engine::Component {
  public:
    COMPONENT_FIELDS(ConsoleWindow);

  protected:
    void OnCreate() override;
    void OnFrame() override;

  private:
    void OnDrag(engine::PointerEvent& event);
    void OnClear();
    void OnCollapse(bool collapse);
    void Show(const engine::LogLine& fresh);
    void RemoveRows();

    FIELD(engine::Handle<engine::Label>, title);
    FIELD(engine::Handle<engine::Label>, system);
    FIELD(engine::Handle<engine::ScrollArea>, list);
    FIELD(engine::Handle<engine::Label>, line);  // the hidden original of every row
    FIELD(engine::Handle<engine::Button>, clear);
    FIELD(engine::Handle<engine::Toggle>, collapse);
    FIELD(engine::Handle<engine::Toggle>, scrollToBottom);
    FIELD(engine::Color, warningColor);
    FIELD(engine::Color, errorColor);

    int64_t clearedAt_ = 0, seen_ = 0;  // counts of log lines
    std::string lastMessage_;
};

}  // namespace Vellmoor
