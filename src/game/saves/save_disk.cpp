#include "game/saves/save_disk.h"

namespace Vellmoor {

engine::StoredSettings& SaveDisk::Settings() {
    if (!settings_ || !settings_->IsWhole()) settings_.emplace();
    // Games that only can't be seen would pass for empty slots.
    if (!settings_->IsWhole()) throw engine::SettingsError("not all saves can be read now");
    return *settings_;
}

void SaveDisk::Write(Texts texts, std::function<void(bool isStored)> answer) {
    Do<bool>(
        [texts = std::move(texts)](auto& settings) {
            Store(settings, texts);
            return true;
        },
        [answer = std::move(answer)](std::optional<bool> isStored) { answer(isStored.has_value()); });
}

void SaveDisk::Store(engine::StoredSettings& settings, const Texts& texts) {
    engine::SettingsChange change(settings);
    for (const auto& [key, text] : texts) change.Set(key, text);
    change.Commit();
}

}  // namespace Vellmoor
