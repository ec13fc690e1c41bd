// The line to one client: whole frames come in, finished frames go out. A client may announce any length,
// stop in the middle or never take what it asked for; none of that reaches beyond its own line.
#pragma once

#include <chrono>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>

namespace Vellmoor::server {

class ClientSocket {
  public:
    // Within a frame the client may pause for so long.
    explicit ClientSocket(int number, std::chrono::milliseconds longestPause = std::chrono::minutes(1));
    ~ClientSocket();
    ClientSocket(const ClientSocket&) = delete;

    // Waits for the next frame and gives it without its length. Nothing when the client has gone; a length
    // beyond the limit raises a FormatError. A player may think for hours. A stranger has one pause for all
    // of it, or thousands who never say anything would leave no room for others; games send heartbeats.
    std::optional<std::string> ReadFrame(size_t longest, bool isStranger);
    // False when the client has gone.
    bool Write(std::string frame);
    // For other threads than the client's own, which never wait: the frame goes out at once, or behind the
    // one that is on its way. False when the client doesn't take it.
    bool Push(std::string_view frame);
    // Without waiting: nobody is there any more to take an answer.
    bool HasHungUp() const;
    // From any thread: reading and writing end.
    void Break();

    // "127.0.0.1:9003", as the client has reached this server.
    std::string OwnAddress() const;
    std::string ClientAddress() const;
    std::string ClientHost() const;  // without the port, which is another one for each connection

  private:
    using Time = std::chrono::steady_clock::time_point;

    bool Fill(std::string& part, size_t size, bool mayThink, Time latest) const;
    bool WriteAll(std::string_view bytes) const;

    const int number_;
    const std::chrono::milliseconds longestPause_;
    std::mutex lock_;
    bool isWriting_ = false;
    std::string pushed_;  // behind what is being written
};

}  // namespace Vellmoor::server
