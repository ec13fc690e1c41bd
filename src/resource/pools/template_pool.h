// Keeps copies of one template: whoever needs one gets a used one, if there is any, and gives it back. So a
// window or a row that comes again costs next to nothing.
#pragma once

#include <string>
#include <vector>

#include "engine/geometry.h"
#include "engine/scene/node.h"
#include "resource/pools/pool_config.h"

namespace Vellmoor {

class PooledClone;

class TemplatePool : public engine::Component {
  public:
    using Clone = engine::Handle<engine::Node>;

    explicit TemplatePool(Clone original);

    // What has happened since the pool was made.
    struct Counters {
        int Spawned = 0;
        int Despawned = 0;
        int Cloned = 0;
        int Destoried = 0;
        int MaxAllocated = 0;  // the most that were in use at once
    };
    const Counters& Count() const { return count_; }
    int Total() const { return count_.Cloned - count_.Destoried; }
    int Cached() const { return static_cast<int>(free_.size()); }
    int Allocated() const { return Total() - Cached(); }
    bool PreloadCompleted() const { return Total() >= preload_; }

    const Clone& Template() const { return original_; }
    const std::string& PoolName() const { return name_; }
    const std::string& TemplatePath() const { return path_; }  // empty until it is known
    std::string Describe() const;

    // Raises an error when the template has another path already, or when the file there is called otherwise.
    void TrySetTemplatePath(const std::string& path);
    void Apply(const KTObjectPoolConfig& config);

    void RaisePreload(int count) { preload_ = std::max(preload_, count); }
    void PreloadOne();
    void Preload(bool withinFrame = false);  // all that are missing, or as many as this frame has time for
    // The pool makes them itself, as far as each frame has time, unless somebody else does.
    void SetDisablePreloadInUpdate(bool disable) { disablePreloadInUpdate_ = disable; }

    // A widget lies where its layout puts it, and the position moves it from there.
    Clone Spawn(engine::Vector3 position, const engine::Rotation& rotation, Clone parent);
    // Takes one back after so many seconds. One that is back, or on its way, is left alone.
    void Despawn(PooledClone& clone, float delay);
    // One was destroyed by somebody else.
    void NoteLoss();
    // Destroys the pool with all that rests in it; what is in use stays, as if it had never been pooled.
    void End();

  protected:
    void OnFrame() override;

  private:
    Clone MakeClone();
    Clone TakeFree();
    void PlaceClone(engine::Node& clone, engine::Vector3 position, const engine::Rotation& rotation) const;
    void Return(PooledClone& clone);
    void Discard(engine::Node& clone);
    void Notify(const engine::Node& clone, bool isSpawned) const;

    Clone original_;
    Clone shelf_;  // hidden; copies are made and rest there
    std::string name_, path_;
    int capacity_ = 0, preload_ = 0;
    NotificationTypeLP notification_ = NotificationTypeLP::None;
    bool disablePreloadInUpdate_ = false;
    Counters count_;
    std::vector<Clone> free_;  // the last one that came back is the first to go
    std::vector<engine::Handle<PooledClone>> returning_;
};

// Marks a copy that belongs to a pool. A copy of it belongs to none.
class PooledClone final : public engine::Component {
  public:
    enum class State { InUse, Returning, Free };

    explicit PooledClone(engine::Handle<TemplatePool> pool = {}) : pool(pool) {}
    ~PooledClone() override {
        if (pool) pool->NoteLoss();
    }
    std::unique_ptr<Component> MakeAnother() const override { return std::make_unique<PooledClone>(); }

    engine::Handle<TemplatePool> pool;
    State state = State::InUse;
    float secondsLeft = 0;  // while it is returning
};

}  // namespace Vellmoor
