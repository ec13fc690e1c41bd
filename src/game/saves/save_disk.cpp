/*
 * Opens the stored settings for the saves' thread and writes a group of texts there as one change.
 */
#include "game/saves/save_disk.h"

namespace Vellmoor {

engine::StoredSettings& SaveDisk::Settings() {
    // Saves that only seem to be missing would be replaced.
    if (!settings_ || !settings_->IsKnown()) settings_.emplace();
    // TryWork catches this, so the work is skipped and its answer comes empty. The next piece of
    // work tries to open the settings again.
    if (!settings_->IsKnown()) throw engine::SettingsError("the saves can't be read");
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
