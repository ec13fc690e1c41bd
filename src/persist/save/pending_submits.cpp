#include "persist/save/pending_submits.h"

#include "persist/save/save_facade.h"

namespace Vellmoor {

namespace {

void Merge(const JsonTable& newer, JsonTable& changes) {
    for (auto [saveName, attributes] : newer) {
        auto* known = changes.Find(saveName);
        if (known == nullptr) {
            changes.Set(saveName, attributes);
            continue;
        }
        for (auto [attribute, text] : attributes.AsTable()) known->AsTable().Set(attribute, text);
    }
}

}  // namespace

PendingSubmits::Submit PendingSubmits::Next(Saveable& root) {
    pieces_.push_back({++last_, {}});
    // What it collects stays here, also when a record fails and the rest has to wait.
    Saveable::Facade::GenerateSubmit(root, pieces_.back().changes);

    Submit submit{last_, {}};
    for (const auto& piece : pieces_) Merge(piece.changes, submit.changes);
    return submit;
}

void PendingSubmits::Acknowledge(int number) {
    while (!pieces_.empty() && pieces_.front().number <= number) pieces_.pop_front();
}

}  // namespace Vellmoor
