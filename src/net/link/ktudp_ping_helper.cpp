#include "net/link/ktudp_ping_helper.h"

#include <cerrno>

#include "env/kt_engine_env.h"
#include "log/kt_log_manager.h"
#include "rdt/datagrams/datagram.h"
#include "rdt/engine/segment.h"
#include "util/common/clocks.h"
#include "util/common/string_ext.h"
#include "util/common/string_ext_files.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("UDPPing");

bool IsSize(int32_t mtu) {
    return mtu >= KTUDPPingHelperConfig::MinMTU && mtu <= KTUDPPingHelperConfig::MaxMTU;
}

}  // namespace

void KTUDPPingHelperSetup::ColdBind() {
    auto file =
        KTEngineEnv::InPersistentDataFolder("KTFrameWork/StaticConfig/KTUDPPingHelperConfig.LastMTU.txt");
    try {
        if (StringExt::ExistsAsFile(file))
            KTUDPPingHelperConfig::LastSavedMTU = StringExtensions::ToInt32(StringExt::ReadAllText(file));
    } catch (const Error&) {  // it begins anew
    }
    KTUDPPingHelperConfig::SaveLastMTU = [file](int32_t mtu) {
        try {
            StringExt::WriteAllText(file, std::to_string(mtu));
        } catch (const Error&) {  // the next search takes a little longer
        }
    };
}

KTUDPPingHelper::KTUDPPingHelper(const IPEndPoint& server, const IPEndPoint& reply, const LinkWorld& world)
    : server_(server), reply_(reply), world_(world), begin_(world_.clock()), due_(begin_) {
    int32_t last = KTUDPPingHelperConfig::LastSavedMTU;
    logger->Debug("Started by User. [{0}] 上次MTU [{1}], [{2}, {3})",
                  {server_.address, last == 0 ? "NA" : std::to_string(last), below_, above_});
}

KTUDPPingHelper::~KTUDPPingHelper() {
    if (!hasEnded_) logger->Debug("Stopped by User. [{0}]", {server_.address});
}

int64_t KTUDPPingHelper::NextStep() const {
    return std::max<int64_t>(0, due_ - world_.clock());
}

void KTUDPPingHelper::Step() {
    while (!hasEnded_ && world_.clock() >= due_) {
        bool goesOn = !sizes_.empty() && below_ < *sizes_.rbegin() && round_ < RetryCount && SendRound();
        if (goesOn) return;
        if (!sizes_.empty()) NarrowDown();
        if (above_ - below_ < 3) return Finish();
        ChooseSizes();
    }
}

// At one third, at two thirds and at the top of what isn't known; at first around what the last search has
// found.
void KTUDPPingHelper::ChooseSizes() {
    sizes_.clear();
    round_ = 0;
    if (int32_t last = KTUDPPingHelperConfig::LastSavedMTU; isFirst_ && IsSize(last)) {
        sizes_.insert(last);
        if (last + 1 < above_ - 1) sizes_.insert(last + 1);
        isFirst_ = false;
    }
    int32_t count = ParLevel - static_cast<int32_t>(sizes_.size());
    for (int32_t k = 1; k <= count; ++k) {
        int32_t size = below_ + (above_ - 1 - below_) * k / count;
        if (size > below_ && size < above_) sizes_.insert(size);
    }
    batchBegin_ = world_.clock();
    std::vector<std::string> names;
    for (int32_t size : sizes_) names.push_back(std::to_string(size));
    logger->Trace("》》》Batched Ping [{0}] with {1}", {server_.address, Join(names, ", ")});
}

// False when nothing could be sent.
bool KTUDPPingHelper::SendRound() {
    auto line = world_.open(server_, {});
    awaited_ = answers_ = 0;
    for (int32_t size : sizes_) {
        if (size <= below_) continue;
        std::string filler(static_cast<size_t>(size), '\0');
        for (char& byte : filler) byte = static_cast<char>(random_.Integer(0, UINT8_MAX));
        auto key = static_cast<uint8_t>(random_.Integer(0, UINT8_MAX));
        logger->Trace("Ping >>> [{0}] with {1} #{2}", {server_.address, size, round_});
        int error =
            line->Send(DataPackUtils::PackUDPPing(key, reply_, std::move(filler), static_cast<size_t>(size)));
        if (error == EMSGSIZE) {  // nor would the larger ones pass
            logger->Warn("Ping >>> [{0}] with {1} #{2} Error[MessageSize]", {server_.address, size, round_});
            break;
        }
        if (error == 0) ++awaited_;
        sent_.insert(size);
    }
    ++round_;
    due_ = world_.clock() + Timedout;
    return awaited_ > 0;
}

bool KTUDPPingHelper::OnPong(int32_t size) {
    if (!sent_.contains(size)) return false;
    bool isNew = size > below_;
    below_ = std::max(below_, size);
    logger->Trace("Pong <<< [{0}] {1}{2}", {server_.address, size, isNew ? "★" : ""});
    ++answers_;
    if (!hasEnded_ && IsAnswered()) due_ = world_.clock();
    return true;
}

// No answer has come for the smallest size that isn't known to pass.
void KTUDPPingHelper::NarrowDown() {
    logger->Trace("Batched Using [{0}ms]", {world_.clock() - batchBegin_});
    auto first = sizes_.upper_bound(below_);
    if (first != sizes_.end()) above_ = std::min(above_, *first);
}

void KTUDPPingHelper::Finish() {
    hasEnded_ = true;
    logger->Debug("MTU [{0}] = {1} 耗时[{2:0.000}秒]",
                  {server_.address, below_, static_cast<double>(world_.clock() - begin_) / 1000});
    KTUDPPingHelperConfig::LastSavedMTU = below_;
    if (KTUDPPingHelperConfig::SaveLastMTU) KTUDPPingHelperConfig::SaveLastMTU(below_);
    Completed.Call(below_);
}

}  // namespace Vellmoor
