// Spreads long work over frames: how much of the current frame's time is used, and calls that come later.
// Also makes the components that live as long as the program, and ends it. Main thread only.
#pragma once

#include <functional>
#include <string>

#include "engine/scene/node.h"

namespace Vellmoor {

struct KTUtilsExConfig {
    static inline bool LogThreadCountWhenAppExit = false;
};

class KTUtilsEx {
  public:
    // Begins to measure the frame, unless somebody has done it before. Gives the seconds since then.
    static float TriggerNewFrame();
    static float ElaspsedThisFrame() { return TriggerNewFrame(); }
    // True when what is used, together with the drawing that is still to come, exceeds the time of one frame.
    static bool IsOverOneFrame();
    static float TargetMaxFrameDuration();
    static float LastRenderCostModified();  // within what drawing a frame may sensibly take

    // CallAfter() by a number of seconds, of game time or of real time; without a time in the next frame.
    static void CallWithDelay(std::function<void()> callback, float time, bool realTime = false);
    // The same, unless the component ends before.
    static void CallWithDelay(engine::Component& mb, std::function<void()> callback, float time,
                              bool realTime = false);

    // A component on a node of its own that survives every change of the scene.
    template <class T>
    static T& CreateAlwayMB(std::string_view name) {
        auto node = engine::Node::Create(name);
        node->SurviveSceneChange();
        return node->template Add<T>();
    }

    // Quits after this frame, and tells in the log what still runs.
    static void ExitApp();
};

}  // namespace Vellmoor
