// The one component of a class, found in the scene or made on a node of its own that survives its changes:
//     class AudioPlayManager : public EngineSingleton<AudioPlayManager> {
//       public:
//         static constexpr auto PathInHierarchy = "Managers/Audio";  // where it belongs on a certain node
//     };
//     AudioPlayManager::Instance().PlayBGM(clip, true);
// Main thread only.
#pragma once

#include "base/fields.h"
#include "util/container/singleton_mb.h"

namespace Vellmoor {

class EngineSingletonCreator {
  public:
    template <class T>
    static T& CreateEngineSingleton() {
        if (auto existing = detail::FindInScene<T>()) return *existing;
        T* made;
        if constexpr (requires { T::PathInHierarchy; }) {
            made = &CreateComponentOnSceneObject<T>(T::PathInHierarchy, true);
        } else {
            made = &CreateNode(PlainClassName(typeid(T)), {}, true)->template Add<T>();
        }
        made->OnSingletonInit();
        return *made;
    }

    template <class T>
    static T& CreateComponentOnSceneObject(std::string_view path, bool dontDestroy) {
        auto node = FindSceneObject(path, true, dontDestroy);
        if (!node) node = CreateNode("Singleton of " + PlainClassName(typeid(T)), {}, dontDestroy);
        return node->template Add<T>();
    }

    // "Managers/Audio": the first node is looked for in the whole scene, each further one among the children
    // of the one before. With `build`, what is missing is made.
    static engine::Handle<engine::Node> FindSceneObject(std::string_view path, bool build, bool dontDestroy);

  private:
    static engine::Handle<engine::Node> CreateNode(std::string_view name, engine::Handle<engine::Node> parent,
                                                   bool dontDestroy);
};

template <class T>
class EngineSingleton : public engine::Component {
  public:
    static T& Instance() {
        auto& instance = ProcessWide<Only>().component;
        if (!instance) instance = &EngineSingletonCreator::CreateEngineSingleton<T>();
        return *instance;
    }

    virtual void OnSingletonInit() {}
    virtual void Dispose() { GetNode().Destroy(); }

  private:
    struct Only {
        engine::Handle<T> component;
    };
};

}  // namespace Vellmoor
