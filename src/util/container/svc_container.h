// Makes the objects that do the jobs of the program, each when it is first asked for, and keeps them. Whoever
// needs a service names its interface and never learns which class does the work. Used through Container.
#pragma once

#include <atomic>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <typeindex>
#include <vector>

#include "base/errors.h"
#include "base/shared.h"

namespace Vellmoor {

// A service that nobody registered, or whose making failed; the cause is then nested in it.
class ResolutionException : public Error {
  public:
    using Error::Error;
};

enum class ReuseScope {
    Container,  // the first instance is kept and given to everyone
    None,       // a new instance for each request
};

// A service that somebody else owns and that outlives the container.
template <class Service>
Shared<Service> External(Service& service) {
    return std::shared_ptr<Service>(std::shared_ptr<void>(), &service);
}

class SvcContainer {
  public:
    template <class Service>
    using Factory = std::function<Shared<Service>()>;
    template <class Service>
    using Initializer = std::function<void(Service&)>;

    SvcContainer();
    SvcContainer(const SvcContainer&) = delete;
    ~SvcContainer();  // lets go of the services that it made, the newest first

    // Replaces an earlier registration of the same service and name. The initializer gets each new instance.
    template <class Service>
    void Register(Factory<Service> factory, ReuseScope scope = ReuseScope::Container,
                  Initializer<Service> initializer = nullptr) {
        RegisterFor<Service>(std::nullopt, std::move(factory), scope, std::move(initializer));
    }
    template <class Service>
    void Register(std::string name, Factory<Service> factory, ReuseScope scope = ReuseScope::Container,
                  Initializer<Service> initializer = nullptr) {
        RegisterFor<Service>(std::move(name), std::move(factory), scope, std::move(initializer));
    }

    // A missing service is a ResolutionException.
    template <class Service>
    Shared<Service> Resolve() {
        return std::static_pointer_cast<Service>(Get(typeid(Service), std::nullopt, true));
    }
    template <class Service>
    Shared<Service> ResolveNamed(std::string name) {
        return std::static_pointer_cast<Service>(Get(typeid(Service), std::move(name), true));
    }
    // A missing service is empty.
    template <class Service>
    Shared<Service> TryResolve() {
        return std::static_pointer_cast<Service>(Get(typeid(Service), std::nullopt, false));
    }
    template <class Service>
    Shared<Service> TryResolveNamed(std::string name) {
        return std::static_pointer_cast<Service>(Get(typeid(Service), std::move(name), false));
    }

  private:
    using Instance = std::shared_ptr<void>;
    using Name = std::optional<std::string>;  // an empty name is a name, too
    struct ServiceEntry;
    using Services = std::map<std::pair<std::type_index, Name>, std::shared_ptr<ServiceEntry>>;

    template <class Service>
    void RegisterFor(Name name, Factory<Service> factory, ReuseScope scope,
                     Initializer<Service> initializer) {
        static_assert(!std::same_as<Service, SvcContainer>, "Container service is built-in and read-only.");
        auto create = [factory = std::move(factory)] { return factory().Pointer(); };
        auto initialize = [initializer = std::move(initializer)](const Instance& made) {
            if (initializer) initializer(*static_cast<Service*>(made.get()));
        };
        Put(typeid(Service), std::move(name), scope, std::move(create), std::move(initialize));
    }

    void Put(const std::type_info& service, Name name, ReuseScope scope, std::function<Instance()> create,
             std::function<void(const Instance&)> initialize);
    Instance Get(const std::type_info& service, Name name, bool throwIfMissing);
    Instance Make(const std::shared_ptr<ServiceEntry>& entry);
    Instance MakeOnce(const std::shared_ptr<ServiceEntry>& entry);

    std::mutex lock_;  // for what changes
    // Look-ups read the newest list without a lock. Older ones are kept, because somebody may still be
    // reading them; registrations are few, and nearly all at boot.
    std::atomic<const Services*> services_;
    std::vector<std::unique_ptr<const Services>> everyServices_;
    std::vector<std::shared_ptr<ServiceEntry>> made_;
};

}  // namespace Vellmoor
