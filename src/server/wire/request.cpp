/*
 * Turns a frame into a table of keys and values: unpacks it when it is marked as packed, strips
 * what surrounds the text, decodes the text, checks its sign and splits it into pairs. Values are
 * address-coded twice, by themselves and again with the whole text, so AddressDecoded runs at both
 * levels.
 */
#include "server/wire/request.h"

#include "base/errors.h"
#include "base/numbers.h"
#include "util/pack/digests.h"
#include "util/pack/zip.h"

namespace Vellmoor::server {

namespace {

constexpr std::string_view textMark = "?d=";
constexpr std::string_view signMark = "&sign=";

// The values of the hexadecimal digits; all else is 16.
constexpr auto digitValues = [] {
    std::array<uint8_t, 256> values{};
    values.fill(16);
    for (uint8_t i = 0; i < 10; ++i) values[size_t{'0'} + i] = i;
    for (uint8_t i = 10; i < 16; ++i) values[size_t{'A'} + i - 10] = values[size_t{'a'} + i - 10] = i;
    return values;
}();

// In the room of the coded text, for that can be very large.
std::string AddressDecoded(std::string text) {
    // Each code of three characters gives a single one, so writing never overtakes reading.
    auto* at = text.data();
    for (size_t i = 0; i < text.size(); ++i) {
        if (text[i] != '%') {
            *at++ = text[i] == '+' ? ' ' : text[i];
            continue;
        }
        if (text.size() - i < 3) throw FormatError("an address code is cut short");
        // "%41" gives 4 and 1, so 4 * 16 + 1 = 65, an "A".
        auto high = digitValues[static_cast<uint8_t>(text[++i])];
        auto low = digitValues[static_cast<uint8_t>(text[++i])];
        if (high > 15 || low > 15) throw FormatError("an address code that is none");
        *at++ = static_cast<char>(high * 16 + low);
    }
    text.resize(static_cast<size_t>(at - text.data()));
    return text;
}

// The signed text of pairs, without its sign.
std::string SignedText(std::string frame, size_t largest) {
    if (frame.starts_with(Request::packedMark)) {
        frame = Inflate(std::string_view(frame).substr(Request::packedMark.size()), ZipForm::Gzip, largest);
    }
    // A heartbeat carries its length a second time.
    if (!frame.starts_with(textMark) && frame.size() > 4) frame.erase(0, 4);
    if (!frame.starts_with(textMark)) throw FormatError("no request");
    // Where no blank line follows, find gives npos and the whole frame stays.
    frame.resize(std::min(frame.size(), frame.find("\r\n\r\n")));  // raw bytes may follow
    frame.erase(0, textMark.size());

    // "Name%3Da%2526b" becomes "Name=a%26b" here; the & inside the value appears only after the
    // pairs have been split.
    auto text = AddressDecoded(std::move(frame));
    // The last mark counts, so the same letters earlier in the text don't cut it short.
    auto end = text.rfind(signMark);
    if (end == text.npos) throw FormatError("a request without a sign");
    // The digest covers the text as decoded once, with its values still coded.
    if (text.substr(end + signMark.size()) != MD5Utils::Encrypt(std::string_view(text).substr(0, end))) {
        throw FormatError("a request with a wrong sign");
    }
    text.resize(end);
    return text;
}

}  // namespace

Request::Request(std::string frame, size_t largest) {
    auto text = SignedText(std::move(frame), largest);
    for (std::string_view rest = text; !rest.empty();) {
        auto pair = rest.substr(0, rest.find('&'));
        // The last pair has no & behind it, so one more than its size would go beyond the end.
        rest.remove_prefix(std::min(rest.size(), pair.size() + 1));
        auto equals = pair.find('=');
        if (equals == pair.npos) throw FormatError("a key without a value");
        // Both are copied out of the local text, and of two equal keys the first one stays.
        values_.emplace(pair.substr(0, equals), AddressDecoded(std::string(pair.substr(equals + 1))));
    }
}

const std::string& Request::Text(const std::string& key) const {
    // Static, so that the reference outlives the call.
    static const std::string none;
    auto found = values_.find(key);
    return found == values_.end() ? none : found->second;
}

int32_t Request::Int(const std::string& key) const {
    auto number = ParseInt(Text(key));
    if (!number) throw FormatError(key + " is no number");
    return *number;
}

}  // namespace Vellmoor::server
