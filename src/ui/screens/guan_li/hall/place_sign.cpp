/*
 * Writes the sign's line in its plain or warning colour, and hides it when empty.
 */
#include "ui/screens/guan_li/hall/place_sign.h"

namespace Vellmoor {

void PlaceSign::Tell(const std::string& text, bool isWarning) {
    line->SetText(text);
    line->SetColor(isWarning ? warning : plain);
    line->GetNode().SetActive(!text.empty());
}

}  // namespace Vellmoor
