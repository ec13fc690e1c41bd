/*
 * Starts a program and talks with it over a socket pair, one end of which is both its standard
 * input and its output. The constructor keeps the other end in talk_, which the reading and
 * writing methods share. The destructor shuts it down, gives the program ten seconds, kills it if
 * need be and collects it.
 */
#include "online/servers/child_process.h"

#include <poll.h>
#include <signal.h>
#include <spawn.h>
#include <sys/socket.h>
#include <sys/syscall.h>
#include <sys/wait.h>
#include <unistd.h>

#include <system_error>

#include "base/errors.h"

namespace Vellmoor {

namespace {

// A server writes down what it has in hand before it ends.
constexpr int mostMSToEnd = 10'000;

[[noreturn]] void Fail(const std::string& what, int error) {
    throw Error(what + ": " + std::generic_category().message(error));
}

pid_t Spawn(std::vector<std::string>& command, int talk, int handOver) {
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, talk, STDIN_FILENO);
    posix_spawn_file_actions_adddup2(&actions, talk, STDOUT_FILENO);
    if (handOver >= 0) posix_spawn_file_actions_adddup2(&actions, handOver, ChildProcess::handedOver);
    // Must come after the copies above, whose sources it closes. With a handed-over descriptor 0
    // to 3 stay open and closing starts at 4, otherwise at 3.
    posix_spawn_file_actions_addclosefrom_np(&actions, ChildProcess::handedOver + (handOver >= 0 ? 1 : 0));

    std::vector<char*> words;
    for (auto& word : command) words.push_back(word.data());
    words.push_back(nullptr);
    pid_t process = -1;
    int error = posix_spawn(&process, words[0], &actions, nullptr, words.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    if (error != 0) Fail(command[0], error);
    return process;
}

}  // namespace

ChildProcess::ChildProcess(std::vector<std::string> command, int handOver) {
    int ends[2];
    if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends) != 0) Fail(command[0], errno);
    talk_ = ends[0];
    try {
        process_ = Spawn(command, ends[1], handOver);
    } catch (...) {
        // A constructor that throws gets no destructor, so both ends are closed here.
        close(ends[0]);
        close(ends[1]);
        throw;
    }
    // Were the program's end still open here too, reading would never notice that the program has
    // ended.
    close(ends[1]);
}

ChildProcess::~ChildProcess() {
    AskToEnd();
    // A pidfd becomes readable when the process ends. If none can be had, poll() skips the
    // negative number, waits out the time and returns 0, which leads to the kill.
    pollfd end{static_cast<int>(syscall(SYS_pidfd_open, process_, 0)), POLLIN, 0};
    if (poll(&end, 1, mostMSToEnd) == 0) kill(process_, SIGKILL);
    // Until this call the number can't pass to another process, so the kill above hits the right
    // one.
    waitpid(process_, nullptr, 0);
    close(end.fd);
    close(talk_);
}

void ChildProcess::Write(std::string_view text) const {
    send(talk_, text.data(), text.size(), MSG_NOSIGNAL);  // if it has ended, the next reading tells
}

std::string ChildProcess::ReadLine() const {
    std::string line;
    // Letter by letter, so that nothing of the following line is swallowed.
    for (char letter = 0; recv(talk_, &letter, 1, 0) == 1;) {
        if (letter == '\n') return line;
        line += letter;
    }
    throw Error("the server has ended");
}

// Reads the output away, lest the program get stuck on a full buffer.
void ChildProcess::WaitForEnd() const {
    char rest[256];
    while (recv(talk_, rest, sizeof(rest), 0) > 0) continue;
}

void ChildProcess::AskToEnd() const {
    // Unlike close(), this wakes a recv() that blocks in another thread and leaves the descriptor
    // valid for it.
    shutdown(talk_, SHUT_RDWR);
}

}  // namespace Vellmoor
