// The one component of a class, on a node that survives every change of the scene:
//     class ScreenLabel : public SingletonMB<ScreenLabel, IScreenlabel>, public IScreenlabel { ... };
//     ScreenLabel::Instance().Show("特别版本");
// It is found in the scene or made when it is first used. Main thread only.
#pragma once

#include "base/process_wide.h"
#include "engine/scene/node.h"
#include "engine/scene/scene.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

namespace detail {

[[noreturn]] void RefuseSecondInstance(const char* singleton, const std::type_info& type);
std::string SingletonNodeName(const std::type_info& type);

template <class T>
engine::Handle<T> FindInScene() {
    for (const auto& node : engine::RootNodes()) {
        if (auto found = node->template GetBelow<T>()) return found;
    }
    return {};
}

}  // namespace detail

template <class T, class TAs = T>
class SingletonMB : public engine::Component {
  public:
    static TAs& Instance() {
        auto& instance = TheInstance();
        if (!instance) instance = detail::FindInScene<T>();
        if (!instance) instance = MakeInScene();
        return *instance;
    }

  protected:
    SingletonMB() {
        if (TheInstance()) detail::RefuseSecondInstance("SingletonMB", typeid(T));
    }

  private:
    struct Only {
        engine::Handle<T> component;
    };
    static engine::Handle<T>& TheInstance() { return ProcessWide<Only>().component; }

    static engine::Handle<T> MakeInScene() {
        return &KTUtilsEx::CreateAlwayMB<T>(detail::SingletonNodeName(typeid(T)));
    }
};

}  // namespace Vellmoor
