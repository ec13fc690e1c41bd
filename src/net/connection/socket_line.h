// The far side of a connection. A thread of its own connects, writes the frames in the order in which they
// come, and reads what the server sends; the near side never waits for any of it.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <variant>

#include "base/errors.h"
#include "base/shared.h"
#include "net/connection/traffic.h"
#include "net/wire/error_code.h"
#include "net/wire/frame_cutter.h"
#include "net/wire/net_reader.h"
#include "util/pack/tdes.h"
#include "util/tasks/switch_queue.h"

struct addrinfo;

namespace Vellmoor {

// The end of a line.
class SocketFailure : public Error {
  public:
    SocketFailure(ErrorCode code, const std::string& message) : Error(message), Code(code) {}
    ErrorCode Code;
};

class SocketLine {
  public:
    // Builds a frame on the line's thread: a save takes its time to be compressed.
    using FrameBuilder = std::function<std::string()>;
    using Arrival = std::variant<Shared<NetReader>, SocketFailure>;

    // The number is that of the connection in the log.
    SocketLine(std::string host, int32_t port, int32_t seqId, Shared<const TDES> crypter);

    // The near side.
    static void Start(const std::shared_ptr<SocketLine>& line);
    void Send(FrameBuilder frame, int32_t timeoutMS);  // for as long may the server not take any of it
    void Close();                                      // the thread ends by itself, soon
    void Break();                                      // as if the server had closed the connection
    SwitchQueue<Arrival> Arrivals;                     // nothing comes behind a failure

    int32_t LocalPort() const { return localPort_; }  // 0 until it has connected
    const Traffic& Counts() const { return counts_; }

  private:
    friend class SocketThreads;

    // A file or socket of the system, closed with its owner.
    class Descriptor {
      public:
        explicit Descriptor(int number = -1) : number_(number) {}
        Descriptor(Descriptor&& other) noexcept : number_(std::exchange(other.number_, -1)) {}
        Descriptor& operator=(Descriptor&& other) noexcept {
            std::swap(number_, other.number_);
            return *this;
        }
        ~Descriptor();
        int Number() const { return number_; }

      private:
        int number_;
    };
    struct Outgoing {
        FrameBuilder build;
        int32_t timeoutMS = -1;
    };

    void Run();
    void Connect();
    int TryAddress(const addrinfo& address, int timeoutMS);
    void Exchange();
    void TakeNextFrame();
    std::optional<int> WaitFor(int file, short events, int timeoutMS);
    void Read();
    void Write();
    void Wake();

    const std::string host_;
    const int32_t port_, seqId_;
    const Shared<const TDES> crypter_;
    Traffic counts_{&Traffic::OfAllConnections()};
    std::atomic<int32_t> localPort_ = 0;

    SwitchQueue<Outgoing> outgoing_;
    const Descriptor wake_;
    std::atomic<bool> closed_ = false, broken_ = false, ended_ = false;

    // The thread's own.
    Descriptor socket_;
    FrameCutter cutter_;
    std::string frame_;  // that is being written
    size_t written_ = 0;
    int32_t timeoutMS_ = -1;
};

}  // namespace Vellmoor
