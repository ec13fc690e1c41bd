// A client with everything that an application supplies, and a server that the test plays itself.
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "base/process_wide.h"
#include "engine/loop/clock.h"
#include "engine/loop/main_thread.h"
#include "net/actions/game_action.h"
#include "net/client/action_client_booter.h"
#include "net/client/action_client_context.h"
#include "net/client/action_client_factory.h"
#include "net/client/action_error_handler.h"
#include "net/client/i_action_client.h"
#include "net/client/small_server.h"
#include "net/connection/socket_options.h"
#include "net/wire/net_writer.h"
#include "util/container/container.h"

namespace Vellmoor {

// Plays the application. The fields are public so that a test can go offline, set the server's
// time or see a pushed object without further calls. The times are in milliseconds, while tests
// move the engine's clock in seconds.
class TestContext : public IActionClientContext {
  public:
    std::string GameVersion() const override { return "1.0"; }
    int32_t DefaultActionTimeoutMS() const override { return 15000; }
    int32_t HeartBeatIntervalMS() const override { return 10000; }
    int32_t HeartBeatTimeoutMS() const override { return 5000; }
    std::span<const ActionRow> ActionAssembly() const override { return actions; }
    std::string ActionTypeFormat() const override { return "Action{0}"; }
    std::string ApplicationPlatform() const override { return "editor"; }

    bool InternetReachable() const override { return reachable; }
    bool ShowLoading() const override { return loading; }
    void SetShowLoading(bool show) override { loading = show; }
    void Sync(DateTime time) override { now = time; }
    // A default DateTime stands for "no time from the server yet", and requests then carry no
    // timestamp.
    bool IsSynced() const override { return now != DateTime(); }
    DateTime Now() const override { return now; }
    void OnObjectPushedFromServer(const Shared<RpcMessage>& object) override { pushed = object; }

    // Each row holds the id, the fields of the request and those of the reply. Reply values are
    // written without names, so their order here must match what a test sends. A field without a
    // type is text.
    const std::vector<ActionRow> actions{
        {101, {}, {{"key"}}, false},
        {401, {{"keyvalues"}, {"roleId", ActionField::Int}, {"log"}}, {{"result", ActionField::Int}}},
        {405, {{"roleIndex", ActionField::Int}}, {{"roleId", ActionField::Int}}},
        {2001, {{"msg"}}, {{"msg"}, {"type", ActionField::Int}}},
    };
    bool reachable = true, loading = false;
    DateTime now;
    Shared<RpcMessage> pushed;
};

class ClientTest : public testing::Test, public IActionClientDefaultErrorHandler {
  protected:
    using Events = std::vector<std::string>;

    ClientTest() {
        // What an earlier test left behind must go before anything is registered. The client is
        // created last, when the container is complete.
        ClearProcessWide();
        NetWriterConfig::ForceOldProtocol = true;
        ContainerBySvc::ColdBind();
        ActionClientBooter::IceBind();
        ActionClientBooter::ColdBind();
        // Each lookup gives the same object, so a change that a test makes to `context` reaches
        // the client.
        Container::Register<IActionClientContext>([this] { return context; });
        Container::Register<IActionClientDefaultErrorHandler>(
            [this] { return External<IActionClientDefaultErrorHandler>(*this); });
        Container::Register<SctSocketOptionsDevOnly>([] { return MakeShared<SctSocketOptionsDevOnly>(); });
        engine::TheClock().TakeByHand(
            DateTime::Of(2026, 1, 1));  // no answer is late because a machine is slow
        client = ActionClientFactory::Create(server.Url());
    }
    ~ClientTest() override {
        // Members die in reverse order, which would take `events` away before `client`. Letting
        // the client go here means that callbacks it may still run find the list alive.
        client = nullptr;
        ClearProcessWide();
        // This is a global flag that the constructor has set, and it would otherwise leak into
        // other tests.
        NetWriterConfig::ForceOldProtocol = false;
    }

    void OnActionError(IActionClient&, int32_t socketSeqId, const GameAction& action, ErrorCode code,
                       const std::string&) override {
        events.push_back("handler: " + std::to_string(action.ActionId) + " " + NameOf(code) + " S#" +
                         std::to_string(socketSeqId));
        // Runs after the event is noted, so a test can react from inside the handler, for example
        // by resuming the queue.
        if (onError) onError();
    }

    // A request that notes down what becomes of it.
    ActionRequest Ask(const std::string& name, int32_t actionId = 405,
                      ActionParam param = {{"roleIndex", 1}}) {
        return {.actionId = actionId,
                .param = std::move(param),
                .callback =
                    [this, name](const ActionResult& result) {
                        // Notes the first field of the reply alone, as in "a: 7" for roleId 7, so
                        // the action needs at least one reply field.
                        events.push_back(name + ": " + (*result.begin()).second.ToText());
                    },
                .errorCallback =
                    [this, name](ErrorCode code, const std::string& message) {
                        events.push_back(name + ": " + NameOf(code) + " " + message);
                    }};
    }

    void Frame() {
        // One step of the game loop on the test's own thread: first the calls posted to the main
        // thread, then the update.
        engine::RunMainThreadCalls();
        context->OnUpdate.Send();
    }
    // Frames until so many events are there, and what they are.
    Events After(size_t count) {
        // The engine's clock stands still, so the limit needs a real one.
        auto end = std::chrono::steady_clock::now() + std::chrono::minutes(2);
        do {
            Frame();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        } while (events.size() < count && std::chrono::steady_clock::now() < end);
        // Hands over everything noted so far, even beyond `count`, and empties the list. The next
        // call starts counting from zero.
        return std::exchange(events, {});
    }

    SmallServer server;
    Shared<TestContext> context = MakeShared<TestContext>();
    Shared<IActionClient> client;
    Events events;
    std::function<void()> onError;
};

}  // namespace Vellmoor
