/*
 * Keeps a server process running beside the game, on a thread of its own. Start() collects
 * callbacks and sets the thread going; KeepRunning() calls RunOnce() over and over, and the first
 * run that answers reports to OnStarted() on the main thread, which serves all who wait. Each run
 * gets the same port_ and password_. The destructor reaches the running process through process_
 * and ends_, which lock_ guards.
 */
#include "online/servers/local_server.h"

#include <filesystem>
#include <random>

#include "base/process_wide.h"
#include "engine/loop/main_thread.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "util/container/dispose_helper.h"

namespace Vellmoor {

namespace {

// One that dies as soon as it runs must not keep the machine busy.
constexpr std::chrono::seconds betweenStarts(1);

std::string MakePassword() {
    std::random_device chance;  // the system's own, which nobody can foretell
    std::string password(32, ' ');
    // 16 divides the generator's range evenly, so no digit is favoured; 32 of them make 128 bits.
    for (char& digit : password) digit = "0123456789abcdef"[chance() % 16];
    return password;
}

std::string Program() {
    // Found beside the game's own binary, whatever the working directory is.
    return std::filesystem::read_symlink("/proc/self/exe").replace_filename("vellmoor-server");
}

// The rest of the next line, which begins with that word.
std::string ReadAnswer(const ChildProcess& process, const std::string& word) {
    auto line = process.ReadLine();
    if (!line.starts_with(word + " ")) throw Error("the server says: " + line);
    return line.substr(word.size() + 1);
}

}  // namespace

LocalServer& LocalServer::Instance() {
    return ProcessWide<LocalServer>();
}

LocalServer::LocalServer() : password_(MakePassword()) {}

LocalServer::~LocalServer() {
    {
        // Under the lock the process can't be destroyed between the test and the call. The event
        // below cuts short the pause between two starts.
        std::lock_guard guard(lock_);
        ends_ = true;
        if (process_ != nullptr) process_->AskToEnd();
    }
    wakeUp_.Set();
}

// Once the address is known it answers at once; during a start the caller only joins the queue.
// After a failed start both address_ and starting_ are empty, so the next call tries anew.
void LocalServer::Start(std::function<void(const std::string&)> callback) {
    if (!address_.empty()) return callback(address_);
    waiting_.push_back(std::move(callback));
    if (starting_) return;
    starting_ = std::make_unique<engine::BusyMark>();
    keeper_ = std::make_unique<KTThread>();
    keeper_->Start([this] { KeepRunning(); }, "LocalServer");
}

void LocalServer::KeepRunning() {
    bool hasRun = false;
    do {
        // Counted from the start of a run: a server that dies after 200 ms is started again 800 ms
        // later.
        auto next = std::chrono::steady_clock::now() + betweenStarts;
        try {
            RunOnce(hasRun);
        } catch (...) {
            // When the game is ending, the broken conversation is expected and isn't logged.
            bool wasToEnd = !Watch(nullptr);
            if (!wasToEnd) engine::LogCurrentError("the player's own server");
        }
        // Only a server that has answered once is started again; otherwise the empty address tells
        // those who wait.
        if (!hasRun) return engine::RunOnMainThread([this] { OnStarted("", ""); });
        wakeUp_.Wait(std::chrono::ceil<std::chrono::milliseconds>(next - std::chrono::steady_clock::now()));
    } while (Watch(nullptr));
}

void LocalServer::RunOnce(bool& hasRun) {
    ChildProcess process({Program(), "--local", "--data", engine::DataFolder(), "--socket",
                          std::to_string(ChildProcess::handedOver)},
                         port_.Socket());
    // Declared after the process, hence destroyed before it: process_ is cleared while the object
    // still lives.
    DisposeHelper forget([this] { Watch(nullptr); });
    if (!Watch(&process)) return;

    process.Write(Account + ("\n" + password_) + "\n");
    // The order is fixed: account and password go out on a line each, then the address line is
    // read, then the key line.
    auto address = ReadAnswer(process, "address"), key = ReadAnswer(process, "key");
    if (!std::exchange(hasRun, true)) engine::RunOnMainThread([=, this] { OnStarted(address, key); });
    process.WaitForEnd();
}

// Whoever ends the game finds the process here. False when he has been here already.
bool LocalServer::Watch(const ChildProcess* process) {
    std::lock_guard guard(lock_);
    process_ = process;
    return !ends_;
}

void LocalServer::OnStarted(const std::string& address, const std::string& publicKey) {
    address_ = address;
    publicKey_ = publicKey;
    starting_ = nullptr;
    // The list is emptied first, so a callback may call Start() again without disturbing this
    // loop.
    for (const auto& callback : std::exchange(waiting_, {})) callback(address);
}

}  // namespace Vellmoor
