// The fast line against ENet, on the same way and by the same clock: ENet's socket and time functions are
// defined here, so that nothing waits and nothing depends on this machine.
#include <enet/enet.h>

#include <algorithm>
#include <cstdio>
#include <deque>
#include <numeric>
#include <vector>

#include "rdt/engine/rdt_lib_ex.h"
#include "rdt/test_way.h"

namespace {

using Vellmoor::TestWay;

// The way that the current measurement runs on. Mean sets it before a pair is built, and the
// clocks and send functions of both kinds read it, ENet's through C functions that have no
// parameter to hand it over. So a pair is only built and passed inside Mean.
TestWay* way = nullptr;
struct Inbox {
    std::deque<std::string> datagrams;
};
// The client's socket is created first and gets 0, the server's gets 1, so 1 - socket is the other
// end. ENetPair empties the vector before it creates them, which makes the numbers start at 0
// again.
std::vector<Inbox> inboxes;  // by the number of the socket, and in twos: client and server

// FastPair puts this many blanks before the segments and drops them on arrival, so that the way
// weighs its datagrams with room for a header.
constexpr size_t head = Vellmoor::RDTLib::RDT_OVER_UDP_EXTRA_HEADER_MAX_SIZE;
constexpr uint32_t mtu = 1472;

// Two ends that exchange messages, whoever carries them.
class Pair {
  public:
    virtual ~Pair() = default;
    virtual void Send(const std::string& message) = 0;
    virtual void Pass() = 0;  // once a millisecond; arrivals are counted in `got`
    std::vector<std::string> got;
};

class FastPair : public Pair {
  public:
    explicit FastPair(int32_t window) {
        for (auto* engine : {&client_, &server_}) {
            engine->SetUpForLink();
            engine->WndSize(window, 0);
            engine->IncUDPPacketMTUTo(mtu);
        }
    }
    void Send(const std::string& message) override { client_.Send(message, 0); }
    void Pass() override {
        client_.Update();
        server_.Update();
    }

  private:
    // Runs from inside way->PassTo. It takes out the finished messages and updates the engine at
    // once, so an answer needn't wait for the next Pass.
    void Arrive(Vellmoor::RDTLib& engine, const std::string& datagram) {
        engine.Input(std::string_view(datagram).substr(head), 0);
        while (auto message = engine.Recv()) got.push_back(std::move(*message));
        engine.Update();
    }
    static int64_t Now() { return way->Now(); }

    // The callbacks hold this, and so do datagrams still on the way. A pair therefore stays where
    // it was built, and no time may pass on the way after its end. server_ is built later than
    // client_, but this callback touches it only on arrival.
    Vellmoor::RDTLibEx client_{Now, true, 0, [this](uint32_t, std::string_view segments) {
                                   way->Send(std::string(head, ' ').append(segments), true,
                                             [this](const std::string& bytes) { Arrive(server_, bytes); });
                               }};
    Vellmoor::RDTLibEx server_{Now, false, 0, [this](uint32_t, std::string_view segments) {
                                   way->Send(std::string(head, ' ').append(segments), false,
                                             [this](const std::string& bytes) { Arrive(client_, bytes); });
                               }};
};

class ENetPair : public Pair {
  public:
    ENetPair() {
        inboxes.clear();
        client_ = enet_host_create(nullptr, 1, 1, 0, 0);
        // Host and port are both the number of the server's socket, the same that
        // enet_socket_receive reports to the client. ENet ignores datagrams for a peer that come
        // from another address.
        ENetAddress place{1, 1};
        server_ = enet_host_create(&place, 1, 1, 0, 0);
        client_->mtu = server_->mtu = mtu;
        peer_ = enet_host_connect(client_, &place, 1, 0);
        // Connecting takes a trip there and back, so time has to pass here already. That is why
        // the measurements count from way->Now() and not from 0.
        while (peer_->state != ENET_PEER_STATE_CONNECTED) {
            way->PassTo(way->Now() + 1);
            Pass();
        }
        // It would give up where much is lost.
        constexpr enet_uint32 patience = 1 << 30;
        for (auto* peer : {peer_, server_->peers}) enet_peer_timeout(peer, patience, patience, patience);
    }
    ~ENetPair() override {
        enet_host_destroy(client_);
        enet_host_destroy(server_);
    }
    void Send(const std::string& message) override {
        // This only queues the packet; the service call in Pass sends it. The flag makes ENet send
        // again what is lost, without which MeasureDelays would wait for missing messages.
        enet_peer_send(peer_, 0,
                       enet_packet_create(message.data(), message.size(), ENET_PACKET_FLAG_RELIABLE));
    }
    void Pass() override {
        for (auto* host : {client_, server_}) {
            ENetEvent event;
            while (enet_host_service(host, &event, 0) > 0) {
                if (event.type != ENET_EVENT_TYPE_RECEIVE) continue;
                got.emplace_back(reinterpret_cast<char*>(event.packet->data), event.packet->dataLength);
                // A received packet belongs to whoever took the event, so it is destroyed once its
                // bytes are copied.
                enet_packet_destroy(event.packet);
            }
        }
    }

  private:
    ENetHost *client_, *server_;
    ENetPeer* peer_;
};

struct Delays {
    double mean, late;  // the 99th percentile
};

// 100 bytes every 10 ms for a minute.
Delays MeasureDelays(Pair& pair) {
    std::vector<double> delays;
    constexpr int64_t minute = 60'000, pause = 10;
    int64_t begin = way->Now();
    // Runs until 60,000 / 10 = 6000 messages have come, past the minute if some are still missing.
    // With a line that loses a message for good it wouldn't end.
    for (int64_t time = 0; delays.size() < minute / pause; ++time) {
        way->PassTo(begin + time);
        if (time < minute && time % pause == 0) {
            auto message = std::to_string(time);
            message.resize(100, ' ');
            pair.Send(message);
        }
        pair.Pass();
        // A message's text is its time of sending: "1230" and blanks, where stoll stops, arriving
        // at 1262 gives 32 ms.
        for (const auto& message : pair.got)
            delays.push_back(static_cast<double>(time - std::stoll(message)));
        pair.got.clear();
    }
    std::sort(delays.begin(), delays.end());
    // The second figure is at index 6000 * 99 / 100 = 5940 of the sorted delays, with 59 more
    // behind it.
    return {std::accumulate(delays.begin(), delays.end(), 0.0) / static_cast<double>(delays.size()),
            delays[delays.size() * 99 / 100]};
}

// Messages of 32000 bytes without pause, in KB a second.
double MeasureGoodput(Pair& pair) {
    constexpr size_t size = 32'000, underway = 64;
    size_t sent = 0, arrived = 0;
    constexpr int64_t longest = 20'000;
    int64_t begin = way->Now();
    for (int64_t time = 0; time < longest; ++time) {
        way->PassTo(begin + time);
        // Tops up to 64 unfinished messages, 2,048,000 bytes, so that the line and not the test
        // sets the pace.
        for (; sent < arrived + underway; ++sent) pair.Send(std::string(size, 'x'));
        pair.Pass();
        arrived += pair.got.size();
        pair.got.clear();
    }
    // 640 messages in the 20 seconds would be 20,480,000 bytes or 20,000 KB, and so 1000 KB/s.
    // What is unfinished at the end doesn't count.
    return static_cast<double>(arrived * size) / 1024 / (longest / 1000);
}

// The mean over five seeds.
template <class Measure>
auto Mean(const TestWay::Kind& kind, Measure measure) {
    constexpr uint32_t seeds = 5;
    double sum = 0;
    for (uint32_t seed = 1; seed <= seeds; ++seed) {
        // way points to it for this round only, and measure builds its pair afresh, so nothing is
        // carried from one seed to the next.
        TestWay own(kind, seed);
        way = &own;
        sum += measure();
    }
    return sum / seeds;
}

void CompareDelays(const TestWay::Kind& kind) {
    auto mean = [](Pair&& pair) { return MeasureDelays(pair).mean; };
    auto late = [](Pair&& pair) { return MeasureDelays(pair).late; };
    std::printf("%4.0f %% lost: delay %5.0f ms, 99th percentile %5.0f ms; ENet %5.0f and %5.0f ms\n",
                100 * kind.lost, Mean(kind, [&] { return mean(FastPair(64)); }),
                Mean(kind, [&] { return late(FastPair(64)); }), Mean(kind, [&] { return mean(ENetPair()); }),
                Mean(kind, [&] { return late(ENetPair()); }));
}

void CompareGoodput(const TestWay::Kind& kind) {
    // Takes a function that makes a pair, not a pair, because the constructor of ENetPair already
    // needs the way that Mean sets.
    auto of = [&](auto make) {
        return Mean(kind, [&] {
            auto pair = make();
            return MeasureGoodput(*pair);
        });
    };
    double narrow = of([] { return std::make_unique<FastPair>(64); });
    double wide = of([] { return std::make_unique<FastPair>(128); });
    double other = of([] { return std::make_unique<ENetPair>(); });
    std::printf(
        "%4.0f %% lost%s: window 64 %5.0f KB/s, 128 %5.0f KB/s; ENet %5.0f KB/s: %.2f and %.2f times\n",
        100 * kind.lost, kind.bytesPerMS > 0 ? ", 10 Mbit/s" : "", narrow, wide, other, narrow / other,
        wide / other);
}

}  // namespace

int main() {
    std::setvbuf(stdout, nullptr, _IOLBF, 0);
    for (double lost : {0.01, 0.05, 0.2}) CompareDelays({.lost = lost, .keepsOrder = true});
    for (double lost : {0.01, 0.05, 0.2}) CompareGoodput({.lost = lost, .keepsOrder = true});
    // 1250 bytes a millisecond are 10,000 bits, so 10 Mbit/s.
    CompareGoodput({.lost = 0.01, .bytesPerMS = 1250, .keepsOrder = true});
}

// What ENet asks of the system.
extern "C" {
int enet_initialize() {
    return 0;
}
void enet_deinitialize() {}
// A fixed seed, so that ENet starts out the same in each run.
enet_uint32 enet_host_random_seed() {
    return 1;
}
enet_uint32 enet_time_get() {
    return static_cast<enet_uint32>(way->Now());
}
void enet_time_set(enet_uint32) {}
int enet_address_set_host_ip(ENetAddress*, const char*) {
    return 0;
}
int enet_address_set_host(ENetAddress*, const char*) {
    return 0;
}
int enet_address_get_host_ip(const ENetAddress*, char*, size_t) {
    return 0;
}
int enet_address_get_host(const ENetAddress*, char*, size_t) {
    return 0;
}
ENetSocket enet_socket_create(ENetSocketType) {
    inboxes.emplace_back();
    return static_cast<ENetSocket>(inboxes.size() - 1);
}
int enet_socket_bind(ENetSocket, const ENetAddress*) {
    return 0;
}
int enet_socket_get_address(ENetSocket socket, ENetAddress* address) {
    *address = {static_cast<enet_uint32>(socket), static_cast<enet_uint16>(socket)};
    return 0;
}
int enet_socket_listen(ENetSocket, int) {
    return 0;
}
int enet_socket_set_option(ENetSocket, ENetSocketOption, int) {
    return 0;
}
int enet_socket_get_option(ENetSocket, ENetSocketOption, int*) {
    return 0;
}
int enet_socket_connect(ENetSocket, const ENetAddress*) {
    return 0;
}
ENetSocket enet_socket_accept(ENetSocket, ENetAddress*) {
    return ENET_SOCKET_NULL;
}
int enet_socket_shutdown(ENetSocket, ENetSocketShutdown) {
    return 0;
}
void enet_socket_destroy(ENetSocket) {}
int enet_socket_wait(ENetSocket, enet_uint32*, enet_uint32) {
    return 0;
}
int enet_socketset_select(ENetSocket, ENetSocketSet*, ENetSocketSet*, enet_uint32) {
    return 0;
}

int enet_socket_send(ENetSocket socket, const ENetAddress*, const ENetBuffer* buffers, size_t count) {
    // The buffers are pieces of one datagram, so they are joined before the way can lose or delay
    // them.
    std::string datagram;
    for (size_t i = 0; i < count; ++i)
        datagram.append(static_cast<char*>(buffers[i].data), buffers[i].dataLength);
    auto to = static_cast<size_t>(1 - socket);
    way->Send(datagram, socket == 0,
              [to](std::string bytes) { inboxes[to].datagrams.push_back(std::move(bytes)); });
    // The full size even if the way loses the datagram, as with UDP: ENet learns of a loss only
    // from a missing acknowledgement.
    return static_cast<int>(datagram.size());
}
int enet_socket_receive(ENetSocket socket, ENetAddress* address, ENetBuffer* buffers, size_t) {
    auto& datagrams = inboxes[static_cast<size_t>(socket)].datagrams;
    if (datagrams.empty()) return 0;
    auto datagram = std::move(datagrams.front());
    datagrams.pop_front();
    if (address != nullptr)
        *address = {static_cast<enet_uint32>(1 - socket), static_cast<enet_uint16>(1 - socket)};
    auto size = std::min(datagram.size(), buffers[0].dataLength);
    datagram.copy(static_cast<char*>(buffers[0].data), size);
    return static_cast<int>(size);
}
}
