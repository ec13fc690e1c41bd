/*
 * Fills a line's labels and hides the remark when it is empty, so a reused line leaves no gap.
 */
#include "ui/screens/guan_li/hall/hallvar_state_line.h"

namespace Vellmoor {

void HallvarStateLine::Bind(const std::string& word, const std::string& number, const std::string& beside) {
    wordText->SetText(word);
    numberText->SetText(number);
    besideText->SetText(beside);
    besideText->GetNode().SetActive(!beside.empty());
}

}  // namespace Vellmoor
