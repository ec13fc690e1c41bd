// The typeface of the game, and the settings by which every machine draws it alike.
#pragma once

#include <pango/pangocairo.h>

#include "base/owned.h"

namespace Vellmoor::engine {

class Fonts {
  public:
    Fonts();

    // An empty layout in that size. Characters that the typeface lacks come from another installed font.
    Owned<PangoLayout, g_object_unref> NewLayout(float size, bool bold) const;

  private:
    Owned<PangoFontMap, g_object_unref> map_;
    Owned<PangoContext, g_object_unref> context_;
};

}  // namespace Vellmoor::engine
