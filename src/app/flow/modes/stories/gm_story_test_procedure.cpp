/*
 * Listens for requests that name a story, makes the story from its key and asks for it to be lived
 * with the leader; the listener is tied to life_, which is reset when the procedure ends.
 */
#include "app/flow/modes/stories/gm_story_test_procedure.h"

#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/live_story.h"
#include "adventure/stories/story_events.h"
#include "game/leader.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

void GMStoryTestProcedure::OnEnter() {
    GameDebug::Log("进入事件测试模式..等待事件输入流程");
    life_ = std::make_shared<char>();
    Listen<RunOneTestStory>(life_, [](const RunOneTestStory& asked) {
        Ask(LiveStory{StoryEvents::Make(asked.key), Leader()});
    });
}

}  // namespace Vellmoor
