#include "engine/platform/settings.h"

#include <sqlite3.h>

#include <cstdio>

#include "base/process_wide.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

[[noreturn]] void Fail(sqlite3* database) {
    throw SettingsError(std::string("stored settings: ") + sqlite3_errmsg(database));
}

// One SQL command with its arguments, run or read row by row.
class Query {
  public:
    Query(sqlite3* database, std::string_view sql) : database_(database) {
        if (sqlite3_prepare_v2(database, sql.data(), static_cast<int>(sql.size()), &query_, nullptr) !=
            SQLITE_OK) {
            Fail(database);
        }
    }
    ~Query() { sqlite3_finalize(query_); }
    Query(const Query&) = delete;

    // The text must stay until the query has run.
    Query& With(std::string_view text) {
        // A null pointer would be stored as no value at all.
        auto* bytes = text.data() == nullptr ? "" : text.data();
        return Bound(sqlite3_bind_text64(query_, ++bound_, bytes, text.size(), SQLITE_STATIC, SQLITE_UTF8));
    }
    Query& With(int32_t number) { return Bound(sqlite3_bind_int(query_, ++bound_, number)); }
    Query& With(double number) { return Bound(sqlite3_bind_double(query_, ++bound_, number)); }

    // False when there is no more row.
    bool Step() {
        int result = sqlite3_step(query_);
        if (result != SQLITE_ROW && result != SQLITE_DONE) Fail(database_);
        return result == SQLITE_ROW;
    }
    int Kind() const { return sqlite3_column_type(query_, 0); }
    std::string_view Text() const {
        auto* text = reinterpret_cast<const char*>(sqlite3_column_text(query_, 0));
        return {text, static_cast<size_t>(sqlite3_column_bytes(query_, 0))};
    }
    int32_t Int() const { return sqlite3_column_int(query_, 0); }
    double Real() const { return sqlite3_column_double(query_, 0); }

  private:
    Query& Bound(int result) {
        if (result != SQLITE_OK) Fail(database_);
        return *this;
    }

    sqlite3* database_;
    sqlite3_stmt* query_ = nullptr;
    int bound_ = 0;
};

constexpr std::string_view readValue = "SELECT value FROM settings WHERE key = ?";

template <class T>
void Store(sqlite3* database, std::string_view key, T value) {
    Query(database, "INSERT OR REPLACE INTO settings VALUES (?, ?)").With(key).With(value).Step();
}

}  // namespace

StoredSettings::StoredSettings() : StoredSettings(DataFolder() + "/settings.db") {}

StoredSettings::StoredSettings(std::string file) : file_(std::move(file)) {
    int result = Open();
    if (result == SQLITE_NOTADB || result == SQLITE_CORRUPT) {
        PutBrokenFileAside();
        result = Open();
    }
    if (result != SQLITE_OK) {
        std::string reason = sqlite3_errstr(result);
        sqlite3_close(database_);
        throw SettingsError("cannot open " + file_ + ": " + reason);
    }
}

StoredSettings::~StoredSettings() {
    sqlite3_close(database_);
}

int StoredSettings::Open() {
    int result = sqlite3_open(file_.c_str(), &database_);
    if (result != SQLITE_OK) return result;
    sqlite3_busy_timeout(database_, 5000);  // a second game may be saving
    // The write-ahead log with a flush for each commit: a save of 10 MB is written and flushed once before
    // the call returns, not journalled first. Large pages make that a third quicker.
    return sqlite3_exec(database_,
                        "PRAGMA page_size = 16384; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;"
                        "CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value)",
                        nullptr, nullptr, nullptr);
}

// Whoever can mend it still finds everything; the player can go on meanwhile.
void StoredSettings::PutBrokenFileAside() {
    sqlite3_close(database_);
    LogError("the stored settings are broken and were put aside: " + file_ + ".broken");
    for (const char* part : {"", "-wal", "-shm"}) {
        std::rename((file_ + part).c_str(), (file_ + ".broken" + part).c_str());
    }
}

std::string StoredSettings::GetText(std::string_view key, std::string_view fallback) {
    std::lock_guard guard(lock_);
    Query query(database_, readValue);
    return std::string(query.With(key).Step() && query.Kind() == SQLITE_TEXT ? query.Text() : fallback);
}

int32_t StoredSettings::GetInt(std::string_view key, int32_t fallback) {
    std::lock_guard guard(lock_);
    Query query(database_, readValue);
    return query.With(key).Step() && query.Kind() == SQLITE_INTEGER ? query.Int() : fallback;
}

float StoredSettings::GetFloat(std::string_view key, float fallback) {
    std::lock_guard guard(lock_);
    Query query(database_, readValue);
    return query.With(key).Step() && query.Kind() == SQLITE_FLOAT ? static_cast<float>(query.Real())
                                                                  : fallback;
}

bool StoredSettings::Has(std::string_view key) {
    std::lock_guard guard(lock_);
    return Query(database_, "SELECT 1 FROM settings WHERE key = ?").With(key).Step();
}

void StoredSettings::Remove(std::string_view key) {
    SettingsChange change(*this);
    change.Remove(key);
    change.Commit();
}

SettingsChange::SettingsChange(StoredSettings& settings)
    : guard_(settings.lock_), database_(settings.database_) {
    Query(database_, "BEGIN IMMEDIATE").Step();
}

SettingsChange::~SettingsChange() {
    if (open_) sqlite3_exec(database_, "ROLLBACK", nullptr, nullptr, nullptr);
}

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
    Query(database_, "DELETE FROM settings WHERE key = ?").With(key).Step();
}

void SettingsChange::Commit() {
    Query(database_, "COMMIT").Step();
    open_ = false;
}

StoredSettings& Settings() {
    return ProcessWide<StoredSettings>();
}

}  // namespace Vellmoor::engine
