// Who would do, and a button that sends him: one touch is enough for whoever has no other wish.
//     suggestion->Make(best ? best->Name() + "合适" : "", [=] { Send(best); });
#pragma once

#include <functional>
#include <string>

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class Suggestion final : public ReusedView {
  public:
    COMPONENT_FIELDS(Suggestion);

    // Hidden where the text is empty.
    void Make(const std::string& whom, std::function<void()> taken);

  private:
    FIELD(Handle<Label>, suggestionText);
    FIELD(Handle<Button>, takeBtn);
};

}  // namespace Vellmoor
