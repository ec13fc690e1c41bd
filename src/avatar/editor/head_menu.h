// What the editor offers for one part of a head.
#pragma once

#include "avatar/editor/head_draft.h"

namespace Vellmoor {

struct HeadMenuEntry {
    Text source;  // the template that the drawing is taken from
    int variant = 0;
    bool operator==(const HeadMenuEntry&) const = default;
};

// In the order in which they are shown. A beard may also be none; youths choose from the hair, clothes and
// ornaments of men and women.
std::vector<HeadMenuEntry> MenuOf(const HeadDraft& draft, HeadPart part);

}  // namespace Vellmoor
