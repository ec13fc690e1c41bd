// A new game without windows, in which somebody reads the scenes: he touches where a line waits for it, and
// answers what the test tells him to.
#pragma once

#include "adventure/tables/story_event_construction.h"
#include "app/core/requests/request.h"
#include "base/utf8.h"
#include "engine/loop/call_after.h"
#include "game/added_rows.h"
#include "game/running_game.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "round/new_game.h"
#include "script/flags/game_record_system.h"
#include "story/game_avg_system.h"
#include "story/scenes/scene_view.h"

namespace Vellmoor {

// Stands in for the windows and the player while scenes run. Scene code sends its requests, and
// the handlers set up in the constructor note each line in seen_ and send the reply a moment later
// through the engine's loop. Choices and menus are compared with the first entry of answers_,
// which is used up when it fits. Play sets the answers, starts a scene and lets time pass through
// Finish until the scene is off. It clears seen_ and answers_ only, so menus_, closed_,
// firstWords_ and faces_ keep growing from one scene to the next.
class ReadScenes : public RunningGame {
  protected:
    ReadScenes() {
        ConfigNewGameData();
        AnswerTo<OpenScene>([this](const OpenScene&) { isOpen_ = true; });
        AnswerTo<CloseScene>([this](const CloseScene&) { isOpen_ = false; });
        AnswerTo<DisplayDialogue>([this](const auto& line, const auto& reply) { Read(line, reply); });
        AnswerTo<DisplayDesc>([this](const auto& line, const auto& reply) { Read(line, reply); });
        AnswerTo<AddSelectItem>([this](const AddSelectItem& choice) { Consider(choice); });
        AnswerTo<OfferActions>([this](const OfferActions& asked) {
            ++menus_;
            firstWords_.push_back(asked.greeting + asked.changes);
            auto wanted = std::ranges::find_if(asked.items, [this](const auto& item) {
                return !answers_.empty() && item.text == answers_[0];
            });
            // A menu item has an action but no key, and the missing key tells Consider to run the
            // action instead of choosing in the scene.
            if (wanted != asked.items.end()) Consider({.text = wanted->text, .action = wanted->action});
        });
        AnswerTo<DisplaySceneBattle>([this](const DisplaySceneBattle& asked, const auto& reply) {
            seen_.push_back(asked.ours->Name() + "对" + asked.theirs->Name());
            // Battles are not fought here: each is answered with true.
            Later([reply] { reply.Send(true); });
        });
        // Takes the first role on offer, so the list must not be empty.
        AnswerTo<PickRoles>([](const PickRoles& asked) { return std::vector{asked.selectRoles[0]}; });
        AnswerTo<DisplayRoleHead>([this](const DisplayRoleHead& speaker) { faces_.push_back(speaker.face); });
        Ignore<DisplayBackground, HideRoleHead, HideDialogue, HideDesc, HideForeground, HideActions,
               ClearSelectItems, ReadNoMore>();
    }

    static GameAVGSystem& Scenes() { return System<GameAVGSystem>(); }
    static bool HasFlag(std::string_view key) {
        return System<GameRecordSystem>().GameFlags().HasGameFlagKey(key);
    }

    static void AddScene(const std::string& key, const std::vector<std::string>& lines) {
        auto row = MakeShared<StoryEventConstruction>();
        row->key = Text(key);
        row->storyType = Text("AVG");
        row->scripts = Text(Join(lines, "\n"));
        AddRow(row);
    }
    // Until it is over, and everything that follows from it.
    void Finish() {
        // Gives up after 600 steps of a tenth, 60 seconds of game time, so a scene that waits for
        // an unexpected answer fails the check in Play instead of hanging the test.
        for (int i = 0; i < 600 && Scenes().CurrentState() != AVGSystemState::OFF; ++i) Pass(0.1f);
        Pass(0.1f);
    }
    std::vector<std::string> Play(const std::string& key, std::vector<std::string> answers = {}) {
        seen_.clear();
        answers_ = std::move(answers);
        Scenes().RunAVGStory(key, nullptr);
        Finish();
        EXPECT_EQ(Scenes().CurrentState(), AVGSystemState::OFF) << key;
        EXPECT_FALSE(isOpen_) << key;
        return seen_;
    }

    std::vector<std::string> seen_, answers_;  // answers in their order, by the words of the choice
    int menus_ = 0;
    std::vector<std::string> closed_;      // answers that can't be given
    std::vector<std::string> firstWords_;  // above each menu
    std::vector<std::string> faces_;       // of whoever spoke

  private:
    template <Request... R>
    static void Ignore() {
        (AnswerTo<R>([](const R&) {}), ...);
    }
    template <class Call>
    static void Later(Call call) {
        // The delay lets the handler return first, so the scene isn't moved on from within its own
        // request.
        engine::CallAfter(engine::Seconds(0.05f), call);
    }
    template <class Line>
    void Read(const Line& line, const ReplyTo<Line>& reply) {
        constexpr float touchesAfter = 0.05f;
        seen_.push_back(line.text);
        // A line that can be skipped is touched after 0.05 seconds. Any other stands for its own
        // time, or for 0.05 if it names none.
        float seconds = Scenes().SkipDialogue() ? touchesAfter : line.seconds.value_or(touchesAfter);
        engine::CallAfter(engine::Seconds(seconds), [reply] { reply.Send(); });
    }
    void Consider(const AddSelectItem& choice) {
        if (!choice.isEnabled) closed_.push_back(choice.text);
        if (answers_.empty() || answers_[0] != choice.text) return;
        // Used up at once and not when the choice is carried out, so the next choice offered is
        // already compared with the next answer.
        answers_.erase(answers_.begin());
        // The choice is copied, because the reference may be gone when the call runs.
        Later([choice] {
            if (choice.key.empty()) return Scenes().ExecuteInteractionMenuAction(choice.action);
            Scenes().Choose(choice);
        });
    }

    bool isOpen_ = false;
};

}  // namespace Vellmoor
