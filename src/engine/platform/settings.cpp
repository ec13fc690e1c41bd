/*
 * Stores settings in a single SQLite table and falls back step by step when its file fails: a
 * broken file is replaced by a new one, one that can't be written is opened for reading, and
 * failing that a table in memory takes its place. Reads lock for a single query; changes go
 * through a SettingsChange, which holds the lock and a transaction together.
 */
#include "engine/platform/settings.h"

#include "base/process_wide.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

// The value column has no type, so SQLite keeps each value in the kind it was stored as. The
// getters rely on that: a stored integer 1 gives GetFloat its fallback.
constexpr const char* table = "CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value)";
constexpr std::string_view readValue = "SELECT value FROM settings WHERE key = ?";

struct BrokenSettings {
    std::mutex lock;
    std::string file;

    std::string Set(std::string newOne) {
        std::lock_guard guard(lock);
        // Hands back the former path, so one call can both read and clear it.
        return std::exchange(file, std::move(newOne));
    }
};

template <class T>
void Store(const SqlFile& database, std::string_view key, T value) {
    SqlQuery(database, "INSERT OR REPLACE INTO settings VALUES (?, ?)").With(key).With(value).Run();
}

}  // namespace

StoredSettings::StoredSettings() : StoredSettings(DataFolder() + "/settings.db") {}

// On a full disk, and where the player may not write, the game still starts.
StoredSettings::StoredSettings(std::string file) : file_(std::move(file)) {
    try {
        database_ = Open();
    } catch (const SqlError& error) {
        LogError(error.what());
        isOnlyToRead_ = true;
        isKnown_ = Guarded("reading the settings", [&] { database_ = OpenSqlFileToRead(file_, table); });
        // The queries need a table to ask, even an empty one.
        if (!isKnown_) database_ = OpenSqlFile(":memory:", table);
    }
}

SqlFile StoredSettings::Open() const {
    try {
        return OpenSqlFile(file_, table);
    } catch (const BrokenSqlFile&) {
        ProcessWide<BrokenSettings>().Set(PutSqlFileAside(file_));
        return OpenSqlFile(file_, table);
    }
}

// There may be room by now. If not, the change fails.
const SqlFile& StoredSettings::ToChange() {
    // When this throws, the database and both flags stay as they were, so reading goes on and the
    // next change tries again.
    if (isOnlyToRead_) database_ = Open();
    isOnlyToRead_ = false;
    isKnown_ = true;
    return database_;
}

std::string StoredSettings::GetText(std::string_view key, std::string_view fallback) {
    std::lock_guard guard(lock_);
    SqlQuery query(database_, readValue);
    // The text belongs to the query, so it is copied before the query ends.
    return std::string(query.With(key).Step() && query.IsText() ? query.Text() : fallback);
}

int32_t StoredSettings::GetInt(std::string_view key, int32_t fallback) {
    std::lock_guard guard(lock_);
    SqlQuery query(database_, readValue);
    return query.With(key).Step() && query.IsInt() ? query.Int() : fallback;
}

float StoredSettings::GetFloat(std::string_view key, float fallback) {
    std::lock_guard guard(lock_);
    SqlQuery query(database_, readValue);
    return query.With(key).Step() && query.IsReal() ? static_cast<float>(query.Real()) : fallback;
}

bool StoredSettings::Has(std::string_view key) {
    std::lock_guard guard(lock_);
    return SqlQuery(database_, "SELECT 1 FROM settings WHERE key = ?").With(key).Step();
}

void StoredSettings::Remove(std::string_view key) {
    SettingsChange change(*this);
    change.Remove(key);
    change.Commit();
}

// The order of the members matters: the lock is taken before the database may be exchanged, and at
// the end the change is rolled back before the lock is released. The same thread can still read
// meanwhile, but a second change inside the first fails, as SQLite does not nest BEGIN.
SettingsChange::SettingsChange(StoredSettings& settings)
    : guard_(settings.lock_), database_(settings.ToChange()), change_(database_) {}

void SettingsChange::Set(std::string_view key, std::string_view text) {
    Store(database_, key, text);
}
void SettingsChange::Set(std::string_view key, int32_t number) {
    Store(database_, key, number);
}
void SettingsChange::Set(std::string_view key, double number) {
    Store(database_, key, number);
}

void SettingsChange::Remove(std::string_view key) {
    SqlQuery(database_, "DELETE FROM settings WHERE key = ?").With(key).Run();
}

std::string TakeBrokenSettingsFile() {
    return ProcessWide<BrokenSettings>().Set("");
}

StoredSettings& Settings() {
    return ProcessWide<StoredSettings>();
}

}  // namespace Vellmoor::engine
