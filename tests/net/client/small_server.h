// A server on this machine that does nothing by itself: the test accepts, reads and writes, on its own
// thread. A client that waited for its server inside a call would hang there.
#pragma once

#include <gtest/gtest.h>

#include <map>
#include <string>
#include <utility>

#include "engine/platform/loopback_listener.h"
#include "net/wire/wire_bytes.h"
#include "util/pack/digests.h"
#include "util/pack/kt_pack_tool_raw.h"

namespace Vellmoor {

// One connection, seen from the server.
class Peer {
  public:
    using Request = std::map<std::string, std::string>;

    explicit Peer(int socket) : socket_(socket) {}
    Peer(Peer&& other) noexcept : socket_(std::exchange(other.socket_, -1)) {}
    ~Peer() { Close(); }

    void Close() {
        if (socket_ >= 0) close(std::exchange(socket_, -1));
    }
    void Write(std::string_view bytes) const {
        ASSERT_EQ(send(socket_, bytes.data(), bytes.size(), 0), bytes.size());
    }
    void Answer(const Request& request, const std::string& body, int32_t error = 0) const {
        Write(Counted(
            ReplyBytes(std::stoi(request.at("MsgId")), std::stoi(request.at("actionId")), body, error)));
    }

    // The pairs of the next request. Empty when none comes in time, or none that is whole and signed.
    Request Read() const {
        auto length = ReadBytes(4);
        if (length.size() < 4) return {};
        int32_t size = 0;
        std::memcpy(&size, length.data(), sizeof(size));
        auto body = ReadBytes(static_cast<size_t>(size));
        if (body.starts_with(FromHex("1F8B0800")))
            body = KTPackToolRaw::DeSharpZipRAW(body.substr(4), 1 << 30);
        if (!body.starts_with("?d=")) body = body.substr(4);  // a heartbeat has a second length
        std::string bytes;
        if (auto gap = body.find("\r\n\r\n"); gap != body.npos) {
            bytes = body.substr(gap + 4);
            body.resize(gap);
        }
        auto query = UrlDecoded(body.substr(3));
        auto sign = query.rfind("&sign=");
        if (query.substr(sign + 6) != MD5Utils::Encrypt(query.substr(0, sign))) return {};
        auto request = Pairs(query);
        if (!bytes.empty()) request["bytes"] = bytes;
        return request;
    }
    std::string ReadActionId() const { return Read()["actionId"]; }

    bool HasInput(int waitMS = 0) const {
        pollfd ready{socket_, POLLIN, 0};
        return poll(&ready, 1, waitMS) == 1;
    }
    // Whether the client has closed its end.
    bool HasEnded() const { return ReadBytes(1).empty(); }

  private:
    std::string ReadBytes(size_t count) const {
        std::string bytes;
        char piece[65536];
        while (bytes.size() < count) {
            if (!HasInput(120'000)) return {};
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
            query.remove_prefix(std::min(query.size(), pair.size() + 1));
            auto equals = pair.find('=');
            pairs[std::string(pair.substr(0, equals))] = UrlDecoded(pair.substr(equals + 1));
        }
        return pairs;
    }

    int socket_;
};

class SmallServer {
  public:
    std::string Url() const { return "127.0.0.1:" + listener_.Port(); }
    const std::string& Port() const { return listener_.Port(); }
    Peer Accept() const { return Peer(listener_.Accept()); }
    bool HasVisitor() const { return listener_.HasVisitor(); }

  private:
    const engine::LoopbackListener listener_;
};

}  // namespace Vellmoor
