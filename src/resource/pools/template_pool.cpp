#include "resource/pools/template_pool.h"

#include "engine/loop/clock.h"
#include "engine/platform/log.h"
#include "engine/widgets/rect.h"
#include "resource/resource_logs.h"
#include "util/common/string_ext.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

using engine::Rect;
using engine::Rotation;
using engine::Vector3;
using StringExt::f;

namespace {

// Where a used widget was moved to is forgotten.
void MoveWidget(Rect& widget, Rect& original, engine::Vector2 offset) {
    auto place = [](Rect& rect, const char* field) {
        return static_cast<float*>(rect.GetFields().Find(field)->In(rect.FieldsPlace()));
    };
    *place(widget, "x") = *place(original, "x") + offset.x;
    *place(widget, "y") = *place(original, "y") + offset.y;
    widget.NeedsLayout();
}

}  // namespace

TemplatePool::TemplatePool(Clone original)
    : original_(original), name_(PoolConfigs::NameOf(original->Name())) {}

// --- Settings ---

void TemplatePool::TrySetTemplatePath(const std::string& path) {
    if (path.empty() || path == path_) return;
    if (!path_.empty()) {
        throw Error(f("模板 [{0}] 被赋予了两个不同的路径 [{1}] [{2}]", original_->Name(), path_, path));
    }
    if (PoolConfigs::NameOf(path) != name_) {
        throw Error(f("文件 [{0}] 与其模板 [{1}] 的名字不同，必须改为一致。", path, original_->Name()));
    }
    path_ = path;
}

void TemplatePool::Apply(const KTObjectPoolConfig& config) {
    capacity_ = config.Cap;
    preload_ = config.Preload;
    notification_ = config.NotifyType;
    TrySetTemplatePath(config.Path);
    while (capacity_ > 0 && !free_.empty() && Total() > capacity_) {
        if (auto surplus = TakeFree()) Discard(*surplus);
    }
}

std::string TemplatePool::Describe() const {
    return f("[{0}] Path[{1}] Capacity[{2}] Preload[{3}] Notification[{4}]\n", name_, path_, capacity_,
             preload_, NameOf(notification_)) +
           f("    Spawned[{0}] Despawned[{1}] Cloned[{2}] Destoried[{3}] MaxAllocated[{4}]\n", count_.Spawned,
             count_.Despawned, count_.Cloned, count_.Destoried, count_.MaxAllocated) +
           f("    Total[{0}] Cached[{1}] Allocated[{2}]\n", Total(), Cached(), Allocated());
}

// --- Copies ---

TemplatePool::Clone TemplatePool::MakeClone() {
    if (!original_) throw EmptyReferenceError("程序编写错误：对象池 [" + name_ + "] 的模板已经不存在");
    if (!shelf_) {
        shelf_ = engine::Node::Create("free", &GetNode());
        shelf_->SetActive(false);
    }
    auto clone = original_->Copy(shelf_);
    clone->SetName(f("{0} {1}", original_->Name(), count_.Cloned));
    clone->Add<PooledClone>(this);
    ++count_.Cloned;
    return clone;
}

TemplatePool::Clone TemplatePool::TakeFree() {
    auto clone = free_.back();
    free_.pop_back();
    return clone;
}

void TemplatePool::PreloadOne() {
    auto clone = MakeClone();
    clone->SetActive(false);
    clone->Get<PooledClone>()->state = PooledClone::State::Free;
    free_.push_back(clone);
}

void TemplatePool::Preload(bool withinFrame) {
    int before = count_.Cloned;
    while (!PreloadCompleted() && !(withinFrame && KTUtilsEx::IsOverOneFrame())) PreloadOne();
    if (count_.Cloned > before)
        PoolLogger->Trace("Pool[{0}] 总创建[{1}]个，可用[{2}]个。", {name_, Total(), Cached()});
}

void TemplatePool::PlaceClone(engine::Node& clone, Vector3 position, const Rotation& rotation) const {
    clone.SetLocalRotation(rotation);
    Rect *widget = Rect::Of(clone), *original = Rect::Of(*original_);
    if (widget != nullptr && original != nullptr)
        MoveWidget(*widget, *original, position.Flat());
    else
        clone.SetLocalPosition(position);
}

TemplatePool::Clone TemplatePool::Spawn(Vector3 position, const Rotation& rotation, Clone parent) {
    Clone clone;
    while (!clone && !free_.empty()) {
        clone = TakeFree();
        if (!clone) PoolLogger->Trace("Pool[{0}] 缓存中的对象已经销毁，丢弃。", {name_});
    }
    PoolLogger->Trace(clone ? "Pool[{0}] 提供一个。" : "Pool[{0}] 生成一个。", {name_});
    if (!clone) clone = MakeClone();

    PlaceClone(*clone, position, rotation);
    try {
        clone->SetParent(parent);
    } catch (...) {  // the parent is gone: the copy stays here
        clone->SetActive(false);
        clone->Get<PooledClone>()->state = PooledClone::State::Free;
        free_.push_back(clone);
        throw;
    }
    clone->Get<PooledClone>()->state = PooledClone::State::InUse;
    clone->SetActive(true);
    ++count_.Spawned;
    count_.MaxAllocated = std::max(count_.MaxAllocated, Allocated());
    Notify(*clone, true);
    return clone;
}

void TemplatePool::Despawn(PooledClone& clone, float delay) {
    if (clone.state != PooledClone::State::InUse) return;
    ++count_.Despawned;
    if (delay <= 0) return Return(clone);
    PoolLogger->Trace("Pool[{0}] Delay Despawn 1。", {name_});
    clone.state = PooledClone::State::Returning;
    clone.secondsLeft = delay;
    returning_.push_back(&clone);
}

void TemplatePool::Return(PooledClone& clone) {
    clone.state = PooledClone::State::Free;  // before it hears of it and wants to give itself back
    engine::Node& node = clone.GetNode();
    Notify(node, false);
    node.SetActive(false);
    if (capacity_ > 0 && Total() > capacity_) {
        PoolLogger->Trace("Pool[{0}] 销毁多余的对象。", {name_});
        return Discard(node);
    }
    PoolLogger->Trace("Pool[{0}] 回收一个。", {name_});
    node.SetParent(shelf_);
    free_.push_back(&node);
}

void TemplatePool::Discard(engine::Node& clone) {
    clone.Get<PooledClone>()->pool = nullptr;  // counted here
    ++count_.Destoried;
    clone.Destroy();
}

void TemplatePool::NoteLoss() {
    ++count_.Destoried;
    std::erase_if(free_, [](const Clone& clone) { return !clone; });
}

void TemplatePool::Notify(const engine::Node& clone, bool isSpawned) const {
    if (notification_ != NotificationTypeLP::SendMessage) return;
    PoolLogger->Trace("GO[{0}] {1}", {clone.Name(), isSpawned ? "OnSpawn" : "OnDespawn"});
    for (size_t i = 0; i < clone.Components().size(); ++i) {
        auto* receiver = dynamic_cast<ISpawnDespawnReceivable*>(clone.Components()[i].get());
        if (receiver == nullptr) continue;
        engine::Guarded("a pooled object", [&] { isSpawned ? receiver->OnSpawn() : receiver->OnDespawn(); });
    }
}

// --- Frames ---

void TemplatePool::OnFrame() {
    if (original_ && !disablePreloadInUpdate_) Preload(true);

    auto returning = std::exchange(returning_, {});
    for (const auto& clone : returning) {
        if (!clone) continue;
        clone->secondsLeft -= engine::TheClock().FrameTime();
        if (clone->secondsLeft > 0)
            returning_.push_back(clone);
        else
            Return(*clone);
    }
}

void TemplatePool::End() {
    for (const auto& clone : returning_) {
        if (clone) Discard(clone->GetNode());
    }
    GetNode().Destroy();
}

}  // namespace Vellmoor
