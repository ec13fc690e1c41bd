// A scene that the leader lives away from home. It finds a place among his great days, with how it ended and
// what it brought, and doesn't come again before its time:
//     SceneOnTheRoad scene(story, [&] { StoryCalendar::Remove(event); });
//     System<GameAVGSystem>().RunAVGStory(story, nullptr);
//     co_await engine::Until([&] { return scene.IsOver(); });
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace Vellmoor {

struct SceneFeedback;

class SceneOnTheRoad {
  public:
    // Without a story it is whatever is told first. `whenOver` comes before anything else saves the game:
    // what has been lived is done.
    SceneOnTheRoad(std::string story, std::function<void()> whenOver);
    SceneOnTheRoad(const SceneOnTheRoad&) = delete;

    bool IsOver() const { return life_ == nullptr; }
    void End();  // also where none has begun

  private:
    void AddEffect(std::string effect);
    void Remember() const;

    std::shared_ptr<char> life_ = std::make_shared<char>();
    std::function<void()> whenOver_;
    std::string story_, outcome_;
    std::vector<std::string> effects_;
};

}  // namespace Vellmoor
