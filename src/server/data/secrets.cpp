/*
 * Makes random tokens and two kinds of digest with OpenSSL. Passwords get a slow, salted scrypt
 * hash that carries its own cost and salt, so IsPassword can still check old hashes after the
 * configured cost has changed. MarkOf is fast and unsalted, so the same secret gives the same mark
 * each time. When OpenSSL fails, an error is raised and no value is returned.
 */
#include "server/data/secrets.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

#include "base/errors.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "util/common/string_ext.h"
#include "util/pack/base64.h"

namespace Vellmoor::server {

namespace {

constexpr uint64_t blockSize = 8;
constexpr uint64_t lanes = 1;
constexpr uint64_t mostMemory = 1 << 30;

std::string RandomBytes(size_t count) {
    std::string bytes(count, '\0');
    if (RAND_bytes(reinterpret_cast<unsigned char*>(bytes.data()), static_cast<int>(count)) != 1) {
        throw Error("the system gives no random bytes");
    }
    return bytes;
}

// The cost must be a power of two above 1. The memory needed is about 128 * blockSize * cost
// bytes: 32 MiB for a cost of 32768, while 1 << 20 already goes just over mostMemory and raises
// the error.
std::string Scrypt(std::string_view password, std::string_view salt, int32_t cost) {
    std::string digest(32, '\0');
    int result =
        EVP_PBE_scrypt(password.data(), password.size(), reinterpret_cast<const unsigned char*>(salt.data()),
                       salt.size(), static_cast<uint64_t>(cost), blockSize, lanes, mostMemory,
                       reinterpret_cast<unsigned char*>(digest.data()), digest.size());
    if (result != 1) throw Error("scrypt is not available");
    return digest;
}

}  // namespace

std::string Secrets::Make() {
    // 16 random bytes make 32 hex digits.
    return StringExt::ToHex(RandomBytes(16), false);
}

std::string Secrets::HashOf(std::string_view password, int32_t cost) {
    auto salt = RandomBytes(16);
    // Base64 has no colon, so Split gets exactly these four parts back.
    return Join(
        {"scrypt", std::to_string(cost), Base64::Encode(salt), Base64::Encode(Scrypt(password, salt, cost))},
        ":");
}

bool Secrets::IsPassword(std::string_view password, std::string_view hash) {
    auto parts = Split(hash, ":");
    auto cost = parts.size() == 4 ? ParseInt(parts[1]) : std::nullopt;
    if (!cost) throw FormatError("a stored password hash is damaged");
    auto expected = Base64::Decode(parts[3]);
    auto digest = Scrypt(password, Base64::Decode(parts[2]), *cost);
    // The sizes are compared first because CRYPTO_memcmp reads the same number of bytes from both
    // sides. Its time doesn't depend on where they differ, unlike that of ==.
    return digest.size() == expected.size() &&
           CRYPTO_memcmp(digest.data(), expected.data(), digest.size()) == 0;
}

std::string Secrets::MarkOf(std::string_view secret) {
    // SHA-256 writes exactly 32 bytes straight into this string, so it must not be made shorter.
    std::string digest(32, '\0');
    if (EVP_Q_digest(nullptr, "SHA256", nullptr, secret.data(), secret.size(),
                     reinterpret_cast<unsigned char*>(digest.data()), nullptr) != 1) {
        throw Error("SHA-256 is not available");
    }
    return Base64::Encode(digest);
}

}  // namespace Vellmoor::server
