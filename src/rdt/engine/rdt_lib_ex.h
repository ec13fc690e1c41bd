// The engine as links use it: it can be made to fail, to see whether they get over it.
#pragma once

#include "rdt/engine/rdt_lib.h"
#include "rdt/rdt_global_options.h"

namespace Vellmoor {

class RDTLibEx : public RDTLib {
  public:
    using RDTLib::RDTLib;

    // With what each link sets, at either end.
    void SetUpForLink() {
        NoDelay(true, 0, RDTGlobalOptions::FastResend, true);
        WndSize(RDTGlobalOptions::SndWindow, RDTGlobalOptions::RecvWindow);
        ServerSide = !ClientSide();
        ACKFlushInterval =
            ServerSide ? RDTGlobalOptions::ACKFlushIntervalSvr : RDTGlobalOptions::ACKFlushIntervalClient;
        IncUDPPacketMTUTo(static_cast<uint32_t>(RDTGlobalOptions::ForcedUDPMTU));
    }

    void Input(std::string_view segments, uint32_t udpSeq) override {
        FailOnce(ClientSide() ? RDTGlobalOptions::SimuRDTLibInputExceptionClient
                              : RDTGlobalOptions::SimuRDTLibInputExceptionServer);
        RDTLib::Input(segments, udpSeq);
    }
    bool Update() override {
        FailOnce(ClientSide() ? RDTGlobalOptions::SimuRDTLibUpdateExceptionClient
                              : RDTGlobalOptions::SimuRDTLibUpdateExceptionServer);
        return RDTLib::Update();
    }

  private:
    static void FailOnce(RDTGlobalOptions::Switch& isWanted) {
        if (isWanted && isWanted.exchange(false)) throw Error("蓝莲花");
    }
};

}  // namespace Vellmoor
