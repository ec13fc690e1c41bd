// A server on this machine that does nothing by itself: the test accepts, reads and writes, on its own
// thread. A client that waited for its server inside a call would hang there.
#pragma once

#include <gtest/gtest.h>
#include <netinet/in.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <map>
#include <string>
#include <utility>

#include "net/rpc/wire_bytes.h"
#include "util/pack/digests.h"
#include "util/pack/kt_pack_tool_raw.h"

namespace Vellmoor {

// One connection, seen from the server.
class Peer {
  public:
    using Request = std::map<std::string, std::string>;

    // Owns the socket from here on and closes it when destroyed.
    explicit Peer(int socket) : socket_(socket) {}
    // Leaves -1 behind, so that only the new owner closes the socket.
    Peer(Peer&& other) noexcept : socket_(std::exchange(other.socket_, -1)) {}
    ~Peer() { Close(); }

    void Close() {
        // The number is forgotten as it is closed. A second close could otherwise hit an unrelated
        // descriptor that has been given the same number.
        if (socket_ >= 0) close(std::exchange(socket_, -1));
    }
    void Write(std::string_view bytes) const {
        // A failed assertion leaves only this function; the test that called it goes on.
        ASSERT_EQ(send(socket_, bytes.data(), bytes.size(), 0), bytes.size());
    }
    void Answer(const Request& request, const std::string& body, int32_t error = 0) const {
        // Repeats the request's own numbers, so the request must be a whole one: on the empty map
        // of a failed Read, at() throws.
        Write(Counted(Reply(std::stoi(request.at("MsgId")), std::stoi(request.at("actionId")), body, error)));
    }

    // The pairs of the next request. Empty when none comes in time, or none that is whole and signed.
    Request Read() const {
        // The length of a frame doesn't count its own four bytes.
        auto length = ReadBytes(4);
        if (length.size() < 4) return {};
        int32_t size = 0;
        std::memcpy(&size, length.data(), sizeof(size));
        auto body = ReadBytes(static_cast<size_t>(size));
        // A compressed body has this mark in front of the compressed data, so the mark is cut off
        // first.
        if (body.starts_with(FromHex("1F8B0800")))
            body = KTPackToolRaw::DeSharpZipRAW(body.substr(4), 1 << 30);
        if (!body.starts_with("?d=")) body = body.substr(4);  // a heartbeat has a second length
        std::string bytes;
        // The raw bytes after the blank line are cut off before anything is decoded, because they
        // aren't escaped and a decoded text may hold a blank line itself.
        if (auto gap = body.find("\r\n\r\n"); gap != body.npos) {
            bytes = body.substr(gap + 4);
            body.resize(gap);
        }
        auto query = UrlDecoded(body.substr(3));
        // The signature is the last pair and covers all that stands before it: for "a=1&sign=x"
        // the digest is that of "a=1". It is taken after one decoding, while the values are still
        // escaped once more.
        auto sign = query.rfind("&sign=");
        if (query.substr(sign + 6) != MD5Utils::Encrypt(query.substr(0, sign))) return {};
        auto request = Pairs(query);
        if (!bytes.empty()) request["bytes"] = bytes;
        return request;
    }
    std::string ReadActionId() const { return Read()["actionId"]; }

    // A closed connection counts as input as well, since poll also reports a hang-up. HasEnded
    // builds on this: the read then gets nothing.
    bool HasInput(int waitMS = 0) const {
        pollfd ready{socket_, POLLIN, 0};
        return poll(&ready, 1, waitMS) == 1;
    }
    // Whether the client has closed its end.
    bool HasEnded() const { return ReadBytes(1).empty(); }

  private:
    // Gives all the bytes or none. The ten seconds start anew with each piece, and no more than
    // the count is taken, so the next frame stays in the socket.
    std::string ReadBytes(size_t count) const {
        std::string bytes;
        char piece[65536];
        while (bytes.size() < count) {
            if (!HasInput(10'000)) return {};
            auto got = recv(socket_, piece, std::min(sizeof(piece), count - bytes.size()), 0);
            if (got <= 0) return {};
            bytes.append(piece, static_cast<size_t>(got));
        }
        return bytes;
    }

    static Request Pairs(std::string_view query) {
        Request pairs;
        while (!query.empty()) {
            auto pair = query.substr(0, query.find('&'));
            // The one more is for the "&", which the last pair lacks: "a=1&b=2" loses four
            // characters, then "b=2" only its three.
            query.remove_prefix(std::min(query.size(), pair.size() + 1));
            // Splits before decoding, so an escaped "&" or "=" inside a value does no harm.
            auto equals = pair.find('=');
            pairs[std::string(pair.substr(0, equals))] = UrlDecoded(pair.substr(equals + 1));
        }
        return pairs;
    }

    int socket_;
};

class SmallServer {
  public:
    // The port is left at zero, so the system picks a free one, and only after bind can
    // getsockname tell which. Once listen is called, clients can connect before the test accepts
    // them.
    SmallServer() : listener_(socket(AF_INET, SOCK_STREAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof(address);
        bind(listener_, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener_, 64);
        getsockname(listener_, reinterpret_cast<sockaddr*>(&address), &size);
        url_ = "127.0.0.1:" + std::to_string(ntohs(address.sin_port));
    }
    ~SmallServer() { close(listener_); }
    SmallServer(const SmallServer&) = delete;

    const std::string& Url() const { return url_; }
    // Blocks until a client comes; HasVisitor tells without waiting whether one is there.
    Peer Accept() const { return Peer(accept(listener_, nullptr, nullptr)); }
    bool HasVisitor() const {
        pollfd ready{listener_, POLLIN, 0};
        return poll(&ready, 1, 0) == 1;
    }

  private:
    const int listener_;
    std::string url_;
};

}  // namespace Vellmoor
