// A database in one file, and its commands. Arguments never become part of a command's text:
//     SqlFile file = OpenSqlFile(folder + "/roles.db", "CREATE TABLE IF NOT EXISTS roles (id, name)");
//     SqlQuery query(file, "SELECT id FROM roles WHERE name = ?");
//     for (query.With(name); query.Step();) Show(query.Int());
// What a command changed is on disk before it returns; a failure raises an SqlError and changes nothing.
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

#include "base/errors.h"

struct sqlite3;
struct sqlite3_stmt;

namespace Vellmoor::engine {

class SqlError : public Error {
  public:
    using Error::Error;
};
// The file holds something else, or what is left of a database.
class BrokenSqlFile : public SqlError {
  public:
    using SqlError::SqlError;
};

struct SqlFileCloser {
    void operator()(sqlite3* file) const;
};
using SqlFile = std::unique_ptr<sqlite3, SqlFileCloser>;

// The commands are run at each start, before anything else.
SqlFile OpenSqlFile(const std::string& path, const std::string& commands);
// For a folder that takes nothing new: what its file holds, only to read. Empty tables where there is no file
// yet, but an error where there is one that can't be read.
SqlFile OpenSqlFileToRead(const std::string& path, const std::string& commands);
// For a file that is broken: whoever can mend it still finds everything, and a new one can take its place.
// Gives its new name.
std::string PutSqlFileAside(const std::string& path);

class SqlQuery {
  public:
    SqlQuery(const SqlFile& file, std::string_view command);
    ~SqlQuery();
    SqlQuery(const SqlQuery&) = delete;

    // The next argument. A text must stay until the command has run.
    SqlQuery& With(std::string_view text);
    SqlQuery& With(int32_t number) { return With(int64_t{number}); }
    SqlQuery& With(int64_t number);
    SqlQuery& With(double number);

    // Runs the command up to its next row; false when there is no more.
    bool Step();
    // Runs a command that has no rows. It then waits for other arguments.
    void Run();

    bool IsText(int column = 0) const;
    bool IsInt(int column = 0) const;
    bool IsReal(int column = 0) const;
    // Lasts until the next step.
    std::string_view Text(int column = 0) const;
    int32_t Int(int column = 0) const { return static_cast<int32_t>(Long(column)); }
    int64_t Long(int column = 0) const;
    double Real(int column = 0) const;

  private:
    SqlQuery& Bound(int result);

    sqlite3* const file_;
    sqlite3_stmt* query_ = nullptr;
    int bound_ = 0;
};

// Several commands that are stored whole or not at all: without Commit() nothing of them is.
class SqlChange {
  public:
    explicit SqlChange(const SqlFile& file);
    ~SqlChange();
    SqlChange(const SqlChange&) = delete;

    void Commit();

  private:
    const SqlFile& file_;
    bool open_ = true;
};

}  // namespace Vellmoor::engine
