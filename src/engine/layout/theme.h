// The look of the whole game in one file: named colours and sizes, and styles that stand for many attributes.
//     <theme>
//         <values ink="#2B2622" gap="24"/>
//         <style name="title" size="56" color="$ink" align="Center"/>
//     </theme>
// A style that is named like an element holds for each of them.
#pragma once

#include "engine/layout/markup.h"

namespace Vellmoor::engine {

class Theme {
  public:
    explicit Theme(const MarkupFile& file);

    const NamedValues& GetValues() const { return values_; }
    // Null when there is none of that name.
    const Attributes* FindStyle(std::string_view name) const;

  private:
    NamedValues values_;
    std::map<std::string, Attributes, std::less<>> styles_;
};

}  // namespace Vellmoor::engine
