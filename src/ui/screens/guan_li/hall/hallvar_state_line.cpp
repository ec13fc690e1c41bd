#include "ui/screens/guan_li/hall/hallvar_state_line.h"

namespace Vellmoor {

void HallvarStateLine::Bind(const std::string& word, const std::string& number, const std::string& ahead) {
    wordText->SetText(word);
    numberText->SetText(number);
    aheadText->SetText(ahead);
    aheadText->GetNode().SetActive(!ahead.empty());
}

}  // namespace Vellmoor
