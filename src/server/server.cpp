/*
 * Serves each client on a thread of its own. Welcome accepts connections and makes a Visitor for
 * each; its thread runs Serve, which reads a frame, has Answer make the reply and writes it, until
 * the client goes or an error ends it. Answer judges a request by its head, waits for a turn, and
 * only then reads the whole of it and performs the action. Small requests, large ones and password
 * tries wait in separate lines, so that one kind doesn't hold up the others.
 */
#include "server/server.h"

#include <thread>

#include "engine/platform/log.h"
#include "server/actions/actions.h"
#include "server/actions/visit.h"
#include "server/wire/frame_head.h"
#include "util/common/string_ext.h"

namespace Vellmoor::server {

namespace {

// Before the login nobody has anything large to say.
constexpr size_t largestFrameOfStrangers = 64 << 10;
constexpr size_t largestFrame = 64 << 20;
constexpr size_t smallRequest = 8 << 20;        // the save of a usual game, too
constexpr size_t roomForLargeOnes = 512 << 20;  // unpacked, of all clients together

constexpr int32_t heartbeat = 1;

void Perform(const Action* action, const Visit& visit) {
    if (action == nullptr) throw Refusal(RefusalCode::GeneralError, "不支持的指令");
    // Account 0 means that nobody is logged in; isReplaced tells whether that is because the same
    // account came in elsewhere, so that the client hears the right reason.
    if (action->access == Action::Access::Player && visit.account == 0) {
        if (!visit.client->isReplaced) throw Refusal(RefusalCode::NeedLogIn, "请先登录");
        throw Refusal(RefusalCode::ReplacedByNewLogin, "您的帐号已在其它地方登录，请重新登录！");
    }
    action->answer(visit);
}

}  // namespace

// The thread owns the Client, and this holds it weakly, so a Visitor that waits to be cleared away
// keeps no socket open. hasLeft is set last, because Welcome may remove the Visitor from then on.
// `thread` is the last member and so is destroyed first, before the fields that it uses.
struct Server::Visitor {
    Visitor(Server& server, int socket) {
        auto here = std::make_shared<Client>(socket);
        client = here;
        thread.Start(
            [this, &server, here]() mutable {
                server.Serve(here);
                here = nullptr;  // closes the socket
                hasLeft = true;
            },
            "Server.Serve");
    }
    ~Visitor() {
        if (auto here = client.lock()) here->socket.Break();
    }

    std::weak_ptr<Client> client;
    std::atomic<bool> hasLeft = false;
    KTThread thread;
};

// A negative socket in the settings means that none was handed over, so the server opens its own.
// hardware_concurrency may be 0, hence the lower bounds: with 16 threads 4 passwords are tried at
// once, with 2 or an unknown number just one.
Server::Server(Settings settings)
    : hall_(std::make_unique<Hall>(std::move(settings))),
      listener_(hall_->settings.socket < 0 ? Listener(hall_->settings.address, hall_->settings.port)
                                           : Listener(hall_->settings.socket)),
      quickOnes_(std::max(2u, std::thread::hardware_concurrency())),
      largeOnes_(roomForLargeOnes),
      passwords_(std::max(1u, std::thread::hardware_concurrency() / 4)) {
    welcoming_.Start([this] { Welcome(); }, "Server.Welcome");
}

Server::~Server() {
    // Set before Break, so that Welcome takes the failing Accept for the end and not for an error
    // to log and try again.
    ends_ = true;
    listener_.Break();
    hall_->guesses.End();
}

std::string Server::PublicKey() const {
    return hall_->key.PublicDocument();
}

void Server::Welcome() {
    while (!ends_) {
        int socket = listener_.Accept();
        // Kept now, because clearing away visitors may change errno.
        int reason = errno;
        visitors_.remove_if([](const Visitor& visitor) { return visitor.hasLeft.load(); });
        if (socket >= 0) {
            engine::Guarded("the server's door", [&] { visitors_.emplace_back(*this, socket); });
        } else if (!ends_) {
            engine::LogWarning("a client can't come in: " + std::generic_category().message(reason));
            // A lasting failure, such as too many open files, would otherwise keep this loop
            // spinning.
            std::this_thread::sleep_for(std::chrono::milliseconds(100));
        }
    }
}

void Server::Serve(const std::shared_ptr<Client>& client) {
    auto& socket = client->socket;
    auto address = socket.ClientAddress();
    try {
        bool stays = true;
        while (stays) {
            // Asked anew for each frame, since a login in the last one raises the limit for the
            // next.
            bool isStranger = client->IsStranger();
            auto frame = socket.ReadFrame(isStranger ? largestFrameOfStrangers : largestFrame, isStranger);
            stays = frame && socket.Write(Answer(client, std::move(*frame)));
        }
    } catch (const std::exception& error) {
        engine::LogWarning(address + " is sent away: " + error.what());
    }
    socket.Break();
    // Reached after an error as well, so a seat is given back however the talk ended.
    hall_->seats.Leave(*client);
}

// Gives a turn in the line of its kind.
Turn Server::WaitForATurn(const Client& client, const FrameHead& head, const Action* action) {
    if (action != nullptr && action->triesPasswords) return WaitForAGuess(client);
    // What an account keeps comes back in one answer, and takes as much room as on its way here.
    bool asksForSaves = action != nullptr && action->givesSaves && client.account != 0;
    // A short request for 20 MB of saves counts as 20 MB, and so waits among the large ones.
    size_t size = std::max(head.size, asksForSaves ? hall_->allowance.KeptBy(client.account) : 0);
    return size > smallRequest ? Turn(largeOnes_, size) : Turn(quickOnes_);
}

// Of each address one waits here, so they have their turns one after the other.
Turn Server::WaitForAGuess(const Client& client) {
    if (client.socket.HasHungUp()) throw Error("nobody waits for the answer");
    // Nobody guesses the password that a game has made for its own player.
    if (hall_->settings.owner.account.empty()) hall_->guesses.Pause(client.socket.ClientHost());
    // Asked again, as the client may have gone during the pause. The turn comes last, so nobody
    // who is pausing takes up a place for passwords.
    if (client.socket.HasHungUp()) throw Error("nobody waits for the answer");
    return Turn(passwords_);
}

std::string Server::Answer(const std::shared_ptr<Client>& client, std::string frame) {
    const FrameHead head(frame);
    const auto* action = FindAction(head.actionId);
    bool mayBeLarge = action != nullptr && !client->IsStranger();
    // Strangers and unknown actions get the short limit. The size is the one that the head states,
    // so too large a request is refused before it is read in full.
    if (head.size > (mayBeLarge ? action->largestRequest : Action::shortRequest)) {
        throw FormatError("a request of " + std::to_string(head.size) + " bytes is refused");
    }
    // Declared before the turn, so it covers the waiting, too, and ends only after the turn has
    // been given back.
    std::optional<Guesses::Try> guess;
    if (action != nullptr && action->triesPasswords)
        guess.emplace(hall_->guesses, client->socket.ClientHost());
    auto turn = WaitForATurn(*client, head, action);

    // Read once, so the check in Perform and the action see the same account even if another login
    // replaces the client meanwhile.
    int64_t account = client->account;
    const Request request(std::move(frame), head.size);
    // Limit and line were chosen by the head's action, so the request itself has to name the same
    // one. An error up to here isn't answered: it reaches Serve and ends the connection.
    if (request.ActionId() != head.actionId) throw FormatError("a request hides what it is for");
    Reply reply(request.MsgId(), request.ActionId());
    try {
        Perform(action, {*hall_, client, account, request, reply});
    } catch (const Refusal& refusal) {
        reply = reply.Refused(refusal);
    } catch (const FormatError& error) {
        reply = reply.Refused({RefusalCode::ParamError, error.what()});
    } catch (const std::exception&) {
        // The details go to the log; the client hears only that something went wrong inside.
        engine::LogCurrentError("action " + std::to_string(request.ActionId()));
        reply = reply.Refused({RefusalCode::GeneralError, "服务器内部错误"});
    }
    if (request.ActionId() != heartbeat) {
        engine::Log(StringExt::f("A#{0} M#{1} {2}", request.ActionId(), request.MsgId(),
                                 client->socket.ClientAddress()));
    }
    return reply.Frame(action != nullptr && action->isPlain ? nullptr : client->Cipher());
}

}  // namespace Vellmoor::server
