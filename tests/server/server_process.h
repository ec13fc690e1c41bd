// The server as a program of its own, started as a game starts it for its player: with an account and a fresh
// password through its standard input, whose end it doesn't outlive.
#pragma once

#include <fcntl.h>
#include <gtest/gtest.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <string>

namespace Vellmoor {

class ServerProcess {
  public:
    explicit ServerProcess(const std::string& folder, const std::string& password = "password") {
        int input[2], output[2];
        EXPECT_EQ(pipe2(input, O_CLOEXEC), 0);  // another child that held our end would keep the server alive
        EXPECT_EQ(pipe2(output, O_CLOEXEC), 0);
        posix_spawn_file_actions_t files;
        posix_spawn_file_actions_init(&files);
        posix_spawn_file_actions_adddup2(&files, input[0], STDIN_FILENO);
        posix_spawn_file_actions_adddup2(&files, output[1], STDOUT_FILENO);
        posix_spawn_file_actions_addopen(&files, STDERR_FILENO, "/dev/null", O_WRONLY, 0);

        // It lies beside every test program.
        std::string program =
            std::filesystem::read_symlink("/proc/self/exe").parent_path() / "vellmoor-server";
        std::string local = "--local", data = "--data", where = folder;
        char* words[] = {program.data(), local.data(), data.data(), where.data(), nullptr};
        EXPECT_EQ(posix_spawn(&process_, program.c_str(), &files, nullptr, words, environ), 0);
        posix_spawn_file_actions_destroy(&files);
        close(input[0]);
        close(output[1]);

        input_ = input[1];
        auto login = std::string(account) + "\n" + password + "\n";
        EXPECT_EQ(write(input_, login.data(), login.size()), login.size());
        address_ = ReadLine(output[0], "address ");
        publicKey_ = ReadLine(output[0], "key ");
        close(output[0]);
    }
    ~ServerProcess() {
        CloseInput();
        WaitForEnd();
    }
    ServerProcess(const ServerProcess&) = delete;

    static constexpr const char* account = "local";
    const std::string& Address() const { return address_; }
    const std::string& PublicKey() const { return publicKey_; }

    void Kill() const { kill(process_, SIGKILL); }
    // As when the machine sleeps for a moment.
    void Sleep() const {
        kill(process_, SIGSTOP);
        waitpid(process_, nullptr, WUNTRACED);
        kill(process_, SIGCONT);
    }
    // As if the game had ended, in whatever way.
    void CloseInput() {
        if (input_ >= 0) close(std::exchange(input_, -1));
    }
    // The exit code, or -1 after a kill.
    int WaitForEnd() {
        if (process_ == 0) return ended_;
        int status = 0;
        waitpid(std::exchange(process_, 0), &status, 0);
        return ended_ = WIFEXITED(status) ? WEXITSTATUS(status) : -1;
    }

  private:
    static std::string ReadLine(int from, const std::string& begin) {
        std::string line;
        for (char letter = 0; read(from, &letter, 1) == 1 && letter != '\n';) line += letter;
        EXPECT_TRUE(line.starts_with(begin)) << line;
        return line.substr(std::min(line.size(), begin.size()));
    }

    pid_t process_ = 0;
    int input_ = -1, ended_ = -1;
    std::string address_, publicKey_;
};

}  // namespace Vellmoor
