// Scenes in which people talk, and the player answers.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

class GameAVGSystem : public ZRGameSystem {
  public:
    // Returns at once; the story goes on by itself. The role may be empty.
    void RunAVGStory(std::string_view key, const Shared<RoleSP>& role);
    // Somebody who offers a menu of things to do, one a line. Without a role only the place does.
    void RunInteractionMenuAVG(std::string_view roleKey, std::string_view title, std::string_view menuScripts,
                               int level);
    // The same scene at the level of its row alone.
    void RunNormalStory(std::string_view key, const Shared<RoleSP>& role);

    // --- For the lines of the scene that runs ---
    void OverAVG();
    void ReturnMenu();
    // The scene's own feedback; `disPly` also shows what it did.
    void ExecuteAVGFeedback(bool disPly);
    void AVGEveryInteractionMark(int32_t count);  // it counts as done so often more
    int32_t AVGLv() const;

    // What follows the last line: the key of a scene, "Over" or "ReturnMenu". The first one counts.
    void SetNextStoryKey(std::string_view key);
    // The line that waits is done.
    void SetExecuteNext();
    // The line waits for the player's next click.
    void SetClickInteractive(bool waits);
    // People without a portrait of their own keep the first one for the whole scene. "black" where the row is
    // missing.
    std::string PortraitFor(std::string_view key);
};

}  // namespace Vellmoor
