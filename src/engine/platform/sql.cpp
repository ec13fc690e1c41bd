/*
 * Wraps SQLite so that handles, queries and transactions end with their objects and failures
 * become exceptions. A file is opened for writing with the write-ahead log, or for reading without
 * changing it. A SqlQuery is prepared, given its values in order by With, then stepped or run; a
 * SqlChange brackets several of them and rolls back unless Commit succeeded.
 */
#include "engine/platform/sql.h"

#include <sqlite3.h>

#include <cstdio>
#include <filesystem>

#include "engine/platform/http.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

[[noreturn]] void Fail(sqlite3* file, int result) {
    auto* path = sqlite3_db_filename(file, "main");
    // The message is SQLite's for the latest call on this handle, so Fail has to come right after
    // the call that failed.
    std::string message = std::string(path == nullptr ? "" : path) + ": " + sqlite3_errmsg(file);
    if (result == SQLITE_NOTADB || result == SQLITE_CORRUPT) throw BrokenSqlFile(message);
    throw SqlError(message);
}

}  // namespace

void SqlFileCloser::operator()(sqlite3* file) const {
    sqlite3_close(file);
}

SqlFile OpenSqlFile(const std::string& path, const std::string& commands) {
    sqlite3* opened = nullptr;
    int result = sqlite3_open(path.c_str(), &opened);
    // SQLite usually hands out a handle even when opening fails, and it must be closed too; so it
    // gets its owner before the result is checked.
    SqlFile file(opened);
    if (result != SQLITE_OK) throw SqlError(path + ": " + sqlite3_errmsg(opened));
    sqlite3_busy_timeout(opened, 5000);  // a second game may be saving
    // The write-ahead log with a flush for each commit: a save of 10 MB is written and flushed once before
    // the call returns, not journalled first. Large pages make that a third quicker.
    auto all = "PRAGMA page_size = 16384; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;" + commands;
    // Opening alone hardly reads the file, so a broken one shows here. The page size must come
    // first: it can't change once the log is in use.
    result = sqlite3_exec(opened, all.c_str(), nullptr, nullptr, nullptr);
    if (result != SQLITE_OK) Fail(opened, result);
    return file;
}

SqlFile OpenSqlFileToRead(const std::string& path, const std::string& commands) {
    if (!std::filesystem::exists(path)) return OpenSqlFile(":memory:", commands);
    // Said to be unchangeable, it needs no further files beside it. But after a kill the last changes lie
    // there.
    std::error_code none;
    auto log = std::filesystem::file_size(path + "-wal", none);
    bool isComplete = none || log == 0;
    // A missing or empty log means that the file itself holds everything. Otherwise SQLite must
    // read the log as well, which `immutable` would make it ignore. The path is escaped because a
    // question mark in it would begin the parameters.
    auto address = "file:" + EscapeUrl(path) + (isComplete ? "?immutable=1" : "?mode=ro");
    sqlite3* opened = nullptr;
    int result = sqlite3_open_v2(address.c_str(), &opened, SQLITE_OPEN_READONLY | SQLITE_OPEN_URI, nullptr);
    SqlFile file(opened);
    bool hasTables = false;
    // Called for each row found; the 0 after the comma tells SQLite to go on.
    auto note = [](void* found, int, char**, char**) { return *static_cast<bool*>(found) = true, 0; };
    if (result == SQLITE_OK)
        result = sqlite3_exec(opened, "SELECT 1 FROM sqlite_schema", note, &hasTables, nullptr);
    if (result != SQLITE_OK) Fail(opened, result);
    return hasTables ? std::move(file) : OpenSqlFile(":memory:", commands);  // a full disk leaves it empty
}

std::string PutSqlFileAside(const std::string& path) {
    auto aside = path + ".broken";
    LogError("a broken file was put aside: " + aside);
    // The log has to go along, or SQLite might take it for that of the new file. A part that
    // doesn't exist just fails to be renamed.
    for (const char* part : {"", "-wal", "-shm"}) std::rename((path + part).c_str(), (aside + part).c_str());
    return aside;
}

SqlQuery::SqlQuery(const SqlFile& file, std::string_view command) : file_(file.get()) {
    int result =
        sqlite3_prepare_v2(file_, command.data(), static_cast<int>(command.size()), &query_, nullptr);
    if (result != SQLITE_OK) Fail(file_, result);
}

SqlQuery::~SqlQuery() {
    sqlite3_finalize(query_);
}

SqlQuery& SqlQuery::With(std::string_view text) {
    // A null pointer would be stored as no value at all.
    auto* bytes = text.data() == nullptr ? "" : text.data();
    // SQLite counts parameters from 1. SQLITE_STATIC means that the text is not copied, so the
    // caller's bytes must last until the query has run.
    return Bound(sqlite3_bind_text64(query_, ++bound_, bytes, text.size(), SQLITE_STATIC, SQLITE_UTF8));
}

SqlQuery& SqlQuery::With(int64_t number) {
    return Bound(sqlite3_bind_int64(query_, ++bound_, number));
}

SqlQuery& SqlQuery::With(double number) {
    return Bound(sqlite3_bind_double(query_, ++bound_, number));
}

SqlQuery& SqlQuery::Bound(int result) {
    if (result != SQLITE_OK) Fail(file_, result);
    return *this;
}

bool SqlQuery::Step() {
    int result = sqlite3_step(query_);
    if (result != SQLITE_ROW && result != SQLITE_DONE) Fail(file_, result);
    return result == SQLITE_ROW;
}

void SqlQuery::Run() {
    Step();
    // Makes the query ready for new values, counted from the first again.
    sqlite3_reset(query_);
    bound_ = 0;
}

bool SqlQuery::IsText(int column) const {
    return sqlite3_column_type(query_, column) == SQLITE_TEXT;
}
bool SqlQuery::IsInt(int column) const {
    return sqlite3_column_type(query_, column) == SQLITE_INTEGER;
}
bool SqlQuery::IsReal(int column) const {
    return sqlite3_column_type(query_, column) == SQLITE_FLOAT;
}

std::string_view SqlQuery::Text(int column) const {
    // The text is asked for before its size, as SQLite may convert the value first. The view holds
    // until the next step or the end of the query.
    auto* text = reinterpret_cast<const char*>(sqlite3_column_text(query_, column));
    return {text, static_cast<size_t>(sqlite3_column_bytes(query_, column))};
}
int64_t SqlQuery::Long(int column) const {
    return sqlite3_column_int64(query_, column);
}
double SqlQuery::Real(int column) const {
    return sqlite3_column_double(query_, column);
}

SqlChange::SqlChange(const SqlFile& file) : file_(file) {
    // Takes the right to write at once, so that another writer is waited for here and not halfway
    // through the change.
    SqlQuery(file_, "BEGIN IMMEDIATE").Run();
}

SqlChange::~SqlChange() {
    // The result is ignored, since a destructor must not throw.
    if (open_) sqlite3_exec(file_.get(), "ROLLBACK", nullptr, nullptr, nullptr);
}

void SqlChange::Commit() {
    SqlQuery(file_, "COMMIT").Run();
    // Reached only when COMMIT succeeded; if it throws, the destructor still rolls back.
    open_ = false;
}

}  // namespace Vellmoor::engine
