// Gives memory back to the system, and tells in the log "mem" what that brought. Only one such collection
// runs at a time: another one is refused, not kept waiting. What isn't "Forced" does nothing unless it was
// allowed.
#pragma once

#include <functional>
#include <string>

#include "engine/loop/routine.h"

namespace Vellmoor {

struct KTMemFreeUtilsConfig {
    static inline bool EnabledNonForced = false;
    static inline int MaxBatchSize = 0;
    static inline int BatchStopDiffMB = 1;  // a batch ends with the round that frees less
};

class KTMemFreeUtils {
  public:
    // False when another one runs. From any thread.
    static bool TryGC();
    static void GCBackgrounded();
    static engine::Routine GCAsync();  // ends when one has ended that began later than this

    static int64_t ClearMemGCOnly(const std::string& reason);  // both give what is in use afterwards
    static int64_t ClearMemGCOnlyEx(const std::string& reason, int64_t& diff);

    // The generation only appears in the log. They give, or tell the callback, how many bytes were freed.
    using DiffCallback = std::function<void(int diff)>;
    static void SimpleGC_Forced(const std::string& reason, bool backGround, int maxGen,
                                DiffCallback diffCallback = nullptr);
    static int SimpleGCForground_Forced(const std::string& reason, int maxGen);
    static void SimpleGCBackgrounded_Forced(const std::string& reason, int maxGen, DiffCallback diffCallback);

    // Up to `count` rounds, `delay` seconds apart, as long as they free something; none when the last
    // collection was less than `skippedSeconds` ago.
    using SizeCallback = std::function<void(int64_t inUse)>;
    static void ClearMemGCBatched(const std::string& reason, int count, float delay, bool forceComplexString,
                                  float skippedSeconds, SizeCallback onCompleted = nullptr);
    static engine::Routine ClearMemGCBatchedAsync(std::string reason, int count, float delay,
                                                  bool forceComplexString, SizeCallback onCompleted);

    // Drops the paintings of pictures that the last frame didn't show.
    static void UnloadUnusedAssets(const std::string& reason);

    static void LogMemStatus(const std::string& reason, bool forced);
    static void LogGCDisabled(const std::string& reason);
    // How the switches of all this stand; "." nineteen times out of twenty, for every line ends with it.
    static std::string GetImportantConfigs();
};

}  // namespace Vellmoor
