/*
 * Keeps the client and its address in one process-wide record. A new address ends the old client
 * without callbacks, while DestroyInstance() lets them run and leaves the address, from which
 * RecreateInstance() can start again.
 */
#include "online/session/net.h"

#include "base/process_wide.h"
#include "net/client/action_client_factory.h"

namespace Vellmoor {

namespace {

struct CurrentClient {
    Shared<IActionClient> client;
    std::string url;
};

// Its callbacks may already ask for the next one.
void EndClient(const std::string& reason, bool noCallback) {
    // The record is emptied before Destroy() runs, so a client that a callback puts there stays.
    auto client = std::exchange(ProcessWide<CurrentClient>().client, nullptr);
    if (client) client->Destroy(reason, noCallback);
}

}  // namespace

const Shared<IActionClient>& Net::Instance() {
    return ProcessWide<CurrentClient>().client;
}

const std::string& Net::URL() {
    return ProcessWide<CurrentClient>().url;
}

void Net::ResetURL(const std::string& url) {
    EndClient("ResetURL", true);
    ProcessWide<CurrentClient>() = {ActionClientFactory::Create(url), url};
}

void Net::RecreateInstance() {
    // The copy doesn't depend on the record, which ResetURL() overwrites.
    ResetURL(std::string(URL()));
}

void Net::DestroyInstance(const std::string& reason) {
    EndClient(reason, false);
}

}  // namespace Vellmoor
