// Everything that outlives the server: accounts, roles, saves and its own key, in one file. It is whole after
// a kill at any moment, and an answer is only given once what it reports is on disk.
#pragma once

#include <mutex>
#include <string>

#include "engine/platform/sql.h"

namespace Vellmoor::server {

class DataFile {
  public:
    // Without a file everything ends with the server.
    static constexpr const char* none = ":memory:";
    explicit DataFile(const std::string& path);

    bool OutlivesTheServer() const { return outlives_; }

  private:
    friend class DataUse;

    std::mutex lock_;
    const engine::SqlFile file_;
    const bool outlives_;
};

// Holds the data for its thread until it ends; so it is kept short.
class DataUse {
  public:
    explicit DataUse(DataFile& data) : guard_(data.lock_), file_(data.file_) {}

    engine::SqlQuery Ask(std::string_view command) const { return {file_, command}; }
    // Whether the last command changed anything.
    bool HasChanged() const {
        auto changes = Ask("SELECT changes()");
        return changes.Step() && changes.Int() > 0;
    }

  protected:
    std::lock_guard<std::mutex> guard_;
    const engine::SqlFile& file_;
};

// Several commands that are stored whole or not at all.
class DataChange : public DataUse {
  public:
    explicit DataChange(DataFile& data) : DataUse(data), change_(file_) {}

    void Commit() { change_.Commit(); }

  private:
    engine::SqlChange change_;
};

}  // namespace Vellmoor::server
