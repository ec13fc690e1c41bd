// The log file of one run of the game: a text file that a thread of its own writes, so that a slow disk never
// holds up whoever logs.
#pragma once

#include <chrono>
#include <condition_variable>
#include <fstream>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include "engine/platform/log.h"

namespace Vellmoor {

class GameFileLogOutPut {
  public:
    static constexpr const char* LogPath = "Log";  // the folder, below the data folder
    static constexpr std::chrono::days kept{3};    // an older file goes when a new one begins

    GameFileLogOutPut();
    ~GameFileLogOutPut() { Close(); }
    GameFileLogOutPut(const GameFileLogOutPut&) = delete;

    // From any thread.
    void Log(const engine::LogLine& line);
    // Returns when everything that was logged before is in the file.
    void Close();

    const std::string& File() const { return path_; }

  private:
    void WriteLog();
    void Write(const engine::LogLine& line);
    void GiveUp();

    const std::string path_;
    std::ofstream file_;  // the writer's alone while it runs
    std::mutex lock_;
    std::condition_variable changed_;
    std::vector<engine::LogLine> waiting_;
    bool isRunning_ = true;
    std::thread writer_;
};

}  // namespace Vellmoor
