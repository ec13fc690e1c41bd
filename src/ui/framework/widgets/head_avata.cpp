/*
 * Shows a composed head as a figure and anything else as a name; one "#" or "*" anywhere marks the
 * former.
 */
#include "ui/framework/widgets/head_avata.h"

namespace Vellmoor {

void HeadAvata::Bind(std::string_view content) {
    if (content.empty()) return;
    bool isComposed = content.find_first_of("#*") != std::string_view::npos;
    framedName->SetText(isComposed ? "" : content);
    figure->SetActive(isComposed);
}

}  // namespace Vellmoor
