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
    bool Write(std::string_view frame);
    // For other threads than the client's own: doesn't wait, and is false when the client doesn't take it
    // now.
    bool WriteAtOnce(std::string_view frame);
    // From any thread: reading and writing end.
    void Break();

    // "127.0.0.1:9003", as the client has reached this server.
    std::string OwnAddress() const;
    std::string ClientAddress() const;

  private:
    bool Fill(std::string& part, size_t size, bool mayTakeItsTime);

    const int number_;
    std::mutex sending_;
};

}  // namespace Vellmoor::server
