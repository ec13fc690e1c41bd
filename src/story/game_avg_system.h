// Scenes in which people talk, and the player answers. A scene is a list of lines and one routine that runs
// them, each after the other: whatever a line begins is waited for, and the last one or the player says which
// scene follows. What is seen of it, the panel shows: story/scenes/scene_view.h.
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
#include "story/scenes/scene_view.h"

namespace Vellmoor {

class ArticleInstanceSP;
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
    // A scene or somebody's menu: lines that need one have whom to speak to.
    bool IsOpen() const { return currentState_ != AVGSystemState::OFF || scene_.IsRunning(); }
    // Nothing of the last scene is still to come, such as what the world makes of it.
    bool IsAllOver() const { return currentState_ == AVGSystemState::OFF && !aftermath_.IsRunning(); }
    // Somebody's menu is open, or a window to which it has led: whatever the player has chosen there is done.
    bool RestsAtMenu() const {
        return currentState_ == AVGSystemState::OnAVGInteraction && !scene_.IsRunning() &&
               !opening_.IsRunning();
    }

    // --- Entries. All return at once; the story goes on by itself. The role may be empty. ---

    void RunAVGStory(std::string_view key, const Shared<RoleSP>& role);
    // The same scene at the level of its row alone.
    void RunNormalStory(std::string_view key, const Shared<RoleSP>& role);
    // In the place of the scene that runs.
    void RunAVGStory(std::string_view key, int32_t avgLv);
    // Somebody who offers a menu of things to do, one a line. Without a role only the place does. Where he
    // doesn't greet, the player reads what he is seen doing.
    void RunInteractionMenuAVG(std::string_view roleKey, std::string_view title, std::string_view menuScripts,
                               int level, std::string_view seenDoing = "");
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
    // Of the scene that runs; empty where there is none.
    std::string Picture() const;
    std::string Lines() const;

    // What follows the last line: the key of a scene, "Over" or "ReturnMenu". The first one counts.
    void SetNextStoryKey(std::string_view key);
    // What the player has chosen: whoever likes him better or worse for it knows why. The numbers in brackets
    // behind it aren't said.
    void RememberAnswer(std::string_view answer);
    // Scenes that no row holds, found by their keys until all is over. The first one follows.
    void GoOnWithScenes(const std::vector<Row<StoryEventConstruction>>& scenes);
    // What the player may answer when all lines are done.
    void Offer(AddSelectItem choice);
    // What was handed over gets a new owner; false where it has one already.
    bool GiveAway(const Shared<ArticleInstanceSP>& article);
    // People without a portrait of their own keep the first one for the whole scene. "black" where the row is
    // missing.
    std::string PortraitFor(std::string_view key);

    // --- For the panel ---

    void Choose(const AddSelectItem& choice);  // one that was offered
    // The player wants to read no more, up to the next line that is more than text.
    void Skip();
    bool SkipDialogue() const { return visit_.isSkipping; }
    // What may be chosen only once, and was.
    void AddSelectOneRecord(std::string_view key);

  private:
    bool TakeScene(std::string_view key);
    Row<StoryEventConstruction> SceneOf(std::string_view key) const;
    std::string Title() const;
    std::string ToldLater() const;
    void Begin(const Shared<RoleSP>& role);
    void Open(AVGSystemState state);
    void ShowInteractionRole(const std::string& face = "");
    engine::Routine Greet();
    void OfferMenu(const std::string& firstWords = "");

    engine::RoutineHandle Start(engine::Routine routine);
    void Stop();
    void Play(const Row<StoryEventConstruction>& story);
    engine::Routine ExecuteAVGStory(Row<StoryEventConstruction> story);
    engine::Routine ExecuteAction(std::string action);
    engine::RoutineOf<bool> ExecuteLine(std::string line);
    engine::RoutineOf<std::string> WhatFollows();
    void GoOnWith(const std::string& next);
    void NextAVG(const std::string& storyKey);
    engine::Routine OverAVGLast();
    void ForceSaveMark(const LocationInteracionCountChange& change);

    AVGSystemState currentState_ = AVGSystemState::OFF;
    int32_t avgLv_ = 0;
    Row<StoryEventConstruction> avgStory_;
    engine::RoutineList running_, ending_;  // a scene, or what was chosen from a menu: never two of them
    engine::RoutineHandle opening_, scene_, aftermath_;

    // What ends with each scene: an answer that comes later is nobody's.
    struct Scene {
        std::string next;
        bool hasChoice = false;
        engine::CompletionOf<AddSelectItem> chosen;
    };
    Scene now_;

    // What ends when the panel closes.
    struct Visit {
        std::string menuScripts, interactionRoleKey, interactionTitle, seenDoing;
        std::string question, answer;  // the last ones, until the player is back at the menu
        bool isSkipping = false;
        std::map<std::string, std::string, std::less<>> portraits;
        std::set<std::string, std::less<>> chosenOnce;
        std::vector<std::string> effects;  // for the next menu to tell, or the news when it is over
        std::map<std::string, Row<StoryEventConstruction>, std::less<>> ownScenes;
        std::vector<Shared<ArticleInstanceSP>> givenAway;
    };
    Visit visit_;
    bool canSave_ = false;  // something was paid, so that the game is saved when all is over
};

}  // namespace Vellmoor
