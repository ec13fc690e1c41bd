/*
 * Stores the contents of each line as JSON text and searches in that same text, so a search word
 * has to be brought into JSON form first. Add inserts a batch and drops the oldest lines in one
 * change; Find gives one page. Both take the same lock.
 */
#include "server/data/log_lines.h"

#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor::server {

namespace {

constexpr auto tables =
    "CREATE TABLE IF NOT EXISTS lines (id INTEGER PRIMARY KEY, project, store, time INTEGER, contents);"
    "CREATE INDEX IF NOT EXISTS by_time ON lines (project, store, time);";

constexpr int32_t mostAtOnce = 100;

// As it stands within the contents.
std::string AsContents(const Text& text) {
    // Escapes are kept and only the outer quotes are cut off: a"b is written as "a\"b" and
    // searched for as a\"b, just as it stands inside the stored contents.
    auto json = KTSmartJsonExtensions::KTSmartToJson(text);
    return text.IsMissing() ? "" : json.substr(1, json.size() - 2);
}

}  // namespace

LogLines::LogLines(const std::string& file, int64_t most)
    : file_(engine::OpenSqlFile(file, tables)), most_(most) {}

void LogLines::Add(const LogService::PutLogs& lines) {
    std::lock_guard guard(lock_);
    engine::SqlChange change(file_);
    engine::SqlQuery add(file_, "INSERT INTO lines (project, store, time, contents) VALUES (?, ?, ?, ?)");
    for (const auto& line : lines.Logs) {
        auto contents = KTSmartJsonExtensions::KTSmartToJson(line.Contents);
        add.With(lines.Project).With(lines.LogStore).With(line.Time).With(contents).Run();
    }
    // New ids follow the highest one, so with most_ at 1,000,000 and a highest id of 1,000,005,
    // the ids up to 5 go.
    engine::SqlQuery(file_, "DELETE FROM lines WHERE id <= (SELECT MAX(id) FROM lines) - ?")
        .With(most_)
        .Run();
    change.Commit();
}

LogService::GetLogsResponse LogLines::Find(const LogService::GetLogs& wanted) {
    std::lock_guard guard(lock_);
    auto query = AsContents(wanted.Query);
    auto order = wanted.Reverse ? "DESC" : "ASC";
    // A sort direction can't be bound to a question mark, so one of two fixed words is put into
    // the command; what the caller sends is bound. The id settles the order of lines with equal
    // times, or pages could overlap.
    engine::SqlQuery find(file_,
                          std::string("SELECT time, contents FROM lines WHERE project = ? AND store = ? AND "
                                      "time BETWEEN ? AND ? AND instr(contents, ?) ORDER BY time ") +
                              order + ", id " + order + " LIMIT ? OFFSET ?");
    find.With(wanted.Project).With(wanted.LogStore).With(wanted.From).With(wanted.To).With(query);
    // These fill the sixth and seventh question marks. SQLite takes a negative LIMIT as no limit,
    // so -1 becomes 0, and 250 becomes 100.
    find.With(std::clamp(wanted.Line, 0, mostAtOnce)).With(std::max(wanted.Offset, 0));

    LogService::GetLogsResponse found;
    found.Progress = "Complete";
    while (find.Step()) {
        auto& line = found.Logs.emplace_back();
        line.Time = find.Long(0);
        line.Contents = KTSmartJsonExtensions::KTSmartFromJson<std::vector<Text>>(find.Text(1));
    }
    found.Count = static_cast<int32_t>(found.Logs.size());
    return found;
}

}  // namespace Vellmoor::server
