// The line to one client: whole frames come in, finished frames go out. A client may announce any length,
// stop in the middle or never take what it asked for; none of that reaches beyond its own line.
#pragma once

#include <mutex>
#include <optional>
#include <string>
#include <string_view>

namespace Vellmoor::server {

class ClientSocket {
  public:
    explicit ClientSocket(int number);
    ~ClientSocket();
    ClientSocket(const ClientSocket&) = delete;

    // Waits for the next frame and gives it without its length. Nothing when the client has gone; a length
    // beyond the limit raises a FormatError.
    std::optional<std::string> ReadFrame(size_t longest);
    // False when the client has gone.
    bool Write(std::string frame);
    // For other threads than the client's own, which never wait: the frame goes out at once, or behind the
    // one that is on its way. False when the client doesn't take it.
    bool Push(std::string_view frame);
    // From any thread: reading and writing end.
    void Break();

    // "127.0.0.1:9003", as the client has reached this server.
    std::string OwnAddress() const;
    std::string ClientAddress() const;

  private:
    bool Fill(std::string& part, size_t size, bool mayTakeItsTime);
    bool WriteAll(std::string_view bytes) const;

    const int number_;
    std::mutex lock_;
    bool isWriting_ = false;
    std::string pushed_;  // behind what is being written
};

}  // namespace Vellmoor::server
