/*
 * Reads frames led in by a four-byte length and writes finished ones as they are, over one
 * connected socket that it closes at the end. Fill and WriteAll go on after short or interrupted
 * calls. Push shares lock_, isWriting_ and pushed_ with Write: while a frame is being written, a
 * pushed one is queued, and Write sends it afterwards.
 */
#include "server/wire/client_socket.h"

#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include "base/errors.h"
#include "server/wire/socket_address.h"

namespace Vellmoor::server {

namespace {

template <class Option>
void Set(int socket, int level, int name, const Option& value) {
    setsockopt(socket, level, name, &value, sizeof(value));
}

// A machine that wakes up, or a process that goes on after a stop, ends calls that have a time-out.
bool WasAsleep(ssize_t result) {
    return result < 0 && errno == EINTR;
}

}  // namespace

ClientSocket::ClientSocket(int number, std::chrono::milliseconds longestPause)
    : number_(number), longestPause_(longestPause) {
    Set(number_, IPPROTO_TCP, TCP_NODELAY, 1);
    // 1500 ms become 1 s and 500000 µs; a pause of 0 would switch both time-outs off.
    timeval pause{.tv_sec = longestPause.count() / 1000, .tv_usec = longestPause.count() % 1000 * 1000};
    Set(number_, SOL_SOCKET, SO_RCVTIMEO, pause);
    Set(number_, SOL_SOCKET, SO_SNDTIMEO, pause);
    // A player may think for hours, but one whose machine has gone is not waited for.
    Set(number_, SOL_SOCKET, SO_KEEPALIVE, 1);
    // After 60 silent seconds the system probes the client; when the probes fail, recv ends with
    // an error that Fill doesn't take for thinking.
    Set(number_, IPPROTO_TCP, TCP_KEEPIDLE, 60);
}

ClientSocket::~ClientSocket() {
    close(number_);
}

std::optional<std::string> ClientSocket::ReadFrame(size_t longest, bool isStranger) {
    auto latest = isStranger ? std::chrono::steady_clock::now() + longestPause_ : Time::max();
    std::string bytes, frame;
    if (!Fill(bytes, sizeof(uint32_t), !isStranger, latest)) return std::nullopt;
    uint32_t length = 0;
    // The lowest byte comes first: 10 27 00 00 gives 0x10 + 0x2700 = 10000.
    for (size_t i = 0; i < bytes.size(); ++i) length |= uint32_t{static_cast<uint8_t>(bytes[i])} << (8 * i);
    if (length == 0 || length > longest) {
        throw FormatError("a frame of " + std::to_string(length) + " bytes is refused");
    }
    if (!Fill(frame, length, false, latest)) return std::nullopt;
    return frame;
}

// Room is only made for what has come, whatever was announced.
bool ClientSocket::Fill(std::string& part, size_t size, bool mayThink, Time latest) const {
    char piece[65536];
    while (part.size() < size) {
        auto count = recv(number_, piece, std::min(sizeof(piece), size - part.size()), 0);
        if (WasAsleep(count)) continue;
        // A time-out is passed over only before the first byte of a length, so a known client may
        // be silent between frames but not within one.
        if (count < 0 && errno == EAGAIN && mayThink && part.empty()) continue;
        // The deadline is looked at after each piece, so a stranger who sends byte by byte can't
        // stretch it.
        if (count <= 0 || std::chrono::steady_clock::now() > latest) return false;
        part.append(piece, static_cast<size_t>(count));
    }
    return true;
}

bool ClientSocket::Write(std::string frame) {
    {
        std::lock_guard guard(lock_);
        isWriting_ = true;
    }
    while (!frame.empty()) {
        if (!WriteAll(frame)) return false;
        // Taking the queue and clearing isWriting_ under one lock leaves no gap in which a pushed
        // frame could be queued and forgotten.
        std::lock_guard guard(lock_);
        frame = std::exchange(pushed_, {});
        isWriting_ = !frame.empty();
    }
    return true;
}

bool ClientSocket::WriteAll(std::string_view bytes) const {
    while (!bytes.empty()) {
        // Without MSG_NOSIGNAL a closed connection would raise SIGPIPE, which ends the process by
        // default.
        auto count = send(number_, bytes.data(), bytes.size(), MSG_NOSIGNAL);
        if (WasAsleep(count)) continue;
        if (count <= 0) return false;
        bytes.remove_prefix(static_cast<size_t>(count));
    }
    return true;
}

bool ClientSocket::Push(std::string_view frame) {
    std::lock_guard guard(lock_);
    if (isWriting_) {
        pushed_ += frame;
        return true;
    }
    // The lock is held during this send, so Write can't begin in the middle of it. A frame taken
    // only in part counts as not taken.
    return send(number_, frame.data(), frame.size(), MSG_NOSIGNAL | MSG_DONTWAIT) ==
           static_cast<ssize_t>(frame.size());
}

bool ClientSocket::HasHungUp() const {
    pollfd line{.fd = number_, .events = POLLRDHUP, .revents = 0};
    return poll(&line, 1, 0) > 0;
}

void ClientSocket::Break() {
    // shutdown wakes a blocked recv or send but keeps the number, which close would free for
    // another connection.
    shutdown(number_, SHUT_RDWR);
}

std::string ClientSocket::OwnAddress() const {
    return AddressBy(getsockname, number_);
}
std::string ClientSocket::ClientAddress() const {
    return AddressBy(getpeername, number_);
}
std::string ClientSocket::ClientHost() const {
    auto address = ClientAddress();
    return address.substr(0, address.find(':'));
}

}  // namespace Vellmoor::server
