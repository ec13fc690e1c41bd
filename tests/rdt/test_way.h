// A way for datagrams, and the time on it: both turn only when a test says so. It delays, loses, doubles and
// mixes up what it carries, and may be narrow. The same seed does the same.
#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <random>
#include <string>
#include <string_view>

namespace Vellmoor {

class TestWay {
  public:
    struct Kind {
        int64_t shortest = 25, longest = 30;  // ms for each datagram, one way
        double lost = 0, doubled = 0;         // shares
        size_t mtu = 65535;                   // larger ones never arrive
        int64_t bytesPerMS = 0;               // 0 sets no limit
        bool keepsOrder = false;
        int64_t longestQueue = 100;  // ms; what would wait longer is lost
    };

    explicit TestWay(const Kind& kind, uint32_t seed = 1) : kind_(kind), random_(seed) {}

    int64_t Now() const { return now_; }
    Kind& GetKind() { return kind_; }

    std::function<void(std::string_view datagram)> Watch;  // sees all that is sent

    using Arrive = std::function<void(std::string datagram)>;
    // Each direction has a width of its own.
    void Send(std::string_view datagram, bool up, Arrive arrive) {
        if (Watch) Watch(datagram);
        if (datagram.size() > kind_.mtu || Chance(kind_.lost)) return;
        int64_t waits = 0;
        if (kind_.bytesPerMS > 0) {
            double& free = free_[up];
            free = std::max(free, static_cast<double>(now_));
            if (free - static_cast<double>(now_) > static_cast<double>(kind_.longestQueue)) return;
            free += static_cast<double>(datagram.size() + 28) / static_cast<double>(kind_.bytesPerMS);
            waits = static_cast<int64_t>(free) - now_;
        }
        for (int copies = Chance(kind_.doubled) ? 2 : 1; copies > 0; --copies) {
            int64_t delay = std::uniform_int_distribution(kind_.shortest, kind_.longest)(random_);
            int64_t arrival = now_ + waits + delay;
            if (kind_.keepsOrder) arrival = last_[up] = std::max(arrival, last_[up]);
            underway_.emplace(arrival, Datagram{std::string(datagram), arrive});
        }
    }

    int64_t NextArrival() const { return underway_.empty() ? INT64_MAX : underway_.begin()->first; }
    // Lets it become that late, and all arrive that is due until then.
    void PassTo(int64_t time) {
        while (NextArrival() <= time) {
            now_ = std::max(now_, NextArrival());
            auto datagram = std::move(underway_.extract(underway_.begin()).mapped());
            datagram.arrive(std::move(datagram.bytes));
        }
        now_ = std::max(now_, time);
    }

  private:
    struct Datagram {
        std::string bytes;
        Arrive arrive;
    };

    bool Chance(double share) {
        return share > 0 && std::uniform_real_distribution(0.0, 1.0)(random_) < share;
    }

    Kind kind_;
    std::mt19937 random_;
    int64_t now_ = 0;
    double free_[2] = {};
    int64_t last_[2] = {};
    std::multimap<int64_t, Datagram> underway_;
};

}  // namespace Vellmoor
