// Asks the system about the machine, and hears what it has to tell. Before Init() nothing is known.
#pragma once

#include <deque>

#include "attic/platform/game_helper.h"
#include "attic/singletons/kt_singleton.h"
#include "base/fields.h"
#include "engine/scene/component.h"

namespace Vellmoor {

struct PlatformMsg {
    FIELD(int32_t, iMsgId);  // 1: the battery, 2: the network has changed; 6: the screen's size is known
    FIELD(int32_t, iParam1);
    FIELD(int32_t, iParam2);
    FIELD(int32_t, iParam3);
    FIELD(Text, strParam1);
    FIELD(Text, strParam2);
    FIELD(Text, strParam3);
};

// Messages have no handler yet: each frame drops those that have come.
class PlatformScript final : public engine::Component {
  public:
    void OnMessage(std::string_view param);  // a PlatformMsg as JSON
    size_t Waiting() const { return msgQueue_.size(); }

  private:
    void OnFrame() override { msgQueue_.clear(); }

    std::deque<PlatformMsg> msgQueue_;
};

class PlatformMsgManager : public KTSingleton<PlatformMsgManager> {
  public:
    void Init();
    const engine::Handle<PlatformScript>& Script() const { return mPlatformScript_; }

    int64_t GetAvailableMemory() const { return GetLongFromPlatform(1); }  // in bytes
    int64_t GetTotalMemory() const { return GetLongFromPlatform(2); }
    int64_t GetUsedMemory() const { return GetLongFromPlatform(3); }
    int GetBatteryInfo() const { return GetIntFromPlatform(1); }
    int GetBatteryPercent() const { return GetIntFromPlatform(13); }
    int GetPhyScrrenSize() const { return GetIntFromPlatform(6); }  // in tenths of an inch
    int GetScrrenBright() const { return GetIntFromPlatform(8); }   // in percent
    bool GetOpenAutoBright() const { return mPlatformScript_ && GetIntFromPlatform(11) == 0; }
    bool IsAndroidEmulator() const { return GetIntFromPlatform(12) == 1; }
    std::string GetChannelId() const;
    static std::string GetNetworkType() { return ""; }

  private:
    int64_t GetLongFromPlatform(int type) const {
        return mPlatformScript_ ? GameHelper::GetLongFromPlatform(type) : 0;
    }
    int GetIntFromPlatform(int type) const {
        return mPlatformScript_ ? GameHelper::GetIntFromPlatform(type) : 0;
    }

    engine::Handle<PlatformScript> mPlatformScript_;
};

}  // namespace Vellmoor
