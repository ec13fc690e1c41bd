// A program that runs beside the game and lives no longer than the game does: it listens on its standard
// input, which closes in whatever way the game ends, and then ends itself.
#pragma once

#include <sys/types.h>

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class ChildProcess {
  public:
    // What is handed over is open to the program under this number.
    static constexpr int handedOver = 3;

    // Raises an error when there is no such program.
    explicit ChildProcess(std::vector<std::string> command, int handOver = -1);
    // Waits for its end, but not for ever.
    ~ChildProcess();
    ChildProcess(const ChildProcess&) = delete;

    // To its standard input.
    void Write(std::string_view text) const;
    // From its standard output, without the break. An error when it has ended.
    std::string ReadLine() const;
    // Until it has ended, or is asked to.
    void WaitForEnd() const;
    // Closes its input. From any thread.
    void AskToEnd() const;

  private:
    pid_t process_ = -1;
    int talk_ = -1;  // its input and its output in one
};

}  // namespace Vellmoor
