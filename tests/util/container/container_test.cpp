// Services are found by what they do, made once, and made again only after a failure.
#include <gtest/gtest.h>

#include <thread>

#include "util/container/container.h"
#include "util/container/container_debug.h"
#include "util/container/lazy.h"
#include "util/container/run_once.h"

namespace Vellmoor {
namespace {

struct Greeter {
    virtual ~Greeter() = default;
    virtual std::string Greet() const { return "幸会"; }
    int initialized = 0;
};

struct LoudGreeter : Greeter {
    std::string Greet() const override { return "幸会！"; }
};

// Gives the message of the exception that the call throws. A call that throws nothing gives "no
// error", so a comparison with an expected message fails readably.
template <class Call>
std::string ErrorOf(const Call& call) {
    try {
        call();
    } catch (const std::exception& error) {
        return error.what();
    }
    return "no error";
}

TEST(SvcContainer, TellsWhoeverListensWhatIsRegistered) {
    SvcContainer services;
    std::vector<std::string> lines;
    // The action is shared by all containers and holds a reference to the local lines, so it has
    // to be taken away before lines ends.
    ContainerDebug::DebugOutputAction = [&](const std::string& line) { lines.push_back(line); };
    services.Register<Greeter>([] { return MakeShared<Greeter>(); });
    services.Register<Greeter>("loud", [] { return MakeShared<LoudGreeter>(); });
    ContainerDebug::DebugOutputAction = nullptr;
    // Nobody listens any more, so this third registration adds no line to the two expected ones.
    services.Register<Greeter>([] { return MakeShared<Greeter>(); });
    EXPECT_EQ(lines, (std::vector<std::string>{"注册 [Greeter]", "注册 [loud]:[Greeter]"}));
}

TEST(SvcContainer, KeepsNamedAndUnnamedServicesApart) {
    SvcContainer services;
    services.Register<Greeter>([] { return MakeShared<Greeter>(); });
    // An empty name still counts as a name: this registration leaves the unnamed service alone and
    // is found through ResolveNamed("").
    services.Register<Greeter>("", [] { return MakeShared<LoudGreeter>(); });
    EXPECT_EQ(services.Resolve<Greeter>()->Greet(), "幸会");
    EXPECT_EQ(services.ResolveNamed<Greeter>("")->Greet(), "幸会！");
    // Without a reuse scope in the registration, both calls give the same instance.
    EXPECT_EQ(services.Resolve<Greeter>(), services.Resolve<Greeter>());
    EXPECT_EQ(services.Resolve<SvcContainer>().Get(), &services);

    // The Try form answers an unknown name with an empty pointer, where ResolveNamed throws and
    // tells the type and the name.
    EXPECT_FALSE(services.TryResolveNamed<Greeter>("远"));
    EXPECT_EQ(ErrorOf([&] { services.ResolveNamed<Greeter>("远"); }),
              "Required dependency of type Greeter named '远' could not be resolved.");
    EXPECT_EQ(ErrorOf([&] { services.Resolve<LoudGreeter>(); }),
              "Required dependency of type LoudGreeter could not be resolved.");
}

TEST(SvcContainer, ReplacesAServiceTogetherWithItsInstance) {
    SvcContainer services;
    services.Register<Greeter>([] { return MakeShared<Greeter>(); });
    auto old = services.Resolve<Greeter>();
    // The new registration also drops the instance made by the old one; otherwise the next Resolve
    // would still greet quietly. With ReuseScope::None two calls give two instances.
    services.Register<Greeter>([] { return MakeShared<LoudGreeter>(); }, ReuseScope::None);
    EXPECT_EQ(services.Resolve<Greeter>()->Greet(), "幸会！");
    EXPECT_FALSE(services.Resolve<Greeter>() == services.Resolve<Greeter>());
    // The old instance lives on for as long as somebody holds it.
    EXPECT_EQ(old->Greet(), "幸会");
}

TEST(SvcContainer, TriesAgainAfterAFailure) {
    SvcContainer services;
    int tries = 0;
    // The first Resolve ends in the factory with tries at 1. The second makes a Greeter with tries
    // at 2, but the initializer throws, so that instance isn't kept. The third runs the factory
    // again and succeeds, which leaves tries at 3.
    services.Register<Greeter>([&] { return ++tries == 1 ? throw Error("哑了") : MakeShared<Greeter>(); },
                               ReuseScope::Container,
                               [&](Greeter&) {
                                   if (tries == 2) throw Error("雨");
                               });
    try {
        services.Resolve<Greeter>();
        FAIL();
    } catch (const ResolutionException& error) {
        // The container wraps the factory's error, and the original hangs inside as the nested
        // exception.
        EXPECT_EQ(ErrorOf([&] { std::rethrow_if_nested(error); }), "哑了");
    }
    EXPECT_THROW(services.Resolve<Greeter>(), ResolutionException);
    EXPECT_TRUE(services.Resolve<Greeter>());
    EXPECT_EQ(tries, 3);
}

TEST(SvcContainer, NamesServicesThatNeedEachOther) {
    SvcContainer services;
    services.Register<Greeter>([&] { return services.ResolveNamed<Greeter>("远"); });
    services.Register<Greeter>("远", [&] { return services.Resolve<Greeter>(); });
    std::string reason;
    // Walks down the nested exceptions and overwrites reason at each level, so the innermost
    // message remains. The walk ends because rethrow_if_nested does nothing for an exception
    // without a nested one. It is a std::function because a lambda can't call itself by its own
    // name.
    std::function<void(const std::exception&)> find = [&](const std::exception& error) {
        reason = error.what();
        try {
            std::rethrow_if_nested(error);
        } catch (const std::exception& inner) {
            find(inner);
        }
    };
    try {
        services.Resolve<Greeter>();
    } catch (const std::exception& error) {
        find(error);
    }
    EXPECT_EQ(reason, "these services need each other: Greeter -> Greeter \"远\" -> Greeter");
}

TEST(SvcContainer, LetsAnInitializerAskForItsOwnService) {
    SvcContainer services;
    services.Register<Greeter>([] { return MakeShared<Greeter>(); }, ReuseScope::Container,
                               [&](Greeter& greeter) {
                                   ++greeter.initialized;
                                   // While its initializer runs, the service must already be found
                                   // as this same instance. A second instance or an error about
                                   // services that need each other would be wrong here.
                                   EXPECT_EQ(services.Resolve<Greeter>().Get(), &greeter);
                               });
    EXPECT_EQ(services.Resolve<Greeter>()->initialized, 1);
}

TEST(SvcContainer, MakesOneInstanceForThreadsThatAskAtOnceWhileOthersRegister) {
    SvcContainer services;
    std::atomic<int> made = 0;
    // Counts the runs of the factory: 4 threads ask 100 times each, and still made must end at 1.
    services.Register<Greeter>([&] { return ++made, MakeShared<Greeter>(); });
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; ++i) {
        threads.emplace_back([&services, i] {
            for (int round = 0; round < 100; ++round) {
                // Each thread registers under its own number, so no other thread can replace the
                // value it reads back. The registrations change the container while the others
                // resolve from it.
                services.Register<int>(std::to_string(i), [round] { return MakeShared<int>(round); });
                EXPECT_EQ(*services.ResolveNamed<int>(std::to_string(i)), round);
                EXPECT_EQ(services.Resolve<Greeter>()->Greet(), "幸会");
            }
        });
    }
    for (auto& thread : threads) thread.join();
    EXPECT_EQ(made, 1);
}

TEST(SvcContainer, LetsGoOfTheNewestServiceFirst) {
    // Declared outside the block, because the parts write into it while the container is being
    // destroyed.
    std::string order;
    struct Part {
        std::string& order;
        char name;
        ~Part() { order += name; }
    };
    {
        SvcContainer services;
        services.Register<Part>("z", [&] { return std::make_shared<Part>(order, 'z'); });
        // The factory of "a" asks for "z", so "z" is finished first. Letting go in the opposite
        // order gives "az", and a service can still use what it asked for while it ends.
        services.Register<Part>("a", [&] {
            services.ResolveNamed<Part>("z");
            return std::make_shared<Part>(order, 'a');
        });
        services.ResolveNamed<Part>("a");
    }
    EXPECT_EQ(order, "az");
}

TEST(Container, IsEmptyBeforeTheBootAndStrictAfterIt) {
    // The container's state belongs to the whole process, so it is cleared here and again at the
    // end, to keep this test and its neighbours apart.
    ClearProcessWide();
    EXPECT_FALSE(Container::Resolve<Greeter>());
    EXPECT_THROW(Container::Register<Greeter>([] { return MakeShared<Greeter>(); }), Error);

    // Before this call Resolve gives an empty pointer and Register throws. A second ColdBind is
    // refused instead of replacing the locator.
    ContainerBySvc::ColdBind();
    EXPECT_TRUE(Container::SelfTest());
    EXPECT_EQ(ErrorOf([] { ContainerBySvc::ColdBind(); }), "Container.Locator 已经被设置过了：SvcContainer");
    // After the boot a service that can't be found still gives an empty pointer, until hiding is
    // switched off in the next line.
    EXPECT_FALSE(Container::Resolve<Greeter>());
    Container::SetHideResolveException(false);
    EXPECT_THROW(Container::Resolve<Greeter>(), ResolutionException);

    Container::Register<Greeter>("坏", []() -> Shared<Greeter> { throw Error("坏了"); });
    EXPECT_THROW(Container::Resolve<Greeter>("坏"), ResolutionException);
    // Even with hiding off, the Try form turns the failure of the factory into an empty pointer.
    EXPECT_FALSE(Container::TryResolveNamed<Greeter>("坏"));
    ClearProcessWide();
}

TEST(Lazy, RunsItsFactoryOnceForAllThreads) {
    std::atomic<int> runs = 0;
    Lazy<int> lazy([&] { return ++runs; });
    // Asking for the text doesn't run the factory, or the threads below would not be the first to
    // need the value.
    EXPECT_EQ(lazy.ToText(), "Value is not created");
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; ++i) threads.emplace_back([&] { EXPECT_EQ(lazy.Value(), 1); });
    for (auto& thread : threads) thread.join();
    EXPECT_EQ(lazy.ToText(), "1");
}

TEST(Lazy, KeepsItsErrorUnlessItOnlyPublishes) {
    int runs = 0;
    // Both objects share this function and its counter. The plain Lazy runs it once and repeats
    // the stored error, so runs stays at 1; the publishing one runs it for each call and gives 2
    // and then 3.
    auto fail = [&]() -> int { throw Error("第" + std::to_string(++runs) + "次"); };
    Lazy<int> lazy(fail), publishing(fail, LazyThreadSafetyMode::PublicationOnly);
    EXPECT_EQ(ErrorOf([&] { lazy.Value(); }), "第1次");
    EXPECT_EQ(ErrorOf([&] { lazy.Value(); }), "第1次");
    EXPECT_EQ(ErrorOf([&] { publishing.Value(); }), "第2次");
    EXPECT_EQ(ErrorOf([&] { publishing.Value(); }), "第3次");

    // The factory reaches its own Lazy through this pointer, which must be set before the first
    // Value. The call back into itself has to end in an error, not in a wait for itself.
    Lazy<int>* self = nullptr;
    Lazy<int> circular([&] { return self->Value(); });
    self = &circular;
    EXPECT_EQ(ErrorOf([&] { circular.Value(); }),
              "The initialization function tries to access Value on this instance");
}

TEST(OneTimeRunHelper, RunsOnceEvenWhenTheActionFailsOrCallsItAgain) {
    OneTimeRunHelper once;
    int runs = 0;
    // The inner call is skipped because the run has already begun, so runs stays at 1. The error
    // reaches the first caller, yet the run counts as done and the second call does nothing.
    auto action = [&] {
        ++runs;
        once.TryRunOnce([&] { ++runs; });
        throw Error("断了");
    };
    EXPECT_THROW(once.TryRunOnce(action), Error);
    once.TryRunOnce(action);
    EXPECT_EQ(runs, 1);
}

TEST(OneTimeRunHelper, MakesOthersWaitForTheFirstRun) {
    OneTimeRunHelper once;
    // A plain int is enough because TryRunOnce returns to the late threads only after the first
    // run has ended. Without that wait they could read 0.
    int prepared = 0;
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; ++i) {
        threads.emplace_back([&] {
            once.TryRunOnce([&] { ++prepared; });
            EXPECT_EQ(prepared, 1);
        });
    }
    for (auto& thread : threads) thread.join();
}

TEST(BootOnly, IsFalseOnceForEachType) {
    ClearProcessWide();
    // The first question for a type answers false and marks it, and later ones answer true. The
    // mark of int says nothing about char.
    EXPECT_FALSE(BootOnly<int>::Booted());
    EXPECT_TRUE(BootOnly<int>::Booted());
    EXPECT_FALSE(BootOnly<char>::Booted());

    StartStopHelper start;
    start.Start_ExceptionIfStarted("x");
    EXPECT_EQ(ErrorOf([&] { start.Start_ExceptionIfStarted("x"); }), "x");
}

}  // namespace
}  // namespace Vellmoor
