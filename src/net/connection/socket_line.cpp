/*
 * Owns the socket on a thread of its own and speaks to the near side through two queues and a few
 * atomic flags. Run connects first, then repeats Exchange, which takes the next frame, waits in
 * poll and reads or writes as far as the socket allows. Send, Close and Break write to the eventfd
 * wake_, so that poll returns and the thread looks again. Failures travel as SocketFailure up to
 * Run, which puts one into Arrivals unless the line was closed. SocketThreads holds each thread
 * together with its line and sweeps out finished ones when another starts.
 */
#include "net/connection/socket_line.h"

#include <netdb.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>
#include <unistd.h>

#include <list>

#include "base/process_wide.h"
#include "log/kt_log_manager.h"
#include "net/connection/host_lookup.h"
#include "util/common/string_ext.h"
#include "util/tasks/kt_thread.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("GSOCK");
const LazyLogger bufferLogger("GSOCKB");

// A server with several addresses may not answer at the first of them.
constexpr int otherAddressAfterMS = 4000;

std::atomic<int> runningThreads = 0;

std::string SystemMessage(int error) {
    return std::generic_category().message(error);
}

void LogBytes(int32_t seqId, int32_t localPort, std::string_view bytes) {
    if (!bufferLogger->IsTraceEnabled()) return;
    constexpr size_t shown = 32;
    // Frames of 64 bytes or more show only their first and last 32: of 100 bytes, 36 are left out.
    auto digits = bytes.size() < 2 * shown ? StringExt::ToHex(bytes, true)
                                           : StringExt::ToHex(bytes.substr(0, shown), true) +
                                                 StringExt::ToHex(bytes.substr(bytes.size() - shown), true);
    bufferLogger->Trace("S#{0}:{1} {2} {3}", {seqId, localPort, digits, bytes.size()});
}

}  // namespace

// Ends the threads of all connections before anything that they may still use.
class SocketThreads {
  public:
    using EndsFirst = void;
    ~SocketThreads() {
        for (auto& thread : threads_) thread.line->Close();
    }

    void Start(const std::shared_ptr<SocketLine>& line) {
        threads_.remove_if([](const auto& thread) { return thread.line->ended_.load(); });
        threads_.emplace_back(line).thread.Start([line] { line->Run(); },
                                                 "SocketConnect.RT_ReceiveThreadMain");
    }

  private:
    struct LineThread {
        explicit LineThread(std::shared_ptr<SocketLine> line) : line(std::move(line)) {}
        std::shared_ptr<SocketLine> line;
        KTThread thread;
    };
    std::list<LineThread> threads_;
};

SocketLine::Descriptor::~Descriptor() {
    if (number_ >= 0) close(number_);
}

SocketLine::SocketLine(std::string host, int32_t port, int32_t seqId, Shared<const TDES> crypter)
    : host_(std::move(host)),
      port_(port),
      seqId_(seqId),
      crypter_(std::move(crypter)),
      wake_(eventfd(0, EFD_NONBLOCK | EFD_CLOEXEC)) {}

void SocketLine::Start(const std::shared_ptr<SocketLine>& line) {
    ProcessWide<SocketThreads>().Start(line);
}

void SocketLine::Send(FrameBuilder frame, int32_t timeoutMS) {
    // Queued before the wake: the other way round the thread could wake, find nothing and go back
    // to sleep with a frame waiting.
    outgoing_.Enqueue({std::move(frame), timeoutMS});
    Wake();
}

void SocketLine::Close() {
    closed_ = true;
    Wake();
}

void SocketLine::Break() {
    broken_ = true;
    Wake();
}

void SocketLine::Wake() {
    eventfd_write(wake_.Number(), 1);
}

void SocketLine::Run() {
    ++runningThreads;
    std::optional<SocketFailure> failure;
    try {
        Connect();
        while (!closed_) Exchange();
    } catch (const SocketFailure& end) {
        failure = end;
    } catch (const std::exception& error) {
        failure.emplace(ErrorCode::RecvError, "接收出错:" + std::string(error.what()));
    }
    socket_ = Descriptor();

    int left = --runningThreads;
    if (closed_) {  // then nobody wants to know of a failure any more
        logger->Info("接收线程正常退出。还有 [{0}]个. S#{1}:{2}", {left, seqId_, LocalPort()});
    } else {
        // failure is set here: without an exception Run gets this far only by closed_, which never
        // goes back to false.
        logger->Warn("接收线程退出。[{0}] 还有 [{1}]个. S#{2}:{3} ",
                     {failure->what(), left, seqId_, LocalPort()});
        Arrivals.Enqueue(*failure);
    }
    // Last of all, since SocketThreads may drop the entry from now on.
    ended_ = true;
}

void SocketLine::Connect() {
    logger->Info("Resolving [{1}] S#{0}", {seqId_, host_});
    // Its destructor doesn't wait, so a closed line can leave at once while the system is still
    // looking up the name.
    HostLookup host(host_, port_);
    while (!closed_ && WaitFor(host.Signal(), POLLIN, -1) == 0) continue;
    if (closed_) return;
    int error = host.Error();
    if (error != 0)
        throw SocketFailure(ErrorCode::ConnectError, "连接出错:" + std::string(gai_strerror(error)));

    logger->Info("Connecting [{0}:{1}] S#{2}", {host_, port_, seqId_});
    for (const auto* address = host.Addresses(); address != nullptr; address = address->ai_next) {
        // Only the last address may take as long as the system lets it. If the first two of three
        // stay silent, the third gets its turn after about 8 seconds.
        error = TryAddress(*address, address->ai_next == nullptr ? -1 : otherAddressAfterMS);
        if (error == 0 || closed_) break;
    }
    if (closed_) return;
    if (error == ECONNREFUSED) {
        logger->Error("连接服务器被拒绝，服务器可能没开或者很忙..ම..S#{0} [{1}:{2}]ඉ",
                      {seqId_, host_, port_});
        throw SocketFailure(ErrorCode::ConnectError, "连接出错:被拒绝");
    }
    if (error != 0) {
        logger->Error("连接服务器失败。{0} [{1}] [{3}:{4}]..ම..S#{2}ඉ",
                      {error, SystemMessage(error), seqId_, host_, port_});
        throw SocketFailure(ErrorCode::ConnectError, "连接出错:" + SystemMessage(error));
    }

    int on = 1;
    setsockopt(socket_.Number(), IPPROTO_TCP, TCP_NODELAY, &on, sizeof(on));
    sockaddr_in6 own{};  // the port lies at the same place for both families
    socklen_t size = sizeof(own);
    getsockname(socket_.Number(), reinterpret_cast<sockaddr*>(&own), &size);
    localPort_ = ntohs(own.sin6_port);
    logger->Info("▲ 服务器连接成功 [{0}:{1}] S#{2}", {host_, port_, seqId_});
}

// Gives the system's error, or 0.
int SocketLine::TryAddress(const addrinfo& address, int timeoutMS) {
    // The assignment swaps, so the socket of the address before goes into the temporary and is
    // closed at the end of this statement.
    socket_ = Descriptor(socket(address.ai_family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0));
    if (socket_.Number() < 0) return errno;
    if (connect(socket_.Number(), address.ai_addr, address.ai_addrlen) == 0) return 0;
    if (errno != EINPROGRESS) return errno;

    std::optional<int> ready = 0;
    while (ready == 0 && !closed_) ready = WaitFor(socket_.Number(), POLLOUT, timeoutMS);
    if (!ready) return ETIMEDOUT;
    int error = 0;
    socklen_t size = sizeof(error);
    // POLLOUT also comes when the attempt has failed; SO_ERROR tells which it was. After a Close
    // this may be 0 without a connection, so Connect checks closed_ before it goes on.
    getsockopt(socket_.Number(), SOL_SOCKET, SO_ERROR, &error, &size);
    return error;
}

// What the file or socket is ready for: 0 when the near side wants something, nothing when the time is up.
std::optional<int> SocketLine::WaitFor(int file, short events, int timeoutMS) {
    pollfd ready[] = {{file, events, 0}, {wake_.Number(), POLLIN, 0}};
    if (poll(ready, std::size(ready), timeoutMS) == 0) return std::nullopt;
    eventfd_t count = 0;
    // One read sets the counter to 0, however many wakes have added up. Left unread, it would make
    // each later poll return at once.
    if (ready[1].revents != 0) eventfd_read(wake_.Number(), &count);
    return ready[0].revents;
}

void SocketLine::Exchange() {
    // After the shutdown recv gives 0 once the data already received is used up, and Read ends the
    // line as for a server that has left.
    if (broken_.exchange(false)) shutdown(socket_.Number(), SHUT_RDWR);
    if (frame_.empty()) TakeNextFrame();

    bool writes = !frame_.empty();
    // POLLOUT is asked for only with something to write: an idle socket is nearly always writable,
    // and the loop would never sleep. The time starts anew with each wait, so it limits a
    // standstill, not the whole frame.
    auto ready = WaitFor(socket_.Number(), writes ? POLLIN | POLLOUT : POLLIN, writes ? timeoutMS_ : -1);
    if (!ready) throw SocketFailure(ErrorCode::SendError, "发送出错:" + SystemMessage(ETIMEDOUT));
    // What came before the end of a connection still counts.
    if ((*ready & ~POLLOUT) != 0) Read();
    if ((*ready & POLLOUT) != 0) Write();
}

void SocketLine::TakeNextFrame() {
    if (outgoing_.Empty()) outgoing_.Switch();
    if (outgoing_.Empty()) return;
    auto next = outgoing_.Dequeue();
    frame_ = next.build();
    timeoutMS_ = next.timeoutMS;
}

void SocketLine::Read() {
    std::array<char, 65536> piece;
    auto count = recv(socket_.Number(), piece.data(), piece.size(), 0);
    if (count < 0 && errno == EAGAIN) return;
    if (count <= 0) {
        auto why = count == 0            ? "服务端断开Socket"
                   : errno == ECONNRESET ? "服务端关闭连接"
                                         : SystemMessage(errno);
        throw SocketFailure(ErrorCode::RecvError, "接收出错:" + why);
    }
    cutter_.Add({piece.data(), static_cast<size_t>(count)}, [this](std::string frame) {
        LogBytes(seqId_, localPort_, frame);
        counts_.CountReceived(frame.size() + sizeof(int32_t));
        // Comes last because it moves the frame away, after its bytes were logged and counted. The
        // count adds 4 bytes, so a frame of 100 counts as 104.
        Arrivals.Enqueue(
            MakeShared<NetReader>(std::move(frame), crypter_->HasKey() ? crypter_.Get() : nullptr));
    });
}

void SocketLine::Write() {
    // Without MSG_NOSIGNAL, writing to a connection that the server has left would raise SIGPIPE,
    // which by default ends the process.
    auto count = send(socket_.Number(), frame_.data() + written_, frame_.size() - written_, MSG_NOSIGNAL);
    if (count < 0 && errno == EAGAIN) return;
    if (count < 0) throw SocketFailure(ErrorCode::SendError, "发送出错:" + SystemMessage(errno));
    written_ += static_cast<size_t>(count);
    // The rest waits for the next Exchange: of 100'000 bytes with 60'000 taken, the next send
    // starts at 60'000 with 40'000 to go. Only a finished frame is counted.
    if (written_ < frame_.size()) return;

    counts_.CountSent(written_);
    frame_ = {};
    written_ = 0;
}

}  // namespace Vellmoor
