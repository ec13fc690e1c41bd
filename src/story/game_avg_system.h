// Scenes in which people talk, and the player answers. A scene is a list of lines; each is run after the
// other, those that show a text are waited for, and the last one or the player says which scene follows.
// What is seen of it, the panel shows: story/scenes/scene_view.h.
#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "app/core/systems/zr_game_system.h"
#include "base/enum_names.h"
#include "base/shared.h"
#include "engine/loop/routine.h"
#include "engine/loop/routine_list.h"
#include "persist/tables/row_type.h"

namespace Vellmoor {

class RoleSP;
class StoryEventConstruction;
enum class ExcuteResult : int32_t;
struct LocationInteracionCountChange;

NAMED_ENUM(AVGSystemState, OFF, OnAVG, OnAVGInteraction);

class GameAVGSystem : public ZRGameSystem {
  public:
    void OnCreate() override;
    void OnInit() override;
    void Clear() override;

    AVGSystemState CurrentState() const { return currentState_; }
    // Nothing of the last scene is still to come, such as what the world makes of it.
    bool IsAllOver() const { return currentState_ == AVGSystemState::OFF && !aftermath_.IsRunning(); }
    // Somebody's menu is open, or a window to which it has led: whatever the player has chosen there is done.
    bool RestsAtMenu() const {
        return currentState_ == AVGSystemState::OnAVGInteraction && !isPlaying_ && !isOpening_;
    }

    // --- Entries. All return at once; the story goes on by itself. The role may be empty. ---

    void RunAVGStory(std::string_view key, const Shared<RoleSP>& role);
    // The same scene at the level of its row alone.
    void RunNormalStory(std::string_view key, const Shared<RoleSP>& role);
    // In the place of the scene that runs.
    void RunAVGStory(std::string_view key, int32_t avgLv);
    // Somebody who offers a menu of things to do, one a line. Without a role only the place does.
    void RunInteractionMenuAVG(std::string_view roleKey, std::string_view title, std::string_view menuScripts,
                               int level);
    void ExecuteInteractionMenuAction(const std::string& action);  // the player chose it there

    // --- For the lines of the scene that runs ---

    void OverAVG();
    static void ForgetWhoTookPart();  // also where the game was closed while somebody was met
    void ReturnMenu();
    // The scene's own feedback; `disPly` also shows what it did.
    void ExecuteAVGFeedback(bool disPly);
    void AVGEveryInteractionMark(int32_t count);  // it counts as done so often more
    int32_t AVGLv() const { return avgLv_; }
    void ShowEffect(const std::string& effect, bool isSeen);  // what the scene has changed
    std::string Picture() const;  // of the scene that runs; empty where there is none

    // What follows the last line: the key of a scene, "Over" or "ReturnMenu". The first one counts.
    void SetNextStoryKey(std::string_view key);
    // What the player has chosen: whoever likes him better or worse for it knows why. The numbers in brackets
    // behind it aren't said.
    void RememberAnswer(std::string_view answer) { answer_ = answer.substr(0, answer.find("（", 1)); }
    // Scenes that no row holds, found by their keys until all is over. The first one follows.
    void GoOnWithScenes(const std::vector<Row<StoryEventConstruction>>& scenes);
    // The line that waits is done.
    void SetExecuteNext();
    // The line waits for the player's next click.
    void SetClickInteractive(bool waits);
    // People without a portrait of their own keep the first one for the whole scene. "black" where the row is
    // missing.
    std::string PortraitFor(std::string_view key);

    // --- For the panel ---

    void NextClick();  // a touch beside everything else
    // The player wants to read no more, up to the next line that is more than text.
    void Skip();
    bool SkipDialogue() const { return skipDialogue_; }
    // What may be chosen only once, and was.
    void AddSelectOneRecord(std::string_view key);
    bool HasSelectOneRecord(std::string_view key) const { return selectOneRecords_.contains(key); }

  private:
    bool TakeScene(std::string_view key);
    Row<StoryEventConstruction> SceneOf(std::string_view key) const;
    std::string ToldLater() const;
    void Begin(const Shared<RoleSP>& role);
    void OpenPanel(std::function<void()> whenOpen);
    void ShowInteractionRole(const std::string& face = "");
    void OfferMenu(const std::string& firstWords = "");

    void Play(const Row<StoryEventConstruction>& story);
    void StopPlaying();
    engine::Routine ExecuteAVGStory(Row<StoryEventConstruction> story, int run);
    ExcuteResult ExecuteLine(const std::string& line, size_t index);
    void GoOnWith(const std::string& next);
    void NextAVG(const std::string& storyKey);
    engine::Routine OverAVGLast();
    void ForceSaveMark(const LocationInteracionCountChange& change);

    AVGSystemState currentState_ = AVGSystemState::OFF;
    Row<StoryEventConstruction> avgStory_;
    std::string nextStoryKey_;
    std::string answer_;  // the last one, until the player is back at the menu
    bool executeNext_ = false, clickInteractive_ = false, skipDialogue_ = false;
    int32_t avgLv_ = 0;
    bool canSave_ = false;  // something was paid, so that the game is saved when the scene is over

    std::string menuScripts_, interactionRoleKey_, interactionTitle_;

    std::map<std::string, std::string, std::less<>> liHuiRecords_;
    std::set<std::string, std::less<>> selectOneRecords_;
    std::vector<std::string> effects_;  // for the next menu to tell, or the news when it is over
    std::map<std::string, Row<StoryEventConstruction>, std::less<>> ownScenes_;

    bool isOpening_ = false, isPlaying_ = false;
    int run_ = 0;  // counts the scenes, so that one that was replaced knows it
    engine::RoutineList playing_, ending_;
    engine::RoutineHandle aftermath_;
};

}  // namespace Vellmoor
