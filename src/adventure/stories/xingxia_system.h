// Chivalrous adventures that are told as stories, one card after the other: who lives the one under way, and
// what it has promised him.
#pragma once

#include <deque>

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "base/sign.h"

namespace Vellmoor {

class RoleSP;
class StoryEventConstruction;

class XingXiaSystem : public ZRGameSystem {
  public:
    void OnCreate() override;
    void Clear() override { ClearCurrentStoryLine(); }

    float xingxiaTimePassScale = 1;  // how fast the days of an adventure of stories pass

    // --- The story under way, as its lines and its card set it up ---

    int32_t storyHeadConfigExecution = 0;  // action points that it costs
    bool DisplyFeedback = true;            // whether its feedback is told
    Shared<RoleSP> currentWorker;          // who lives it; perhaps nobody yet
    bool needSelectWorker = false, autoSelectWorker = false, hasWorkerDoing = false;
    bool hasCdTime = false;
    int32_t cdTimeCount = 0;  // days for which it takes the worker
    bool hasEarnMoney = false;
    int32_t EarnMoneyFinal = 0;  // liang that lie ready
    struct DialogueLine {
        std::string side, speaker, portrait, text;
    };
    std::deque<DialogueLine> dialogue;  // for the next cards that show some
    void AddDialogueConfigData(const DialogueLine& line) { dialogue.push_back(line); }

    void ConfirmXingXiaWorker();
    // What was promised and isn't paid out by then is gone.
    void ClearCurrentStoryLine();

    // --- Those to come ---

    // Whether a story that happens only so often may happen again.
    bool CheackXXStoryHappenModeEnable(const StoryEventConstruction& story) const;
    void AddFutureEventRecord(std::string_view key, int32_t days);
    // Those that are due in this period join the stories of the map.
    void AddMatchCurrentXunRecordStory();
    void AddPrepareStoryEvent(std::string_view key);
    // Of one that waits already, the sign says how its time changes.
    void AddPrepareStoryEvent(std::string_view key, Sign sign, int32_t waiteTimes, int32_t starWaiteTimes);

    int32_t GetCurrentStoryProgressLevel() const;
    // For how long the story under way has lain aside; 0 when there is none.
    int32_t GetCurrentStoryAsideTimes() const;
};

// Whoever is wise brings home more, and whoever manages well spends less.
int32_t ComputeStoryEarnMoney(const Shared<RoleSP>& worker, int32_t liang);
int32_t ComputeStorySpendMoney(const Shared<RoleSP>& worker, int32_t liang);

}  // namespace Vellmoor
