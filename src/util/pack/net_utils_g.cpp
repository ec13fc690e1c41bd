#include "util/pack/net_utils_g.h"

#include <arpa/inet.h>

#include "base/errors.h"
#include "base/numbers.h"

namespace Vellmoor {

namespace {

std::optional<std::string> ShortAddress(const std::string& text) {
    for (int family : {AF_INET, AF_INET6}) {
        in6_addr address;
        char form[INET6_ADDRSTRLEN];
        if (inet_pton(family, text.c_str(), &address) == 1)
            return inet_ntop(family, &address, form, sizeof(form));
    }
    return std::nullopt;
}

std::optional<int32_t> ParsePort(std::string_view text) {
    bool digitsOnly = text.find_first_not_of("0123456789") == text.npos;
    return digitsOnly ? ParseInt(text) : std::nullopt;
}

}  // namespace

std::optional<IPEndPoint> NetUtilsG::CreateIPEndPoint(std::string_view endPoint, bool noThrow) {
    auto refuse = [noThrow](const char* why) -> std::optional<IPEndPoint> {
        if (noThrow) return std::nullopt;
        throw FormatError(why);
    };
    size_t colon = endPoint.rfind(':');
    if (colon == endPoint.npos) throw FormatError("Invalid endpoint format");
    auto address = ShortAddress(std::string(endPoint.substr(0, colon)));
    if (!address) return refuse("Invalid ip-adress");
    auto port = ParsePort(endPoint.substr(colon + 1));
    if (!port) return refuse("Invalid port");
    if (*port > UINT16_MAX) throw IndexError("port out of range: " + std::to_string(*port));
    return IPEndPoint{*address, static_cast<uint16_t>(*port)};
}

}  // namespace Vellmoor
