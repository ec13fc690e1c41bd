/*
 * Makes and checks the signature header. Both ways go through SignatureAt, so they cannot differ
 * in what is signed; IsGood takes only the time from the text it is given and builds the rest
 * anew.
 */
#include "backend/request_signature.h"

#include "base/numbers.h"
#include "base/utf8.h"
#include "util/pack/digests.h"

namespace Vellmoor {

namespace {

std::string SignatureAt(int64_t second, const AccessKey& key, std::string_view path, std::string_view body) {
    auto text = std::to_string(second) + "\n";
    text.append(path).append("\n").append(body);
    return key.id + " " + std::to_string(second) + " " + Hmac::Sha256(key.key, text);
}

}  // namespace

std::optional<AccessKey> AccessKey::From(std::string_view text) {
    auto colon = text.find(':');
    // Neither side may be empty. Only the first colon divides: "a:b:c" is id "a" with key "b:c".
    if (colon == text.npos || colon == 0 || colon + 1 == text.size()) return std::nullopt;
    return AccessKey{std::string(text.substr(0, colon)), std::string(text.substr(colon + 1))};
}

std::string RequestSignature::Sign(const AccessKey& key, DateTime utcNow, std::string_view path,
                                   std::string_view body) {
    return SignatureAt(static_cast<int64_t>(utcNow.UnixSeconds()), key, path, body);
}

bool RequestSignature::IsGood(std::string_view signature, const AccessKey& key, DateTime utcNow,
                              std::string_view path, std::string_view body) {
    auto parts = Split(signature, " ");
    // Exactly three parts, so an id with a space in it would never pass.
    auto second = parts.size() == 3 ? ParseLong(parts[1]) : std::nullopt;
    if (!second) return false;
    auto age = utcNow.UnixSeconds() - static_cast<double>(*second);
    // Counts in both directions: 300 seconds early or late still passes, 300.5 does not.
    if (std::abs(age) > std::chrono::duration<double>(lasts).count()) return false;
    // Compares the whole text, so a wrong id fails here too.
    return Hmac::AreSame(signature, SignatureAt(*second, key, path, body));
}

}  // namespace Vellmoor
