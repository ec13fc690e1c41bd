#include "util/pack/base64.h"

#include <openssl/evp.h>

#include "base/errors.h"

namespace Vellmoor {

namespace {

constexpr size_t longest = 1 << 30;  // the library counts in int

const unsigned char* Bytes(std::string_view text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}

}  // namespace

std::string Base64::Encode(std::string_view bytes) {
    if (bytes.size() > longest) throw FormatError("too long for Base64");
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // and the zero that the library adds
    EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()), Bytes(bytes),
                    static_cast<int>(bytes.size()));
    text.pop_back();
    return text;
}

std::string Base64::Decode(std::string_view text) {
    if (text.size() % 4 != 0 || text.size() > longest) throw FormatError("no whole Base64 text");
    // The library would take blanks, and forgets that the signs at the end stand for no bytes.
    auto content = text.substr(0, text.find_last_not_of('=') + 1);
    size_t padding = text.size() - content.size();
    constexpr std::string_view known = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    if (padding > 2 || content.find_first_not_of(known) != content.npos) throw FormatError("no Base64 text");

    std::string bytes(text.size() / 4 * 3, '\0');
    EVP_DecodeBlock(reinterpret_cast<unsigned char*>(bytes.data()), Bytes(text),
                    static_cast<int>(text.size()));
    bytes.resize(bytes.size() - padding);
    return bytes;
}

}  // namespace Vellmoor
