// Tries out the whole way of a patch: a development build gets its list from a test server, downloads what
// that names, and compares what is installed, and what the game would read, with the server's checksums. The
// server has several cases; one that has passed makes way for the next at the next start.
#pragma once

#include <optional>

#include "backend/patches.h"
#include "engine/loop/routine.h"
#include "engine/platform/http.h"

namespace Vellmoor {

struct HotPatchTestConfig {
    static bool DisableHotPatch();
    static std::string LastHotPatchTestCase();  // the file with the number of the case that has passed last
    // "normal" or another text; nothing in a build that tests nothing.
    static std::optional<std::string> ForceHotPatchTestInAppMode();
};

class HotPatchTestInApp {
  public:
    // VELLMOOR_PATCH_TEST names the server: "http://127.0.0.1:9004".
    explicit HotPatchTestInApp(bool isNormal);

    struct FakeHotPatch {
        Shared<Patches> patches;  // none: the message says why
        std::string message;
    };
    engine::RoutineOf<FakeHotPatch> PrepareFakeHotPatch();
    engine::RoutineOf<std::string> CheckAfterHotPatched();  // gives what is wrong

  private:
    // Nothing, and an error in the log, when it can't be had.
    engine::RoutineOf<std::optional<std::string>> Fetch(std::string url);

    std::string baseUrl_, caseUrl_;
    int case_ = 0;
};

}  // namespace Vellmoor
