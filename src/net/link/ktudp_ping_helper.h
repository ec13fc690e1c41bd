// Finds out how large a datagram may be on the way to a server: it sends pings of several sizes, and the
// server sends those back that have arrived. What it has found is where the next search begins. It has no
// thread: the link gives it a step whenever one is due.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <set>

#include "base/random.h"
#include "net/link/link_event.h"
#include "net/link/link_line.h"

namespace Vellmoor {

struct KTUDPPingHelperConfig {
    static inline int32_t MinMTU = 508, MaxMTU = 1472;
    static inline std::atomic<int32_t> LastSavedMTU =
        0;  // what the last search has found, 0 before there was one
    static inline std::function<void(int32_t mtu)> SaveLastMTU;
};

// At the start of the program: lets it remember from one run to the next.
struct KTUDPPingHelperSetup {
    static void ColdBind();
};

class KTUDPPingHelper {
  public:
    // Pings go to the server by a way of their own, and their answers to `reply`, the link's end point.
    KTUDPPingHelper(const IPEndPoint& server, const IPEndPoint& reply, const LinkWorld& world);
    ~KTUDPPingHelper();
    LinkEvent<int32_t> Completed;  // with the largest size that passes

    int64_t NextStep() const;  // milliseconds from now
    void Step();
    // A ping of that size has come back. False when none was sent.
    bool OnPong(int32_t size);

    int32_t BelowMTU() const { return below_; }  // the largest size known to pass
    bool HasEnded() const { return hasEnded_; }

  private:
    static constexpr int RetryCount = 2, ParLevel = 3;
    static constexpr int64_t Timedout = 400;

    void ChooseSizes();
    bool SendRound();
    bool IsAnswered() const { return answers_ >= awaited_ || below_ >= *sizes_.rbegin(); }
    void NarrowDown();
    void Finish();

    const IPEndPoint server_, reply_;
    const LinkWorld world_;
    const int64_t begin_;
    Random random_;
    int32_t below_ = KTUDPPingHelperConfig::MinMTU, above_ = KTUDPPingHelperConfig::MaxMTU + 1;
    bool isFirst_ = true, hasEnded_ = false;
    std::set<int32_t> sizes_, sent_;  // of this batch, and of all
    int round_ = 0, awaited_ = 0, answers_ = 0;
    int64_t due_, batchBegin_ = 0;
};

}  // namespace Vellmoor
