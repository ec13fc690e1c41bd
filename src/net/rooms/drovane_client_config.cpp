/*
 * Holds the process's one configuration and derives the identity server's host and port from its
 * URL.
 */
#include "net/rooms/drovane_client_config.h"

#include "base/process_wide.h"

namespace Vellmoor {

DrovaneClientConfig& DrovaneClientConfig::Current() {
    return ProcessWide<DrovaneClientConfig>();
}

std::string DrovaneClientConfig::IdServerHostPort() const {
    auto scheme = IdServerURL.find("://");
    auto begin = scheme == IdServerURL.npos ? 0 : scheme + 3;
    auto host = IdServerURL.substr(begin, IdServerURL.find('/', begin) - begin);
    // A bracketed IPv6 host has colons of its own, so a port is sought from the last ']' on.
    if (host.find(':', host.rfind(']') == host.npos ? 0 : host.rfind(']')) != host.npos) return host;
    return host + (IdServerURL.starts_with("https:") ? ":443" : ":80");
}

}  // namespace Vellmoor
