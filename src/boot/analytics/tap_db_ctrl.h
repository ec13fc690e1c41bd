// Tells whoever keeps the cloud log how the game is used: each report is a line of the logger "analytics"
// with named fields. Without a cloud log nobody hears of it.
#pragma once

#include <string>

namespace Vellmoor {

class TapDbCtrl {
  public:
    static void Init(const std::string& version, const std::string& channelId);
    static void OnResume();
    static void OnStop();  // paused or quit
    // Without a name there is nothing to report.
    static void SetUser(const std::string& userId, bool isGuest);
    static void SetLevel(int level);
    static void SetServer(const std::string& server);
};

}  // namespace Vellmoor
