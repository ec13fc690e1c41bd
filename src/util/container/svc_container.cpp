/*
 * Holds factories by service type and optional name, and makes instances on request. Put() never
 * changes a published map: it copies the current one, adds the entry and publishes the copy, so
 * Get() can look up without a lock. Get() returns a ready instance at once, and otherwise goes
 * through MakeOnce() for ReuseScope::Container or Make() for other scopes. made_ records the kept
 * instances in the order in which they were finished, and the destructor releases them the other
 * way round.
 */
#include "util/container/svc_container.h"

#include "base/fields.h"
#include "base/format.h"
#include "base/utf8.h"
#include "util/container/container_debug.h"

namespace Vellmoor {

namespace {

// While a service is being made, it may ask for others, but none of them for it: that would never end.
class Making {
  public:
    explicit Making(const std::string& service) {
        // Compared by address, so only the same entry counts, not another with an equal name. If A
        // asks for B and B for A, the circle reads "A -> B -> A".
        bool isCircle = std::ranges::find(underWay_, &service) != underWay_.end();
        underWay_.push_back(&service);
        if (!isCircle) return;
        auto circle = Names();
        // The destructor does not run for a constructor that throws, so the entry is taken off
        // here.
        underWay_.pop_back();
        throw ResolutionException("these services need each other: " + circle);
    }
    ~Making() { underWay_.pop_back(); }
    Making(const Making&) = delete;

  private:
    static std::string Names() {
        std::vector<std::string> names;
        for (const auto* service : underWay_) names.push_back(*service);
        return Join(names, " -> ");
    }

    static inline thread_local std::vector<const std::string*> underWay_;  // each for the one before it
};

}  // namespace

struct SvcContainer::ServiceEntry {
    std::string name;
    ReuseScope scope;
    std::function<Instance()> create;
    std::function<void(const Instance&)> initialize;

    std::recursive_mutex lock;  // a service's initializer may ask for that same service
    Instance instance;
    std::atomic<bool> isReady = false;  // from now on the instance is read without the lock
};

SvcContainer::SvcContainer() {
    // Put() copies the current map, so an empty one has to be there first.
    everyServices_.push_back(std::make_unique<Services>());
    services_ = everyServices_.back().get();
    Put(
        typeid(SvcContainer), std::nullopt, ReuseScope::None, [this] { return External(*this).Pointer(); },
        [](const Instance&) {});
}

SvcContainer::~SvcContainer() {
    // Services finished earlier may be in use by later ones, so they go last. Each leaves the list
    // before it is released.
    while (!made_.empty()) {
        auto newest = std::move(made_.back());
        made_.pop_back();
        newest->instance.reset();
    }
}

void SvcContainer::Put(const std::type_info& service, Name name, ReuseScope scope,
                       std::function<Instance()> create, std::function<void(const Instance&)> initialize) {
    auto type = PlainClassName(service);
    if (const auto& output = ContainerDebug::DebugOutputAction)
        output(name ? Format("注册 [{0}]:[{1}]", {*name, type}) : Format("注册 [{0}]", {type}));
    auto entry = std::make_shared<ServiceEntry>();
    entry->name = type + (name ? " \"" + *name + '"' : "");
    entry->scope = scope;
    entry->create = std::move(create);
    entry->initialize = std::move(initialize);

    std::lock_guard guard(lock_);
    auto services = std::make_unique<Services>(*services_.load());
    (*services)[{service, std::move(name)}] = std::move(entry);
    services_ = services.get();
    // Older maps are kept until the container ends, because a Get() on another thread may still be
    // reading one.
    everyServices_.push_back(std::move(services));
}

SvcContainer::Instance SvcContainer::Get(const std::type_info& service, Name name, bool throwIfMissing) {
    const Services& services = *services_.load();
    auto found = services.find({service, name});
    if (found == services.end()) {
        if (!throwIfMissing) return nullptr;
        std::string type = PlainClassName(service);
        throw ResolutionException(
            name ? Format("Required dependency of type {0} named '{1}' could not be resolved.", {type, *name})
                 : Format("Required dependency of type {0} could not be resolved.", {type}));
    }

    const auto& entry = found->second;
    if (entry->isReady) return entry->instance;
    try {
        return entry->scope == ReuseScope::Container ? MakeOnce(entry) : Make(entry);
    } catch (...) {
        std::throw_with_nested(ResolutionException(
            Format("Error trying to resolve Service '{0}' or one of its autowired dependencies "
                   "(see inner exception for details).",
                   {PlainClassName(service)})));
    }
}

SvcContainer::Instance SvcContainer::MakeOnce(const std::shared_ptr<ServiceEntry>& entry) {
    // The lock is recursive, so a circle on one thread gets through to Making instead of blocking
    // here.
    std::lock_guard oneAtATime(entry->lock);
    if (entry->instance) return entry->instance;
    {
        // The scope closes before initialize(): by then a request for this service from the same
        // thread gets the instance above, and is no circle.
        Making making(entry->name);
        entry->instance = entry->create();
    }
    // A null product is not kept, so the next request calls the factory again.
    if (!entry->instance) return nullptr;
    try {
        entry->initialize(entry->instance);
    } catch (...) {
        entry->instance.reset();  // the next request tries again
        throw;
    }
    std::lock_guard guard(lock_);
    made_.push_back(entry);
    entry->isReady = true;
    return entry->instance;
}

SvcContainer::Instance SvcContainer::Make(const std::shared_ptr<ServiceEntry>& entry) {
    // Nothing is kept here, so Making spans the initializer as well: asking for the same service
    // there would make another one without end.
    Making making(entry->name);
    auto made = entry->create();
    if (made) entry->initialize(made);
    return made;
}

}  // namespace Vellmoor
