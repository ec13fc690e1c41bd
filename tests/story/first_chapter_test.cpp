// The first chapter, read to each of its ends.
#include "places/location_interactions.h"
#include "role/members.h"
#include "story/read_scenes.h"
#include "story/records/game_story_note_sp.h"
#include "story/story_notes.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/records/territory_location_interaction_sp.h"

namespace Vellmoor {
namespace {

using testing::Contains;
using testing::HasSubstr;

struct Way {
    const char *firstNight, *inTheTeahouse, *atTheGate, *end;
};

class FirstChapter : public ReadScenes, public testing::WithParamInterface<Way> {
  protected:
    // Members are seen by themselves; a guest stands where he can be met.
    static bool IsGuestInYard(std::string_view role) {
        auto meeting = GetInteractionMatchRoleKey(role);
        return HasNpc(role) && meeting && IsInteractionShown(*meeting);
    }
};

TEST_P(FirstChapter, EndsAsThePlayerHasTreatedPeople) {
    const auto& [firstNight, inTheTeahouse, atTheGate, end] = GetParam();
    AddGameStoryNote("碗筷·谁在吃饭", "");
    Play("碗筷·灶房动静", {firstNight});
    Play("碗筷·梁七");
    EXPECT_TRUE(IsGuestInYard("梁七")) << "he hasn't left";
    Play("碗筷·四指人", {inTheTeahouse});
    Play("碗筷·腿伤", {"欠她一趟差事"});
    Play("碗筷·守观人", {"陪他站一会儿"});
    Play(atTheGate == std::string("守住山门") ? "守山门·胜" : "碗筷·山门", {atTheGate});
    EXPECT_TRUE(HasFlag(end)) << end;
    EXPECT_FALSE(HasNpc("梁七")) << "he has joined, or has gone";
    EXPECT_THAT(Play("碗筷·大锅"), Contains(HasSubstr("还是多出来一副")));

    // The player has read all the while where to go next, and still does.
    CheackStoryNoteClose();
    auto open = GetGameStoryNotes();
    std::erase_if(open, [](const auto& note) -> bool { return note->IsRemove; });
    ASSERT_FALSE(open.empty());
    EXPECT_EQ(open.back()->Key.Get(), "碗筷·另一只铃");
}

INSTANTIATE_TEST_SUITE_P(
    Ways, FirstChapter,
    testing::Values(Way{"今晚给他留一碗饭", "给他指一条远路", "把梁七藏到大锅底下", "碗筷·收场·掌勺"},
                    Way{"把灶房的门闩上", "告诉他，人在我灶房里", "把梁七藏到大锅底下", "碗筷·收场·空扇"},
                    Way{"找个人守夜", "什么也不说，跟上他", "叫梁七出来", "碗筷·收场·带走"},
                    Way{"今晚给他留一碗饭", "给他指一条远路", "守住山门", "碗筷·收场·坐下"}));

}  // namespace
}  // namespace Vellmoor
