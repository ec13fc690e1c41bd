/*
 * Keeps one log for the whole process and passes its lines on to listeners. A line is first stored
 * under the lock, which also yields a copy of the list of listeners; they are called from that
 * copy once the lock is free. A LogListener joins the list in its constructor and leaves it in its
 * destructor, while the readers at the end take copies of the stored lines.
 */
#include "engine/platform/log.h"

#include <cstdio>
#include <deque>
#include <shared_mutex>

#include "base/fields.h"
#include "base/process_wide.h"

namespace Vellmoor::engine {

// Shared by the listener and the writers that copied the list, so it lives until the last of them
// is done.
struct LogListener::Ear {
    Hear hear;
    bool takesErrors;
    std::shared_mutex inUse;
    std::atomic<bool> ended = false;
};

class LineLog {
  public:
    using Ears = std::vector<std::shared_ptr<LogListener::Ear>>;

    void Write(const LogLine& line) {
        const Ears ears = Remember(line);
        // A failure that a listener logs within its own call does not count as one here.
        const bool isFailure = line.level >= LogLevel::Error && hearing_ == nullptr;
        const bool isTaken = std::ranges::any_of(ears, [](const auto& ear) { return ear->takesErrors; });
        if (ears.empty() || (isFailure && !isTaken)) {
            std::fprintf(stderr, "%s: %s%s%s\n", NameOf(line.level).c_str(), line.message.c_str(),
                         line.trace.empty() ? "" : "\n    ", line.trace.c_str());
        }
        // Otherwise a listener that logs would be called again for its own line, without end.
        if (hearing_ != nullptr) return;
        for (const auto& ear : ears) Tell(*ear, line);
        hearing_ = nullptr;
    }

    std::vector<LogLine> Newest(size_t count) {
        std::lock_guard guard(lock_);
        return {lines_.end() - static_cast<std::ptrdiff_t>(std::min(count, lines_.size())), lines_.end()};
    }

    std::vector<LogLine> Since(int64_t& seen) {
        std::lock_guard guard(lock_);
        // With 1,500 lines written, 200 seen and 1,000 remembered, the smaller of 1,300 and 1,000
        // come back and `seen` becomes 1,500. It must not exceed what was written.
        auto fresh = std::min(written_ - seen, std::ssize(lines_));
        seen = written_;
        return {lines_.end() - fresh, lines_.end()};
    }

    void Add(const std::shared_ptr<LogListener::Ear>& ear) {
        std::lock_guard guard(lock_);
        ears_.push_back(ear);
    }

    void Remove(const std::shared_ptr<LogListener::Ear>& ear) {
        {
            std::lock_guard guard(lock_);
            std::erase(ears_, ear);
        }
        ear->ended = true;
        // A writer may still hold a copy of the list. Either it has the shared lock already, and
        // this waits for its call, or it gets the lock later and finds `ended` set; so the flag
        // must come first. A listener that is removed within its own call would wait for itself.
        if (hearing_ != ear.get()) std::unique_lock waitForOthers(ear->inUse);
    }

  private:
    static constexpr size_t remembered = 1000;

    Ears Remember(const LogLine& line) {
        std::lock_guard guard(lock_);
        ++written_;
        lines_.push_back(line);
        if (lines_.size() > remembered) lines_.pop_front();
        return ears_;
    }

    // The log's own lock is free meanwhile: a listener may take locks under which other threads log.
    static void Tell(LogListener::Ear& ear, const LogLine& line) {
        std::shared_lock use(ear.inUse);
        if (ear.ended) return;
        hearing_ = &ear;
        try {
            ear.hear(line);
        } catch (...) {
            std::fputs("a listener of the log failed\n", stderr);
        }
    }

    static thread_local const LogListener::Ear* hearing_;  // the one whose call runs on this thread
    std::mutex lock_;
    std::deque<LogLine> lines_;
    int64_t written_ = 0;
    Ears ears_;
};

thread_local const LogListener::Ear* LineLog::hearing_ = nullptr;

namespace {

void Write(LogLevel level, std::string_view message, std::string trace = {}) {
    ProcessWide<LineLog>().Write({level, std::string(message), std::move(trace)});
}

}  // namespace

void Log(std::string_view message) {
    Write(LogLevel::Info, message);
}
void LogWarning(std::string_view message) {
    Write(LogLevel::Warning, message);
}
void LogError(std::string_view message, std::string_view trace) {
    Write(LogLevel::Error, message, std::string(trace));
}

void LogCurrentError(std::string_view where) {
    try {
        // Thrown again to learn its type. With no exception being handled, this ends the program.
        throw;
    } catch (const std::exception& error) {
        Write(LogLevel::Exception, error.what(), PlainClassName(typeid(error)) + " in " + std::string(where));
    } catch (...) {
        Write(LogLevel::Exception, "unknown error", "in " + std::string(where));
    }
}

LogListener::LogListener(Hear hear, bool takesErrors) : ear_(std::make_shared<Ear>()) {
    ear_->hear = std::move(hear);
    ear_->takesErrors = takesErrors;
    // Comes last, as other threads may call the listener from here on.
    ProcessWide<LineLog>().Add(ear_);
}

LogListener::~LogListener() {
    ProcessWide<LineLog>().Remove(ear_);
}

std::vector<LogLine> LastLogLines(size_t count) {
    return ProcessWide<LineLog>().Newest(count);
}

std::vector<LogLine> LogLinesSince(int64_t& seen) {
    return ProcessWide<LineLog>().Since(seen);
}

}  // namespace Vellmoor::engine
