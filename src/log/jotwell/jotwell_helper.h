// Prepares the log configuration for the next start: a developer's own file comes first, then one that the
// server sent for this device, then those that came with the game and its patches.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

struct JotwellHelperConfig {
    static constexpr int LogFileAutoDeleteAfterDays = 3;
};

class JotwellHelper {
  public:
    // Once at each start, with the key of the configuration among the assets. Also removes old log files.
    static void AutoRefreshJotwellConfig(const std::string& jotwellConfigAssetPath);

    // For this device alone. A text without anything to see deletes the earlier one.
    static void SaveJotwellConfigLocal(std::string_view context);
    static void DeleteJotwellConfigLocal();
};

}  // namespace Vellmoor
