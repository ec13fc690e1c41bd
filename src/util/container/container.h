// The service registry that the boot fills and everyone asks:
//     Container::Register<IKTRestful>([] { return MakeShared<KTRestfulClient>(); });
//     Container::Resolve<IKTRestful>()->Post(...);
// Before the boot there are no services yet, and asking for one gives an empty reference.
#pragma once

#include "util/container/svc_container.h"

namespace Vellmoor {

class Container {
  public:
    template <class Service>
    static void Register(SvcContainer::Factory<Service> factory, ReuseScope scope = ReuseScope::Container,
                         SvcContainer::Initializer<Service> initializer = nullptr) {
        Locator().Register<Service>(std::move(factory), scope, std::move(initializer));
    }
    template <class Service>
    static void Register(std::string name, SvcContainer::Factory<Service> factory,
                         ReuseScope scope = ReuseScope::Container,
                         SvcContainer::Initializer<Service> initializer = nullptr) {
        Locator().Register<Service>(std::move(name), std::move(factory), scope, std::move(initializer));
    }

    // A missing or failing service is a ResolutionException, but empty while HideResolveException is on.
    template <class Service>
    static Shared<Service> Resolve() {
        return HideResolveException() ? TryResolve<Service>() : Locator().Resolve<Service>();
    }
    template <class Service>
    static Shared<Service> Resolve(std::string name) {
        return HideResolveException() ? TryResolveNamed<Service>(std::move(name))
                                      : Locator().ResolveNamed<Service>(std::move(name));
    }

    // Whatever goes wrong, the result is only empty.
    template <class Service>
    static Shared<Service> TryResolve() {
        try {
            return Locator().TryResolve<Service>();
        } catch (...) {
            return nullptr;
        }
    }
    template <class Service>
    static Shared<Service> TryResolveNamed(std::string name) {
        try {
            return Locator().TryResolveNamed<Service>(std::move(name));
        } catch (...) {
            return nullptr;
        }
    }

    // On from the start of the process until the boot has registered everything.
    static bool HideResolveException();
    static void SetHideResolveException(bool hide);

    // Registers and asks for services of its own; false when one is not what it should be.
    static bool SelfTest();

  private:
    friend class ContainerBySvc;
    static SvcContainer& Locator();  // an error before ContainerBySvc::ColdBind()
};

class ContainerBySvc {
  public:
    // Installs the registry, once.
    static void ColdBind();
};

}  // namespace Vellmoor
