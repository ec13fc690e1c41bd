// The last of ten days on the adventure map, when everything comes at once: what can't wait, in its order,
// then the day itself, and the way home.
#include "adventure/map/map_requests.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/stories/future_stories.h"
#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/played_game.h"
#include "game/config/game_setting.h"
#include "game/records/game_runtime_data.h"
#include "game/records/runtime_data.h"
#include "online/accounts/local_save_data.h"
#include "role/records/role_sp.h"
#include "round/new_game.h"
#include "round/passing_time.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/standing/strategy_trees.h"
#include "story/game_avg_system.h"
#include "story/scenes/scene_messages.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

class LastDay : public PlayedGame {
  protected:
    LastDay() {
        Windows().Init(std::make_unique<KTUIProvider>());
        // The way to the map below asks for a save, which this setting holds back.
        GameSetting::Setting().GAME_AUTO_SAVE = false;
        LocalSaveData::NewGame().NewGameLineageUserRoleTemplate = "游侠出身";
        ConfigNewGameData();
        // Returns an empty team at once, so the day goes on without a fight to play out.
        AnswerTo<DefendXXMapLocation>([this](const DefendXXMapLocation&) {
            Tell("raid");
            return std::vector<Shared<RoleSP>>();
        });
        AnswerTo<ConfirmXXMapInteraction>([this](const ConfirmXXMapInteraction&) {
            Tell("sudden event");
            return std::vector<Shared<RoleSP>>();
        });
        // The reply is not kept, so the question ends unanswered; the test needs to know just that
        // it was asked.
        AnswerTo<OfferWayHome>([this](const OfferWayHome&, const auto&) { Tell("way home"); });
        // A lambda has no listener object behind it, so life_ is handed over as its owner and ends
        // with the fixture.
        Listen<SceneBegins>(life_, [this](const SceneBegins& scene) {
            // Other scenes may begin on this day as well; the planned one is told by its key.
            if (scene.key == "独木桥") Tell("planned story");
        });
    }

    void Tell(const std::string& what) {
        // Whether the day has been lived is read at the moment of the call, so the list also shows
        // on which side of the day each thing fell.
        told_.push_back(what + (IsTodayLived() ? " after the day" : ""));
    }

    std::shared_ptr<char> life_ = std::make_shared<char>();
    std::vector<std::string> told_;
};

TEST_F(LastDay, LetsRaidsComeFirstThenWhatIsSuddenThenWhatIsPlanned) {
    constexpr int lateEnoughForDuels = 5, lastDay = 30;
    System<GameWorldSystem>().SetCurrentGameTime(1, lateEnoughForDuels, lastDay);
    OpenStrategyTree("断雁寨之战·起");
    // The record exists once the tree has been opened, and it supplies the keys that open the root
    // node.
    auto& tree = *GameRuntimeData::Instance()->StrategyTreeSPList[0];
    OpenStrategyNode(tree.TreeKey.Get(), tree.TreeRootNodeKey.Get());
    FutureStories::Plan("独木桥", 0);
    auto& map = System<XingXiaGoSystem>();
    map.AddXXMapInteraction(map.CreateXXMapInteraction("木鱼", 0, false));  // another one is drawn

    RuntimeData::Instance()->LastRunGameState() = GameStatus::GuanLi;
    GameLoadingState::LoadGameStatus(GameStatus::XingXia, true);
    // Does more than look: a scene that is playing is ended at each check, or the story would hold
    // up the day. The list is tested for being empty first, as back() needs an element.
    auto isOver = [&] {
        auto& scenes = System<GameAVGSystem>();
        if (scenes.CurrentState() != AVGSystemState::OFF) scenes.OverAVG();
        return !told_.empty() && told_.back().starts_with("way home");
    };
    EXPECT_TRUE(Play(isOver, 60));
    // The sudden event comes twice, once for the interaction added by hand and once for the one
    // that is drawn.
    EXPECT_THAT(told_, testing::ElementsAre("raid", "sudden event", "sudden event", "planned story",
                                            "way home after the day"));
}

}  // namespace
}  // namespace Vellmoor
