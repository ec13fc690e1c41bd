// What the device remembers for the game: small settings by key, and the save slots with their large texts.
//     Settings().Set("VOLUME_SETTING", 0.5f);
//     float volume = Settings().GetFloat("VOLUME_SETTING", 1);
// Several that belong together go in one change, which is stored whole or not at all:
//     SettingsChange change(Settings());
//     change.Set("GameSave_1", archive);
//     change.Set("GameSave_1_SUMMARY", summary);
//     change.Commit();
// What was stored is on disk before the call returns; a failure raises a SettingsError and leaves the old
// values.
#pragma once

#include <cstdint>
#include <mutex>
#include <string>
#include <string_view>

#include "engine/platform/sql.h"

namespace Vellmoor::engine {

using SettingsError = SqlError;

class StoredSettings;

// Holds the settings for its thread until it ends; without Commit() nothing of it is stored.
class SettingsChange {
  public:
    explicit SettingsChange(StoredSettings& settings);

    void Set(std::string_view key, std::string_view text);
    void Set(std::string_view key, int32_t number);
    void Set(std::string_view key, double number);
    void Remove(std::string_view key);
    void Commit() { change_.Commit(); }

  private:
    std::lock_guard<std::recursive_mutex> guard_;
    const SqlFile& database_;
    SqlChange change_;
};

class StoredSettings {
  public:
    StoredSettings();  // in the data folder
    explicit StoredSettings(std::string file);

    // False where the file can't be read at present: everything then seems to be missing.
    bool IsKnown() const { return isKnown_; }

    // The fallback also stands for a value of another kind.
    std::string GetText(std::string_view key, std::string_view fallback = "");
    int32_t GetInt(std::string_view key, int32_t fallback = 0);
    float GetFloat(std::string_view key, float fallback = 0);
    bool Has(std::string_view key);

    template <class T>
    void Set(std::string_view key, const T& value) {
        SettingsChange change(*this);
        change.Set(key, value);
        change.Commit();
    }
    void Remove(std::string_view key);

  private:
    friend class SettingsChange;

    SqlFile Open() const;
    const SqlFile& ToChange();

    const std::string file_;
    std::recursive_mutex lock_;
    SqlFile database_;
    bool isOnlyToRead_ = false, isKnown_ = true;
};

// The player's.
StoredSettings& Settings();

// Where their file was put at this start because it was broken, so that he can be told. Empty when asked
// again.
std::string TakeBrokenSettingsFile();

}  // namespace Vellmoor::engine
