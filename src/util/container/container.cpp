/*
 * Keeps the process's one SvcContainer and the switch that decides whether a failed Resolve throws
 * or comes back empty. ContainerBySvc::ColdBind() has to run before anything is registered; from
 * then on the templates in the header reach the container through Locator(). The switch doesn't
 * depend on that and can be read or set earlier.
 */
#include "util/container/container.h"

#include "base/process_wide.h"

namespace Vellmoor {

namespace {

struct Registry {
    std::unique_ptr<SvcContainer> locator;
    std::atomic<bool> hideResolveException = true;
};

struct IDummy {
    virtual ~IDummy() = default;
    virtual std::string Name() const = 0;
};

struct Dummy : IDummy {
    explicit Dummy(std::string name) : name(std::move(name)) {}
    std::string Name() const override { return name; }
    std::string name;
};

}  // namespace

bool Container::HideResolveException() {
    return ProcessWide<Registry>().hideResolveException;
}
void Container::SetHideResolveException(bool hide) {
    ProcessWide<Registry>().hideResolveException = hide;
}

SvcContainer& Container::Locator() {
    auto& locator = ProcessWide<Registry>().locator;
    if (!locator) throw Error("ContainerBySvc::ColdBind() has not run yet");
    return *locator;
}

bool Container::SelfTest() {
    // The second pass registers the same key again: "dummy11" must come back, not the "dummy1"
    // instance already made, so a later registration has to win.
    for (auto name : {"dummy1", "dummy11"}) {
        Register<IDummy>([name] { return MakeShared<Dummy>(name); });
        if (Resolve<IDummy>()->Name() != name) return false;
    }
    for (auto name : {"dummy2", "dummy21"}) {
        Register<IDummy>("PK", [name] { return MakeShared<Dummy>(name); });
        if (Resolve<IDummy>("PK")->Name() != name) return false;
    }
    return true;
}

void ContainerBySvc::ColdBind() {
    auto& locator = ProcessWide<Registry>().locator;
    if (locator) throw Error("Container.Locator 已经被设置过了：SvcContainer");
    locator = std::make_unique<SvcContainer>();
}

}  // namespace Vellmoor
