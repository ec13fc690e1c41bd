// How good is the way to a server? `vellmoor-speed HOST:PORT [up|down|both] [SECONDS]` sends random messages
// over it and tells each second how it goes. With `--send FILE` or `--fetch NAME` files travel instead, and
// with `--report` the server keeps what this end has seen. `--user NAME` has an account of that server, whose
// password is read from the standard input, and may join a room that there is. It ends with 0 only if the
// line held to the end.
#include <chrono>
#include <filesystem>
#include <iostream>
#include <thread>

#include "base/numbers.h"
#include "base/process_wide.h"
#include "engine/loop/application.h"
#include "engine/loop/routine.h"
#include "engine/platform/log.h"
#include "log/describe_error.h"
#include "net/link/ktudp_ping_helper.h"
#include "net/link/rdt_sum_uploader.h"
#include "net/rest/i_escape_url.h"
#include "net/rest/kt_restful_client.h"
#include "net/rooms/drovane_room_facade.h"
#include "net/rooms/file_up_down_client.h"
#include "net/rooms/speedy_client.h"
#include "rdt/reports/run_report.h"
#include "util/common/string_ext.h"
#include "util/container/container.h"
#include "util/tasks/main_thread_dispatcher.h"

namespace Vellmoor {
namespace {

// This is also the text of the error for words that Take can't place, so a new option has to be
// named here too.
constexpr const char* usage =
    "vellmoor-speed HOST:PORT [up|down|both] [SECONDS] [--send FILE] [--fetch NAME] [--report] [--user NAME]";

// As soon as a file is named, files alone travel, and direction and seconds go unused.
struct Options {
    std::string server;
    SpeedyDirection direction = SpeedyDirection::BOTH;
    int32_t seconds = 10;
    FileUpDownClient::Files files;
    bool reports = false;
    std::string user, password;  // without a name, a guest

    // Words may come in any order, and a later direction or number replaces an earlier one. An
    // option that lacks its value matches no branch and ends in the usage error.
    static Options Take(std::vector<std::string> words) {
        Options options;
        for (size_t i = 0; i < words.size(); ++i) {
            const auto& word = words[i];
            if (word == "--report") {
                options.reports = true;
            } else if (word == "--user" && i + 1 < words.size()) {
                options.user = words[++i];
                // It waits for the line right here, so a wrong word further on is told only once
                // the password has come.
                std::getline(std::cin, options.password);
            } else if ((word == "--send" || word == "--fetch") && i + 1 < words.size()) {
                (word == "--send" ? options.files.upLocal : options.files.downRemote) = words[++i];
            } else if (options.server.empty() && word.find(':') != word.npos) {
                // Only the first word with a colon is the server; a second one ends in the usage
                // error.
                options.server = word;
            } else if (!options.TakeDirection(word) && !options.TakeSeconds(word)) {
                throw FormatError(usage);
            }
        }
        if (options.server.empty()) throw FormatError(usage);
        // The server gets the file under its bare name: /tmp/way.bin goes up as way.bin.
        if (!options.files.upLocal.empty()) options.files.upRemote = NameOfFile(options.files.upLocal);
        return options;
    }
    bool SendsFiles() const { return !files.upLocal.empty() || !files.downRemote.empty(); }

  private:
    bool TakeDirection(const std::string& word) {
        std::string name;
        // The enum is looked up in capitals, so both becomes BOTH. The cast is needed because
        // toupper doesn't take the negative values that a plain char may have.
        for (char letter : word) name += static_cast<char>(std::toupper(static_cast<uint8_t>(letter)));
        auto found = EnumFrom<SpeedyDirection>(name);
        direction = found.value_or(direction);
        return found.has_value();
    }
    bool TakeSeconds(const std::string& word) {
        constexpr int32_t longest = 300;  // rooms don't last for ever
        auto found = ParseInt(word);
        // 0 and 301 are refused like a word that is no number, and Take then throws the usage.
        if (!found || *found < 1 || *found > longest) return false;
        seconds = *found;
        return true;
    }
    // The way is tried with a file that exists, and whose length fits into 32 bits.
    static std::string NameOfFile(const std::string& path) {
        std::error_code error;
        auto size = std::filesystem::file_size(path, error);
        if (error) throw FormatError(path + ": " + error.message());
        // 4294967295 bytes still pass, one more is refused.
        if (size > UINT32_MAX) throw FormatError(path + " is too large: a file has less than 4 GB here");
        return std::filesystem::path(path).filename();
    }
};

// What a game's boot would do for it.
void BindServices() {
    // Has to run before a SpeedTest starts, since its request for a guest's room resolves
    // IKTRestful from this container.
    ContainerBySvc::ColdBind();
    Container::SetHideResolveException(false);
    Container::Register<IMainThreadDispatcher>([] { return MakeShared<MainThreadPosterByDispatcher>(); });
    Container::Register<IKTRestful>([] { return MakeShared<KTRestfulClient>(); });
    Container::Register<IEscapeURL>([] { return MakeShared<EscapeURLEngine>(); });
    KTUDPPingHelperSetup::ColdBind();
}

// One run over the line. Start gives the client callbacks that lead back here, Run drives the loop
// frame by frame until the client is let go, and the link's last message decides the exit code.
// The callbacks hold a bare `this`, so the test has to outlive them.
class SpeedTest {
  public:
    explicit SpeedTest(const Options& options) : options_(options) {}

    // The exit code.
    int Run() {
        RoomTestClient::User user{.name = "vellmoor-speed", .id = 1, .sessionId = 1};
        if (options_.reports) {
            RDTGlobalOptions::RDTSumUploadHost = options_.server;
            user.link = {
                .appSRLogMaxSize = 20'000, .segLogMaxSize = 2 << 20, .udpRecvRecordMemSize = 2 << 20};
        }
        Start(user);
        // Once the count is down to 1, only this test still holds the client, and the work is
        // over. A failure ends the loop whoever holds it.
        while (!hasFailed_ && client_.use_count() > 1) {
            LetWork();
            TellEachSecond();
        }
        do {
            LetWork();  // the link's thread has left the report to this one
        } while (RDTSumUploader::Waiting > 0);
        // Without a link, as when no room was given, there is no status to print.
        auto link = client_->Link();
        if (!link) return 1;
        std::cout << link->VerboseStatus() << '\n' << link->ExitMessage() << std::endl;
        // That nothing waits any more isn't taken for success: with --report both counts together
        // have to be exactly 2.
        bool isReported = !options_.reports || RDTSumUploader::Posted + RDTSumUploader::FilesPosted == 2;
        if (!isReported) std::cerr << "the report didn't reach the server\n";
        // The text means "normal exit". It is compared word for word, so if the link's wording
        // changes, good runs end with 1.
        return link->ExitMessage() == "正常退出" && isReported ? 0 : 1;
    }

  private:
    void Start(const RoomTestClient::User& user) {
        // The callbacks keep copies of this, so it still works after Start has returned. Run sees
        // the flag at its next turn.
        auto fail = [this](const std::string& message) {
            std::cerr << message << '\n';
            hasFailed_ = true;
        };
        // In order: what gets a room for a request, what is done with the link, which is nothing
        // here, and what hears of failures.
        RoomTestClient::Calls calls{[this, fail](const auto& request, auto answered) {
                                        if (!options_.user.empty())
                                            return AskByAccount(request, std::move(answered), fail);
                                        Container::Resolve<IKTRestful>()->Post(
                                            "http://" + options_.server + "/", "Room/CreateAsGuest", request,
                                            answered,
                                            [fail](std::exception_ptr error) { fail(DescribeError(error)); });
                                    },
                                    [](IPlayerLink&) {}, fail};
        if (options_.SendsFiles()) {
            client_ = FileUpDownClient::Start(user, options_.files, calls);
        } else {
            client_ = SpeedyClient::Start(user, options_.direction, options_.seconds, calls);
        }
    }

    // Takes an account's way into a room, yet ends like the guest's: `answered` gets a
    // CreateRoomResponse, so the client needn't know which way was taken.
    void AskByAccount(const GameService::CreateRoomAsGuest& request, RoomTestClient::Calls::Answered answered,
                      std::function<void(const std::string&)> fail) const {
        // This response comes from no server: it is put together from the room that the config
        // holds when the game is to start.
        auto enter = [answered] {
            GameService::CreateRoomResponse response;
            response.Success = true;
            response.RoomInfo = DrovaneClientConfig::Current().TheRoom;
            answered(response);
        };
        // The setup data is copied into its function, because `request` belongs to the caller and
        // may be gone when the function is called.
        DrovaneGame game{.gameName = "vellmoor-speed",
                         .gameServerURL = "http://" + options_.server,
                         .iDServerURL = "http://" + options_.server,
                         .roomLogicPK = request.RoomLogicPK,
                         .maxUserCount = request.MaxUserCount,
                         .roomExpireMS = request.ExpireMS,
                         .roomSetupDataFunc = [setup = request.RoomLogicSetupData] { return setup; },
                         .startGameAction = enter,
                         .roomName = request.Name};
        // A coroutine that captures nothing and takes its arguments by value: they live in its own
        // frame, while captures would lie in `start`, which is gone once AskByAccount returns.
        auto start = [](DrovaneGame game, std::string user, std::string secret,
                        std::function<void(const std::string&)> fail) -> engine::Routine {
            bool hasBegun = co_await DrovaneRoomFacade::StartGameQuick(game, user, secret);
            DrovaneClientConfig::Current().StartGameAction =
                nullptr;  // it holds the test, which would never end
            if (!hasBegun) fail("there is no room for " + user);
        };
        StartRoutine(start(game, options_.user, DrovaneRoomSetup::SecretOf(options_.password), fail));
    }

    void LetWork() {
        constexpr std::chrono::milliseconds frame(10);
        // The loop is told 0.01 s for each frame, however long it took. The sleep comes on top of
        // the work, so the loop's time runs a little behind the clock.
        loop_.RunFrame(std::chrono::duration<float>(frame).count());
        std::this_thread::sleep_for(frame);
    }

    void TellEachSecond() {
        auto link = client_->Link();
        // This is called with each frame, but only the first one in a new second gets through, and
        // none before the link has a secret.
        if (!link || link->Secret() == nullptr || SharedG::IClockSeconds() == told_) return;
        told_ = SharedG::IClockSeconds();
        auto now = RDTRunReportFiller::GetRDTRunReportRealTime(*link, SharedG::LClock());
        std::cout << StringExt::f(
                         "{0} {1}: up {2} (again {3}), down {4} (again {5}), there and back {6} ms, "
                         "datagrams of {7}, last heard {8} s ago",
                         now.Life, now.Status, now.Up, now.UpExtra, now.Down, now.DownExtra, now.RTTAvg,
                         now.UDPMTU, now.FromLastInput)
                  << std::endl;
    }

    const Options options_;
    // Declared before client_, and so destroyed after it.
    engine::Loop loop_{std::make_unique<engine::Application>()};
    std::shared_ptr<RoomTestClient> client_;
    bool hasFailed_ = false;
    // Starting at the present second, it holds back the first line until the next one.
    int64_t told_ = SharedG::IClockSeconds();
};

}  // namespace
}  // namespace Vellmoor

int main(int count, char** words) {
    using namespace Vellmoor;
    // Stays 1 when an error is thrown on the way.
    int exitCode = 1;
    {
        engine::LogListener log([](const engine::LogLine&) {});  // only errors are worth a line here
        try {
            auto options = Options::Take({words + 1, words + count});
            BindServices();
            exitCode = SpeedTest(options).Run();
        } catch (const std::exception& error) {
            std::cerr << error.what() << '\n';
        }
    }
    // Comes after the inner block, so that the test and the log listener are gone before anything
    // process-wide is cleared.
    ClearProcessWide();
    return exitCode;
}
