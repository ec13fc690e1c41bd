/*
 * Writes log lines to a file from a thread of its own. Log only puts a line into a queue under the
 * lock; the writer takes the whole queue at once and writes it without the lock. Close ends this
 * by clearing isRunning_ and waiting until the writer has emptied the queue, while a failing disk
 * ends it through GiveUp.
 */
#include "log/game_file_log_out_put.h"

#include <filesystem>

#include "base/format.h"
#include "engine/loop/clock.h"
#include "engine/platform/files.h"
#include "engine/platform/threads.h"

namespace Vellmoor {

namespace fs = std::filesystem;

namespace {

std::string PathOfThisRun() {
    DateTime now = engine::TheClock().Now();
    auto name = Format("Q{0}{1}{2}{3}{4}{5}",
                       {now.Year(), now.Month(), now.Day(), now.Hour(), now.Minute(), now.Second()});
    return Format("{0}/{1}/{2}.txt", {engine::DataFolder(), GameFileLogOutPut::LogPath, name});
}

// As for the other logs.
void RemoveOldFiles(const fs::path& folder) {
    const auto expired = fs::file_time_type::clock::now() - GameFileLogOutPut::kept;
    std::error_code isInUse;
    for (const auto& entry : fs::directory_iterator(folder)) {
        bool isLog = entry.path().extension() == ".txt";
        // When the time can't be read, last_write_time gives the smallest value, which would look
        // expired; the error code checked after it keeps such a file. A file that can't be removed
        // simply stays.
        if (isLog && entry.last_write_time(isInUse) < expired && !isInUse) fs::remove(entry.path(), isInUse);
    }
}

}  // namespace

GameFileLogOutPut::GameFileLogOutPut() : path_(PathOfThisRun()) {
    auto folder = fs::path(path_).parent_path();
    fs::create_directories(folder);
    RemoveOldFiles(folder);
    file_.open(path_, std::ios::trunc);
    if (!file_) throw engine::FileError("cannot write the log file " + path_);
    // Started last, when the file is open, because from here on the stream belongs to the writer.
    writer_ = std::thread(&GameFileLogOutPut::WriteLog, this);
}

void GameFileLogOutPut::Log(const engine::LogLine& line) {
    std::lock_guard guard(lock_);
    // After Close or GiveUp nobody empties the queue, so later lines are dropped.
    if (!isRunning_) return;
    waiting_.push_back(line);
    changed_.notify_one();
}

void GameFileLogOutPut::Close() {
    {
        std::lock_guard guard(lock_);
        // Changed under the lock, so the writer can't miss it between its check and its wait.
        isRunning_ = false;
        changed_.notify_one();
    }
    // The destructor calls Close again, and by then there is no thread left to join.
    if (writer_.joinable()) writer_.join();
    file_.close();
}

void GameFileLogOutPut::WriteLog() {
    engine::NameThisThread("game log");
    std::vector<engine::LogLine> writing;
    while (true) {
        {
            std::unique_lock guard(lock_);
            changed_.wait(guard, [this] { return !waiting_.empty() || !isRunning_; });
            // Awake with nothing waiting means that the log was closed. Lines that still wait are
            // written first.
            if (waiting_.empty()) return;
            // Leaves an empty queue behind, so whoever logs waits for this swap at most and not
            // for the disk.
            writing.swap(waiting_);
        }
        for (const auto& line : writing) Write(line);
        writing.clear();
        // Flushed after each batch, so little is lost in a crash; this also shows whether an
        // earlier write has failed.
        if (!file_.flush()) return GiveUp();
    }
}

void GameFileLogOutPut::GiveUp() {
    {
        std::lock_guard guard(lock_);
        isRunning_ = false;
        waiting_.clear();
    }
    // Outside of the lock, because this error can come back to Log through the listener and would
    // wait there for the same lock.
    engine::LogError("the log file cannot be written any more: " + path_);
}

void GameFileLogOutPut::Write(const engine::LogLine& line) {
    auto text = engine::TheClock().Now().ToText() + "\t" + line.message + "\n";
    if (line.level < engine::LogLevel::Error) {
        file_ << text;
        return;
    }
    const std::string separator(117, '-');
    // Errors stand out between two rules of dashes and bring their stack trace along.
    file_ << separator << "\n" << text << "\n" << line.trace << "\n" << separator << "\n";
}

}  // namespace Vellmoor
