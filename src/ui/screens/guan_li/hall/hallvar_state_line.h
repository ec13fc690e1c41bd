// A word and what it comes to. Beside it stands why that is so, or in the books what it will come to.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class HallvarStateLine final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(HallvarStateLine);
    void Bind(const std::string& word, const std::string& number, const std::string& beside = "");

  private:
    FIELD(Handle<Label>, wordText);
    FIELD(Handle<Label>, numberText);
    FIELD(Handle<Label>, besideText);
};

}  // namespace Vellmoor
