/*
 * Shows whom to send, with a button for it. Each Make() replaces the button's earlier handler.
 */
#include "ui/screens/cards/suggestion.h"

namespace Vellmoor {

void Suggestion::Make(const std::string& whom, std::function<void()> taken) {
    EndUse();
    GetNode().SetActive(!whom.empty());
    suggestionText->SetText(whom);
    WhileInUse(takeBtn->clicked, std::move(taken));
}

}  // namespace Vellmoor
